using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// What becomes of a robot without health. The next blow that hits it knocks it down; otherwise it falls by itself, as soon as its clip allows.
/// Before it would get up, a skill may save it. If none does, it leaves the ring for another one of its team. The last one lies still, and its team has lost.
/// </summary>
public sealed class KnockOut(AnimationController robot)
{
    // at the end of the last fall's clip the robot lies still: this much is left out, and this much more if the player presses something
    const float CutSeconds = 0.2f, SkippedSeconds = 0.2f;

    /// <summary>The rival's last deed, while the robot falls.</summary>
    eCharacterState? _cause;

    internal RobotPhase Phase =>
        !robot.m_objHealthSystem.WillDie() ? RobotPhase.Standing
        : robot.state.IsGetOut() || robot.state.IsCorpse() ? RobotPhase.Out
        : _cause != null ? RobotPhase.Falling
        : RobotPhase.Doomed;

    /// <summary>What the rival did to knock this robot out. Blows in the air while it falls do not count.</summary>
    eCharacterState Cause => _cause ?? robot.Rival.Deed;

    TagTeamController Fight => robot.Fight;

    /// <summary>Whether it can fall at once: it stands, guards or strikes.</summary>
    bool CanCollapse => robot.bIsReadyToAct ? robot.IsLooping || robot.state == UpperBlock : robot.state.IsBlow();

    /// <summary>Whether it has yet to fall, or to lie still. If both robots are knocked out, the one that lies still first has lost.</summary>
    bool IsDue => Phase is RobotPhase.Doomed or RobotPhase.Falling && (Fight.IsRunning || Fight.IsTagging);

    /// <summary>Whether the rest of the robot's clip is left out.</summary>
    internal bool CutsClip => IsDue && EndsLastFallIn(CutSeconds);

    bool EndsLastFallIn(float seconds) =>
        Phase == RobotPhase.Falling && !robot.Team.HasReserve && robot.animState is { } fall && fall.Time >= fall.Clip.Length - seconds;

    /// <summary>A robot without health does not wait for the end of its clip, if it can fall at once.</summary>
    internal void Step()
    {
        if (IsDue && Fight.IsRunning && CanCollapse)
            robot.SetState(FallBackReaction);
    }

    /// <summary>What follows the robot's clip: without health it falls, and does not get up again.</summary>
    internal eCharacterState Next(eCharacterState usual)
    {
        if (!IsDue)
            return usual;
        return usual.IsGetUp() ? EndFall(usual) : FallDown;
    }

    /// <summary>The player presses something.</summary>
    internal void SkipEnd()
    {
        if (EndsLastFallIn(CutSeconds + SkippedSeconds))
            robot.ClipPlayer.Stop();
    }

    /// <summary>A state begins, and perhaps the robot's last fall with it.</summary>
    internal void Begin()
    {
        bool falls = !robot.IsAlive && robot.state is FallDown or FallBackReaction or FallChestReaction;
        _cause = falls ? robot.Rival.Deed : null;
    }

    /// <summary>The robot lies on the floor, and would get up now.</summary>
    eCharacterState EndFall(eCharacterState getUp)
    {
        Fight.Tell(robot.Rival.News(RingMoment.Felled));
        if (robot.IsAlive)
            return getUp;

        Fight.Tell(robot.Rival.News(RingMoment.KnockedOut) with { Move = Cause, Reaction = robot.Deed });
        bool isOnBack = getUp == GetUpBack;
        if (robot.Team.HasReserve)
        {
            eCharacterState leaving = isOnBack ? GetOutBack : GetOutChest;
            Fight.Replace(robot, leaving);
            return leaving;
        }
        Fight.Decide(isWon: !robot.IsPlayers);
        return isOnBack ? CorpseBack : CorpseChest;
    }
}

/// <summary>Whether a robot can still fight and, if not, how far its knock-out has come.</summary>
public enum RobotPhase
{
    Standing,

    /// <summary>It has no health left, and will fall. Until it is out, a skill may save it.</summary>
    Doomed,

    /// <summary>It falls in slow motion.</summary>
    Falling,

    /// <summary>It has left the ring for good or, as the last of its team, lies still.</summary>
    Out,
}
