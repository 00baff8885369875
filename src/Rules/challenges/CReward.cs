namespace Clankdown.Rules;

/// <summary>A task of a challenge fight, and what it pays.</summary>
/// <param name="figures">The parameters of the task: "NA", a number, or a special and a number joined by "-".</param>
public sealed class CReward(eRewardConditions task, string figures, Gift gift)
{
    const char Between = '-';

    public eRewardConditions m_eCondition { get; } = task;
    public string m_sConditionValue { get; } = figures;

    /// <summary>The special that the task names; null: none.</summary>
    public eCharacterState? Special { get; } = Strings.FindMember<eCharacterState>(figures.Split(Between)[0]);

    /// <summary>How often, how many seconds, or how much health in per cent.</summary>
    public float Figure { get; } = Strings.ToFloat(figures.Split(Between)[^1]);

    public Gift Gift { get; } = gift;

    /// <summary>The key of the text that describes a task. Tasks about specials have a separate text for each one: "SP1-2" needs that of SP1.</summary>
    public static string TextOf(string task, string figures) =>
        figures.StartsWith("SP", StringComparison.Ordinal) ? $"{task}_{figures.Split(Between)[0]}_text" : $"{task}_text";

    /// <summary>The task, in words.</summary>
    public string GetRewardText() => Texts.Say($"{TextOf($"{m_eCondition}", m_sConditionValue)}|{m_sConditionValue.Replace(Between, '|')}");

    public string GetRewardName() => Gift.Kind switch
    {
        eRewardTypes.RobotCard => $"{Texts.Capitals(Gift.Robot.NameTerm)} {Texts.Of("robotcard_text")}",
        eRewardTypes.SupportCard => $"{GetSupportCardText(Gift.SupportCard)} {Texts.Of("support_card_text")}",
        eRewardTypes.Buff => Gift.Name,
        _ => Texts.Of($"{Gift.Kind}_text".ToLowerInvariant()),
    };

    /// <summary>"Suds: health", or "All robots: XP".</summary>
    public static string GetSupportCardText(eSupportCardID id)
    {
        if (id.Info is not { } card)
            return "";

        string effect = card.m_eSupportCardType switch
        {
            eSupportCardType.Health => "HealthCard_text",
            eSupportCardType.Damage => "DamageCard_text",
            eSupportCardType.XP => "XPCard_text",
            eSupportCardType.coins => "CoinsCard1_text",
            _ => "BatteryRegenCard_text",
        };
        return Texts.Say($"{effect}|{Texts.Of(card.IsForAll ? "all_text" : card.Robot.NameTerm)}");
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
