namespace Clankdown.Rules;

/// <summary>The damage of a blow or a special to the robot that it hits, by all rules of the fight. Below 0 it heals.</summary>
static class Hit
{
    /// <param name="reaction">How the robot takes it: on its guard or not.</param>
    /// <param name="foreseen">A blow that the rival may strike later; null for the one that has just met the robot.</param>
    public static float OfBlow(AnimationController hurt, eCharacterState reaction, eCharacterState? foreseen = null)
    {
        if (!hurt.IsPlayers && hurt.Fight.Terms.OnlySpecialsHurt)
            return 0;

        AnimationController attacker = hurt.Rival;
        eCharacterState blow = foreseen ?? attacker.state;
        bool isGuarded = reaction.IsGuardedHit();
        float damage = GameCalculation.Instance.GetDamageValue(attacker.m_objHealthSystem.m_objAPS.Power, blow, isGuarded);
        damage = attacker.Fight.Terms.BlowDamage(damage, attacker.IsPlayers, isGuarded, fallen: attacker.Team.CountBeaten());
        FightEvent deed = isGuarded ? new(FightMoment.Deed, hurt, reaction) : new(FightMoment.Deed, attacker, blow);

        // tells the skills of the blow, too: those of older tables may work by chance, and decide it when they hear
        return Of(hurt, damage, hurt.Fight.Skills.ShareOfBlow(hurt, deed, isForeseen: foreseen != null), eDamageType.lp_hp);
    }

    /// <param name="damage">What its power and the quick-time event have made of it.</param>
    public static float OfSpecial(AnimationController hurt, float damage) =>
        Of(hurt, damage, hurt.Fight.Skills.ShareOfSpecial(hurt), eDamageType.special);

    static float Of(AnimationController hurt, float damage, float skills, eDamageType type)
    {
        float all = damage * (1 + skills);
        return hurt.IsPlayers ? all : all + damage * hurt.Fight.Buffs.DamageBonus(type) - hurt.Fight.Terms.RivalHealing;
    }
}
