using static Clankdown.Game.eCharacterState;

namespace Clankdown.Game;

/// <summary>What the rival's blow costs a robot.</summary>
sealed class BlowTaken(AnimationController robot)
{
    const float FirstFightShare = 0.1f;
    const float FirstFightDamage = 5;

    bool _isStruck;

    /// <summary>It met a guard. A counter is raised before the blow comes: only the blow itself counts.</summary>
    public bool IsGuarded => robot.state == UpperBlockReaction || robot.state == CounterBlock && _isStruck;

    /// <summary>The present state comes of a blow.</summary>
    public bool Hurts => robot.state.IsHitReaction() || IsGuarded;

    public void Take(eCharacterState reaction, float fade)
    {
        _isStruck = true;
        robot.SetState(reaction, fade);
        _isStruck = false;
    }

    /// <summary>Takes it from the robot's health. A blow that ends the robot's fight brings its damage along.</summary>
    public void Settle(float forced)
    {
        if (robot.m_objHealthSystem is not { } health || !Hurts && forced == 0)
            return;

        float damage = forced != 0 ? forced : Spared(Damage());
        if (damage <= 0 && !IsGuarded)
            return;

        health.SetDamageInflicted(damage, eDamageType.lp_hp, true);
        if (!robot.IsPlayers)
            health.AddExtras(damage, eDamageType.lp_hp);
    }

    /// <summary>By the rival's power and the blow alone.</summary>
    public float Damage() => robot.opponentAnimController is not { m_objHealthSystem: { } attacker } rival ? 0
        : GameCalculation.Instance.GetDamageValue(attacker.APS_Actual.Power, rival.state, robot.state.IsGuardedHit());

    /// <summary>What the rules of this fight leave of a blow.</summary>
    public float Spared(float damage) =>
        !robot.IsPlayers && GameModifier.InForce(eGameModifiers.OPPONENT_TEAM_GET_DAMAGE_ON_SP_ONLY) != null ? 0
        : Globals.m_IsFirstFight ? Math.Min(damage * FirstFightShare, FirstFightDamage)
        : damage;
}
