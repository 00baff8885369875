namespace Clankdown.Rules;

/// <summary>A blow that has landed: what it takes from the robot that it hits, by all rules of the fight.</summary>
/// <param name="Damage">The health that the blow itself takes.</param>
/// <param name="Extra">What buffs and rules add to it; below 0 they heal the robot.</param>
public readonly record struct Hit(float Damage, float Extra)
{
    public float Total => Damage + Extra;

    /// <param name="reaction">How the robot takes it: on its guard or not.</param>
    internal static Hit On(AnimationController hurt, eCharacterState reaction)
    {
        if (!hurt.IsPlayers && ThisFight.OnlySpecialsHurt)
            return default;

        AnimationController attacker = hurt.Rival;
        bool isGuarded = reaction.IsGuardedHit();
        float damage = GameCalculation.Instance.GetDamageValue(attacker.m_objHealthSystem.m_objAPS.Power, attacker.state, isGuarded);
        damage = ThisFight.BlowDamage(damage, attacker, isGuarded);
        return new(damage, ExtraOn(hurt, damage, eDamageType.lp_hp));
    }

    /// <summary>What buffs and rules add to the damage of a blow or special.</summary>
    internal static float ExtraOn(AnimationController hurt, float damage, eDamageType type) =>
        hurt.IsPlayers ? 0 : damage * hurt.Fight.Buffs.DamageBonus(type) - ThisFight.RivalHealing;
}
