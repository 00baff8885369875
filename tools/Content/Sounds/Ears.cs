/*
 * Turns the voices of a running game into WAV files and a CSV table, which Heard measures later.
 * Each call of Hear stands for one game step of 1/60 second: it logs what has changed since the
 * step before, then mixes one block for every track. The step count is the common clock, which
 * times the rows and tells how much silence a late track needs. Dispose ends the recording and
 * closes the files.
 */
using System.Globalization;
using Clankdown.Engine.Playing;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>
/// Records what a running game plays, step by step: all of it, the music and each group of sounds as files of
/// equal length, and in a table what begins when.
/// </summary>
public sealed class Ears : IDisposable
{
    public const string All = "all", Music = "music", Place = "place", Table = "heard.csv";
    public const string Scene = "scene", State = "state", Heat = "heat", End = "end";

    const int Frames = Dsp.Rate / 60;
    const int StepsAHeat = 15;

    readonly string _folder;
    readonly SampleCache _shelf = new(Path.Combine(Path.GetTempPath(), "clankdown-ears"));
    readonly Dictionary<string, (Mixer Mixer, WaveFile File)> _tracks = [];
    readonly StreamWriter _table;
    readonly float[] _block = new float[Frames * 2];
    List<Voice> _known = [];
    string _scene = "", _state = "";
    int _steps;

    public Ears(string folder)
    {
        _folder = folder;
        Directory.CreateDirectory(folder);
        _table = new(Path.Combine(folder, Table));
        _table.WriteLine("second,what,name,volume,side");
    }

    /// <summary>Hears one step of the game that this thread steps.</summary>
    public void Hear()
    {
        Voice[] voices = [.. Sounds.Listen()];
        // Scene and state are written before the heat, so Heard counts the heat of this step under
        // the state that holds now.
        Note(Scene, App.Current.Scene, ref _scene);
        Note(State, GameStateMachine.State.ToString(), ref _state);
        if (_steps % StepsAHeat == 0)
            Write(Heat, "", Sounds.Music.Heat);
        // A paused voice counts as not heard: a pause writes an end, and resuming writes a new
        // beginning.
        List<Voice> heard = [.. voices.Where(voice => !voice.Paused)];
        foreach (Voice voice in heard.Except(_known))
            Write(Kind(voice), voice.Path, voice.Volume, voice.Side);
        foreach (Voice voice in _known.Except(heard))
            Write(End, voice.Path);
        _known = heard;

        foreach (string kind in voices.Select(Kind).Prepend(All).Where(kind => !_tracks.ContainsKey(kind)).Distinct().ToArray())
            _tracks[kind] = Begin(kind);
        // Each track gets a block on every step, even with no voice left in it; that keeps the
        // files equally long.
        foreach (var (kind, (mixer, file)) in _tracks)
        {
            mixer.Follow(kind == All ? voices : [.. voices.Where(voice => Kind(voice) == kind)], Sounds.Music.Heat);
            mixer.Fill(_block);
            file.Write(_block);
        }
        _steps++;
    }

    public void Dispose()
    {
        _table.Dispose();
        foreach (var (_, file) in _tracks.Values)
            file.Dispose();
    }

    /// <summary>What sounds by itself, from a place, belongs to no group.</summary>
    static string Kind(Voice voice) => voice.Source.Song != null ? Music : voice.Group == "" ? Place : voice.Group;

    (Mixer, WaveFile) Begin(string kind)
    {
        WaveFile file = new(Path.Combine(_folder, kind + ".wav"), 2);
        // The block still holds the last mix, so it is cleared first. A track that begins at step
        // 90 then gets 90 empty blocks, or 1.5 seconds.
        Array.Clear(_block);
        for (int step = 0; step < _steps; step++)
            file.Write(_block);
        return (new Mixer(_shelf, waits: true), file);
    }

    void Note(string what, string now, ref string last)
    {
        if (now != last)
            Write(what, last = now);
    }

    /// <summary>
    /// A decimal comma would split a number into two columns, hence the invariant culture. Step 90
    /// becomes 1.500.
    /// </summary>
    void Write(string what, string name, float volume = 0, float side = 0) =>
        _table.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{_steps / 60f:0.000},{what},{name},{volume:0.000},{side:0.000}"));
}
