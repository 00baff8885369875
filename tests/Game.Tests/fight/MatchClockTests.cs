namespace Clankdown.Tests;

/// <summary>The time of a fight that nobody shows.</summary>
public sealed class MatchClockTests : FightTest
{
    public MatchClockTests() => IsWatched = false;

    [Fact]
    public void A_limit_goes_by_real_time_stands_still_in_a_pause_and_loses_the_fight()
    {
        Rule(SpecialRule.TimeLimit, 5);
        Fight();
        Clock.Game.Scale = 0.2f;
        Run(60);
        Assert.Equal(4, Teams.Time.Seconds, 0.1f);
        Teams.Pause();
        Run(600);
        Teams.Resume();
        Run(180);
        Assert.Equal((1, false), ((int)MathF.Round(Teams.Time.Seconds), Teams.IsDecided));
        Run(65);
        Assert.Equal((GameState.GameOver, true, 5f), (Teams.State, Teams.IsDecided, Teams.Report.m_fFightTime));
    }

    /// <summary>Nobody runs out of time while the last rival falls.</summary>
    [Fact]
    public void The_last_fall_is_not_counted()
    {
        Rule(SpecialRule.TimeLimit, 1);
        Fight();
        Rival.m_objHealthSystem.CurrentHealth = 1;
        Tap();
        Until(() => Teams.Opponents.IsBeaten, atMost: 50);
        Until(() => Teams.IsDecided, atMost: 1200);
        Until(() => Teams.IsOver, atMost: 200);
        Assert.Equal((FightEnd.Won, true), (Teams.Report.End, Teams.Time.Seconds > 0));
    }
}
