namespace Clankdown.Rules;

/// <content>Damage and healing in a fight.</content>
public sealed partial class RobotHealthSystem
{
    /// <summary>
    /// Adds damage, which drains the health a moment later; returns what is still to drain.
    /// A negative amount cancels damage, but never adds health: <see cref="CurrentHealth"/> does.
    /// </summary>
    public float SetDamageInflicted(float damageValue, eDamageType damageType, bool bShowDamage)
    {
        float damage = IsSpared ? 0 : UnderRules(damageValue);
        if (bShowDamage && damageType == eDamageType.lp_hp)
            CollectHits();
        else if (bShowDamage && damageType != eDamageType.special)      // a special's number is shown in parts, as its clip goes on
            AnimateDamageValueOnRobot(new Damage(damage, damageType));

        m_fDamageInflicted += damage;
        m_fHealthReductionRate = Math.Abs(Math.Min(m_fCurrentHealth, m_fDamageInflicted)) / m_fHealthBarReductionDuration;
        if (damageType is eDamageType.special or eDamageType.passive_special)
            m_fDamageTakenInSpMove += damage;
        return m_fDamageInflicted;
    }

    /// <summary>The damage of a blow after the fight's special rules. They do not change that of specials.</summary>
    internal float UnderRules(float damage)
    {
        eCharacterState attack = m_objAnimController.opponentAnimController.state;
        if (!m_objAnimController.state.IsHitReaction() || !attack.IsBlow() && !attack.IsSpecial())
            return damage;

        float factor = GameModifier.InForce(IsPlayers ? eGameModifiers.OPPONENT_DAMAGE_INCREASE : eGameModifiers.PLAYER_DAMAGE_REDUCES)?.param ?? 1;
        if (GameModifier.InForce(eGameModifiers.FALLEN_STRENGTHEN_TEAM) is { } rule)
            factor *= MathF.Pow(rule.param, m_objAnimController.Fight.CountBeaten(IsPlayers ? RobotType.OPPONENT : RobotType.PLAYER));
        return damage * factor;
    }
}
