namespace Clankdown.Game;

/// <content>All that hurts or heals a robot in a fight.</content>
public sealed partial class RobotHealthSystem
{
    /// <summary>
    /// Adds damage, which drains away soon; returns what is still to drain.
    /// A negative amount cancels damage, but never adds health: <see cref="CurrentHealth"/> does.
    /// </summary>
    public float SetDamageInflicted(float damageValue, eDamageType damageType, bool bShowDamage)
    {
        float damage = IsSpared ? 0 : damageValue * FactorOfRules(damageValue);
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

    /// <summary>What else a blow on a rival sets off: its team's rule to heal, and the player's buff.</summary>
    internal void AddExtras(float damage, eDamageType type)
    {
        if (GameModifier.InForce(eGameModifiers.OPPONENT_TEAM_GAIN_HEALTH_ON_DAMAGE) is { } heal)
            SetDamageInflicted(-heal.param, type, false);
        if (Globals.CurrentGameMode == eGameModes.EXHIBITION || Globals.IsTutorial)
            return;

        if (BuffSystem.instance.GetActiveBuff()?.Adds(type) is > 0 and var share)
            SetDamageInflicted(damage * share, type, type != eDamageType.special);
    }

    float FactorOfRules(float damage)
    {
        if (damage == 0 || m_objAnimController is not { opponentAnimController.state: var attack } robot
            || !robot.IsInReaction() || !attack.IsBlow() && !attack.IsSpecial())
            return 1;

        return GameModifier.InForce(IsPlayers ? eGameModifiers.OPPONENT_DAMAGE_INCREASE : eGameModifiers.PLAYER_DAMAGE_REDUCES)?.param ?? 1;
    }
}
