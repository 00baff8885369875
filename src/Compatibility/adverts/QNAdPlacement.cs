namespace Clankdown.Compatibility;

/// <summary>A place in the game where adverts can be seen, with its networks, and a daily limit for each country.</summary>
public sealed class QNAdPlacement : ReelPlace
{
    const string Everywhere = "others";

    public List<string>? sdkOrder { get; init; }

    /// <summary>What each network calls this place.</summary>
    public Dictionary<string, string>? sdkPlacementKeys { get; init; }

    public string GetPlacementKeyForSDK(string sdk) =>
        sdkPlacementKeys?.GetValueOrDefault(sdk) ?? sdkPlacementKeys?.GetValueOrDefault(sdk.ToUpperInvariant()) ?? name;

    public bool IsAdFrequencyReached(string userCountry)
    {
        int most = Limit(userCountry) ?? Limit(Everywhere) ?? 0;
        return most > 0 && SeenToday >= most;
    }

    /// <summary>Counts one more reel as seen.</summary>
    public void SetFrequencyValueForDays() => CountAndPay(() => { });

    public int GetFrequencyValueForDays() => Seen;

    int? Limit(string country) =>
        frequencyPerDay?.LastOrDefault(limit => limit.Key.Equals(country, StringComparison.OrdinalIgnoreCase)) is { Key: not null } found ? found.Value : null;
}
