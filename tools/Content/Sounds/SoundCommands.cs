using Clankdown.Engine.Playing;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Commands that measure sounds and songs, or write them to files.</summary>
public static class SoundCommands
{
    const int SongsAtOnce = 4;   // measuring a song takes about 200 MB
    const int Minute = 60 * 60;  // steps

    /// <summary>Measures all sounds and songs, or those whose names contain a word.</summary>
    public static IEnumerable<string> Measure(string[] args)
    {
        string part = args is [] ? "" : args[0];
        Synth synth = new(Cookbook.Shipped);
        Recipe[] sounds = [.. synth.Book.Sounds.Values.Where(sound => sound.Name.Contains(part, StringComparison.OrdinalIgnoreCase))];
        Song[] songs = [.. SongBook.Shipped.Songs.Where(song => NamesOf(song).Any(name => name.Contains(part, StringComparison.OrdinalIgnoreCase)))];
        if (sounds is [] && songs is [])
            return [Unknown(part)];

        Findings findings = [];
        SoundMeter meter = new(synth, findings);
        if (sounds is not [])
            Console.WriteLine($"{SoundMeter.Head}\n{string.Join('\n', sounds.AsParallel().AsOrdered().Select(meter.Measure))}\n{SoundMeter.Legend}");
        foreach (string[] figures in songs.AsParallel().WithDegreeOfParallelism(SongsAtOnce).Select(song => MixCheck.Run(synth, song, findings).ToArray()))
            Console.WriteLine(string.Join('\n', figures));
        return findings;
    }

    /// <summary>Writes a song, or all takes of a sound. For a sound with random guests, writes a minute of it.</summary>
    public static IEnumerable<string> Listen(string[] args)
    {
        if (args is not [var name, var file])
            return ["listen NAME FILE"];

        Synth synth = new(Cookbook.Shipped);
        if (SongBook.Shipped.Songs.FirstOrDefault(song => NamesOf(song).Contains(name, StringComparer.OrdinalIgnoreCase)) is { } song)
        {
            WaveFile.Save(file, new Recording(synth, song).Samples, 2);
        }
        else if (synth.Book.Sounds.Values.FirstOrDefault(sound => sound.Name.EndsWith(name)) is not { } sound)
        {
            return [Unknown(name)];
        }
        else if (sound.Guests.Any())
        {
            WaveFile.Save(file, Stay(sound, Minute), 2);
        }
        else
        {
            float[] pause = new float[Dsp.Rate / 2];
            WaveFile.Save(file, [.. Enumerable.Range(0, sound.Takes).SelectMany(take => Figures.Unpack(synth.Make(sound, take)).Concat(pause))], 1);
        }
        return [];
    }

    static string Unknown(string name) => $"There is no song or sound \"{name}\". The names stand in content/songs and content/sounds.";

    /// <summary>Renders a sound of an arena for so many steps.</summary>
    static float[] Stay(Recipe sound, int steps)
    {
        const int Frames = Dsp.Rate / 60;
        using App app = new(new HeadlessHost());
        Speaker place = new Node("place").Add<Speaker>();
        place.Sound = sound.Name;
        place.Play();
        Mixer mixer = new(new SampleCache(), waits: true);
        float[] heard = new float[steps * Frames * 2];
        for (int step = 0; step < steps; step++)
        {
            mixer.Follow(Engine.Sounds.Listen());
            mixer.Fill(heard.AsSpan(step * Frames * 2, Frames * 2));
            app.Step();
        }
        return heard;
    }

    /// <summary>Finds a song by the game's name for it, or by that of its file.</summary>
    static string[] NamesOf(Song song) => [song.Name, Path.GetFileNameWithoutExtension(song.File)];
}
