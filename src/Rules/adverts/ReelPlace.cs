namespace Clankdown.Rules;

/// <summary>A place in the game where a reel can be seen: what it pays, and its rate limit.</summary>
public class ReelPlace
{
    const string DateKey = "QN_AD_FREQUENCY_COUNT_DATE_", CountKey = "QN_AD_FREQUENCY_COUNT_FOR_DAYS_";

    public string name { get; init; } = "";

    /// <summary>The name of an <see cref="eRewardTypes"/>, or another name that the reel can show.</summary>
    public string? rewardCurrency { get; init; }
    public int rewardQuantity { get; init; }

    /// <summary>The daily limit, under "others"; 0 is no limit.</summary>
    public Dictionary<string, int>? frequencyPerDay { get; init; }

    /// <summary>Whether the player may see another reel today.</summary>
    public bool IsOpen
    {
        get
        {
            int limit = frequencyPerDay?.GetValueOrDefault("others") ?? 0;
            return limit <= 0 || SeenToday < limit;
        }
    }

    internal int SeenToday => ReelPauses.TimeOf(DateKey + name).Date == ReelPauses.Now.Date ? Seen : 0;

    /// <summary>On the last day on which there was a reel.</summary>
    internal int Seen => Prefs.GetInt(CountKey + name);

    /// <summary>Counts one more reel and pays for it. Both are saved together.</summary>
    public void CountAndPay(Action pay)
    {
        using IDisposable one = Prefs.Together();
        int seen = SeenToday + 1;
        if (seen == 1)
            ReelPauses.Stamp(DateKey + name);
        Prefs.Set(CountKey + name, seen);
        pay();
    }
}
