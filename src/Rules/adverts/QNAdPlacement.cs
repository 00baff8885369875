namespace Clankdown.Game;

/// <summary>A place in the game where adverts can be seen, and how often a day.</summary>
public sealed class QNAdPlacement
{
    const string DateKey = "QN_AD_FREQUENCY_COUNT_DATE_", CountKey = "QN_AD_FREQUENCY_COUNT_FOR_DAYS_", Everywhere = "others";

    public string name { get; init; } = "";
    public string? rewardCurrency { get; init; }
    public int rewardQuantity { get; init; }

    /// <summary>Most reels a day, by the country's name; 0 is no limit.</summary>
    public Dictionary<string, int>? frequencyPerDay { get; init; }

    public List<string>? sdkOrder { get; init; }

    /// <summary>What single networks call this place.</summary>
    public Dictionary<string, string>? sdkPlacementKeys { get; init; }

    static long Now => Util.GetLocalMilliSeconds();

    public string GetPlacementKeyForSDK(string sdk) =>
        sdkPlacementKeys?.GetValueOrDefault(sdk) ?? sdkPlacementKeys?.GetValueOrDefault(sdk.ToUpperInvariant()) ?? name;

    public bool IsAdFrequencyReached(string userCountry)
    {
        int most = Limit(userCountry) ?? Limit(Everywhere) ?? 0;
        return most > 0 && (IsOfToday() ? GetFrequencyValueForDays() : 0) >= most;
    }

    /// <summary>Counts one more reel as seen.</summary>
    public void SetFrequencyValueForDays()
    {
        bool isFirst = !IsOfToday();
        QNPlayerPref.Together(() =>
        {
            if (isFirst)
                QNPlayerPref.SetString(DateKey + name, $"{Now}");
            QNPlayerPref.SetInt(CountKey + name, isFirst ? 1 : GetFrequencyValueForDays() + 1);
        });
    }

    public int GetFrequencyValueForDays() => QNPlayerPref.GetInt(CountKey + name);

    int? Limit(string country) =>
        frequencyPerDay?.LastOrDefault(limit => limit.Key.Equals(country, StringComparison.OrdinalIgnoreCase)) is { Key: not null } found ? found.Value : null;

    bool IsOfToday() => Util.GetDateFromMillis(Util.ConvertStringToDouble(QNPlayerPref.GetString(DateKey + name), 0)).Date == Util.GetDateFromMillis(Now).Date;
}
