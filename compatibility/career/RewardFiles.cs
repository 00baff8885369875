namespace Clankdown.Compatibility;

/// <summary>The rewards of fights and days in the files of earlier versions. The game reads tables in their place, and ships these files for others.</summary>
public static class RewardFiles
{
    /// <summary>In place of the name of a card that is random.</summary>
    internal const string Drawn = "None";

    /// <summary>One reward a line. From the seventh field on it depends on the kind of reward.</summary>
    public static List<StructFightReward> ReadFightRewards()
    {
        List<StructFightReward> rewards = [];
        foreach (TableRow row in GameTable.Open("RewardsData/FightRewardData.txt").Rows(untilEnd: true))
        {
            StructFightReward reward = new();
            bool isGood = row.Enum(0, "reward", out eFightRewardID id)
                & row.Enum(1, "tier", out reward.m_eTierNumber)
                & row.Enum(2, "ladder", out reward.m_eLadderNumber)
                & row.Enum(3, "fight", out reward.m_eFightNumber)
                & row.Enum(4, "category", out reward.m_eRewardCatagery)
                & row.Enum(5, "reward type", out eRewardTypes kind);
            reward.Number = (int)id;
            if (isGood && ReadContent(row, kind, reward))
                rewards.Add(reward);
        }
        return rewards;
    }

    static bool ReadContent(TableRow row, eRewardTypes kind, StructFightReward reward)
    {
        if (row[6] != Drawn)
            return ReadGift(row, 6, kind, out reward.Gift);

        reward.Gift = new(kind);
        if (kind == eRewardTypes.RobotCard)
        {
            reward.m_NeedToChkAllRobots = row[7] == "all";
            return reward.m_NeedToChkAllRobots || row.Enums(7, "robots", ':', out reward.m_RobotNameList!);
        }
        reward.m_NeedToChkAllRobots = row[8] == "any";
        return row.Enum(7, "robot status", out reward.m_eRobotStatus) & row.Enum(9, "support card type", out reward.m_eSupportCardType)
            & (reward.m_NeedToChkAllRobots || row.Enum(8, "card type", out reward.m_eRobotCardTypes));
    }

    /// <summary>Reads the name of a card, or how much.</summary>
    internal static bool ReadGift(TableRow row, int field, eRewardTypes kind, out Gift gift)
    {
        eRobotCardName robot = eRobotCardName.none;
        eSupportCardID supportCard = eSupportCardID.None;
        eBuffs buff = eBuffs.NONE;
        int amount = 1;
        bool isGood = kind switch
        {
            eRewardTypes.RobotCard => row.Enum(field, "robot", out robot),
            eRewardTypes.SupportCard => row.Enum(field, "support card", out supportCard),
            eRewardTypes.Buff => row.Enum(field, "buff", out buff),
            eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint => row.Int(field, "quantity", out amount),
            _ => row.Fail("type", $"cannot be {kind} here"),
        };
        gift = new(kind, robot, supportCard, buff, amount);
        return isGood;
    }

    public static List<Reward> ReadDailyRewards() => [.. GameTable.Open("Daily_Rewards/DailyRewards.txt").Rows().Select(ReadDay).OfType<Reward>()];

    static Reward? ReadDay(TableRow row)
    {
        Reward reward = new();
        if (!(row.Int(0, "day", out reward.m_iDay) & row.Enum(1, "type", out eRewardTypes kind)))
            return null;
        if (row[2] != Drawn)
            return ReadGift(row, 2, kind, out reward.Gift) ? reward : null;

        reward.Gift = new(kind);
        bool isGood = row.Enum(3, "status", out reward.m_ePurchaseStatus) & row.Enum(4, "grade", out reward.m_eRobotCardType)
            & (kind == eRewardTypes.RobotCard || row[5] == "any" || row.Enum(5, "card", out reward.m_eSupportCardType));
        return isGood ? reward : null;
    }
}
