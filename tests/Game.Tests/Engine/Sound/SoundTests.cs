using System.Numerics;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tests;

/// <summary>What sounds, how loud and how long, with or without a loudspeaker.</summary>
public sealed class SoundTests : EngineTest
{
    const string Blows = "Attack_Connect", Heavy = "X5_sfx_grungy_heavy_attack", Light = "X5_sfx_sleek_light_attack";

    static string[] Heard => [.. Sounds.Listen().Select(voice => voice.Name)];

    [Theory]
    [InlineData(Heavy, true)]
    [InlineData("no_sound", false)]
    public void The_log_tells_of_a_missing_sound(string name, bool isHeard)
    {
        Sounds.Play(name);
        Assert.Equal(isHeard ? [name] : [], Heard);
        Assert.Equal(!isHeard, Host.Lines.Any(line => line.Text.Contains(name)));
    }

    [Fact]
    public void A_paused_bus_stands_still_and_goes_on_where_it_stopped()
    {
        Sounds.Play(Heavy);
        Sounds.Play("X5_sfx_level_up");
        Run(6);
        Sounds.Bus("InGameSFX").Paused = true;
        Sounds.Bus("InGameSFX").Volume = 0.5f;
        Run(600);
        Voice blow = Sounds.Listen().Single(voice => voice.Paused);
        Assert.Equal((true, 0.1f, 0.5f), (blow.Paused, blow.Position, blow.Volume));
        Sounds.Bus("InGameSFX").Paused = false;
        Run(6);
        Assert.Equal(0.2f, blow.Position, 1e-4f);
    }

    [Fact]
    public void Equal_sounds_at_one_moment_are_one_and_a_full_group_ends_its_oldest()
    {
        Sounds.Play(Light);
        Sounds.Play(Light);
        Assert.Equal([Light], Heard);
        for (int i = 0; i < 4; i++)
        {
            Run(2);
            Sounds.Play(Heavy);
        }
        Assert.Equal([Heavy, Heavy, Heavy, Heavy], Heard);
        Sounds.Stop(Blows);
        Run(30);
        Assert.Empty(Heard);
    }

    [Fact]
    public void Music_may_be_changed_at_the_end_of_each_part_and_else_goes_on_by_itself()
    {
        Music music = Sounds.Music;
        music.Play("ACTION");
        Assert.Equal(["ACTION_1"], Heard);
        for (int part = 0; part < 6; part++)
        {
            float length = music.Length;
            Assert.InRange(length, 12, 20);
            Run((int)((length - music.Fade - 0.2f) * 60) + 1);
            Assert.InRange(music.Position, length - (music.Fade + 0.2f), length);
            Assert.Equal("ACTION_1", Heard[^1]);
            Until(() => music.Position <= 1);
        }
        Assert.Equal("ACTION_2", Heard[^1]);
        Run(120);
        Assert.Equal(["ACTION_2"], Heard);

        music.Play("ACTION");
        Assert.InRange(music.Position, 2, 2.3f);   // one that plays already goes on
        music.Play("WIN");
        Assert.Equal(["ACTION_2", "AHEAD"], Heard);
        Run(120);
        Assert.Equal(["AHEAD"], Heard);
        music.Play("ACTION");
        Assert.Equal("ACTION_3", Heard[^1]);       // the next time it begins with another song
    }

    /// <summary>The loudspeaker asks for nothing but what is to be heard.</summary>
    [Fact]
    public void The_next_song_comes_while_somebody_only_listens()
    {
        const int Longest = 150;        // seconds
        Sounds.Music.Play("ACTION");
        for (int second = 0; second < Longest && Heard[^1] == "ACTION_1"; second++)
            Run(60);
        Assert.Equal("ACTION_2", Heard[^1]);
    }

