namespace Clankdown.Game;

/// <content>How each kind of reward is shown, and how it is counted for the analytics.</content>
public sealed partial class FightRewardScreen
{
    /// <summary>"For you: Suds, 1 energy unit."</summary>
    static string Say(IReadOnlyList<StructFightReward> rewards)
    {
        bool isOnlyMoney = rewards is [{ m_eRewardType: eRewardTypes.DigiPoint or eRewardTypes.GoldPoint }];
        string beginning = isOnlyMoney ? Texts.Of("you_have_earned_text") : Texts.Of("you_have_received_text") + " ";
        return beginning + string.Join(", ", rewards.Select(Say));
    }

    static string Say(StructFightReward reward) => reward.m_eRewardType switch
    {
        eRewardTypes.RobotCard => Texts.Of(reward.m_eRobotCardName + "_name"),
        eRewardTypes.SupportCard => Texts.Of("support_card_text"),
        eRewardTypes.Buff => $"{Texts.Of("buff_text")} {Texts.Of(reward.m_eBuffType + "_title")}",
        eRewardTypes.EnergyCard => $"{reward.m_iQuantity} {Texts.Of("energy_card_text")}",
        eRewardTypes.DigiPoint => Currency.DigiPoints(reward.m_iQuantity),
        eRewardTypes.GoldPoint => Currency.Gold(reward.m_iQuantity),
        _ => "",
    };

    /// <summary>Explains a new robot, or what a second card of one is good for. Without that, players take the reward for a mistake.</summary>
    internal static string Advice(IReadOnlyList<StructFightReward> rewards) =>
        rewards.Any(reward => reward.Gift.IsSpare) ? Texts.Of("ui_second_card")
        : rewards.Any(reward => reward.Gift.IsNewRobot) ? Texts.Of("ui_new_robot")
        : "";

    internal static void RegisterRGA(StructFightReward reward)
    {
        bool isRobot = reward.m_eRewardType == eRewardTypes.RobotCard;
        if (isRobot && Course.IsAt(Lesson.SecondFight))
            Analytics.Send("FTUE", $"Collect_Reward_2;{reward.m_eRobotCardName}");
        else if (isRobot && Course.IsAt(Lesson.ThirdFight))
            Analytics.Send("FTUE", MoneyLine.Earned("Collect_Reward_3", reward.m_eRobotCardName));
        else if (reward.m_eRewardType == eRewardTypes.GoldPoint && Course.IsAt(Lesson.FirstReward))
            Analytics.SendCoins("FTUE", MoneyLine.Earned("Collect_Reward_1"), ePurchaseType.GOLD_POINTS, reward.m_iQuantity);
        else if (reward.m_eRewardType is >= eRewardTypes.RobotCard and <= eRewardTypes.GoldPoint)
            reward.Gift.Count("Collect_Reward", PlaceOf(reward), reward.m_iQuantity);
    }

    /// <summary>Which works, ladder or fight was won, such as "T0C1F2".</summary>
    static string PlaceOf(StructFightReward reward) => reward.m_eRewardCatagery switch
    {
        eFightRewardCatagery.TierReward => $"T{(int)reward.m_eTierNumber}",
        eFightRewardCatagery.LadderReward => $"T{(int)reward.m_eTierNumber}C{(int)reward.m_eLadderNumber}",
        eFightRewardCatagery.FightReward => $"{reward.Place}",
        _ => "",
    };
}
