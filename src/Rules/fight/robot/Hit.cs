namespace Clankdown.Rules;

/// <summary>The damage of a blow or a special to the robot that it hits, by all rules of the fight. Below 0 it heals.</summary>
static class Hit
{
    /// <param name="reaction">How the robot takes it: on its guard or not.</param>
    /// <param name="foreseen">A blow that the rival may strike later; null for the one that has just met the robot.</param>
    public static float OfBlow(AnimationController hurt, eCharacterState reaction, eCharacterState? foreseen = null)
    {
        ChosenFight terms = hurt.Fight.Terms;
        if (!hurt.IsPlayers && terms.OnlySpecialsHurt)
            return 0;

        AnimationController attacker = hurt.Rival;
        eCharacterState blow = foreseen ?? attacker.state;
        bool isGuarded = reaction.IsGuardedHit();

        // also tells the skills of the blow, unless it is foreseen: those of older tables may work by chance, and decide it when they hear
        FightEvent deed = isGuarded ? new(FightMoment.Deed, hurt, reaction) : new(FightMoment.Deed, attacker, blow);
        float skills = hurt.Fight.Skills.ShareOfBlow(hurt, deed, isForeseen: foreseen != null);

        float damage = GameCalculation.Instance.GetDamageValue(attacker.m_objHealthSystem.m_objAPS.Power, blow, isGuarded);
        if (!isGuarded)         // special rules do not change what a guard lets through
            damage = damage * terms.BlowStrength(attacker.IsPlayers) * MathF.Pow(terms.StrengthPerBeaten, attacker.Team.CountBeaten());
        damage = WithSkillsAndBuff(hurt, damage, skills, eDamageType.lp_hp);
        return terms.IsFirst ? Math.Min(damage, FirstFight.MostDamage) : damage;
    }

    /// <param name="damage">What its power and the quick-time event have made of it.</param>
    public static float OfSpecial(AnimationController hurt, float damage) =>
        WithSkillsAndBuff(hurt, damage, hurt.Fight.Skills.ShareOfSpecial(hurt), eDamageType.special);

    /// <summary>Blows and specials have this in common. A buff of the player only hurts rivals, and a special rule heals them.</summary>
    static float WithSkillsAndBuff(AnimationController hurt, float damage, float skills, eDamageType type)
    {
        float all = damage * (1 + skills);
        return hurt.IsPlayers ? all : all + damage * hurt.Fight.Buffs.DamageBonus(type) - hurt.Fight.Terms.RivalHealing;
    }
}
