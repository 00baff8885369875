using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>Knocks out a robot without health, which then falls slowly, by a clip (there are no ragdolls). Its fight decides what follows.</summary>
sealed class KnockOut(AnimationController robot)
{
    const string Banner = "Knockout_text";

    /// <summary>Whether the last fall of its side has been announced.</summary>
    public bool IsAnnounced;

    eCharacterState _cause;

    /// <summary>Whether the robot is knocked out. In a double knockout the first to be counted out has lost, and the other one gets up again.</summary>
    public bool IsDue => robot.m_objHealthSystem.WillDie() && !robot.opponentAnimController.KnockOut.IsAnnounced;

    /// <summary>Whether the robot falls and will not get up again: in slow motion.</summary>
    public bool IsFalling { get; private set; }

    /// <summary>What the rival did to knock this robot out. Blows in the air while it falls do not count.</summary>
    public eCharacterState Cause => IsFalling ? _cause : robot.opponentAnimController.Deed;

    /// <summary>A blow that takes the last health knocks the robot down, whatever it was. Returns the damage of such a blow, else 0.</summary>
    public float FallIfBeaten()
    {
        CollisionController blow = robot.BlowsTaken;
        IsFalling = false;
        if (robot.state != FallDown && !blow.Hurts)
            return 0;

        float damage = blow.Allowed(robot.m_objHealthSystem.UnderRules(blow.Damage()));
        if (robot.opponentAnimController.IsPlayers)
            StatsData.Instance.IncrementPlayerDamageDone(robot.Fight.GetCurrentPlayerIndex(), damage);
        if (!robot.m_objHealthSystem.WillDieWith(damage - blow.HealedByRules))
            return 0;

        _cause = Cause;
        IsFalling = true;
        bool isLast = !robot.Fight.CanSwap(robot.m_ePlayerType.Side());
        Announce(isLast);
        if (isLast)
            RobotView.Now.LastFall(robot);
        if (robot.state is FallBackReaction or FallChestReaction)
            return 0;

        robot.Become(FallDown);
        return damage;
    }

    /// <summary>Changes the next state of a robot without health; false refuses it.</summary>
    public bool Allows(ref eCharacterState next)
    {
        if (GameStateMachine.State is GameState.GameOver or GameState.GameWon or GameState.GameLose)
            return false;


        bool isDown = next == FallDown || next.IsCorpse() || next.IsGetOut();
        if (!IsDue || isDown)
            return true;

        return robot.Fight.Allows(robot, ref next);
    }

    internal void Announce(bool isLast) => robot.Announce(Texts.Of(Banner), null, isLast);

    internal void SettleHealth()
    {
        robot.m_objHealthSystem.ResetHealthToZero();
        robot.m_objHealthSystem.ResetAffectedHealth();
    }
}
