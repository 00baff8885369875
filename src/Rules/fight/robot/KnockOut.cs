using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>How a robot without health falls: slowly, and by a clip (there are no ragdolls). What follows is in TagTeamController.End.cs.</summary>
public sealed class KnockOut(AnimationController robot)
{
    const string Banner = "Knockout_text";

    /// <summary>The rival's blow, while the robot falls by one.</summary>
    eCharacterState? _cause;

    public RobotPhase Phase =>
        !robot.m_objHealthSystem.WillDie() ? RobotPhase.Standing
        : robot.state.IsGetOut() || robot.state.IsCorpse() ? RobotPhase.Out
        : _cause != null ? RobotPhase.Falling
        : RobotPhase.Doomed;

    /// <summary>What the rival did to knock this robot out. Blows in the air while it falls do not count.</summary>
    public eCharacterState Cause => _cause ?? robot.Rival.Deed;

    /// <summary>A state begins, and perhaps the robot's last fall with it.</summary>
    public void Begin()
    {
        bool falls = !robot.IsAlive && robot.state is FallDown or FallBackReaction or FallChestReaction;
        _cause = falls ? robot.Rival.Deed : null;
        if (!falls)
            return;

        if (robot.state != FallDown)
            Announce();         // FallDown begins with a pause, and its clip announces the fall itself
        if (!robot.Team.HasReserve)
            robot.Fight.View.LastFall(robot);
    }

    /// <summary>How the robot takes a blow: without health, any hit knocks it down.</summary>
    public eCharacterState ReactionTo(eCharacterState usual) => robot.IsAlive || usual is FallBackReaction or FallChestReaction ? usual : FallDown;

    public void Announce() => robot.Fight.View.Announce(robot, Texts.Of(Banner), special: null, isLast: !robot.Team.HasReserve);
}

/// <summary>Whether a robot can still fight and, if not, how far its knock-out has come.</summary>
public enum RobotPhase
{
    Standing,

    /// <summary>It has no health left once all damage so far is counted, and falls as soon as it can. Until it is out, a skill may save it.</summary>
    Doomed,

    /// <summary>A blow has knocked it out: it falls in slow motion.</summary>
    Falling,

    /// <summary>It has left the ring for good or, as the last of its team, lies still.</summary>
    Out,
}
