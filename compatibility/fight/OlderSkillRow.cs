using static Clankdown.Compatibility.OlderWords;

namespace Clankdown.Compatibility;

/// <summary>When a skill works, what it does and how often, in the words of older files.</summary>
/// <param name="BasedOn">The value of which the row's percentage is a share.</param>
public sealed record OlderSkillRow(AttributeTrigger Trigger, OlderWords.Attribute Attribute, Period Period, CalculateBasedOn BasedOn)
{
    /// <summary>In the game, only synergies do this, and only to whole teams.</summary>
    bool ChangesStrengthForGood => Trigger == AttributeTrigger.Always && Period == Period.Permanent && Attribute is
        OlderWords.Attribute.Player_Damage or OlderWords.Attribute.Opponent_Damage or OlderWords.Attribute.Player_Health or OlderWords.Attribute.Opponent_Health
        or OlderWords.Attribute.Player_Team_Damage or OlderWords.Attribute.Player_Team_Health
        or OlderWords.Attribute.Opponent_Team_Damage or OlderWords.Attribute.Opponent_Team_Health;

    /// <summary>Puts it into a row of the game's table, which has its robots already. What the game cannot say becomes an <see cref="OlderSkill"/> in each fight.</summary>
    public void CopyTo(SkillInfo info)
    {
        bool isKnown = Enum.TryParse($"{Trigger}", out info.trigger)
            & TryParse($"{Attribute}", info)
            & Enum.TryParse($"{Period}", out info.period);
        bool isUsual = BasedOn == (info.attribute == PassiveSkills.Attribute.SP_Points ? CalculateBasedOn.Min : CalculateBasedOn.Current);
        if (isKnown && isUsual && (info.IsInStrength || !ChangesStrengthForGood))
            return;

        info.trigger = PassiveSkills.AttributeTrigger.None;         // the game's own skill keeps still
        OlderSkill.Add(info, this);
    }

    /// <summary>"Player_Team_SP_Points" is whom and what it changes.</summary>
    static bool TryParse(string attribute, SkillInfo info)
    {
        PassiveSkills.SkillTarget[] targets = Enum.GetValues<PassiveSkills.SkillTarget>();
        info.Target = targets.LastOrDefault(target => attribute.StartsWith($"{target}_", StringComparison.Ordinal));        // the teams are last
        return Enum.TryParse(attribute.Replace($"{info.Target}_", "", StringComparison.Ordinal), out info.attribute);
    }
}

/// <summary>The words that older files of skills may have. The game's own table needs only those in <see cref="PassiveSkills"/>.</summary>
public static class OlderWords
{
    /// <summary>What triggers a skill.</summary>
    public enum AttributeTrigger
    {
        None, Always, Player_Knockdown, Opponent_Knockdown, Player_Block, Opponent_Block, Player_SP, Opponent_SP, Player_LP_HP,
        Opponent_LP_HP, Player_LP, Opponent_LP, Player_HP, Opponent_HP, Player_LP_Combo, Opponent_LP_Combo, Player_HP_Combo,
        Opponent_HP_Combo, Player_Combos_SP, Opponent_Combos_SP, Player_Tag_Out, Opponent_Tag_Out, Player_SP_1,
        Player_Team_Member_Knockdown, Player_Health_Percentage, Opponent_Health_Percentage, Player_LP_HP_Combo, Opponent_LP_HP_Combo,
        Opponent_Team_Member_Knockdown, Player_SP_2, Player_SP_3, Player_SP_1_QTE_END, Player_SP_2_QTE_END, Player_SP_1_SP_2_QTE_END,
    }

    /// <summary>What a skill changes.</summary>
    public enum Attribute
    {
        None, Coins, Player_Take_Hit_Damage, Opponent_Take_Hit_Damage, Player_SP_Gain, Opponent_SP_Gain, Player_SP_Damage, Player_Damage,
        Opponent_Damage, Player_Health, Opponent_Health, Player_Team_Damage, Player_Team_Health, Opponent_Team_Damage,
        Opponent_Team_Health, Player_Unblockable_SP_1, Player_Unblockable_SP_2, Player_Unblockable_SP, Player_Team_SP_Points,
        Opponent_Team_SP_Points, Player_Revive, Player_Health_Gain, Opponent_Health_Gain, Player_Stop_Health_Gain,
        Opponent_Stop_Health_Gain, Player_SP_1_Filled, Player_SP_2_Filled, Player_SP_Points, Opponent_SP_Points, Player_Take_SP_Damage,
        Opponent_Take_SP_Damage, Player_Team_SP_Gain, Opponent_Team_SP_Gain, Player_Team_Health_Gain, Opponent_Team_Health_Gain,
    }

    /// <summary>How often a skill works once it is triggered. Each uses the row's number ("value") in its own way.</summary>
    public enum Period
    {
        None,

        /// <summary>Each time that it is triggered.</summary>
        Permanent,

        /// <summary>The same. But for the next special, it adds up so many times at most.</summary>
        Count,

        /// <summary>Again and again for so many seconds.</summary>
        Time,

        /// <summary>Each time that so many seconds have passed, to the end of the fight.</summary>
        Time_Interval,

        /// <summary>With so many per cent of luck.</summary>
        Random,

        /// <summary>Only the first time.</summary>
        Once,
        Random_Once,
        Time_Once,

        /// <summary>On each of the owner's hits, to the end of the fight. For some seconds only: <see cref="Time_Once_On_Player_Hit"/>.</summary>
        Time_On_Player_Hit,
        Time_On_Opponent_Hit,
        Time_Interval_On_Player_Hit,
        Time_Interval_On_Opponent_Hit,

        /// <summary>On each of the owner's hits for so many seconds, and only the first time that it is triggered.</summary>
        Time_Once_On_Player_Hit,
        Time_Once_On_Opponent_Hit,
    }

    /// <summary>The value to which a skill's percentage refers.</summary>
    public enum CalculateBasedOn { None, Initial, Current, Ingame, Max, Min }
}
