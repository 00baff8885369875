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

    /// <summary>A blow that takes the last health knocks the robot down, whatever it was.</summary>
    public void FallIfBeaten()
    {
        bool mayFall = robot.BlowTaken.Now != null || robot.state == FallDown || robot.state.IsHitReaction();
        bool falls = mayFall && robot.m_objHealthSystem.WillDieWith(robot.BlowTaken.Now?.Total ?? 0);
        _cause = falls ? robot.Rival.Deed : null;
        if (!falls)
            return;

        bool isLast = !robot.Team.HasRelief;
        Announce(isLast);
        if (isLast)
            robot.Fight.View.LastFall(robot);
        if (robot.state is not (FallBackReaction or FallChestReaction))
            robot.Become(FallDown);
    }

    /// <summary>
    /// A robot without health does not get up: it leaves the ring and the next one of its team comes in. The last one stays where it lies, and its team has lost.
    /// Changes the robot's next state accordingly; false refuses it.
    /// </summary>
    public bool Allows(ref eCharacterState next)
    {
        if (GameStateMachine.IsOver)
            return false;

        if (next.IsGetUp() && !robot.IsAlive)
            robot.Fight.Skills.TellKnockOut(robot);        // a skill may save it
        bool hasWon = GameStateMachine.IsDecided && !robot.state.IsCorpse();     // if both were knocked out, who lay still first has lost
        if (robot.IsAlive || hasWon || next.IsCorpse())
            return true;

        return robot.Team.HasRelief ? Leave(ref next) : Lose(ref next);
    }

    internal void Announce(bool isLast) => robot.Announce(Texts.Of(Banner), null, isLast);

    internal void SettleHealth()
    {
        robot.m_objHealthSystem.ResetHealthToZero();
        robot.m_objHealthSystem.ResetAffectedHealth();
    }

    bool Leave(ref eCharacterState next)
    {
        if (next.IsHitReaction() || next.IsSpecialReaction() || WaitsForSpecial(next))
            return true;

        next = next switch
        {
            GetUpBack => GetOutBack,
            GetUpChest => GetOutChest,
            _ => robot.state == FallDown ? GetOut : FallDown,
        };
        SettleHealth();
        if (next == FallDown)
            return true;        // leaves after that

        robot.Fight.Replace(robot, next);
        return robot.state != next;     // the tag itself has sent it out
    }

    bool Lose(ref eCharacterState next)
    {
        next = next switch
        {
            GetUpBack => CorpseBack,
            GetUpChest => CorpseChest,
            _ => FallDown,
        };
        if (next == FallDown || robot.state.IsCorpse())
            return true;        // it is counted once, when it lies still

        if (Phase != RobotPhase.Falling)
            Announce(isLast: true);       // a special has no slow fall
        SettleHealth();
        robot.Fight.Lose(robot);
        return true;
    }

    /// <summary>No tag interrupts the player's special, unless that special has knocked the robot out.</summary>
    bool WaitsForSpecial(eCharacterState next) =>
        !robot.IsPlayers && robot.Rival.state.IsOfSpecial() && !(next.IsGetUp() && robot.state.IsSpecialReaction());
}
