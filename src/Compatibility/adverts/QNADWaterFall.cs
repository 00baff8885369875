namespace Clankdown.Compatibility;

/// <summary>Asks one network after the other for an advert, in the order that the live services name. None has any, so each request ends with a no.</summary>
public static class QNADWaterFall
{
    const string Interstitials = "interstitials", Video = "video_reward", Pack = "video_reward_pack";
    const float SecondsToPrices = 1;

    /// <summary>The variable that names the networks of each kind, and the networks to ask without it.</summary>
    static readonly Dictionary<string, (string Variable, string Usual)> Kinds = new()
    {
        [Interstitials] = ("ad_waterfall_interstitials", "applovin,upsight"),
        [Video] = ("ad_waterfall", "applovin,adcolony"),
        [Pack] = ("ad_waterfall_pack", "applovin,adcolony"),
    };

    sealed class Data
    {
        public Dictionary<string, string[]> Networks = [];
    }

    /// <summary>Waits for the prices.</summary>
    public static void InitializeWaterFall() => QNEngineManager.StartRoutine(Initialize());

    public static void ShowInterstitialsAds(IReadOnlyDictionary<string, string> zones, Action<bool>? callback) => ShowWaterfallAds(Interstitials, callback);
    public static void ShowRewardVideoAds(IReadOnlyDictionary<string, string> zones, Action<bool>? callback) => ShowWaterfallAds(Video, callback);
    public static void ShowRewardPackVideoAds(IReadOnlyDictionary<string, string> zones, Action<bool>? callback) => ShowWaterfallAds(Pack, callback);

    static void ShowWaterfallAds(string kind, Action<bool>? callback)
    {
        foreach (string network in App.State<Data>().Networks.GetValueOrDefault(kind) ?? [])
            Debug.Log($"{network} has no {kind}");
        callback?.Invoke(false);
    }

    static IEnumerable<Wait> Initialize()
    {
        while (!PricingPlugin.Instance.IsInitialized)
            yield return Wait.Seconds(SecondsToPrices);
        App.State<Data>().Networks = Kinds.ToDictionary(kind => kind.Key,
            kind => (PluginsManager.GetVariableValue(kind.Value.Variable) ?? kind.Value.Usual).ToLowerInvariant().Split(','));
    }
}
