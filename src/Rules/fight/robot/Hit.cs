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
        float damage = DamageOf(attacker, attacker.state, isGuarded);
        FightEvent blow = isGuarded ? new(FightMoment.Deed, hurt, reaction) : new(FightMoment.Deed, attacker, attacker.state);
        return Of(hurt, damage, hurt.Fight.Skills.ShareOfBlow(hurt, blow), eDamageType.lp_hp);
    }

    /// <summary>What a blow will take from the player's robot if it does not guard.</summary>
    internal static float Foresee(AnimationController rival, eCharacterState blow) =>
        DamageOf(rival, blow, isGuarded: false) * (1 + rival.Fight.Skills.ForeseeShareOfBlow(rival.Rival, new(FightMoment.Deed, rival, blow)));

    /// <param name="damage">What its power and the quick-time event have made of it.</param>
    internal static Hit OfSpecial(AnimationController hurt, float damage) =>
        Of(hurt, damage, hurt.Fight.Skills.ShareOfSpecial(hurt), eDamageType.special);

    static float DamageOf(AnimationController attacker, eCharacterState blow, bool isGuarded)
    {
        float damage = GameCalculation.Instance.GetDamageValue(attacker.m_objHealthSystem.m_objAPS.Power, blow, isGuarded);
        return attacker.Fight.Terms.BlowDamage(damage, attacker.IsPlayers, isGuarded, fallen: attacker.Team.CountBeaten());
    }

    static Hit Of(AnimationController hurt, float damage, float skills, eDamageType type)
    {
        float all = damage * (1 + skills);
        return new(hurt.IsPlayers ? all : all + damage * hurt.Fight.Buffs.DamageBonus(type) - hurt.Fight.Terms.RivalHealing);
    }
}
