namespace Clankdown.Game;

/// <content>Cards that the file leaves to a draw.</content>
public sealed partial class FightRewardSystem
{
    public void updateRewardData(StructFightReward reward)
    {
        if (reward is { m_eRewardType: eRewardTypes.RobotCard, m_eRobotCardName: eRobotCardName.none })
            reward.m_eRobotCardName = DrawRobot(reward);
        else if (reward is { m_eRewardType: eRewardTypes.SupportCard, m_eSupportCardName: eSupportCardID.None })
            reward.m_eSupportCardName = SupportCardOf(DrawRobotForSupportCard(reward), reward.m_eSupportCardType);
    }

    /// <summary>One of the robots with the status that the reward asks for; one of all if there is none.</summary>
    public eRobotCardName GetRobotNameToGiveSupportCard(List<eRobotCardName> robotList, StructFightReward reward)
    {
        List<eRobotCardName> candidates;
        switch (reward.m_eRobotStatus)
        {
            case eRobotStatus.promoted:
                candidates = robotList.FindAll(IsPromoted);
                if (candidates.Count == 0)
                    candidates = robotList.FindAll(IsOwned);
                break;
            case eRobotStatus.owned:
                candidates = robotList.FindAll(IsOwned);
                break;
            case eRobotStatus.unowned:
                candidates = robotList.FindAll(robot => !IsOwned(robot));
                break;
            default:
                return eRobotCardName.none;
        }
        return Draw(candidates.Count == 0 ? robotList : candidates);
    }

    static eRobotCardName DrawRobot(StructFightReward reward)
    {
        if (reward.m_NeedToChkAllRobots)
        {
            // the very first reward helps the team that has just won
            PlayerRobotCardInfo? bronze = reward.m_eFightRewardID != eFightRewardID.Reward_1 ? null
                : GameProgressionController.Instance.m_objCurrentPlayerRobotCardInfoList.Find(robot => robot.m_eRobotCardType == eRobotCardTypes.bronze);
            return bronze?.m_eRobotName ?? Draw(Owned);
        }

        List<eRobotCardName> robots = reward.m_RobotNameList ?? [];
        List<eRobotCardName> missing = robots.FindAll(robot => !IsOwned(robot));
        return Draw(missing.Count == 0 ? robots : missing);
    }

    eRobotCardName DrawRobotForSupportCard(StructFightReward reward)
    {
        GameProgressionController career = GameProgressionController.Instance;
        if (reward.m_NeedToChkAllRobots)
            return reward.m_eRobotStatus switch
            {
                eRobotStatus.owned => Draw(Owned),
                eRobotStatus.unowned => Draw(career.m_objAllRobotList.FindAll(robot => !IsOwned(robot))),
                eRobotStatus.promoted => Draw(Owned.FindAll(IsPromoted)),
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

    /// <summary>None for a robot that has no such card.</summary>
    internal static eSupportCardID SupportCardOf(eRobotCardName robot, eSupportCardType type)
    {
        string? ending = type switch
        {
            eSupportCardType.Health => "_HealthCard",
            eSupportCardType.Damage => "_DamageCard",
            eSupportCardType.Battery_Regeneration => "_BatteryRegenCard",
            _ => null,
        };
        return robot == eRobotCardName.none || ending == null ? eSupportCardID.None : Strings.ParseEnum(eSupportCardID.None, robot + ending);
    }

    static List<eRobotCardName> Owned => PlayerGameData.Instance.OwnedRobotCardNameList;
    static bool IsOwned(eRobotCardName robot) => Owned.Contains(robot);
    static bool IsPromoted(eRobotCardName robot) => GameProgressionController.Instance.GetOwnedRobotCardInfo(robot)?.m_eRobotRank > eRobotRanks.Normal;

    static eRobotCardName Draw(List<eRobotCardName> robots) =>
        robots.Count == 0 ? eRobotCardName.none : robots[App.Current.Random.Next(robots.Count)];
}
