namespace Clankdown.Rules;

/// <summary>What a blow or a special takes from the robot that it hits, by all rules of the fight. Below 0 it heals.</summary>
public readonly record struct Hit(float Damage)
{
    /// <param name="reaction">How the robot takes it: on its guard or not.</param>
    internal static Hit OfBlow(AnimationController hurt, eCharacterState reaction)
    {
        if (!hurt.IsPlayers && hurt.Fight.Terms.OnlySpecialsHurt)
            return default;

        AnimationController attacker = hurt.Rival;
        bool isGuarded = reaction.IsGuardedHit();
        float damage = GameCalculation.Instance.GetDamageValue(attacker.m_objHealthSystem.m_objAPS.Power, attacker.state, isGuarded);
        damage = hurt.Fight.Terms.BlowDamage(damage, attacker.IsPlayers, isGuarded, fallen: attacker.Team.CountBeaten());
        FightEvent blow = isGuarded ? new(FightMoment.Deed, hurt, reaction) : new(FightMoment.Deed, attacker, attacker.state);
        return Of(hurt, damage, hurt.Fight.Skills.ShareOfBlow(hurt, blow), eDamageType.lp_hp);
    }

    /// <param name="damage">What its power and the quick-time event have made of it.</param>
    internal static Hit OfSpecial(AnimationController hurt, float damage) =>
        Of(hurt, damage, hurt.Fight.Skills.ShareOfSpecial(hurt), eDamageType.special);

    static Hit Of(AnimationController hurt, float damage, float skills, eDamageType type)
    {
        float all = damage * (1 + skills);
        return new(hurt.IsPlayers ? all : all + damage * hurt.Fight.Buffs.DamageBonus(type) - hurt.Fight.Terms.RivalHealing);
    }
}
