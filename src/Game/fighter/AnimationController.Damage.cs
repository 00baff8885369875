namespace Clankdown.Game;

/// <content>What a blow costs.</content>
public sealed partial class AnimationController
{
    const float FirstFightShare = 0.1f;
    const float FirstFightDamage = 5;

    bool _isStruck;

    /// <summary>A counter is raised before the blow comes: only the blow itself counts.</summary>
    internal bool HasGuardedBlow => state == eCharacterState.UpperBlockReaction || state == eCharacterState.CounterBlock && _isStruck;

    public void TakeBlow(eCharacterState reaction, float fade)
    {
        _isStruck = true;
        SetState(reaction, fade);
        _isStruck = false;
    }

    /// <summary>After each change of state. A blow that ends the robot's fight brings its damage along.</summary>
    public void UpdateDamageOccured(float forced)
    {
        bool isGuarded = HasGuardedBlow;
        if (m_objHealthSystem is not { } health || !state.IsHitReaction() && !isGuarded && forced == 0)
            return;

        float damage = forced != 0 ? forced : Spared(BaseDamage());
        if (damage <= 0 && !isGuarded)
            return;

        health.SetDamageInflicted(damage, eDamageType.lp_hp, true);
        if (!IsPlayers)
            health.AddExtras(damage, eDamageType.lp_hp);
    }

    float BaseDamage() => opponentAnimController is not { m_objHealthSystem: { } attacker } rival ? 0
        : GameCalculation.Instance.GetDamageValue(attacker.APS_Actual.Power, rival.state, state.IsGuardedHit());

    /// <summary>What the rules of this fight leave of a blow.</summary>
    float Spared(float damage) =>
        !IsPlayers && GameModifier.InForce(eGameModifiers.OPPONENT_TEAM_GET_DAMAGE_ON_SP_ONLY) != null ? 0
        : Globals.m_IsFirstFight ? Math.Min(damage * FirstFightShare, FirstFightDamage)
        : damage;
}
