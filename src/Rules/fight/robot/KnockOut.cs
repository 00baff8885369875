using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>Knocks out a robot without health: it falls slowly, by a clip (there are no ragdolls), and leaves the ring.</summary>
sealed class KnockOut(AnimationController robot)
{
    const string Banner = "Knockout_text";

    /// <summary>Whether the last fall of its side has been announced.</summary>
    public bool IsAnnounced;

    eCharacterState _cause;

    /// <summary>Whether the robot is knocked out. In a double knockout the first to be counted out has lost, and the other one gets up again.</summary>
    public bool IsDue => robot.m_objHealthSystem.WillDie() && !robot.Rival.KnockOut.IsAnnounced;

    /// <summary>Whether the robot falls and will not get up again: in slow motion.</summary>
    public bool IsFalling { get; private set; }

    /// <summary>What the rival did to knock this robot out. Blows in the air while it falls do not count.</summary>
    public eCharacterState Cause => IsFalling ? _cause : robot.Rival.Deed;

    /// <summary>A blow that takes the last health knocks the robot down, whatever it was.</summary>
    public void FallIfBeaten()
    {
        bool mayFall = robot.BlowTaken.Now != null || robot.state == FallDown || robot.state.IsHitReaction();
        IsFalling = mayFall && robot.m_objHealthSystem.WillDieWith(robot.BlowTaken.Now?.Total ?? 0);
        if (!IsFalling)
            return;

        _cause = robot.Rival.Deed;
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

        if (next.IsGetUp() && IsDue)
            PassiveSkills.Instance.OnPreAnimSetState(robot);        // a skill may save it
        if (!IsDue || next.IsCorpse())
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
        if (!robot.IsPlayers && next == FallDown)
            return true;        // an opponent is counted when it lies still

        SettleHealth();
        if (IsAnnounced)
            return true;

        if (!IsFalling)
            Announce(isLast: true);       // a special has no slow fall
        robot.Fight.Lose(robot);
        IsAnnounced = true;
        return true;
    }

    /// <summary>No tag interrupts the player's special, unless that special has knocked the robot out.</summary>
    bool WaitsForSpecial(eCharacterState next) =>
        !robot.IsPlayers && robot.Rival.state.IsOfSpecial() && !(next.IsGetUp() && robot.state.IsSpecialReaction());
}
