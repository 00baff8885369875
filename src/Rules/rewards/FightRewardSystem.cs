namespace Clankdown.Rules;

/// <summary>
/// Extra rewards of the career, collected in the menu after a won fight. The saved game remembers which were paid: the others are still due.
/// </summary>
public sealed class FightRewardSystem
{
    const string Path = "RewardsData/FightRewardData.txt";

    public List<StructFightReward> m_FightRewardList = [];

    public FightRewardSystem() => ReadFile();

    public static FightRewardSystem Instance => App.State<FightRewardSystem>();

    public static void Init() => _ = Instance;

    IEnumerable<StructFightReward> Due => m_FightRewardList.Where(reward => reward.Place == FightAnalysisData.Last.Chosen.InCareer && !reward.IsCollected);

    /// <summary>Whether the last won fight still owes rewards of this kind.</summary>
    public bool isThereAnyRewardForThisCatagery(eFightRewardCatagery type) => Due.Any(reward => reward.m_eRewardCatagery == type);

    /// <summary>What the last won fight brings next, with its random cards drawn: the rewards of the fight, then those of its ladder, then those of its works.</summary>
    public List<StructFightReward> DrawNext()
    {
        List<StructFightReward> rewards = Due.GroupBy(reward => reward.m_eRewardCatagery).MinBy(kind => kind.Key)?.ToList() ?? [];
        rewards.ForEach(updateRewardData);
        return rewards;
    }

    /// <summary>Pays those that were not collected yet, all in the same write. Each is reported before the next is paid.</summary>
    public void Pay(IEnumerable<StructFightReward> rewards, Action<StructFightReward> count)
    {
        using IDisposable one = Prefs.Together();
        foreach (StructFightReward reward in rewards.Where(reward => !reward.IsCollected))
        {
            ProcessReward(reward);
            count(reward);
        }
    }

    /// <summary>Pays a reward and marks it as collected.</summary>
    public void ProcessReward(StructFightReward reward)
    {
        if (reward.Gift.Give(eProcessType.GRINDED))
            PlayerGameData.Instance.SetFightRewardAsCollected((int)reward.m_eFightRewardID, true);
        else
            Log.Warning($"{reward.m_eFightRewardID} pays nothing: {reward}");
    }

    /// <summary>Draws a reward's random card. What has been drawn stays.</summary>
    public void updateRewardData(StructFightReward reward)
    {
        if (reward is { m_eRewardType: eRewardTypes.RobotCard, m_eRobotCardName: eRobotCardName.none })
            reward.m_eRobotCardName = DrawRobot(reward);
        else if (reward is { m_eRewardType: eRewardTypes.SupportCard, m_eSupportCardName: eSupportCardID.None })
        {
            eRobotCardName robot = GetRobotNameToGiveSupportCard(reward.RobotsWithCards, reward);
            reward.m_eSupportCardName = CardChoice.SupportCard(robot, reward.m_eSupportCardType);
        }
    }

    /// <summary>A robot with the status that the reward asks for; if there is none, any robot, unless all were considered.</summary>
    public eRobotCardName GetRobotNameToGiveSupportCard(List<eRobotCardName> robotList, StructFightReward reward) =>
        reward.m_eRobotStatus == eRobotStatus.any ? eRobotCardName.none
        : CardChoice.Robot(ChanceOf(reward), robotList, reward.m_eRobotStatus, mustBe: reward.m_NeedToChkAllRobots);

    /// <summary>The very first reward helps the team that has just won.</summary>
    static eRobotCardName DrawRobot(StructFightReward reward)
    {
        bool isFirst = reward is { m_eFightRewardID: eFightRewardID.Reward_1, m_NeedToChkAllRobots: true };
        if (isFirst && Garage.Instance.Team.Find(robot => robot.RobotCardType == eRobotCardTypes.bronze) is { } bronze)
            return bronze.m_eRobotName;
        return reward.DrawRobot(ChanceOf(reward));
    }

    static Random ChanceOf(StructFightReward reward) => Luck.Of((int)reward.m_eFightRewardID);

    /// <summary>One reward a line. From the seventh field on it depends on the kind of reward.</summary>
    void ReadFile()
    {
        foreach (TableRow row in GameTable.Open(Path).Rows(untilEnd: true))
        {
            StructFightReward reward = new();
            bool isGood = row.Enum(0, "reward", out reward.m_eFightRewardID)
                & row.Enum(1, "tier", out reward.m_eTierNumber)
                & row.Enum(2, "ladder", out reward.m_eLadderNumber)
                & row.Enum(3, "fight", out reward.m_eFightNumber)
                & row.Enum(4, "category", out reward.m_eRewardCatagery)
                & row.Enum(5, "reward type", out reward.m_eRewardType);
            if (isGood && ReadContent(row, reward))
                m_FightRewardList.Add(reward);
        }
    }

    static bool ReadContent(TableRow row, StructFightReward reward)
    {
        const string NoSingleCard = "None";
        switch (reward.m_eRewardType)
        {
            case eRewardTypes.RobotCard:
                reward.m_iQuantity = 1;
                if (row[6] != NoSingleCard)
                    return row.Enum(6, "robot", out reward.m_eRobotCardName);
                reward.m_NeedToChkAllRobots = row[7] == "all";
                if (reward.m_NeedToChkAllRobots)
                    return true;
                bool isGood = row.Enums(7, "robots", ':', out List<eRobotCardName> robots);
                reward.m_RobotNameList = robots;
                return isGood;

            case eRewardTypes.SupportCard:
                reward.m_iQuantity = 1;
                if (row[6] != NoSingleCard)
                    return row.Enum(6, "support card", out reward.m_eSupportCardName);
                reward.m_NeedToChkAllRobots = row[8] == "any";
                return row.Enum(7, "robot status", out reward.m_eRobotStatus) & row.Enum(9, "support card type", out reward.m_eSupportCardType)
                    & (reward.m_NeedToChkAllRobots || row.Enum(8, "card type", out reward.m_eRobotCardTypes));

            case eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint:
                return row.Int(6, "amount", out reward.m_iQuantity);

            case eRewardTypes.Buff:
                reward.m_iQuantity = 1;
                return row.Enum(6, "buff", out reward.m_eBuffType);

            default:
                return true;
        }
    }
}
