/*
 * Turns an attribute of the skill table into a kind of change plus two flags for whom it concerns.
 * All is filled once, when the type is first used: Read takes the kind from the switch in KindOf
 * and the flags from the attribute's name. Of then only looks the result up by number, and Waits
 * follows from the kind alone.
 */
namespace Clankdown.Game;

/// <summary>What an attribute of the skill table comes to: a kind of change, and whom it is for.</summary>
readonly record struct SkillEffect(SkillEffect.Kind What, bool IsForOthers = false, bool IsForTeam = false)
{
    public enum Kind
    {
        /// <summary>
        /// Attributes without a case in KindOf end here; Waits is true for them too.
        /// </summary>
        None,
        Coins,
        TakeHit,
        TakeSpecial,
        SpecialDamage,
        Unblockable,
        Power,
        Health,
        Revive,
        Points,
        FirstFilled,
        SecondFilled,
        SpecialGain,
        HealthGain,
        StopHealthGain,
    }

    /// <summary>By the number of the attribute.</summary>
    static readonly SkillEffect[] All = [.. Enum.GetValues<PassiveSkills.Attribute>().Select(Read)];

    /// <summary>It is not given at once but to the next special.</summary>
    public bool Waits => What is Kind.None or Kind.SpecialDamage or Kind.Unblockable or Kind.TakeSpecial;

    /// <summary>
    /// The enum's value serves as the index, so its values have to run from 0 without gaps or
    /// duplicates; otherwise a lookup gives a neighbour's effect or throws.
    /// </summary>
    public static SkillEffect Of(PassiveSkills.Attribute attribute) => All[(int)attribute];

    static SkillEffect Read(PassiveSkills.Attribute attribute)
    {
        // The spelling of the enum member decides the flags, so renaming one can change whom a
        // skill is for. Opponent_Team_Damage becomes Power with both flags set; Player_Damage
        // becomes Power with neither.
        string name = attribute.ToString();
        return new SkillEffect(KindOf(attribute), name.StartsWith("Opponent_", StringComparison.Ordinal), name.Contains("_Team_", StringComparison.Ordinal));
    }

    /// <summary>
    /// Player and opponent variants share a kind and differ only in the flags from Read. The three
    /// unblockable attributes have no such difference: they give equal effects, and which special
    /// was named is lost.
    /// </summary>
    static Kind KindOf(PassiveSkills.Attribute attribute) => attribute switch
    {
        PassiveSkills.Attribute.Coins => Kind.Coins,
        PassiveSkills.Attribute.Player_Take_Hit_Damage or PassiveSkills.Attribute.Opponent_Take_Hit_Damage => Kind.TakeHit,
        PassiveSkills.Attribute.Player_Take_SP_Damage or PassiveSkills.Attribute.Opponent_Take_SP_Damage => Kind.TakeSpecial,
        PassiveSkills.Attribute.Player_SP_Damage => Kind.SpecialDamage,
        PassiveSkills.Attribute.Player_Unblockable_SP_1 or PassiveSkills.Attribute.Player_Unblockable_SP_2 or PassiveSkills.Attribute.Player_Unblockable_SP => Kind.Unblockable,
        PassiveSkills.Attribute.Player_Damage or PassiveSkills.Attribute.Opponent_Damage
            or PassiveSkills.Attribute.Player_Team_Damage or PassiveSkills.Attribute.Opponent_Team_Damage => Kind.Power,
        PassiveSkills.Attribute.Player_Health or PassiveSkills.Attribute.Opponent_Health
            or PassiveSkills.Attribute.Player_Team_Health or PassiveSkills.Attribute.Opponent_Team_Health => Kind.Health,
        PassiveSkills.Attribute.Player_Revive => Kind.Revive,
        PassiveSkills.Attribute.Player_SP_Points or PassiveSkills.Attribute.Opponent_SP_Points
            or PassiveSkills.Attribute.Player_Team_SP_Points or PassiveSkills.Attribute.Opponent_Team_SP_Points => Kind.Points,
        PassiveSkills.Attribute.Player_SP_1_Filled => Kind.FirstFilled,
        PassiveSkills.Attribute.Player_SP_2_Filled => Kind.SecondFilled,
        PassiveSkills.Attribute.Player_SP_Gain or PassiveSkills.Attribute.Opponent_SP_Gain
            or PassiveSkills.Attribute.Player_Team_SP_Gain or PassiveSkills.Attribute.Opponent_Team_SP_Gain => Kind.SpecialGain,
        PassiveSkills.Attribute.Player_Health_Gain or PassiveSkills.Attribute.Opponent_Health_Gain
            or PassiveSkills.Attribute.Player_Team_Health_Gain or PassiveSkills.Attribute.Opponent_Team_Health_Gain => Kind.HealthGain,
        PassiveSkills.Attribute.Player_Stop_Health_Gain or PassiveSkills.Attribute.Opponent_Stop_Health_Gain => Kind.StopHealthGain,
        _ => Kind.None,
    };
}
