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

    static ref AdMediationConfig? InForce => ref Attached.Value<AdMediationConfig?>();

    public static AdMediationConfig? Instance => InForce ??= CreateInstance(PluginsManager.GetFileData(FileName));

    public static void Initialize(string configFileData) => InForce = CreateInstance(configFileData);

    public static AdMediationConfig? CreateInstance(string? configFileData) => QNJsonHelper.Read<AdMediationConfig>($"content/data/{FileName}", configFileData);

    public QNAdPlacement? GetPlacementInfo(string placement) => placements.Find(known => known.name.Equals(placement, StringComparison.OrdinalIgnoreCase));

    public int GetSafeAgeForChild() => safeAgeForChildren;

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
        return country != "" && (enableAdSdkForCountry.GetValueOrDefault($"{adSdk}") is { Count: > 0 } enabled
            ? enabled.Contains(country) : disableAdSdkForCountry.GetValueOrDefault($"{adSdk}")?.Contains(country) != true);
    }
}

/// <summary>A place in the game where adverts can be seen, with its networks, and a daily limit for each country.</summary>
public sealed class QNAdPlacement
{
    const string Everywhere = "others";

    public string name { get; init; } = "";
    public string? rewardCurrency { get; init; }
    public int rewardQuantity { get; init; }
    public Dictionary<string, int>? frequencyPerDay { get; init; }

    public List<string>? sdkOrder { get; init; }

    /// <summary>What each network calls this place.</summary>
    public Dictionary<string, string>? sdkPlacementKeys { get; init; }

    public string GetPlacementKeyForSDK(string sdk) =>
        sdkPlacementKeys?.GetValueOrDefault(sdk) ?? sdkPlacementKeys?.GetValueOrDefault(sdk.ToUpperInvariant()) ?? name;

    public bool IsAdFrequencyReached(string userCountry)
    {
        int most = Limit(userCountry) ?? Limit(Everywhere) ?? 0;
        return !(Place with { PerDay = most }).IsOpen;
    }

    /// <summary>Counts one more reel as seen.</summary>
    public void SetFrequencyValueForDays() => CountAndPay(() => { });

    public int GetFrequencyValueForDays() => Prefs.GetInt("QN_AD_FREQUENCY_COUNT_FOR_DAYS_" + name);

    internal void CountAndPay(Action pay) => Place.CountAndPay(pay);

    /// <summary>The game counts with it.</summary>
    ReelPlace Place => new(name);

    int? Limit(string country) =>
        frequencyPerDay?.LastOrDefault(limit => limit.Key.Equals(country, StringComparison.OrdinalIgnoreCase)) is { Key: not null } found ? found.Value : null;
}

/// <summary>
/// Groups of countries, and for each how long a player must have played, or how much spent, before adverts are shown. A missing limit allows them.
/// </summary>
public sealed class TierWiseAdMonetizationConfig
{
    const string FirstLaunch = "QN_Ad_First_Launch_Date";
    const double SecondsOfDay = 86400;

    /// <summary>The countries of each tier, by name.</summary>
    public Dictionary<Tier, List<string>>? countriesTierForRewardedAds { get; init; }
    public Dictionary<Tier, List<string>>? countriesTierForInterstitialAds { get; init; }

    public Dictionary<Tier, int>? minDaysToShowInterstitialAds { get; init; }
    public Dictionary<Tier, int>? minDaysToShowRewardedAds { get; init; }
    public Dictionary<Tier, int>? minUserXPToShowInterstitialAds { get; init; }
    public Dictionary<Tier, int>? minUserXPToShowRewardedAds { get; init; }
    public Dictionary<Tier, Dictionary<string, int>>? paidUserRangeToShowAds { get; init; }

    /// <summary>The live services can override the player's country.</summary>
    internal static string Country => PluginsManager.GetVariableValue("QN_AD_COUNTRY_TEMP") is { Length: > 0 } named ? named : QNCountryUtil.GetCountry();

    public static void SetFirstLaunchDate()
    {
        if (string.IsNullOrEmpty(QNPlayerPref.GetString(FirstLaunch)))
            QNPlayerPref.SetString(FirstLaunch, $"{Util.GetLocalMilliSeconds()}");
    }

    public static string GetFirstLaunchDate() => QNPlayerPref.GetString(FirstLaunch) is { Length: > 0 } date ? date : $"{Util.GetLocalMilliSeconds()}";

    public bool IsTierConditionsSatisfied(int spendAmount, AdType adType, int userXP)
    {
        Tier tier = GetUserTierBasedOnCountry(adType);
        return IsMinDaysExpiredToShowAds(tier, adType) && CanShowAdToPaidUsers(adType, tier, spendAmount) && IsMinXPLevelExpiredToShowAds(tier, adType, userXP);
    }

