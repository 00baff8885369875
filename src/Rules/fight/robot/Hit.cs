using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// The damage of a blow or a special to the robot that it hits, by all rules of the fight. Nothing happens here.
/// Below 0 it heals.
/// </summary>
static class Hit
{
    /// <param name="reaction">How the robot takes the blow: a guard lets less through.</param>
    public static float OfBlow(AnimationController attacker, AnimationController hurt, eCharacterState blow, eCharacterState reaction = None)
    {
        var rules = hurt.Fight.Rules;
        if (attacker.IsPlayers && rules.ContainsKey(SpecialRule.OnlySpecialsHurt))
            return 0;

        bool isGuarded = reaction.IsGuardedHit();
        float skills = hurt.Fight.Skills.ShareOfBlow(hurt, attacker.News(RingMoment.Landed) with { Move = blow, Reaction = reaction });
        float damage = GameCalculation.Instance.GetDamageValue(attacker.Power, blow, isGuarded);
        if (!isGuarded)         // these rules do not change what a guard lets through
            damage = damage * rules.GetValueOrDefault(attacker.IsPlayers ? SpecialRule.PlayerDamage : SpecialRule.RivalDamage, 1)
                * MathF.Pow(rules.GetValueOrDefault(SpecialRule.StrengthPerBeaten, 1), attacker.Team.CountBeaten());
        damage = WithSkillsAndBuff(hurt, damage, skills, eDamageType.lp_hp);
        return Math.Min(damage, rules.GetValueOrDefault(SpecialRule.MostDamage, float.PositiveInfinity));
    }

    /// <param name="inputs">How much of the quick-time event the player has done: that makes the own special stronger, and the rival's weaker.</param>
    /// <param name="skills">What skills add to it, as a share.</param>
    public static float OfSpecial(AnimationController attacker, AnimationController hurt, eCharacterState special, float inputs, float skills)
    {
        const float KnockOut = 2;       // times the health that is left: surely enough
        if (special == SP3 && hurt.Fight.Rules.ContainsKey(SpecialRule.ThirdSpecialKnocksOut))
            return WithSkillsAndBuff(hurt, KnockOut * hurt.m_objHealthSystem.CurrentHealth, skills, eDamageType.special);

        float[] range = RangeOfSpecial(attacker, special);
        float known = special == SP3 && IsThirdSpecialKnown(hurt) ? Balance.ThirdSpecialAgain : 1;
        float least = range[0] * known, most = range[1] * known;
        float damage = least + (most - least) * (hurt.IsPlayers ? 1 - inputs : inputs);
        if (hurt.IsPlayers)         // a limit lowers the whole range: guard, inputs and skills also help against the strongest rivals
            damage *= Math.Min(1, Balance.RivalSpecialMost * hurt.m_objHealthSystem.MaxHealth / most);
        return WithSkillsAndBuff(hurt, damage * hurt.ShareOfSpecial, skills, eDamageType.special);
    }

    /// <summary>The least and the most damage of one of a robot's specials. Inputs in its quick-time event decide between them.</summary>
    static float[] RangeOfSpecial(AnimationController attacker, eCharacterState special)
    {
        int index = special.SpecialIndex();
        float power = attacker.Power * attacker.Fight.Rules.GetValueOrDefault(SpecialRule.SpecialDamage, 1);
        return GameCalculation.Instance.GetSP_MinMaxDamage(power, (eSpecialPowerType)index, attacker.Card.m_objSpecialPower.GetDamageLevel(index));
    }

    /// <summary>The third special is weaker against a team that has taken one in this fight, unless the player has no other weapon.</summary>
    public static bool IsThirdSpecialKnown(AnimationController hurt) =>
        hurt.Team.HasTakenThirdSpecial && (hurt.IsPlayers || !hurt.Fight.Rules.ContainsKey(SpecialRule.OnlySpecialsHurt));

    /// <summary>Blows and specials have this in common. A buff of the player only hurts rivals, and a special rule heals them.</summary>
    static float WithSkillsAndBuff(AnimationController hurt, float damage, float skills, eDamageType type)
    {
        float all = damage * (1 + skills);
        return hurt.IsPlayers ? all : all + damage * hurt.Fight.Buffs.DamageBonus(type) - hurt.Fight.Rules.GetValueOrDefault(SpecialRule.RivalHealsWhenHit);
    }
}
