namespace Clankdown.Tests;

public sealed class SlowMotionTests : EngineTest
{
    [Fact]
    public void Eachrobot_ends_slow_motion_at_the_pace_that_it_remembers_itself()
    {
        ClipEvents robot = new Node("robot").Add<ClipEvents>(), other = new Node("other").Add<ClipEvents>();
        other.StartSlowMotionEffect(0.5f);
        robot.StartSlowMotionEffect(0.2f);
        other.EndSlowMotionEffect();
        Assert.Equal(1, Clock.Game.Scale);
        robot.EndSlowMotionEffect();
        Assert.Equal(0.5f, Clock.Game.Scale);
    }
}
