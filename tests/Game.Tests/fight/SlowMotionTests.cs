/*
 * Checks slow motions of two robots that overlap: each returns to the pace it found at its own
 * start.
 */
namespace Clankdown.Tests;

public sealed class SlowMotionTests : EngineTest
{
    [Fact]
    public void Each_robot_ends_slow_motion_at_the_pace_that_it_remembers_itself()
    {
        ClipEvents robot = new(null!), other = new(null!);      // slow motion needs nothing of the robot
        other.StartSlowMotionEffect(0.5f);
        robot.StartSlowMotionEffect(0.2f);
        // It began at pace 1 and the other robot at 0.5, so these are the values that come back.
        other.EndSlowMotionEffect();
        Assert.Equal(1, Clock.Game.Scale);
        robot.EndSlowMotionEffect();
        Assert.Equal(0.5f, Clock.Game.Scale);
    }
}
