namespace Clankdown.Compatibility;

/// <summary>Which adverts may be shown where, to whom and how often: "qn_ad_mediation_config.txt". Without a readable file there are none.</summary>
public sealed class AdMediationConfig
{
    public const string FileName = "qn_ad_mediation_config.txt";
    const string KeysFileName = "qn_ad_config_keys.txt";
    const int SafeAge = 13;

    public bool shouldDisableAdSdksForAllCountries { get; init; }

    /// <summary>Younger players only see what is not on the children's list.</summary>
    public int safeAgeForChildren { get => field < 1 ? SafeAge : field; init; }

    /// <summary>Networks, in lower case.</summary>
    public List<string> sdkNotAllowedForChildrenList { get; init; } = [];

    /// <summary>Country codes. The first list allows the second one; it excludes nobody.</summary>
    public List<string> enabledCountryList { get; init; } = [];
    public List<string> disabledCountryList { get; init; } = [];

    public List<string> enabledAdSdk { get; init; } = [];
    public List<string> defaultSdkOrderForVideoRewardAds { get; init; } = [];
    public List<string> defaultSdkOrderForInterstitialAds { get; init; } = [];
    public Dictionary<string, string> sdkKeys { get; init; } = [];
    public AdMonetizationKeys? adMonetizationKeys { get; init; }

    /// <summary>By network, country codes: the only ones where it works, and those where it does not.</summary>
    public Dictionary<string, List<string>> enableAdSdkForCountry { get; init; } = [];
    public Dictionary<string, List<string>> disableAdSdkForCountry { get; init; } = [];

    public List<QNAdPlacement> placements { get; init; } = [];
    public TierWiseAdMonetizationConfig? tierWiseAdMonetizationConfig { get; init; }

    public static AdMediationConfig? Instance => App.State<Data>().InForce ??= CreateInstance(PluginsManager.GetFileData(FileName));

    public static void Initialize(string configFileData) => App.State<Data>().InForce = CreateInstance(configFileData);

    public static AdMediationConfig? CreateInstance(string? configFileData) => QNJsonHelper.Read<AdMediationConfig>($"content/config/{FileName}", configFileData);

    public QNAdPlacement? GetPlacementInfo(string placement) => placements.Find(known => known.name.Equals(placement, StringComparison.OrdinalIgnoreCase));

    public List<string> DefaultOrder(AdType type) => type == AdType.AD_INTERSTITIAL ? defaultSdkOrderForInterstitialAds : defaultSdkOrderForVideoRewardAds;

    /// <summary>A key of a network: from the current file, else from the shipped one.</summary>
    public static string GetConfigKeyForSDK(string key, string defaultValue)
    {
        if (Instance is not { } config)
            return defaultValue;

        string? value = config.sdkKeys.GetValueOrDefault(key, defaultValue);
        if (string.IsNullOrEmpty(value))
            value = CreateInstance(GameBalancingPlugin.GetDefaultFileData(FileName))?.sdkKeys.GetValueOrDefault(key);
        if (string.IsNullOrEmpty(value))
            value = QNJsonHelper.Deserialize<Dictionary<string, string>>(GameBalancingPlugin.GetDefaultFileData(KeysFileName))?.GetValueOrDefault(key);
        return value ?? "";
    }

    public bool IsEnabled(AdSdk adSdk) => enabledAdSdk.Contains($"{adSdk}", StringComparer.OrdinalIgnoreCase);

    public bool IsSDKNotEnabledForChildren(AdSdk adSdk, float currentAge) =>
        currentAge >= 0 && currentAge < safeAgeForChildren && sdkNotAllowedForChildrenList.Contains($"{adSdk}".ToLowerInvariant());

    public bool IsSDKEnabledForCountry(AdSdk adSdk)
    {
        string country = QNCountryUtil.GetCountryCode();
        if (country == "")
            return false;

        if (enableAdSdkForCountry.GetValueOrDefault($"{adSdk}") is { Count: > 0 } enabled)
            return enabled.Contains(country);

        return disableAdSdkForCountry.GetValueOrDefault($"{adSdk}")?.Contains(country) != true;
    }

    sealed class Data
    {
        public AdMediationConfig? InForce;
    }
}
