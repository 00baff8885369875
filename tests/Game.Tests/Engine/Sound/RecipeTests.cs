using Clankdown.Engine.Synthesis;
using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>Whether the sounds and songs that are shipped can be heard. How well they are made, "-- sounds" measures.</summary>
public sealed class RecipeTests
{
    [Fact]
    public void No_sound_clips_clicks_or_speaks_late()
    {
        Synth synth = new(Cookbook.Shipped);
        Findings findings = [];
        SoundMeter meter = new(synth, findings);
        foreach (Recipe sound in Amount.Some([.. synth.Book.Sounds.Values], sample: 16))
            meter.Measure(sound);
        Assert.NoMistakes(findings);
    }

    /// <summary>A fight has music all the time: the memory of each note would be tidied away while the player strikes.</summary>
    [Fact]
    public void Notes_take_turns_in_their_memory()
    {
        const int Bars = 4, MostABar = 2 << 20;         // else: 7 MB
        Band band = new(new Synth(Cookbook.Shipped), SongBook.Shipped.Songs.MaxBy(song => song.Seconds)!);
        float[] stereo = new float[band.BarFrames * 2];
        Play();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Play();
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, Bars * MostABar);

        void Play()
        {
            for (int bar = 0; bar < Bars; bar++)
                band.Next(stereo);
        }
    }

    [Theory]
    [InlineData("  tone sine 440 decay loud", "\"loud\" is neither a number nor one that the recipe names")]
    [InlineData("  tone sinus 440 decay .1", "there is no wave \"sinus\": write sine, tri, saw, pulse")]
    [InlineData("  modal cheese 440 .1", "there is no material \"cheese\"")]
    [InlineData("  use hammer", "there is no kind \"hammer\" above this line")]
    [InlineData("  guest gull 3 9", "there is no sound \"gull\"")]
    [InlineData("  noise white loudness 3", "unknown option \"loudness\"")]
    public void A_mistake_names_its_line_and_what_to_write(string line, string mistake)
    {
        using ScratchFolder folder = new();
        Directory.CreateDirectory(Path.Combine(folder.Place, "sounds"));
        File.WriteAllText(Path.Combine(folder.Place, "sounds", "bells.txt"), $"# bells\nsound ring\n{line}\n");
        ContentError error = Assert.Throws<ContentError>(() => new Cookbook(new ContentFolder(folder.Place)));
        Assert.Equal($"content/sounds/bells.txt:3: {mistake}", error.Message);
    }
}
