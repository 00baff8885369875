namespace Clankdown.Rules;

/// <content>Random cards.</content>
public sealed partial class FightRewardSystem
{
    public void updateRewardData(StructFightReward reward)
    {
        if (reward is { m_eRewardType: eRewardTypes.RobotCard, m_eRobotCardName: eRobotCardName.none })
            reward.m_eRobotCardName = DrawRobot(reward);
        else if (reward is { m_eRewardType: eRewardTypes.SupportCard, m_eSupportCardName: eSupportCardID.None })
            reward.m_eSupportCardName = CardChoice.SupportCard(GetRobotNameToGiveSupportCard(reward.RobotsWithCards, reward), reward.m_eSupportCardType);
    }

    /// <summary>A robot with the status that the reward asks for; if there is none, any robot, unless all were considered.</summary>
    public eRobotCardName GetRobotNameToGiveSupportCard(List<eRobotCardName> robotList, StructFightReward reward) =>
        reward.m_eRobotStatus == eRobotStatus.any ? eRobotCardName.none
        : CardChoice.Robot(ChanceOf(reward), robotList, reward.m_eRobotStatus, mustBe: reward.m_NeedToChkAllRobots);

    /// <summary>The very first reward helps the team that has just won.</summary>
    static eRobotCardName DrawRobot(StructFightReward reward)
    {
        PlayerRobotCardInfo? bronze = reward is not { m_eFightRewardID: eFightRewardID.Reward_1, m_NeedToChkAllRobots: true } ? null
            : Garage.Instance.Team.Find(robot => robot.RobotCardType == eRobotCardTypes.bronze);
        return bronze?.m_eRobotName ?? reward.DrawRobot(ChanceOf(reward));
    }

    static Random ChanceOf(StructFightReward reward) => Luck.Of((int)reward.m_eFightRewardID);
}
