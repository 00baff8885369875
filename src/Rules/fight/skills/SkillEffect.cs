using Attribute = Clankdown.Rules.PassiveSkills.Attribute;

namespace Clankdown.Rules;

/// <summary>What an attribute of the skill table comes to: a kind of change, and whom it is for.</summary>
readonly record struct SkillEffect(SkillEffect.Kind What, bool IsForOthers = false, bool IsForTeam = false)
{
    public enum Kind
    {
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

    /// <summary>The effects, by the number of their attribute.</summary>
    static readonly SkillEffect[] All = [.. Enum.GetValues<Attribute>().Select(Read)];

    /// <summary>Whether the effect is not given at once but to the next special.</summary>
    public bool Waits => What is Kind.None or Kind.SpecialDamage or Kind.Unblockable or Kind.TakeSpecial;

    public static SkillEffect Of(Attribute attribute) => All[(int)attribute];

    static SkillEffect Read(Attribute attribute)
    {
        string name = attribute.ToString();
        return new SkillEffect(KindOf(attribute), name.StartsWith("Opponent_", StringComparison.Ordinal), name.Contains("_Team_", StringComparison.Ordinal));
    }

    static Kind KindOf(Attribute attribute) => attribute switch
    {
        Attribute.Coins => Kind.Coins,
        Attribute.Player_Take_Hit_Damage or Attribute.Opponent_Take_Hit_Damage => Kind.TakeHit,
        Attribute.Player_Take_SP_Damage or Attribute.Opponent_Take_SP_Damage => Kind.TakeSpecial,
        Attribute.Player_SP_Damage => Kind.SpecialDamage,
        Attribute.Player_Unblockable_SP_1 or Attribute.Player_Unblockable_SP_2 or Attribute.Player_Unblockable_SP => Kind.Unblockable,
        Attribute.Player_Damage or Attribute.Opponent_Damage
            or Attribute.Player_Team_Damage or Attribute.Opponent_Team_Damage => Kind.Power,
        Attribute.Player_Health or Attribute.Opponent_Health
            or Attribute.Player_Team_Health or Attribute.Opponent_Team_Health => Kind.Health,
        Attribute.Player_Revive => Kind.Revive,
        Attribute.Player_SP_Points or Attribute.Opponent_SP_Points
            or Attribute.Player_Team_SP_Points or Attribute.Opponent_Team_SP_Points => Kind.Points,
        Attribute.Player_SP_1_Filled => Kind.FirstFilled,
        Attribute.Player_SP_2_Filled => Kind.SecondFilled,
        Attribute.Player_SP_Gain or Attribute.Opponent_SP_Gain
            or Attribute.Player_Team_SP_Gain or Attribute.Opponent_Team_SP_Gain => Kind.SpecialGain,
        Attribute.Player_Health_Gain or Attribute.Opponent_Health_Gain
            or Attribute.Player_Team_Health_Gain or Attribute.Opponent_Team_Health_Gain => Kind.HealthGain,
        Attribute.Player_Stop_Health_Gain or Attribute.Opponent_Stop_Health_Gain => Kind.StopHealthGain,
        _ => Kind.None,
    };
}
