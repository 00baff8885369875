namespace Clankdown.Rules;

/// <summary>A reward of a challenge fight, and what has to be done for it.</summary>
/// <param name="figures">The parameters of the task: "NA", a number, or the name of a special and a count joined by "-".</param>
/// <param name="value">The name of a card, or an amount.</param>
public sealed class CReward(eRewardConditions task, string figures, eRewardTypes reward, string value)
{
    const char Between = '-';
    const string NoValue = "NA";

    public eRewardConditions m_eCondition { get; } = task;
    public string m_sConditionValue { get; } = figures;
    public eRewardTypes m_eRewardType { get; } = reward;
    public string m_sRewardValue { get; } = value;
    public string m_sRewardTextId => TextOf($"{m_eCondition}", m_sConditionValue);

    /// <summary>Cards come one by one.</summary>
    public int Amount =>
        m_eRewardType is eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint ? Strings.ToInt(m_sRewardValue) : 1;

    public Gift Gift => Gift.Read(m_eRewardType, m_sRewardValue, Amount);

    /// <summary>The key of the text that describes a task. Tasks about specials have a separate text for each one: "SP1-2" needs that of SP1.</summary>
    public static string TextOf(string task, string figures) =>
        figures.StartsWith("SP", StringComparison.Ordinal) ? $"{task}_{figures.Split(Between)[0]}_text" : $"{task}_text";

    /// <summary>The task, in words.</summary>
    public string GetRewardText()
    {
        if (Strings.IsSame(m_sConditionValue, NoValue))
            return Texts.Of(m_sRewardTextId);

        return m_sConditionValue.Split(Between, StringSplitOptions.TrimEntries) switch
        {
            [var only] => Texts.Say($"{m_sRewardTextId}|{only}"),
            [var special, var count] => Texts.Say($"{m_sRewardTextId}|{special}|{count}"),
            _ => "",
        };
    }

    public string GetRewardName() => m_eRewardType switch
    {
        eRewardTypes.RobotCard => $"{Texts.Capitals($"{Gift.Robot}_name")} {Texts.Of("robotcard_text")}",
        eRewardTypes.SupportCard => $"{GetSupportCardText(m_sRewardValue)} {Texts.Of("support_card_text")}",
        eRewardTypes.EnergyCard => Texts.Of("energycard_text"),
        eRewardTypes.DigiPoint => Texts.Of("digipoint_text"),
        eRewardTypes.GoldPoint => Texts.Of("goldpoint_text"),
        eRewardTypes.Buff => Texts.Of($"{Gift.Buff}_title"),
        _ => "",
    };

    /// <summary>"Suds: health", or "All robots: XP".</summary>
    public static string GetSupportCardText(string card_name)
    {
        if (Strings.FindMember<eSupportCardID>(card_name)?.Info is not { } card)
            return "";

        string effect = card.m_eSupportCardType switch
        {
            eSupportCardType.Health => "HealthCard_text",
            eSupportCardType.Damage => "DamageCard_text",
            eSupportCardType.XP => "XPCard_text",
            eSupportCardType.coins => "CoinsCard1_text",
            _ => "BatteryRegenCard_text",
        };
        return Texts.Say($"{effect}|{Texts.Of(card.IsForAll ? "all_text" : $"{card.Robot}_name")}");
    }
}

/// <summary>What has to be done in a challenge fight for a reward.</summary>
public enum eRewardConditions
{
    NONE = -1,
    DEFEAT_OPP_IN_TIME_X,
    DEFEAT_OPP_WITH_X_HP,
    USE_SPECIAL_X_OPP_Y_HP_Remaining,
    USE_SPECIAL_X_Y_TIMES,
    USE_SPECIAL_MOVE_X_FINISH_OPP,
    SURVIVE_X_SECONDS,
    NO_DAMAGE,
    BLOCK_X_TIMES,
    BLOCK_X_TIMES_SUCCESSFULLY,
    USE_HEAVY_ATTACK_FINISH_OPP,
    USE_HEAVY_ATTACK_MAX_X,
    USE_HEAVY_ATTACK_MIN_X,
    USE_LIGHT_ATTACK_FINISH_OPP,
    USE_LIGHT_ATTACK_MAX_X,
    USE_LIGHT_ATTACK_MIN_X,
    MISS_OPP_X_USING_HEAVY_ATTACK,
    MISS_OPP_X_USING_LIGHT_ATTACK,
    FIGHT_WITHOUT_SPECIAL,
    WIN_FIGHT,
}
