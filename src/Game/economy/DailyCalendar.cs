namespace Clankdown.Game;

/// <summary>What the days bring: one row for each collection, and after the last the first again. A missed day loses nothing.</summary>
public sealed class DailyCalendar
{
    const string Path = "Daily_Rewards/DailyRewards.txt";
    const int m_iFirstMilestone = 30, m_iDisplayElementsInScrollList = 5;

    public readonly List<Reward> m_lRewards = [];

    public DailyCalendar()
    {
        foreach (TableRow row in GameTable.Open(Path).Rows())
            if (Read(row) is { } reward)
                m_lRewards.Add(reward);
    }

    /// <summary>Collections so far.</summary>
    public static int iTotalRewardsCollected { get => Prefs.GetInt("TotalRewardsCollected"); set => Prefs.Set("TotalRewardsCollected", value); }

    /// <summary>The collection that the large reward belongs to.</summary>
    public static int iNextMilestone { get => Prefs.GetInt("NextMilestone"); set => Prefs.Set("NextMilestone", value); }

    /// <summary>"2024-3-7": the services' date, not the player's.</summary>
    public static string sLastRewardCollectedDate { get => Prefs.GetText("LastRewardCollectedDate"); set => Prefs.Set("LastRewardCollectedDate", value); }

    /// <summary>What the collection of this number brings; it must not be empty.</summary>
    public Reward this[int day] => m_lRewards[GetRewardIndex(day)];

    public int GetRewardIndex(int day) => day < 1 ? -2 : (day - 1) % m_lRewards.Count;

    /// <summary>Every thirtieth; shortly before it is reached the next one shows.</summary>
    public int GetNextRewardMilestone()
    {
        const int Ahead = m_iDisplayElementsInScrollList + 1;
        int collected = iTotalRewardsCollected;
        if (collected < m_iFirstMilestone - Ahead)
            iNextMilestone = m_iFirstMilestone;
        else if (collected >= iNextMilestone - Ahead)
            iNextMilestone += m_iFirstMilestone;
        return iNextMilestone;
    }

    /// <summary>"2024-03-07" and "2024-3-7" alike.</summary>
    public static bool TryDate(string? text, out DateOnly date)
    {
        date = default;
        return text?.Trim().Split('-') is [var year, var month, var day]
            && DateOnly.TryParseExact($"{year}-{month}-{day}", "yyyy-M-d", Globals.ci, System.Globalization.DateTimeStyles.None, out date);
    }

    /// <summary>Also on an earlier date than the last: who turns the calendar back gets nothing twice.</summary>
    public static bool IsCollected(DateOnly today) => TryDate(sLastRewardCollectedDate, out DateOnly last) && today <= last;

    /// <summary>Chooses the robot of a row that only says what kind of card it is. The choice holds until the rows are read again.</summary>
    public static void updateRewardData(Reward reward)
    {
        if (reward is { m_eType: eRewardTypes.RobotCard, m_eRobotCardName: eRobotCardName.none })
        {
            reward.m_eRobotCardName = GetRobotName(RobotsOf(reward.m_eRobotCardType), reward);
        }
        else if (reward is { m_eType: eRewardTypes.SupportCard, m_eSupportCardName: eSupportCardID.None } && GetRobotName(RobotsOf(reward.m_eRobotCardType), reward) is var robot and not eRobotCardName.none)
        {
            reward.m_eRobotCardName = robot;
            reward.m_eSupportCardName = Strings.ParseEnum(eSupportCardID.None, $"{robot}_{CardOf(reward.m_eSupportCardType)}");
        }
    }

    /// <summary>One of those that the row speaks of; if there are none, any of the list.</summary>
    public static eRobotCardName GetRobotName(List<eRobotCardName> robots, Reward reward)
    {
        GameProgressionController career = GameProgressionController.Instance;
        List<eRobotCardName> owned = robots.FindAll(career.OwnedRobotCardNameList.Contains);
        List<eRobotCardName> promoted = owned.FindAll(robot => career.GetOwnedRobotCardInfo(robot)?.RobotRank > 0);
        List<eRobotCardName> fitting = reward.m_ePurchaseStatus switch
        {
            eRobotStatus.owned => owned,
            eRobotStatus.unowned => [.. robots.Except(owned)],
            eRobotStatus.promoted => promoted.Count > 0 ? promoted : owned,
            eRobotStatus.any => robots,
            _ => [],
        };
        if (fitting.Count == 0)
            fitting = reward.m_ePurchaseStatus == eRobotStatus.None ? [] : robots;
        return fitting.Count == 0 ? eRobotCardName.none : fitting[App.Current.Random.Next(fitting.Count)];
    }

    static List<eRobotCardName> RobotsOf(eRobotCardTypes grade) => grade switch
    {
        eRobotCardTypes.bronze => GameProgressionController.Instance.m_objBronzeRobotList,
        eRobotCardTypes.silver => GameProgressionController.Instance.m_objSilverRobotList,
        eRobotCardTypes.gold => GameProgressionController.Instance.m_objGoldRobotList,
        eRobotCardTypes.any => GameProgressionController.Instance.m_objAllRobotList,
        _ => [],
    };

    static string CardOf(eSupportCardType type) => type switch
    {
        eSupportCardType.Health => "HealthCard",
        eSupportCardType.Damage => "DamageCard",
        eSupportCardType.Battery_Regeneration => "BatteryRegenCard",
        _ => ((string[])["DamageCard", "HealthCard", "BatteryRegenCard"])[App.Current.Random.Next(3)],
    };

    static Reward? Read(TableRow row)
    {
        Reward reward = new();
        if (!(row.Int(0, "day", out reward.m_iDay) & row.Enum(1, "type", out reward.m_eType)))
            return null;

        bool isGood = reward.m_eType switch
        {
            eRewardTypes.RobotCard => row[2] == "None" ? Kind() : row.Enum(2, "robot", out reward.m_eRobotCardName),
            eRewardTypes.SupportCard => row[2] == "None" ? Kind() & (row[5] == "any" || row.Enum(5, "card", out reward.m_eSupportCardType)) : row.Enum(2, "support card", out reward.m_eSupportCardName),
            eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint => row.Int(2, "quantity", out reward.m_iQuantity),
            eRewardTypes.Buff => row.Enum(2, "buff", out reward.m_eBuffType),
            _ => row.Fail("type", "is nothing that a day can bring"),
        };
        return isGood ? reward : null;

        bool Kind() => row.Enum(3, "status", out reward.m_ePurchaseStatus) & row.Enum(4, "grade", out reward.m_eRobotCardType);
    }
}
