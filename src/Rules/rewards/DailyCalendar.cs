namespace Clankdown.Rules;

/// <summary>
/// Daily rewards: one row for each collection, and after the last one, the large reward, the first again. Missing a day loses nothing.
/// </summary>
public sealed class DailyCalendar
{
    const int DisplayElementsInScrollList = 5;

    public readonly List<Reward> m_lRewards = [];

    public DailyCalendar()
    {
        foreach (Row row in Table.Rows("daily_rewards"))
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
        ((iTotalRewardsCollected + DisplayElementsInScrollList + 1) / m_lRewards.Count + 1) * m_lRewards.Count;

    /// <summary>Reads both "2024-03-07" and "2024-3-7".</summary>
    public static bool TryDate(string? text, out DateOnly date)
    {
        date = default;
        return text?.Trim().Split('-') is [var year, var month, var day]
            && DateOnly.TryParseExact($"{year}-{month}-{day}", "yyyy-M-d", null, System.Globalization.DateTimeStyles.None, out date);
    }

    public static void Remember(DateOnly collected) => sLastRewardCollectedDate = collected.ToString("yyyy-M-d");

    /// <summary>Pays the reward, and remembers its date and number.</summary>
    /// <param name="times">2: a reel has doubled it.</param>
    public static void Take(Reward reward, int times, DateOnly today)
    {
        (reward.Gift with { Amount = reward.Gift.Amount * times }).Give(times == 1 ? eProcessType.GRINDED : eProcessType.FREE);
        Remember(today);
        iTotalRewardsCollected++;
        Saved.Stats[Total.DailyBonuses]++;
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

    /// <summary>Draws its card, if one is drawn. The choice survives a restart, and changes with each round.</summary>
    public void updateRewardData(Reward reward)
    {
        int firstOfRound = iTotalRewardsCollected / m_lRewards.Count * m_lRewards.Count;
        reward.Draw(Luck.Of(-reward.m_iDay - firstOfRound));
    }
}

/// <summary>One day of the daily login reward: a row of daily_rewards.csv.</summary>
public sealed class Reward : Prize
{
    public int m_iDay = -1;

    /// <summary>False if the row has a mistake.</summary>
    internal bool Read(Row row) => row.Int("day", out m_iDay) & ReadGift(row);
}
