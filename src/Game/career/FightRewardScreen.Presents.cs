namespace Clankdown.Game;

/// <content>What each kind of reward looks like, and what is counted of it.</content>
public sealed partial class FightRewardScreen
{
    /// <summary>Puts the reward on the table, and says what it is.</summary>
    string Present(StructFightReward reward)
    {
        string received = Texts.Of("you_have_received_text") + " ", earned = Texts.Of("you_have_earned_text");
        reward.Gift.MakeCard(_card);
        return reward.m_eRewardType switch
        {
            eRewardTypes.RobotCard => $"{received}{Texts.Of(reward.m_eRobotCardName + "_name")}",
            eRewardTypes.SupportCard => received + Texts.Of("support_card_text"),
            eRewardTypes.Buff => $"{received}{Texts.Of("buff_text")} {Texts.Of(reward.m_eBuffType + "_title")}",
            eRewardTypes.EnergyCard => $"{received}{reward.m_iQuantity} {Texts.Of("energy_card_text")}",
            eRewardTypes.DigiPoint => earned + Currency.DigiPoints(reward.m_iQuantity),
            eRewardTypes.GoldPoint => earned + Currency.Gold(reward.m_iQuantity),
            _ => "",
        };
    }

    /// <summary>What a second card of a robot is good for: without it, the present looks like a mistake.</summary>
    static string Advice(StructFightReward reward) =>
        reward.m_eRewardType == eRewardTypes.RobotCard
        && GameProgressionController.Instance.GetOwnedRobotCardInfo(reward.m_eRobotCardName) is { RobotRank: < eRobotRanks.Elite5 }
            ? $"{Texts.Of("ui_lesson_4_1_1")} {Texts.Of("ui_lesson_4_2_1")}"
            : "";

    static void RegisterRGA(StructFightReward reward)
    {
        string place = reward.m_eRewardCatagery switch
        {
            eFightRewardCatagery.TierReward => $"T{(int)reward.m_eTierNumber}",
            eFightRewardCatagery.LadderReward => $"T{(int)reward.m_eTierNumber}C{(int)reward.m_eLadderNumber}",
            eFightRewardCatagery.FightReward => $"T{(int)reward.m_eTierNumber}C{(int)reward.m_eLadderNumber}F{(int)reward.m_eFightNumber}",
            _ => "",
        };
        FTUE_CHECKPOINT? lesson = Globals.IsFTUEActive ? FtueController.Instance.m_FtueCheckPoint : null;
        string amount = reward.m_iQuantity.ToString(Globals.ci), name = reward.m_eRewardType switch
        {
            eRewardTypes.RobotCard => reward.m_eRobotCardName.ToString(),
            eRewardTypes.SupportCard => reward.m_eSupportCardName.ToString(),
            _ => reward.m_eRewardType.ToString(),
        };
        string usual = MoneyLine.Earned(place, name, amount);
        switch (reward.m_eRewardType)
        {
            case eRewardTypes.RobotCard when lesson == FTUE_CHECKPOINT.CHECKPOINT_3:
                QNPluginsManager.SendAnalyticsEvent("FTUE", "Collect_Reward_2;" + name);
                break;
            case eRewardTypes.RobotCard when lesson == FTUE_CHECKPOINT.CHECKPOINT_5:
                QNPluginsManager.SendAnalyticsEvent("FTUE", MoneyLine.Earned("Collect_Reward_3", name));
                break;
            case eRewardTypes.RobotCard or eRewardTypes.SupportCard or eRewardTypes.EnergyCard:
                QNPluginsManager.SendAnalyticsEvent("Collect_Reward", usual);
                break;
            case eRewardTypes.DigiPoint:
                QNPluginsManager.SendCoinsEvent("Collect_Reward", usual, ePurchaseType.DIGI_POINTS, amount);
                break;
            case eRewardTypes.GoldPoint when lesson == FTUE_CHECKPOINT.CHECKPOINT_0:
                QNPluginsManager.SendCoinsEvent("FTUE", MoneyLine.Earned("Collect_Reward_1"), ePurchaseType.GOLD_POINTS, amount);
                break;
            case eRewardTypes.GoldPoint:
                QNPluginsManager.SendCoinsEvent("Collect_Reward", usual, ePurchaseType.GOLD_POINTS, amount);
                break;
        }
    }
}
