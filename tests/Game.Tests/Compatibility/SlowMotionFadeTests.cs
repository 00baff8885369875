using System.Globalization;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class SlowMotionFadeTests : EngineTest
{
    readonly ClipEvents _robot;
    readonly SlowMotionFades _fades;

    public SlowMotionFadeTests()
    {
        _robot = new Node("robot").Add(new ClipEvents(null!));         // slow motion needs nothing of the robot
        _fades = _robot.Node.Add<SlowMotionFades>();
        Run(1);
    }

    /// <summary>The pace of time after this many steps.</summary>
    [Theory]
    [InlineData(1, "in 27", 0.109)]
    [InlineData(1, "in 28", 0.1)]
    [InlineData(0.5, "in 13", 0.1)]
    [InlineData(1, "start 0.3, out 1", 0.333)]
    [InlineData(1, "start 0.3, out 30", 1)]
    [InlineData(1, "for 2, wait 119", 0.1)]
    [InlineData(1, "for 2, wait 122", 1)]
    [InlineData(1, "end 1", 1)]
    public void Time_slows_down_and_comes_back(double from, string story, double pace)
    {
        Clock.Game.Scale = (float)from;
        foreach (string act in story.Split(", "))
            Play(act.Split(' '));
        Assert.Equal(pace, Clock.Game.Scale, 0.0005);
    }

    [Fact]
    public void A_fade_does_not_wake_a_fight_that_is_paused()
    {
        _robot.StartSlowMotionEffect(0.3f);
        _fades.FadeOutFromSlowMotion();
        Clock.Game.Scale = 0;
        Run(10);
        Assert.Equal(0, Clock.Game.Scale);
    }

    void Play(string[] act)
    {
        float figure = float.Parse(act[1], CultureInfo.InvariantCulture);
        switch (act[0])
        {
            case "in":
                _fades.FadeInToSlowMotion();
                Run((int)figure);
                break;
            case "out":
                _fades.FadeOutFromSlowMotion();
                Run((int)figure);
                break;
            case "start":
                _robot.StartSlowMotionEffect(figure);
                break;
            case "for":
                _fades.SlowMotionEffectFor(figure);
                break;
            case "end":
                _robot.EndSlowMotionEffect();
                break;
            default:
                Run((int)figure);
                break;
        }
    }
}
