namespace Clankdown.Game;

/// <content>Cards that the file leaves to a draw.</content>
public sealed partial class FightRewardSystem
{
    public void updateRewardData(StructFightReward reward)
    {
        if (reward is { m_eRewardType: eRewardTypes.RobotCard, m_eRobotCardName: eRobotCardName.none })
            reward.m_eRobotCardName = DrawRobot(reward);
        else if (reward is { m_eRewardType: eRewardTypes.SupportCard, m_eSupportCardName: eSupportCardID.None })
            reward.m_eSupportCardName = CardChoice.SupportCard(DrawRobotForSupportCard(reward), reward.m_eSupportCardType);
    }

    /// <summary>One of the robots with the status that the reward asks for; if there is none, one of all, unless all robots were looked at.</summary>
    public eRobotCardName GetRobotNameToGiveSupportCard(List<eRobotCardName> robotList, StructFightReward reward) =>
        reward.m_eRobotStatus == eRobotStatus.any ? eRobotCardName.none
        : CardChoice.Robot(ChanceOf(reward), robotList, reward.m_eRobotStatus, mustBe: reward.m_NeedToChkAllRobots);

    static eRobotCardName DrawRobot(StructFightReward reward)
    {
        if (reward.m_NeedToChkAllRobots)
        {
            // the very first reward helps the team that has just won
            PlayerRobotCardInfo? bronze = reward.m_eFightRewardID != eFightRewardID.Reward_1 ? null
                : GameProgressionController.Instance.m_objCurrentPlayerRobotCardInfoList.Find(robot => robot.m_eRobotCardType == eRobotCardTypes.bronze);
            return bronze?.m_eRobotName ?? CardChoice.OneOf(ChanceOf(reward), Owned);
        }

        List<eRobotCardName> robots = reward.m_RobotNameList ?? [];
        List<eRobotCardName> missing = robots.FindAll(robot => !IsOwned(robot));
        return CardChoice.OneOf(ChanceOf(reward), missing, robots);
    }

    eRobotCardName DrawRobotForSupportCard(StructFightReward reward) =>
        GetRobotNameToGiveSupportCard(CardChoice.RobotsOf(reward.m_NeedToChkAllRobots ? eRobotCardTypes.any : reward.m_eRobotCardTypes), reward);

    static Random ChanceOf(StructFightReward reward) => Luck.Of((int)reward.m_eFightRewardID);

    static List<eRobotCardName> Owned => PlayerGameData.Instance.OwnedRobotCardNameList;
    static bool IsOwned(eRobotCardName robot) => Owned.Contains(robot);
}
