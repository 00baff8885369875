using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tests;

/// <summary>A fight in a real arena with all that is shown of it. Nobody moves unless a test wants it.</summary>
public abstract class ArenaTest : PlayerTest
{
    protected ArenaTest() => ArtContent.Register();

    protected static TagTeamController Teams => Fights.Running!;
    protected static AnimationController Player => Teams.Players.Fighter;
    protected static AnimationController Rival => Teams.Opponents.Fighter;
    protected static HUDScreen Hud => InGameController.InScene!.m_objHUDScreen!;

    protected override string Film =>
        Fights.Running is { Players.Current: >= 0 } ? $"{Player.state} {Rival.state} {Teams.State}" : "";

    protected void Fight(TrialFight? fight = null, bool isLesson = false)
    {
        Course.Now.Lesson = Lesson.Over;
        TagTeamController? last = Fights.Running;
        (fight ?? new TrialFight()).Start();
        if (isLesson)
            Fights.Chosen = Fights.Chosen!.AsLesson();
        Until(() => Fights.Running is { IsRunning: true } fresh && fresh != last);
        Teams.Opponents.Robots.ForEach(robot => robot.m_objAIComponent = null);
        Teams.m_autoAlignManager.m_alignTimer = float.PositiveInfinity;
        Run(30);
    }

    protected static bool IsShown(string name) => App.Current.Top.Search(name) is { Active: true };

    protected static bool Near(Vector3 one, Vector3 other) => Vector3.Distance(one, other) < 0.001f;

    /// <summary>The effect that a clip event shows.</summary>
    protected Node Show(string handler, string part)
    {
        HashSet<Particles> before = [.. App.Top.All<Particles>()];
        Raise(handler, part);
        return App.Top.All<Particles>().Single(shown => !before.Contains(shown)).Node;
    }

    /// <summary>Lets the player's clip call a handler.</summary>
    protected void Raise(string handler, string text)
    {
        ClipPlayer player = Player.Node.Own<ClipPlayer>();
        Clip stance = player.Current!.Clip;
        ClipEvent raised = new(handler, 0, text);
        stance.Events.Add(raised);
        player.Play(stance.Name);
        Run(1);
        stance.Events.Remove(raised);
    }
}
