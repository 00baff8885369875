namespace Clankdown.Rules;

/// <summary>A place in the game where adverts can be seen, and its rate limit: how often a day.</summary>
public sealed class QNAdPlacement
{
    const string DateKey = "QN_AD_FREQUENCY_COUNT_DATE_", CountKey = "QN_AD_FREQUENCY_COUNT_FOR_DAYS_", Everywhere = "others";

    public string name { get; init; } = "";
    public string? rewardCurrency { get; init; }
    public int rewardQuantity { get; init; }

    /// <summary>The daily limit of reels, by the country's name; 0 is no limit.</summary>
    public Dictionary<string, int>? frequencyPerDay { get; init; }

    public List<string>? sdkOrder { get; init; }

    /// <summary>What each network calls this place.</summary>
    public Dictionary<string, string>? sdkPlacementKeys { get; init; }

    static long Now => Util.GetLocalMilliSeconds();

    public string GetPlacementKeyForSDK(string sdk) =>
        sdkPlacementKeys?.GetValueOrDefault(sdk) ?? sdkPlacementKeys?.GetValueOrDefault(sdk.ToUpperInvariant()) ?? name;

    public bool IsAdFrequencyReached(string userCountry)
    {
        int most = Limit(userCountry) ?? Limit(Everywhere) ?? 0;
        return most > 0 && SeenToday >= most;
    }

    /// <summary>Counts one more reel and pays for it. The count is written last: if the game ends in between, no reward is lost.</summary>
    public void CountAndPay(Action pay) => QNPlayerPref.Together(() =>
    {
        SetFrequencyValueForDays();
        pay();
    });

    /// <summary>Counts one more reel as seen.</summary>
    public void SetFrequencyValueForDays()
    {
        int seen = SeenToday + 1;
        QNPlayerPref.Together(() =>
        {
            if (seen == 1)
                QNPlayerPref.SetString(DateKey + name, $"{Now}");
            QNPlayerPref.SetInt(CountKey + name, seen);
        });
    }

    public int GetFrequencyValueForDays() => QNPlayerPref.GetInt(CountKey + name);

    int SeenToday => DayOf(Util.ConvertStringToDouble(QNPlayerPref.GetString(DateKey + name), 0)) == DayOf(Now) ? GetFrequencyValueForDays() : 0;

    int? Limit(string country) =>
        frequencyPerDay?.LastOrDefault(limit => limit.Key.Equals(country, StringComparison.OrdinalIgnoreCase)) is { Key: not null } found ? found.Value : null;

    static DateTime DayOf(double milliseconds) => Util.GetDateFromMillis(milliseconds).Date;
}
