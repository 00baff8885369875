namespace Clankdown.Compatibility;

/// <summary>The rewards of fights and days in the files of earlier versions. The game reads tables in their place, and ships these files for others.</summary>
public static class RewardFiles
{
    /// <summary>One reward a line. From the seventh field on it depends on the kind of reward.</summary>
    public static List<StructFightReward> ReadFightRewards()
    {
        List<StructFightReward> rewards = [];
        foreach (TableRow row in GameTable.Open("RewardsData/FightRewardData.txt").Rows(untilEnd: true))
        {
            StructFightReward reward = new();
            bool isGood = row.Enum(0, "reward", out reward.m_eFightRewardID)
                & row.Enum(1, "tier", out reward.m_eTierNumber)
                & row.Enum(2, "ladder", out reward.m_eLadderNumber)
                & row.Enum(3, "fight", out reward.m_eFightNumber)
                & row.Enum(4, "category", out reward.m_eRewardCatagery)
                & row.Enum(5, "reward type", out reward.m_eRewardType);
            if (isGood && ReadContent(row, reward))
                rewards.Add(reward);
        }
        return rewards;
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

    public static List<Reward> ReadDailyRewards() => [.. GameTable.Open("Daily_Rewards/DailyRewards.txt").Rows().Select(ReadDay).OfType<Reward>()];

    static Reward? ReadDay(TableRow row)
    {
        Reward reward = new();
        if (!(row.Int(0, "day", out reward.m_iDay) & row.Enum(1, "type", out reward.m_eType)))
            return null;

        reward.m_iQuantity = reward.m_eType == eRewardTypes.Buff ? 1 : 0;
        bool isGood = reward.m_eType switch
        {
            eRewardTypes.RobotCard when row[2] == "None" => Kind(),
            eRewardTypes.RobotCard => row.Enum(2, "robot", out reward.m_eRobotCardName),
            eRewardTypes.SupportCard when row[2] == "None" => Kind() & (row[5] == "any" || row.Enum(5, "card", out reward.m_eSupportCardType)),
            eRewardTypes.SupportCard => row.Enum(2, "support card", out reward.m_eSupportCardName),
            eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint => row.Int(2, "quantity", out reward.m_iQuantity),
            eRewardTypes.Buff => row.Enum(2, "buff", out reward.m_eBuffType),
            _ => row.Fail("type", "is nothing that a day can bring"),
        };
        return isGood ? reward : null;

        bool Kind() => row.Enum(3, "status", out reward.m_ePurchaseStatus) & row.Enum(4, "grade", out reward.m_eRobotCardType);
    }
}
