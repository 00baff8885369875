/*
 * Checks how clips play by running steps of a sixtieth of a second and then looking at the run's
 * time, the node's pose and the Journal. Player puts a ClipPlayer and a Spy on a new node, and the
 * Spy's handlers write into the Journal what the clips' events call. An entry such as "b@30" is
 * the event's text and the step it came in. Walk is the clip for all tests, as its pose can be
 * reckoned from the time alone.
 */
using System.Numerics;

namespace Clankdown.Tests;

public sealed class ClipTests : EngineTest
{
    /// <summary>Holds the pelvis at a height and walks it forward.</summary>
    sealed class Walk(string name, float length, float height = 0, float speed = 0) : Clip(name, length)
    {
        protected override Pose At(float time) => new(new(0, height, speed * time), Quaternion.Identity, Vector3.One);
    }

    /// <summary>
    /// Makes a new node at each call, so two players can share one clip and still be told apart.
    /// </summary>
    ClipPlayer Player(params Clip[] clips)
    {
        Node model = new("model");
        model.Add<Spy>();
        ClipPlayer player = model.Add<ClipPlayer>();
        foreach (Clip clip in clips)
            player.Add(clip);
        return player;
    }

    static Walk Clip(string name, float length, params ClipEvent[] events)
    {
        Walk clip = new(name, length);
        clip.Events.AddRange(events);
        return clip;
    }

    [Fact]
    public void Each_event_is_raised_once_in_its_step_and_the_end_can_be_seen_later()
    {
        // The event at 9 lies beyond the clip's length of 1: it is raised at the end, in step 60.
        // The others are listed out of order, yet "a" at 0 comes first, and "b" and "c" at the
        // same time keep their order.
        ClipPlayer player = Player(Clip("lp1", 1, new("Hit", 0.5f, "b"), new("Hit", 0, "a"), new("Hit", 0.5f, "c"), new("Hit", 9, "end")));
        ClipRun run = player.Play("lp1")!;
        Run(59);
        Assert.Equal("a@1 b@30 c@30", Journal);
        Assert.True(run.IsPlaying && player.IsPlaying("lp1"));
        Run(5);
        // Only what came since the last look is expected here, so the earlier events must not turn
        // up again.
        Assert.Equal("end@60", Journal);
        Assert.False(run.IsPlaying || player.IsPlaying("lp1"));
        // 64 steps have run, but the time stays at the clip's length.
        Assert.Equal(1, run.Time);
    }

    [Fact]
    public void Clip_time_meets_each_frame_exactly()
    {
        ClipRun run = Player(Clip("x", 10)).Play("x")!;
        for (int frame = 1; frame < 300; frame++)
        {
            Run(2);
            // Compared without tolerance: two steps are one frame of a thirtieth, and adding up
            // 1/60 in floats would drift away from it.
            Assert.Equal(frame / 30f, run.Time);
        }
    }

    [Fact]
    public void Events_move_with_speed_and_wait_in_a_pause()
    {
        // At speed 2 the first 10 steps bring a third of a second. Twenty more bring nothing, by
        // speed 0 and then by scale 0. The last 5 add a sixth, which reaches 0.5 in step 35.
        ClipPlayer player = Player();
        player.Add(Clip("x", 1, new ClipEvent("Hit", 0.5f)), speed: 2);
        ClipRun run = player.Play("x")!;
        Run(10);
        run.Speed = 0;
        Run(10);
        run.Speed = 2;
        Clock.Game.Scale = 0;
        Run(10);
        Clock.Game.Scale = 1;
        Run(5);
        Assert.Equal("@35", Journal);
    }

    [Fact]
    public void A_loop_raises_its_events_each_time_round()
    {
        // A round is 30 steps. The event at 0 comes in step 1, then in the very steps that end a
        // round, 30 and 60, and the one at 0.25 comes 15 steps into each.
        Walk clip = Clip("x", 0.5f, new("Hit", 0), new("Hit", 0.25f));
        clip.Loops = true;
        Player(clip).Play("x");
        Run(61);
        Assert.Equal("@1 @15 @30 @45 @60", Journal);
    }

    [Fact]
    public void An_event_calls_the_one_who_plays_with_what_its_handler_takes()
    {
        // Both players share this clip, so the calls have to find the node that plays and not the
        // clip's first user. An event without a handler gives only a warning.
        Walk clip = Clip("x", 1, new("Who", 0), new("Half", 0, "0.5"), new("Nobody", 0));
        ClipPlayer a = Player(clip), b = Player(clip);
        (a.Node.Name, b.Node.Name) = ("a", "b");
        b.Play("x");
        Run(1);
        a.Play("x");
        Run(1);
        Assert.Equal("b 0.25 a 0.25", Journal);
        Assert.Contains(Host.Lines, l => l.Level == LogLevel.Warning && l.Text.Contains("Nobody"));
    }

