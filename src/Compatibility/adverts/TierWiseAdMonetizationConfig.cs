namespace Clankdown.Compatibility;

/// <summary>
/// Groups of countries, and for each how long a player must have played, or how much spent, before adverts are shown. A missing limit allows them.
/// </summary>
public sealed partial class TierWiseAdMonetizationConfig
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
    static T? Of<T>(Dictionary<Tier, T>? values, Tier tier)
    {
        if (values == null)
            return default;

        return values.TryGetValue(tier, out T? value) ? value : values.GetValueOrDefault(Tier.OTHERS);
    }
}