    [Theory]
    [InlineData("iron_factory", "INTRO", "HOTWORKS", "INTRO_2", "ACTION_4")]
    [InlineData("foreman", "INTRO_FOREMAN", "FOREMAN", "INTRO_FOREMAN", "ACTION_1")]
    public void Each_place_has_songs_of_its_own_and_what_comes_before_and_between_keeps_their_beat(
        string place, string intro, string song, string nextIntro, string nextSong)
    {
        Music music = Sounds.Music;
        music.Place = place;
        foreach ((string before, string own) in ((string, string)[])[(intro, song), (nextIntro, nextSong)])
            foreach ((string playlist, string name) in ((string, string)[])[("INTRO", before), ("ACTION", own), ("WIN", "AHEAD"), ("LOSE", "BEHIND")])
            {
                music.Play(playlist);
                Assert.Equal((name, SongBook.Shipped.Find(own)!.BarSeconds - 0.2f), (Heard[^1], music.Fade));
                Run(120);
            }
    }

    [Fact]
    public void A_song_that_follows_a_playlist_without_songs_is_played_by_itself()
    {
        string text = ContentFolder.Shipped.Text("songs/intro.txt")!;
        Assert.Contains("follows ACTION", text);
        ContentFolder content = new(ContentFolder.Shipped.Place) { Edits = new Dictionary<string, string> { ["songs/intro.txt"] = text.Replace("follows ACTION", "follows NOTHING") } };
        using IDisposable instead = content.StandIn();
        Sounds.Music.Play("INTRO");
        Assert.Equal("INTRO", Heard[^1]);
    }

    [Fact]
    public void Paused_music_keeps_its_place_and_new_music_ends_the_pause()
    {
        Music music = Sounds.Music;
        music.Play("INTRO");
        Run(60);
        music.Paused = true;
        Run(60);
        Assert.Equal((false, 1f), (music.IsPlaying, music.Position));
        music.Play(Music.Silence);
        Assert.Equal((false, 0f, "DUMMY_MUSIC"), (music.IsPlaying, music.Position, music.Playlist));
        music.Play("MENU_MUSIC");
        Assert.True(music.IsPlaying);
    }

    [Fact]
    public void Music_comes_back_after_long_pauses()
    {
        Sounds.Music.Play("ACTION");
        for (int pause = 0; pause < 100; pause++)
        {
            Run(7);
            Sounds.Music.Paused = true;
            Assert.Single(Sounds.Listen());
            Run(1000);
            Sounds.Music.Paused = false;
            Assert.Single(Sounds.Listen());
        }
    }

    [Fact]
    public void A_result_is_heard_until_music_begins()
    {
        Sounds.Music.Play("X5_music_result_win");
        Run(6000);
        Assert.Equal(["X5_music_result_win"], Heard);
        Sounds.Music.Play("MENU_MUSIC");
        Run(120);
        Assert.Equal(["MENU_MUSIC"], Heard);
    }

    [Theory]
    [InlineData(0, 0, 40, 0)]
    [InlineData(-10, 0, 0, 1)]          // who looks along +Z has -X on the right
    public void A_speaker_is_heard_from_its_side(float x, float y, float z, float side)
    {
        new Node("Game Camera").Add<Camera>();
        Speaker speaker = new Node("crowd") { World = new Vector3(x, y, z) }.Add<Speaker>();
        speaker.Sound = "zql_sfx_crowd_ingame";
        speaker.Play();
        Run(6000);
        Voice voice = Sounds.Listen().Single();
        Assert.Equal((1, side), (MathF.Round(voice.Volume, 3), MathF.Round(voice.Side, 3)));
        speaker.Node.Destroy();
        Run(30);
        Assert.Empty(Sounds.Listen());
    }

    [Fact]
    public void Each_robot_cries_from_its_place_in_its_own_pitch()
    {
        const string Cry = "X5_sfx_grungy_reaction_heavy";
        Voice Hit(string owner, float pitch)
        {
            Speaker robot = new Node(owner).Add<Speaker>();
            robot.Pitch = pitch;
            Sounds.Play(Cry, robot);
            return Sounds.Listen()[^1];
        }

        Hit("duhh", 2);
        Voice large = Hit("tyrant", 0.5f);
        Assert.Equal([Cry, Cry], Heard);
        Run(30);
        Assert.Equal([large], Sounds.Listen());       // what is high is short
    }
}
