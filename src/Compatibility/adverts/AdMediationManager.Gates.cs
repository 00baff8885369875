namespace Clankdown.Compatibility;

/// <content>Limits how many reels a player sees a day.</content>
public partial class AdMediationManager
{
    public static bool CheckAllMonetizationCondition(QNAdRequest adRequest, int spendAmount, int userXP)
    {
        AdType type = adRequest.AdReqInfo.adTypeEnum;
        return CheckTierWiseAdMonetization(type, spendAmount, userXP) && CheckAdMonetizationConditions(type)
            && !adRequest.PlacementInfo.IsAdFrequencyReached(TierWiseAdMonetizationConfig.Country);
    }

    public static bool CheckTierWiseAdMonetization(AdType adType, int spendAmount, int userXP) =>
        AdMediationConfig.Instance?.tierWiseAdMonetizationConfig?.IsTierConditionsSatisfied(spendAmount, adType, userXP) ?? true;

    /// <summary>Whether a reel may be shown now, without a cooldown.</summary>
    public static bool CheckAdMonetizationConditions(AdType adType) =>
        adType != AdType.AD_INTERSTITIAL || (AdMediationConfig.Instance?.adMonetizationKeys?.AreOver ?? true);
}
