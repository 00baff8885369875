namespace Clankdown.Rules;

/// <summary>Computes the damage of a blow or a special to the robot that it hits, by all rules of the fight. Below 0 it heals.</summary>
static class Hit
{
    /// <param name="reaction">How the robot takes the blow: a guard lets less through.</param>
    public static float OfBlow(AnimationController hurt, eCharacterState blow, eCharacterState reaction = eCharacterState.None)
    {
        FightTerms terms = hurt.Fight.Terms;
        AnimationController attacker = hurt.Rival;
        if (attacker.IsPlayers && terms.OnlySpecialsHurt)
            return 0;

        bool isGuarded = reaction.IsGuardedHit();
        float skills = hurt.Fight.Skills.ShareOfBlow(hurt, FightEvent.Of(attacker, blow, reaction));
        float damage = GameCalculation.Instance.GetDamageValue(attacker.Power, blow, isGuarded);
        if (!isGuarded)         // special rules do not change what a guard lets through
            damage = damage * terms.BlowStrength(attacker.IsPlayers) * MathF.Pow(terms.StrengthPerBeaten, attacker.Team.CountBeaten());
        damage = WithSkillsAndBuff(hurt, damage, skills, eDamageType.lp_hp);
        return Math.Min(damage, terms.MostDamage);
    }

    /// <param name="damage">What its power and the quick-time event have made of it.</param>
    /// <param name="skills">What skills add to it, as a share.</param>
    public static float OfSpecial(AnimationController hurt, float damage, float skills) => WithSkillsAndBuff(hurt, damage, skills, eDamageType.special);

    /// <summary>Blows and specials have this in common. A buff of the player only hurts rivals, and a special rule heals them.</summary>
    static float WithSkillsAndBuff(AnimationController hurt, float damage, float skills, eDamageType type)
    {
        float all = damage * (1 + skills);
        return hurt.IsPlayers ? all : all + damage * hurt.Fight.Buffs.DamageBonus(type) - hurt.Fight.Terms.RivalHealing;
    }
}
