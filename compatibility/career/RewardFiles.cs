namespace Clankdown.Compatibility;

/// <summary>The rewards of fights and days in the files of earlier versions. The game reads tables in their place, and ships these files for others.</summary>
public static class RewardFiles
{
    static readonly string[] Gift = ["type", "value", "among", "grade", "kind"];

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
                & ReadPlace(row, 1, out reward.Place)
                & row.Enum(4, "category", out reward.m_eRewardCatagery)
                & row.Enum(5, "reward type", out eRewardTypes kind);
            reward.Number = (int)id;
            if (isGood && ReadContent(row, kind, reward))
                rewards.Add(reward);
        }
        return rewards;
    }

    /// <summary>A works, its ladder and a fight, in three fields.</summary>
    internal static bool ReadPlace(TableRow row, int field, out CareerPlace place)
    {
        bool isGood = row.Enum(field, "tier", out eTiers works) & row.Enum(field + 1, "ladder", out eLadders ladder) & row.Enum(field + 2, "fight", out eFightNumber fight);
        place = new((int)works, (int)ladder, (int)fight);
        return isGood;
    }

    static bool ReadContent(TableRow row, eRewardTypes kind, StructFightReward reward)
    {
        if (row[6] != Drawn)
            return ReadGift(row, 6, kind, out reward.Gift);

        reward.Gift = new(kind);
        return kind == eRewardTypes.RobotCard ? ReadRobots(row, 7, reward) : ReadDraw(row, 7, 8, reward) & row.Enum(9, "support card type", out reward.Support);
    }

    /// <summary>Robots to draw from, first those that the player lacks; or any that the player has.</summary>
    internal static bool ReadRobots(TableRow row, int field, Prize prize)
    {
        prize.PrefersOwned = row[field] == "all";
        prize.Robots = RobotCatalogue.Instance.Of(eRobotCardTypes.any);
        return prize.PrefersOwned || row.Enums(field, "robots", ':', out prize.Robots!);
    }

    /// <summary>A grade to draw from, and whether the player should have the robot.</summary>
    internal static bool ReadDraw(TableRow row, int status, int grade, Prize prize)
    {
        bool isGood = row.Enum(status, "robot status", out eRobotStatus wanted) & row.Enum(grade, "card type", out eRobotCardTypes type);
        (prize.PrefersOwned, prize.Robots) = (wanted != eRobotStatus.unowned, RobotCatalogue.Instance.Of(type));
        return isGood;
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
        return ReadDraw(row, 3, 4, reward) & (kind == eRewardTypes.RobotCard || row.Enum(5, "card", out reward.Support)) ? reward : null;
    }

    /// <summary>The files as the game has read its tables.</summary>
    internal static IEnumerable<MadeFile> Make() =>
    [
        new("RewardsData/FightRewardData.txt",
            [MadeFile.Note("fight_rewards", "fights"), .. FightRewardSystem.Instance.m_FightRewardList.Zip(Table.Rows("fight_rewards"), OfFight), "#EOF"]),
        new("Daily_Rewards/DailyRewards.txt", [MadeFile.Note("daily_rewards"), .. Table.Rows("daily_rewards").Select(row => Line(row, row["day"]))]),
    ];

    static string OfFight(StructFightReward reward, Row row) =>
        Line(row, $"{reward.m_eFightRewardID}", $"{reward.m_eTierNumber}", $"{reward.m_eLadderNumber}", $"{reward.m_eFightNumber}", $"{reward.m_eRewardCatagery}");

    static string Line(Row row, params string[] when) => string.Join(',', [.. when, .. Gift.Select(column => row[column])]).TrimEnd(',');
}
