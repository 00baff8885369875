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

    /// <summary>One of the robots with the status that the reward asks for; one of all if there is none.</summary>
    public eRobotCardName GetRobotNameToGiveSupportCard(List<eRobotCardName> robotList, StructFightReward reward) =>
        reward.m_eRobotStatus == eRobotStatus.any ? eRobotCardName.none : CardChoice.Robot(robotList, reward.m_eRobotStatus);

    static eRobotCardName DrawRobot(StructFightReward reward)
    {
        if (reward.m_NeedToChkAllRobots)
        {
            // the very first reward helps the team that has just won
            PlayerRobotCardInfo? bronze = reward.m_eFightRewardID != eFightRewardID.Reward_1 ? null
                : GameProgressionController.Instance.m_objCurrentPlayerRobotCardInfoList.Find(robot => robot.m_eRobotCardType == eRobotCardTypes.bronze);
            return bronze?.m_eRobotName ?? CardChoice.OneOf(Owned);
        }

        List<eRobotCardName> robots = reward.m_RobotNameList ?? [];
        List<eRobotCardName> missing = robots.FindAll(robot => !IsOwned(robot));
        return CardChoice.OneOf(missing, robots);
    }

    eRobotCardName DrawRobotForSupportCard(StructFightReward reward)
    {
        GameProgressionController career = GameProgressionController.Instance;
        if (reward.m_NeedToChkAllRobots)
            return reward.m_eRobotStatus switch
            {
                eRobotStatus.owned => CardChoice.OneOf(Owned),
                eRobotStatus.unowned => CardChoice.OneOf(career.m_objAllRobotList.FindAll(robot => !IsOwned(robot))),
                eRobotStatus.promoted => CardChoice.OneOf(Owned.FindAll(IsPromoted)),
                _ => eRobotCardName.none,
            };

        return reward.m_eRobotCardTypes switch
        {
            eRobotCardTypes.gold => GetRobotNameToGiveSupportCard(career.m_objGoldRobotList, reward),
            eRobotCardTypes.silver => GetRobotNameToGiveSupportCard(career.m_objSilverRobotList, reward),
            eRobotCardTypes.bronze => GetRobotNameToGiveSupportCard(career.m_objBronzeRobotList, reward),
            _ => eRobotCardName.none,
        };
    }

    static List<eRobotCardName> Owned => PlayerGameData.Instance.OwnedRobotCardNameList;
    static bool IsOwned(eRobotCardName robot) => Owned.Contains(robot);
    static bool IsPromoted(eRobotCardName robot) => GameProgressionController.Instance.GetOwnedRobotCardInfo(robot)?.m_eRobotRank > eRobotRanks.Normal;
}
