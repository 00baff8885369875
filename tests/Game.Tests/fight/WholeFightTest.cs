using Clankdown.Art;

namespace Clankdown.Tests;

/// <summary>A real arena with all that belongs to a fight. Errors that a test did not expect fail it.</summary>
public abstract class WholeFightTest : IDisposable
{
    protected WholeFightTest()
    {
        App = new App(Host, seed: 1);
        ArtContent.Register();
    }

    protected HeadlessHost Host { get; } = new();
    protected App App { get; }
    protected TagTeamController Teams => TagTeamController.Instance_TagteamController!;
    protected AnimationController Player => Teams.GetCurrentPlayer().m_acRobot;
    protected AnimationController Rival => Teams.GetCurrentOpponent().m_acRobot;
    protected InGameController Screens => InGameController.InScene!;

    /// <summary>Up to "FIGHT"; the rivals only stand there.</summary>
    protected void Begin(TrialFight fight)
    {
        fight.Start();
        Until(() => GameStateMachine.State == GameState.Fight_With_AI);
        Teams.m_objOpponentRobots.ForEach(robot => robot.m_acRobot.m_objAIComponent!.Enabled = false);
    }

    protected void Run(float seconds, Hands hands = default)
    {
        for (int i = 0; i < seconds * 60; i++)
            App.Step(hands);
    }

    /// <summary>Answers the seconds that it took.</summary>
    protected float Until(Func<bool> happened, float atMost = 15)
    {
        double began = Clock.Real.Now;
        while (!happened())
        {
            Assert.True(Clock.Real.Since(began) < atMost, $"It did not happen within {atMost} s.");
            App.Step();
        }
        return Clock.Real.Since(began);
    }

    protected void Press(Key key)
    {
        App.Step(new Hands(Keys: [key]));
        App.Step();
    }

    public void Dispose()
    {
        App.Dispose();
        Host.Dispose();
        Assert.Empty(Host.Errors);
        GC.SuppressFinalize(this);
    }
}
