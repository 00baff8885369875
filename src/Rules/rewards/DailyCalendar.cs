namespace Clankdown.Rules;

/// <summary>Daily rewards: one row for each collection, and after the last one the first again. Missing a day loses nothing.</summary>
public sealed class DailyCalendar
{
    const int DisplayElementsInScrollList = 5;

    /// <summary>Every collection with such a number brings the large reward.</summary>
    public const int m_iFirstMilestone = 30;

    public readonly List<Reward> m_lRewards = [];

    public DailyCalendar()
    {
        foreach (Row row in Content.Load<DataFile>("tables/daily_rewards")?.Rows ?? [])
        {
            Reward reward = new();
            if (reward.Read(row))
                m_lRewards.Add(reward);
        }
    }

    /// <summary>The number of collections so far.</summary>
    public static int iTotalRewardsCollected { get => Prefs.GetInt("TotalRewardsCollected"); set => Prefs.Set("TotalRewardsCollected", value); }

    /// <summary>"2024-3-7", by <see cref="GameDate"/>.</summary>
    public static string sLastRewardCollectedDate { get => Prefs.GetText("LastRewardCollectedDate"); set => Prefs.Set("LastRewardCollectedDate", value); }

    /// <summary>The reward of the collection with this number; it must not be empty.</summary>
    public Reward this[int day] => m_lRewards[(day - 1) % m_lRewards.Count];

    /// <summary>The collection that brings the next large reward. Shortly before one is reached, the page already shows the one after it.</summary>
    public int GetNextRewardMilestone() =>
        ((iTotalRewardsCollected + DisplayElementsInScrollList + 1) / m_iFirstMilestone + 1) * m_iFirstMilestone;

    /// <summary>Reads both "2024-03-07" and "2024-3-7".</summary>
    public static bool TryDate(string? text, out DateOnly date)
    {
        date = default;
        return text?.Trim().Split('-') is [var year, var month, var day]
            && DateOnly.TryParseExact($"{year}-{month}-{day}", "yyyy-M-d", null, System.Globalization.DateTimeStyles.None, out date);
    }

    public static void Remember(DateOnly collected) => sLastRewardCollectedDate = collected.ToString("yyyy-M-d");

    /// <summary>Pays the reward, and saves it with its date and number in one write.</summary>
    /// <param name="times">2: a reel has doubled it.</param>
    public static void Take(Reward reward, int times, DateOnly today)
    {
        using IDisposable one = Prefs.Together();
        (reward.Gift with { Amount = reward.Gift.Amount * times }).Give(times == 1 ? eProcessType.GRINDED : eProcessType.FREE);
        Remember(today);
        iTotalRewardsCollected++;
        StatsData.Instance[Total.DailyBonuses]++;
        AchievementReports.TellProgress();
    }

    /// <summary>A calendar that ran ahead and was put right costs today's reward, not all until that date.</summary>
    public static void PutRight(DateOnly today)
    {
        if (TryDate(sLastRewardCollectedDate, out DateOnly last) && today < last)
            Remember(today);
    }

    /// <summary>Whether today's reward was taken, or that of a later date.</summary>
    public static bool IsCollected(DateOnly today) => TryDate(sLastRewardCollectedDate, out DateOnly last) && today <= last;

    /// <summary>Chooses the robot of a row that only names the kind of card. The choice survives a restart, and changes after thirty days.</summary>
    public static void updateRewardData(Reward reward)
    {
        int rounds = iTotalRewardsCollected / m_iFirstMilestone;
        Random chance = Luck.Of(-reward.m_iDay - rounds * m_iFirstMilestone);
        bool needsRobot = reward is { m_eType: eRewardTypes.RobotCard, m_eRobotCardName: eRobotCardName.none };
        bool needsSupportCard = reward is { m_eType: eRewardTypes.SupportCard, m_eSupportCardName: eSupportCardID.None };
        if (!needsRobot && !needsSupportCard)
            return;

        eRobotCardName robot = CardChoice.Robot(chance, CardChoice.RobotsOf(reward.m_eRobotCardType), reward.m_ePurchaseStatus);
        if (robot == eRobotCardName.none)
            return;

        reward.m_eRobotCardName = robot;
        if (!needsSupportCard)
            return;

        eSupportCardType kind = reward.m_eSupportCardType == eSupportCardType.any ? CardChoice.AnyKind(chance) : reward.m_eSupportCardType;
        reward.m_eSupportCardName = CardChoice.SupportCard(robot, kind);
    }
}

/// <summary>One day of the daily login reward: a row of daily_rewards.csv.</summary>
public sealed class Reward
{
    public int m_iDay = -1;
    public eRewardTypes m_eType = eRewardTypes.None;
    public int m_iQuantity;
    public bool m_bIsRewardClaimed;
    public eRobotStatus m_ePurchaseStatus = eRobotStatus.None;
    public eRobotCardTypes m_eRobotCardType = eRobotCardTypes.any;
    public eSupportCardType m_eSupportCardType = eSupportCardType.None;
    public eRobotCardName m_eRobotCardName = eRobotCardName.none;
    public eSupportCardID m_eSupportCardName = eSupportCardID.None;
    public eBuffs m_eBuffType = eBuffs.NONE;

    internal Gift Gift => new Gift(m_eType, m_eRobotCardName, m_eSupportCardName, m_eBuffType, Math.Max(1, m_iQuantity));

    /// <summary>False if the row has a mistake.</summary>
    internal bool Read(Row row)
    {
        if (!(row.Int("day", out m_iDay) & row.Enum("type", out m_eType)))
            return false;

        bool isDrawn = row["value"] == "None";
        if (isDrawn)
            return row.Enum("among", out m_ePurchaseStatus) & row.Enum("grade", out m_eRobotCardType)
                & (m_eType == eRewardTypes.RobotCard || row.Enum("kind", out m_eSupportCardType));

        m_iQuantity = m_eType == eRewardTypes.Buff ? 1 : 0;
        return m_eType switch
        {
            eRewardTypes.RobotCard => row.Enum("value", out m_eRobotCardName),
            eRewardTypes.SupportCard => row.Enum("value", out m_eSupportCardName),
            eRewardTypes.Buff => row.Enum("value", out m_eBuffType),
            _ => row.Int("value", out m_iQuantity),
        };
    }

    public override string ToString() => string.Join(SavedRecord.Separator,
        m_iDay, (int)m_eType, m_ePurchaseStatus, m_eRobotCardType, m_eSupportCardType, m_eRobotCardName, m_eSupportCardName,
        m_iQuantity, m_bIsRewardClaimed ? 1 : 0, m_eBuffType);
}
