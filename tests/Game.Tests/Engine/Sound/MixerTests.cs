using System.Runtime.CompilerServices;
using Clankdown.Engine.Playing;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tests;

/// <summary>What reaches the loudspeaker.</summary>
public sealed class MixerTests : EngineTest
{
    const int FramesAStep = Dsp.Rate / 60;

    readonly SampleCache _shelf = new();
    readonly Mixer _mixer;

    public MixerTests() => _mixer = new(_shelf, waits: true);

    [Fact]
    public void The_loudest_moment_of_a_fight_does_not_clip()
    {
        Recipe[] loud = [.. Cookbook.Shipped.Sounds.Values.Where(sound => sound.Name.Contains("extreme") || sound.Name.Contains("_ghost_sp"))];
        _shelf.Prepare(loud).Wait();
        foreach (Recipe sound in loud)
            Sounds.Play(sound.Name);
        float[] heard = Listen(60);
        Assert.InRange(Meter.Peak(heard), -3, -0.9f);
        Assert.InRange(Meter.Momentary(heard, 2), -16, 0);
    }

    [Fact]
    public void Neither_a_beginning_nor_a_pause_nor_an_end_clicks()
    {
        Recipe hum = Cookbook.Shipped.Sounds["arena_hoover_dam"];
        _shelf.Prepare([hum]).Wait();
        Speaker speaker = new Node("dam").Add<Speaker>();
        speaker.Sound = hum.Name;
        speaker.Play();
        float[] beginning = [0, 0, .. Listen(30)];
        float usual = Roughest(Listen(30));
        Sounds.Bus("InGameSFX").Paused = true;
        float[] pause = Listen(30);
        Sounds.Bus("InGameSFX").Paused = false;
        float[] again = Listen(30);
        speaker.Stop();
        float[] end = Listen(60);

        Assert.Equal(0, pause[^1]);
        Assert.Equal(0, end[^1]);
        Assert.NotEqual(0, again[^1]);
        foreach (float[] part in (float[][])[beginning, pause, again, end])
            Assert.InRange(Roughest(part), 0, usual * 1.5f);
    }

    [Fact]
    public void No_place_repeats_itself()
    {
        Speaker speaker = new Node("garden").Add<Speaker>();
        speaker.Sound = "arena_dojo";
        speaker.Play();
        int round = (int)(Cookbook.Shipped.Sounds[speaker.Sound].Seconds * 60);
        Listen(60);
        (float[] first, float[] second) = (Listen(round), Listen(round));
        Assert.NotEqual(first, second);
        Assert.Contains(first.Chunk(FramesAStep * 2).Zip(second.Chunk(FramesAStep * 2)), step => step.First.AsSpan().SequenceEqual(step.Second));   // who is heard in it also ends
    }

    [Fact]
    public void Whoever_comes_back_to_a_song_does_not_hear_the_same_beginning()
    {
        float[] Begin()
        {
            Sounds.Music.Play("MENU_MUSIC");
            float[] heard = Listen(new(_shelf, waits: true), 120);
            Sounds.Music.Play(Music.Silence);
            Listen(60);
            return heard;
        }

        Assert.NotEqual(Begin(), Begin());
    }

    [Theory]
    [InlineData(1, 10)]
    [InlineData(-1, 0)]
    public void Music_is_where_one_hears_it_also_when_the_game_is_slow_or_the_sound_card_sleeps(int more, float expected)
    {
        Sounds.Music.Play("INTRO");
        Listen(1);
        float[] step = new float[FramesAStep * 2];
        for (int i = 0; i < 300; i++)
        {
            for (int times = 0; times < 1 + more; times++)
                _mixer.Fill(step);
            _mixer.Follow(Sounds.Listen());
            App.Step();
        }
        Assert.Equal(expected, Sounds.Music.Position, 0.2f);
    }

    [Fact]
    public void What_no_sound_card_takes_does_not_fill_the_memory()
    {
        WeakReference sound = PlayToNobody();
        for (int picture = 0; picture < 1000; picture++)
        {
            App.Step();
            _mixer.Follow(Sounds.Listen());
        }
        GC.Collect();

        Assert.False(sound.IsAlive);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference PlayToNobody()
    {
        Recipe tap = Cookbook.Shipped.Sounds["X5_sfx_button_tap"];
        _shelf.Prepare([tap]).Wait();
        Sounds.Play(tap.Name);
        _mixer.Follow(Sounds.Listen());
        return new(Sounds.Listen().Single());
    }

    float[] Listen(int steps) => Listen(_mixer, steps);

    float[] Listen(Mixer mixer, int steps)
    {
        float[] heard = new float[steps * FramesAStep * 2];
        for (int step = 0; step < steps; step++)
        {
            mixer.Follow(Sounds.Listen());
            mixer.Fill(heard.AsSpan(step * FramesAStep * 2, FramesAStep * 2));
            App.Step();
        }
        return heard;
    }

    /// <summary>The largest step between two samples of one side.</summary>
    static float Roughest(float[] stereo) => Enumerable.Range(2, stereo.Length - 2).Max(i => MathF.Abs(stereo[i] - stereo[i - 2]));
}
