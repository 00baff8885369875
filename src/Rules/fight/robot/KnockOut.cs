using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>Knocks out a robot without health: it falls slowly, by a clip (there are no ragdolls), and leaves the ring.</summary>
sealed class KnockOut(AnimationController robot)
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

    /// <summary>
    /// What the robot enters in place of the wished state. Without health, any hit knocks it down, and it does not get up: it leaves the ring
    /// if its team has another one, else it stays where it lies.
    /// </summary>
    public eCharacterState InsteadOf(eCharacterState wished)
    {
        bool hasWon = robot.Fight.IsDecided && !robot.state.IsCorpse();     // if both are knocked out, the one that lies still first has lost
        if (robot.IsAlive || hasWon || wished == FallDown || wished.IsCorpse() || wished.IsTagging())
            return wished;

        if (wished.IsHitReaction())
            return wished is FallBackReaction or FallChestReaction ? wished : FallDown;

        bool leaves = robot.Team.HasReserve;
        if (leaves && (wished.IsSpecialReaction() || WaitsForSpecial(wished)))
            return wished;

        return wished switch
        {
            GetUpBack => leaves ? GetOutBack : CorpseBack,
            GetUpChest => leaves ? GetOutChest : CorpseChest,
            _ => leaves && robot.state == FallDown ? GetOut : FallDown,
        };
    }

    /// <summary>A beaten robot is about to enter this state instead of another: the next one of its team comes in, or its team has lost.</summary>
    public void Retire(eCharacterState next)
    {
        if (next.IsCorpse())
        {
            if (robot.state.IsCorpse())
                return;         // it is counted once, when it lies still

            if (Phase != RobotPhase.Falling)
                Announce();       // a special has no slow fall
            robot.Fight.Lose(robot);
        }
        else if (robot.Team.HasReserve && next.IsGetOut())
        {
            robot.Fight.Replace(robot, next);
        }
    }

    internal void Announce() => robot.Fight.View.Announce(robot, Texts.Of(Banner), special: null, isLast: !robot.Team.HasReserve);

    /// <summary>No tag interrupts the player's special, unless that special has knocked the robot out.</summary>
    bool WaitsForSpecial(eCharacterState next) =>
        !robot.IsPlayers && robot.Rival.state.IsOfSpecial() && !(next.IsGetUp() && robot.state.IsSpecialReaction());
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