    /// <summary>The first group in the file that names the country.</summary>
    public Tier GetUserTierBasedOnCountry(AdType adType)
    {
        string country = Country;
        var tiers = adType == AdType.AD_INTERSTITIAL ? countriesTierForInterstitialAds : countriesTierForRewardedAds;
        foreach ((Tier tier, List<string> countries) in tiers ?? [])
            if (country != "" && countries.Contains(country, StringComparer.OrdinalIgnoreCase))
                return tier;
        return Tier.OTHERS;
    }

    public bool IsMinDaysExpiredToShowAds(Tier tier, AdType adType) =>
        (Util.GetLocalMilliSeconds() - Util.ConvertStringToDouble(GetFirstLaunchDate(), 0)) / 1000 / SecondsOfDay
        >= Of(adType == AdType.AD_INTERSTITIAL ? minDaysToShowInterstitialAds : minDaysToShowRewardedAds, tier);

    /// <summary>Which adverts a player sees: all if less was spent than the range, only requested ones within it, none above it.</summary>
    public bool CanShowAdToPaidUsers(AdType adType, Tier tier, int spendAmount)
    {
        if (Of(paidUserRangeToShowAds, tier) is not { } range || !range.TryGetValue("min", out int min) || !range.TryGetValue("max", out int max))
            return true;

        return min <= spendAmount && spendAmount <= max ? adType == AdType.AD_REWARD_VIDEO : spendAmount < max;
    }

    public bool IsMinXPLevelExpiredToShowAds(Tier tier, AdType adType, int userXP) =>
        userXP >= Of(adType == AdType.AD_INTERSTITIAL ? minUserXPToShowInterstitialAds : minUserXPToShowRewardedAds, tier);

    /// <summary>A group's own value, else the one for all others.</summary>
    static T? Of<T>(Dictionary<Tier, T>? values, Tier tier) =>
        values == null ? default : values.TryGetValue(tier, out T? value) ? value : values.GetValueOrDefault(Tier.OTHERS);

    /// <summary>Tells which of the tables are missing.</summary>
    public void VerifyConfigData()
    {
        foreach (var table in GetType().GetProperties())
            Debug.Log($"{table.Name}: {(table.GetValue(this) == null ? "missing" : "there")}");
    }

    /// <summary>Groups of countries, by the names that the configuration uses.</summary>
    public enum Tier { TIER_1, TIER_2, TIER_3, TIER_4, TIER_5, TIER_6, TIER_7, TIER_8, TIER_9, TIER_10, OTHERS }
}

/// <summary>Cooldowns between adverts that the player did not ask for.</summary>
public sealed record AdMonetizationKeys
{
    /// <summary>They need more launches than this.</summary>
    public int interstitialDelayOnConsecutiveLaunch { get; init; }

    public int interstitialDelayAfterLaunchInSec { get; init; }
    public int interstitialDelayInSec { get; init; }
    public int interstitialDelayOnRewardedAdsInSec { get; init; }

    public bool AreOver =>
        AdMonetizationManager.GetUserSessionCount() > interstitialDelayOnConsecutiveLaunch
        && SecondsSince(AdMonetizationManager.GetSessionStartTime()) > interstitialDelayAfterLaunchInSec
        && SecondsSince(AdMonetizationManager.GetLastRewardedAdShownTime()) > interstitialDelayOnRewardedAdsInSec
        && SecondsSince(AdMonetizationManager.GetLastInterstitialAdShownTime()) > interstitialDelayInSec;

    static double SecondsSince(string milliseconds) => (Util.GetLocalMilliSeconds() - Util.ConvertStringToDouble(milliseconds, 0)) / 1000;
}

/// <summary>When the game was started and adverts were seen, by the machine's clock. The game saves them under the same keys.</summary>
public static class AdMonetizationManager
{
    const string Launched = "qn_ad_monetization_session_start_time", Launches = "qn_ad_monetization_user_session_count";
    const string Rewarded = "qn_ad_monetization_last_rewarded_shown_time", Interstitial = "qn_ad_monetization_last_interstitial_shown_time";

    public static void SetSessionStartTime() => Stamp(Launched);
    public static string GetSessionStartTime() => Prefs.GetText(Launched);
    public static void SaveUserSessionCount() => Prefs.Set(Launches, GetUserSessionCount() + 1);
    public static int GetUserSessionCount() => Prefs.GetInt(Launches);
    public static void SetLastRewardedAdShownTime() => Stamp(Rewarded);
    public static string GetLastRewardedAdShownTime() => Prefs.GetText(Rewarded);
    public static void SetLastInterstitialAdShownTime() => Stamp(Interstitial);
    public static string GetLastInterstitialAdShownTime() => Prefs.GetText(Interstitial);

    static void Stamp(string key) => Prefs.Set(key, $"{Util.GetLocalMilliSeconds()}");
}
