/*
 * Turns an attribute of the skill table into a kind of change plus two flags that say whom it
 * affects. Read makes this translation for each enum value when the type is initialised, and All
 * keeps the results, so that Of is only an array lookup during the fight. The lookup works only
 * while the values of Attribute run from 0 upwards without gaps or duplicates, because GetValues
 * returns them sorted by value and Of uses the value as the index.
 */
using Attribute = Clankdown.Rules.PassiveSkills.Attribute;

namespace Clankdown.Rules;

/// <summary>The meaning of an attribute in the skill table: a kind of change, and whom it affects.</summary>
readonly record struct SkillEffect(SkillEffect.Kind What, bool IsForOthers = false, bool IsForTeam = false)
{
    public enum Kind
    {
        /// <summary>
        /// Has to stay first: as zero it is the kind of a default SkillEffect, which Read returns
        /// for attributes it does not list. Waits is true for it too.
        /// </summary>
        None,
        Coins,
        TakeHit,
        TakeSpecial,
        SpecialDamage,
        /// <summary>
        /// Three attributes end here, so which special is meant can only be told from the attribute
        /// itself.
        /// </summary>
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

    /// <summary>The effects, indexed by attribute.</summary>
    static readonly SkillEffect[] All = [.. Enum.GetValues<Attribute>().Select(Read)];

    /// <summary>Whether the effect is not applied at once but to the next special.</summary>
    public bool Waits => What is Kind.None or Kind.SpecialDamage or Kind.Unblockable or Kind.TakeSpecial;

    /// <summary>
    /// A value beyond the enum's range throws IndexOutOfRangeException.
    /// </summary>
    public static SkillEffect Of(Attribute attribute) => All[(int)attribute];

    /// <summary>
    /// Opponent_Team_Damage, for example, becomes Power with both flags set, while Player_Damage
    /// becomes Power with neither. A new attribute needs an arm here, or it silently counts as
    /// None.
    /// </summary>
    static SkillEffect Read(Attribute attribute) => attribute switch
    {
        Attribute.Coins => Own(Kind.Coins),
        Attribute.Player_Take_Hit_Damage => Own(Kind.TakeHit),
        Attribute.Opponent_Take_Hit_Damage => Rival(Kind.TakeHit),
        Attribute.Player_Take_SP_Damage => Own(Kind.TakeSpecial),
        Attribute.Opponent_Take_SP_Damage => Rival(Kind.TakeSpecial),
        Attribute.Player_SP_Damage => Own(Kind.SpecialDamage),
        Attribute.Player_Unblockable_SP_1 or Attribute.Player_Unblockable_SP_2 or Attribute.Player_Unblockable_SP => Own(Kind.Unblockable),
        Attribute.Player_Damage => Own(Kind.Power),
        Attribute.Opponent_Damage => Rival(Kind.Power),
        Attribute.Player_Team_Damage => OwnTeam(Kind.Power),
        Attribute.Opponent_Team_Damage => RivalTeam(Kind.Power),
        Attribute.Player_Health => Own(Kind.Health),
        Attribute.Opponent_Health => Rival(Kind.Health),
        Attribute.Player_Team_Health => OwnTeam(Kind.Health),
        Attribute.Opponent_Team_Health => RivalTeam(Kind.Health),
        Attribute.Player_Revive => Own(Kind.Revive),
        Attribute.Player_SP_Points => Own(Kind.Points),
        Attribute.Opponent_SP_Points => Rival(Kind.Points),
        Attribute.Player_Team_SP_Points => OwnTeam(Kind.Points),
        Attribute.Opponent_Team_SP_Points => RivalTeam(Kind.Points),
        Attribute.Player_SP_1_Filled => Own(Kind.FirstFilled),
        Attribute.Player_SP_2_Filled => Own(Kind.SecondFilled),
        Attribute.Player_SP_Gain => Own(Kind.SpecialGain),
        Attribute.Opponent_SP_Gain => Rival(Kind.SpecialGain),
        Attribute.Player_Team_SP_Gain => OwnTeam(Kind.SpecialGain),
        Attribute.Opponent_Team_SP_Gain => RivalTeam(Kind.SpecialGain),
        Attribute.Player_Health_Gain => Own(Kind.HealthGain),
        Attribute.Opponent_Health_Gain => Rival(Kind.HealthGain),
        Attribute.Player_Team_Health_Gain => OwnTeam(Kind.HealthGain),
        Attribute.Opponent_Team_Health_Gain => RivalTeam(Kind.HealthGain),
        Attribute.Player_Stop_Health_Gain => Own(Kind.StopHealthGain),
        Attribute.Opponent_Stop_Health_Gain => Rival(Kind.StopHealthGain),
        _ => default,
    };

    /// <summary>
    /// Leaves both flags false, so the effect stays with one robot on the skill's own side.
    /// </summary>
    static SkillEffect Own(Kind what) => new(what);
    static SkillEffect OwnTeam(Kind what) => new(what, IsForTeam: true);
    static SkillEffect Rival(Kind what) => new(what, IsForOthers: true);
    static SkillEffect RivalTeam(Kind what) => new(what, IsForOthers: true, IsForTeam: true);
}
