/*
 * Lets an advert through only if the tier rules, the cooldown of interstitials and the daily limit
 * of its placement all agree.
 */
namespace Clankdown.Rules;

/// <content>Decides who has seen enough reels for today.</content>
public partial class AdMediationManager
{
    /// <summary>
    /// The gates run in this order and stop at the first refusal, so the placement's count is read
    /// last.
    /// </summary>
    public static bool CheckAllMonetizationCondition(QNAdRequest adRequest, int spendAmount, int userXP)
    {
        AdType type = adRequest.AdReqInfo.adTypeEnum;
        return CheckTierWiseAdMonetization(type, spendAmount, userXP) && CheckAdMonetizationConditions(type)
            && !adRequest.PlacementInfo.IsAdFrequencyReached(TierWiseAdMonetizationConfig.Country);
    }

    /// <summary>
    /// With no configuration or no tier rules, the answer is true.
    /// </summary>
    public static bool CheckTierWiseAdMonetization(AdType adType, int spendAmount, int userXP) =>
        AdMediationConfig.Instance?.tierWiseAdMonetizationConfig?.IsTierConditionsSatisfied(spendAmount, adType, userXP) ?? true;

    /// <summary>Whether a reel may be shown now, without any wait.</summary>
    public static bool CheckAdMonetizationConditions(AdType adType) =>
        adType != AdType.AD_INTERSTITIAL || (AdMediationConfig.Instance?.adMonetizationKeys?.IsItTime ?? true);
}