    [Fact]
    public void Played_again_it_starts_afresh_and_the_older_run_raises_nothing_more()
    {
        // The event lies 6 steps in. The first run has done 4 and would raise it at step 6 while
        // it fades out for 12 steps, but only the second one may, at 4 + 6 = 10.
        ClipPlayer player = Player(Clip("x", 1, new ClipEvent("Hit", 0.1f)));
        ClipRun first = player.Play("x")!;
        Run(4);
        ClipRun second = player.Play("x", 0.2f)!;
        Assert.False(first.IsPlaying);
        Run(10);
        Assert.NotSame(first, second);
        Assert.Equal("@10", Journal);
    }

    [Fact]
    public void What_an_event_starts_moves_from_the_next_step_on()
    {
        // The event at 0 starts "b" in the middle of step 1. It must not move in that same step,
        // so its time is still 0 afterwards.
        ClipPlayer player = Player(Clip("a", 1, new ClipEvent("Who", 0)), Clip("b", 1));
        player.Node.Add<Starter>();
        player.Play("a");
        Run(1);
        Assert.Equal(("b", 0), (player.Current!.Clip.Name, player.Current.Time));
        Run(1);
        Assert.Equal(1 / 60f, player.Current.Time);
    }

    sealed class Starter : Component
    {
        [ClipEvent]
        void Who() => Node.Own<ClipPlayer>().Play("b");
    }

    [Fact]
    public void A_fade_mixes_old_and_new_over_its_time()
    {
        ClipPlayer player = Player(new Walk("a", 1), new Walk("b", 1, height: 3));
        player.Play("a");
        Run(1);
        player.Play("b", 0.05f);
        // 0.05 seconds are 3 steps, so the height goes from 0 to 3 by a third each, and the fourth
        // step shows that it stays.
        foreach (float height in new[] { 1f, 2, 3, 3 })
        {
            Run(1);
            Assert.Equal(height, player.Node.Position.Y, 4);
        }
    }

    [Fact]
    public void Root_motion_of_the_pelvis_becomes_RootStep_without_jumps()
    {
        // A round leads 1.5 forward, and 60 steps are two rounds, 3 in all. Were the leap back to
        // the start counted as motion, the way would come out shorter.
        Walk walk = new("walk", 0.5f, height: 1, speed: 3) { Loops = true };
        ClipPlayer player = Player(walk, new Walk("stand", 1, height: 1));
        Node pelvis = player.Pelvis = new("Robot", player.Node);
        player.Play("walk");
        float way = 0;
        for (int i = 0; i < 60; i++)
        {
            Run(1);
            way += player.RootStep.Z;
        }
        Assert.Equal(3, way, 4);
        // The way forward is taken out of the pelvis, while its height stays.
        Assert.Equal(Vector3.UnitY, pelvis.Position);

        player.Play("stand");
        Run(1);
        Assert.Equal(Vector3.Zero, player.RootStep);

        // Switched off, the motion stays in the pelvis: 10 steps at speed 3 are 0.5.
        player.RootMotion = false;
        player.Play("walk");
        Run(10);
        Assert.Equal(Vector3.Zero, player.RootStep);
        Assert.Equal(0.5f, pelvis.Position.Z, 4);
    }

    [Fact]
    public void The_opening_clip_plays_whenever_switched_on_unless_something_else_was_played_first()
    {
        // Switched off, the clip's time stands still at 0.1. Switched on, it starts again, so one
        // step later the time is 1/60 and not 7/60.
        ClipPlayer player = Player(Clip("idle", 1), Clip("in", 1));
        player.Opening = "idle";
        Run(6);
        Assert.Equal(0.1f, player.Current!.Time);
        player.Node.On = false;
        Run(3);
        Assert.Equal(0.1f, player.Current.Time);
        player.Node.On = true;
        Run(1);
        Assert.Equal(("idle", 1 / 60f), (player.Current.Clip.Name, player.Current.Time));
        // Off and on again asks for the opening clip, but Play comes before the next step and has
        // to win.
        player.Node.On = false;
        player.Node.On = true;
        player.Play("in");
        Run(1);
        Assert.Equal("in", player.Current.Clip.Name);
    }
}
