using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>Knock-outs: a robot without health is replaced by the next one of its team. When the last one lies still, its side has lost.</content>
public sealed partial class TagTeamController
{
    bool IFight.Allows(AnimationController beaten, ref eCharacterState next)
    {
        if (next.IsGetUp())
        {
            PassiveSkills.Instance.OnPreAnimSetState(beaten);
            if (!beaten.KnockOut.IsDue)
                return true;        // a skill has saved it
        }
        if (!beaten.IsPlayers && next.IsGetUp() && beaten.state == SP3Reaction)
            _reporter.CountThirdSpecial();
        return CanSwap(beaten.m_ePlayerType.Side()) ? MakeRoom(beaten, ref next) : LoseFight(beaten, ref next);
    }

    /// <summary>When a fallen robot would get up, lets it leave and another one come in.</summary>
    bool MakeRoom(AnimationController beaten, ref eCharacterState next)
    {
        if (IsThisReaction(next) || WaitsForSpecial(beaten, next))
            return true;

        next = next switch
        {
            GetUpBack => GetOutBack,
            GetUpChest => GetOutChest,
            _ => beaten.state == FallDown ? GetOut : FallDown,
        };
        beaten.KnockOut.SettleHealth();
        if (next == FallDown)
            return true;        // counted when it leaves the ring

        if (!beaten.IsPlayers && next == GetOut)
            Log.Debug($" 3333 OPPONENET DEAD  PLAYER STATE{(int)beaten.KnockOut.Cause}");
        _reporter.CountOut(beaten);
        ReplaceKnockedOut(beaten.m_ePlayerType.Side(), next);
        return beaten.state != next;     // the tag itself has sent it out
    }

    /// <summary>The last one of its team falls, and stays where it lies.</summary>
    bool LoseFight(AnimationController beaten, ref eCharacterState next)
    {
        next = next switch
        {
            GetUpBack => CorpseBack,
            GetUpChest => CorpseChest,
            _ => FallDown,
        };
        if (!beaten.IsPlayers && next == FallDown)
            return true;        // an opponent is counted when it lies still

        beaten.KnockOut.SettleHealth();
        if (beaten.KnockOut.IsAnnounced)
            return true;

        if (!beaten.IsPlayers)
            Log.Debug($" 2222 OPPONENET DEAD  PLAYER STATE{(int)beaten.KnockOut.Cause}");
        if (!beaten.KnockOut.IsFalling)
            beaten.KnockOut.Announce(isLast: true);       // a special has no slow fall
        _reporter.CountOut(beaten);
        Decide(isWon: !beaten.IsPlayers);
        beaten.KnockOut.IsAnnounced = true;
        return true;
    }

    /// <summary>No tag interrupts the player's special, unless that special has knocked the robot out.</summary>
    bool WaitsForSpecial(AnimationController beaten, eCharacterState next) =>
        !beaten.IsPlayers && _players.InRing.m_acRobot.state.IsOfSpecial() && !(next.IsGetUp() && beaten.state.IsSpecialReaction());
}
