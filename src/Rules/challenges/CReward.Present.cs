namespace Clankdown.Rules;

/// <content>The reward's picture, its name, and what is given.</content>
public sealed partial class CReward
{
    /// <summary>Cards come one by one.</summary>
    public int Amount =>
        m_eRewardType is eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint ? Strings.ToInt(m_sRewardValue) : 1;

    eRobotCardName Robot => Strings.ParseEnum(eRobotCardName.none, m_sRewardValue);
    eSupportCardID SupportCard => Strings.ParseEnum(eSupportCardID.None, m_sRewardValue);
    eBuffs Buff => Strings.ParseEnum(eBuffs.NONE, m_sRewardValue);

    internal Gift Gift => new(m_eRewardType, Robot, SupportCard, Buff, Amount);

    public string GetRewardName() => m_eRewardType switch
    {
        eRewardTypes.RobotCard => $"{Texts.Capitals($"{Robot}_name")} {Texts.Of("robotcard_text")}",
        eRewardTypes.SupportCard => $"{GetSupportCardText(m_sRewardValue)} {Texts.Of("support_card_text")}",
        eRewardTypes.EnergyCard => Texts.Of("energycard_text"),
        eRewardTypes.DigiPoint => Texts.Of("digipoint_text"),
        eRewardTypes.GoldPoint => Texts.Of("goldpoint_text"),
        eRewardTypes.Buff => Texts.Of($"{Buff}_title"),
        _ => "",
    };

    /// <summary>"Suds: health"; a card for all robots is called "common_HealthCard1".</summary>
    public static string GetSupportCardText(string card_name) => card_name.Split('_') switch
    {
        ["common", "HealthCard1" or "HealthCard2"] => For("HealthCard_text"),
        ["common", "DamageCard1" or "DamageCard2"] => For("DamageCard_text"),
        ["common", "XPCard1" or "XPCard2"] => For("XPCard_text"),
        ["common", "CoinsCard1" or "CoinsCard2"] => For("CoinsCard1_text"),
        [var robot, "HealthCard" or "DamageCard" or "BatteryRegenCard"] => Texts.Say($"{card_name.Split('_')[1]}_text|{Texts.Of(robot + "_name")}"),
        _ => "",
    };

    static string For(string kind) => Texts.Say($"{kind}|{Texts.Of("all_text")}");
}
