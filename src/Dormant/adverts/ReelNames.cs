/*
 * Adds static members to AdMediationManager and QNAdSupportManager through extension blocks, so
 * that they are called as if those classes declared them. They keep no state and pass the work on
 * to the managers, AdMediationConfig and Globals. The delayed interstitial goes through a routine
 * of QNEngineManager first.
 */
namespace Clankdown.Game;

/// <summary>What reels could be asked as well, and nobody asks.</summary>
public static class ReelNames
{
    extension(AdMediationManager)
    {
        // Initialised here means no more than that an instance exists.
        public static bool IsSDKInitializedAlready(AdSdk adSdkEnum) => AdMediationManager.GetSdkInstance(adSdkEnum) != null;
        public static QNAdSDK? GetSdkInstance(string sdkName) => AdMediationManager.GetSdkInstance(AdMediationManager.Network(sdkName));
        public static string GetSDKKey(string key, string defaultValue) => AdMediationConfig.GetConfigKeyForSDK(key, defaultValue);

        public static List<AdSdk> GetDefaultSdkOrderForVideoRewardAds(Dictionary<string, object?> jsonDict) =>
            AdMediationManager.GetSdkOrderFromJsonData(AdMediationManager.ReadStringArrayFromJsonDict(jsonDict, "defaultSdkOrderForVideoRewardAds"));

        public static List<AdSdk> GetDefaultSdkOrderForInterstitialAds(Dictionary<string, object?> jsonDict) =>
            AdMediationManager.GetSdkOrderFromJsonData(AdMediationManager.ReadStringArrayFromJsonDict(jsonDict, "defaultSdkOrderForInterstitialAds"));
    }

    extension(QNAdSupportManager)
    {
        public static void PreloadVideoRewardAd(string placement, Action<AdRequestInfo>? callback) => AdMediationManager.PreloadVideoAd(placement, callback);

        /// <summary>The same a little later, in game time.</summary>
        public static void ShowInterstitialAd_Delay(string placement, float delay, Action<AdRequestInfo>? callback)
        {
            // Later is an iterator: calling it runs nothing yet, its body advances only as the
            // routine is stepped.
            QNEngineManager.StartRoutine(Later());

            IEnumerable<Wait> Later()
            {
                yield return Wait.Seconds(delay);
                // Asked after the wait, as availability may change meanwhile. If there is none,
                // the callback is not called from here.
                if (QNAdSupportManager.IsInterstitialAvailable(placement))
                    QNAdSupportManager.ShowInterstitialAd(placement, callback);
            }
        }

        public static bool IsTutorialActive() => Globals.IsFTUEActive;
    }
}
