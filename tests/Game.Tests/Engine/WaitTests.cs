/*
 * Checks delayed calls and routines, both of which hang on a component and move on with the game's
 * steps. A test adds a Spy to a node, asks for delays with Wait or starts a routine with Go, runs
 * a counted number of steps and compares what was said. Reading Journal empties it, so a later
 * assertion sees just what came since the one before.
 */
namespace Clankdown.Tests;

public sealed class WaitTests : EngineTest
{
    [Fact]
    public void A_delay_of_0_runs_in_a_later_step_in_the_order_asked_also_in_a_pause()
    {
        Spy spy = new Node().Add<Spy>();
        spy.Stepping = () =>
        {
            // Otherwise the spy would ask again in the following steps, and more than one A and B
            // would come.
            spy.Stepping = null;
            Clock.Game.Scale = 0;
            spy.Wait(0, spy.A);
            spy.Wait(0, spy.B);
            // With the game clock stopped not even 0.01 s goes by, while a delay of 0 needs no
            // time, just a later step.
            spy.Wait(0.01f, () => Say("never"));
            Say("asked");
        };
        Run(1);
        Assert.Equal("asked", Journal);
        Run(5);
        Assert.Equal("A B", Journal);
    }

    /// <summary>
    /// Sixty steps make a second: 0.5 s at full speed are 30 steps, and 0.1 s at a tenth of the
    /// speed lasts a whole second, so 60.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 1, 30)]
    [InlineData(0.1f, 0.1f, 60)]
    public void Delays_count_game_time(float seconds, float scale, int steps)
    {
        Spy spy = new Node().Add<Spy>();
        // The delay must count from the moment it is asked for, not from the start of the clock.
        Run(7);
        Clock.Game.Scale = scale;
        spy.Wait(seconds, spy.A);
        Run(steps - 1);
        Assert.Equal("", Journal);
        Run(1);
        Assert.Equal("A", Journal);
    }

    [Fact]
    public void They_go_on_while_the_node_is_off_and_die_with_their_component()
    {
        Spy off = new Node().Add<Spy>(), dead = new Node().Add<Spy>();
        off.Wait(0, off.A);
        dead.Wait(0, dead.B);
        off.Node.On = false;
        dead.Node.Destroy();
        Run(2);
        Assert.Equal("A", Journal);
    }

    [Fact]
    public void One_method_may_wait_several_times_and_Cancel_takes_them_all()
    {
        Spy spy = new Node().Add<Spy>();
        spy.Wait(0, spy.A);
        spy.Wait(0, spy.A);
        Run(1);
        Assert.Equal("A A", Journal);
        spy.Wait(0, spy.A);
        spy.Wait(0, spy.A);
        spy.Wait(0, spy.B);
        spy.Drop(spy.A);
        Run(1);
        Assert.Equal("B", Journal);
    }

    [Fact]
    public void Asked_for_by_a_delayed_call_it_comes_a_step_later()
    {
        Spy spy = new Node().Add<Spy>();
        spy.Wait(0, () => spy.Wait(0, spy.A));
        Run(1);
        Assert.Equal("", Journal);
        Run(1);
        Assert.Equal("A", Journal);
    }

    [Fact]
    public void A_routine_runs_at_once_to_its_first_wait_then_by_game_and_real_time()
    {
        IEnumerable<Wait> Routine()
        {
            Say("start");
            yield return Wait.Step;
            Say(Steps);
            yield return Wait.Seconds(0.1f);
            Say(Steps);
            Clock.Game.Scale = 0;
            yield return Wait.RealSeconds(0.1f);
            Say(Steps);
        }

        new Node().Add<Spy>().Go(Routine());
        Assert.Equal("start", Journal);
        Run(20);
        // One step, then 0.1 s of game time as 6 steps, then 0.1 s of real time as 6 more,
        // although the game clock stands still by then.
        Assert.Equal("1 7 13", Journal);
    }

    [Fact]
    public void A_routine_waits_for_tasks_and_for_other_routines()
    {
        Spy spy = new Node().Add<Spy>();
        TaskCompletionSource done = new();

        IEnumerable<Wait> Inner()
        {
            yield return Wait.For(done.Task);
            Say("inner");
        }

        IEnumerable<Wait> Outer()
        {
            yield return Wait.For(spy.Go(Inner()));
            Say("outer");
        }

        spy.Go(Outer());
        Run(3);
        Assert.Equal("", Journal);
        done.SetResult();
        // One step is enough for both: Inner ends first, and Outer, which waits for it, goes on in
        // the same step.
        Run(1);
        Assert.Equal("inner outer", Journal);
    }

    [Fact]
    public void A_routine_that_fails_is_stopped_or_loses_its_component_ends_and_lets_go()
    {
        ExpectedErrors.Add("bad");
        IEnumerable<Wait> Holding(Action then)
        {
            try
            {
                // What follows runs inside a later step. Stop and Destroy are then called from the
                // routine itself, which still goes on to its next yield, so its finally block runs
                // because the routine is disposed there and not resumed.
                yield return Wait.Step;
                then();
                yield return Wait.Step;
                Say("too far");
            }
            finally
            {
                Say("let go");
            }
        }

        Spy spy = new Node().Add<Spy>(), other = new Node().Add<Spy>();
        Routine bad = spy.Go(Holding(() => throw new InvalidOperationException("bad")));
        // Declared first because the lambda needs it. It is set by the time the lambda runs, one
        // step later.
        Routine? itself = null;
        itself = spy.Go(Holding(() => itself!.Stop()));
        Routine orphan = other.Go(Holding(other.Node.Destroy));
        Run(3);
        Assert.Equal("let go let go let go", Journal);
        Assert.True(bad.Done && itself.Done && orphan.Done);
    }
}
