namespace Clankdown.Rules;

/// <summary>Cooldowns between adverts that the player did not ask for.</summary>
/// <param name="interstitialDelayOnConsecutiveLaunch">They need more launches than this.</param>
/// <param name="interstitialDelayInSec">Since the last one.</param>
/// <param name="interstitialDelayOnRewardedAdsInSec">Since the last rewarded reel.</param>
public sealed record AdMonetizationKeys(
    int interstitialDelayOnConsecutiveLaunch = 0, int interstitialDelayInSec = 0,
    int interstitialDelayOnRewardedAdsInSec = 0, int interstitialDelayAfterLaunchInSec = 0)
{
    public bool IsItTime =>
        AdMonetizationManager.GetUserSessionCount() > interstitialDelayOnConsecutiveLaunch
        && AdMonetizationManager.SecondsSince(AdMonetizationManager.GetSessionStartTime()) > interstitialDelayAfterLaunchInSec
        && AdMonetizationManager.SecondsSince(AdMonetizationManager.GetLastRewardedAdShownTime()) > interstitialDelayOnRewardedAdsInSec
        && AdMonetizationManager.SecondsSince(AdMonetizationManager.GetLastInterstitialAdShownTime()) > interstitialDelayInSec;
}
