/*
 * Checks that time spans hold to the step, however large the clock's time has grown, and that
 * scale and dates follow the steps. Advance without a number moves a clock by one step of a
 * sixtieth, with a number by that many seconds.
 */
namespace Clankdown.Tests;

public sealed class ClockTests : EngineTest
{
    [Theory]
    [InlineData(0)]
    [InlineData(0.31)]
    [InlineData(7200.123)]
    [InlineData(86399.9)]
    public void Spans_end_in_their_own_step_at_any_hour(double hour)
    {
        for (int frame = 1; frame <= 300; frame++)
        {
            Clock clock = new();
            clock.Advance(hour);
            double start = clock.Now;
            int steps = 0;
            while (clock.Since(start) < frame / 30f)
            {
                clock.Advance();
                steps++;
            }
            // A frame is a thirtieth, so two steps. A span rounded a little too low would need one
            // step more.
            Assert.Equal(2 * frame, steps);
        }
    }

    [Fact]
    public void Spans_end_in_their_own_step_from_any_moment_of_eleven_days()
    {
        // The fixed seed gives the same moments in each run, so a failure can be repeated. 1e6
        // seconds are about eleven and a half days.
        Random random = new(3);
        for (int i = 0; i < 500; i++)
        {
            Clock clock = new();
            clock.Advance(random.NextDouble() * 1e6);
            double start = clock.Now;
            for (int steps = 1; steps <= 600; steps++)
            {
                clock.Advance();
                // Since may come out a little above the true span but not below it, or a
                // comparison with < would last a step longer.
                Assert.InRange(clock.Since(start), steps / 60f, float.PositiveInfinity);
            }
        }
    }

    [Fact]
    public void A_new_scale_holds_from_the_next_step_and_stops_no_steps()
    {
        // The first node sets the scale to 0 in step 1, yet the second still sees time pass in
        // that step. In step 2 both are called, with a Step of 0.
        new Node().Add<Spy>().Stepping = () =>
        {
            Say(Clock.Game.Step > 0);
            Clock.Game.Scale = 0;
        };
        new Node().Add<Spy>().Stepping = () => Say(Clock.Game.Step > 0);
        Run(2);
        Assert.Equal("True True False False", Journal);
    }

    [Fact]
    public void Dates_move_with_the_steps()
    {
        DateTimeOffset before = Clock.Wall.GetUtcNow();
        Run(120);
        Assert.Equal(2, (Clock.Wall.GetUtcNow() - before).TotalSeconds, 3);
    }

    /// <summary>Who counts whole days or milliseconds gets them, wherever the steps stand.</summary>
    [Theory]
    [InlineData(6)]
    [InlineData(9)]
    [InlineData(15)]
    public void Clock_moves_by_exactly_a_day_when_a_day_passes(int steps)
    {
        // 6 steps are 0.1 seconds, which has no exact binary form. Milliseconds are cut off and
        // not rounded, so a tiny error could make the day one short.
        Run(steps);
        long before = Clock.Wall.GetUtcNow().ToUnixTimeMilliseconds();
        Clock.Real.Advance(86400);
        Assert.Equal(86_400_000, Clock.Wall.GetUtcNow().ToUnixTimeMilliseconds() - before);
    }
}
