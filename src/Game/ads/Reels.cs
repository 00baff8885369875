namespace Clankdown.Game;

/// <summary>The house's own adverts, for shops that no longer exist. Where one may be seen, how often a day and what for, says the configuration.</summary>
sealed class Reels
{
    const string Path = "qn_ad_mediation_config.txt", Everywhere = "others";

    readonly Dictionary<string, Placement> _placements;

    Reels()
    {
        Configuration? all = QNJsonHelper.Deserialize<Configuration>(PluginsManager.GetFileData(Path));
        _placements = (all?.EnabledAdSdk is { Length: > 0 } ? all.Placements ?? [] : []).ToDictionary(place => place.Name, StringComparer.OrdinalIgnoreCase);
    }

    public static Reels Instance => Single<Reels>.It ??= new();

    /// <summary>Whether a reel may be seen there now; none while another plays.</summary>
    public bool IsAvailable(string placement) =>
        _placements.GetValueOrDefault(placement) is { RewardQuantity: > 0 } place && !ReelScreen.IsPlaying
        && (place.FrequencyPerDay?.GetValueOrDefault(Everywhere) is not (> 0 and var most) || SeenToday(placement) < most);

    /// <summary>Calls back once. Only a reel that was seen to its end counts, and pays.</summary>
    public void Play(string placement, Action<AdRequestInfo> callback)
    {
        Placement place = _placements[placement];
        ReelScreen.Play(place.RewardCurrency, place.RewardQuantity, isSeen =>
        {
            using IDisposable one = Prefs.Together();          // seen and paid at once
            if (isSeen)
                Prefs.Set(Key(placement), $"{Today:yyyy-M-d}|{SeenToday(placement) + 1}");
            callback(new() { isRequestSuccessfull = isSeen, shouldReleaseReward = isSeen, quantity = place.RewardQuantity });
        });
    }

    /// <summary>By the services' clock: the player's own does not bring new ones.</summary>
    static DateTime Today => QNTimer.Instance.CurrentDateTime.Date;

    static int SeenToday(string placement) =>
        Prefs.GetText(Key(placement)).Split('|') is [var day, var count] && day == $"{Today:yyyy-M-d}" ? Globals.ConvertToInt(count) : 0;

    static string Key(string placement) => $"Reels_{placement}";

    sealed record Configuration(string[]? EnabledAdSdk, Placement[]? Placements);

    sealed record Placement(string Name, string? RewardCurrency, int RewardQuantity, Dictionary<string, int>? FrequencyPerDay);
}
