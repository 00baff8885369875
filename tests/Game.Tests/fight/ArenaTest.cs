using Clankdown.Art;

namespace Clankdown.Tests;

/// <summary>A fight in a real arena with all that is shown of it. Nobody moves unless a test wants it.</summary>
public abstract class ArenaTest : PlayerTest
{
    protected ArenaTest() => ArtContent.Register();

    protected static TagTeamController Teams => TagTeamController.Instance_TagteamController!;
    protected static AnimationController Player => Teams.Players.InRing.m_acRobot;
    protected static AnimationController Rival => Teams.Opponents.InRing.m_acRobot;
    protected static HUDScreen Hud => InGameController.InScene!.m_objHUDScreen!;

    protected override string Film =>
        TagTeamController.Instance_TagteamController is { Players.Current: >= 0 } ? $"{Player.state} {Rival.state} {Teams.State}" : "";

    protected void Fight(TrialFight? fight = null)
    {
        Course.IsActive = false;
        TagTeamController? last = TagTeamController.Instance_TagteamController;
        (fight ?? new TrialFight()).Start();
        Until(() => TagTeamController.Instance_TagteamController is { IsRunning: true } fresh && fresh != last);
        Teams.Opponents.Robots.ForEach(robot => robot.m_acRobot.m_objAIComponent!.Enabled = false);
        Teams.m_autoAlignManager.Enabled = false;
        Run(30);
    }

    protected static bool IsShown(string name) => App.Current.Top.Search(name) is { Active: true };
}
