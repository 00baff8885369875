/*
 * Adds static members to AdMediationManager and QNAdSupportManager, and properties to
 * AdRequestInfo, so that callers use them as if those types declared them. The readers of network
 * lists form a chain: ReadStringArrayFromJsonDict takes names out of parsed JSON, Networks turns
 * them into AdSdk values, and GetSdkOrderFromJsonData drops repeats and networks that are not
 * enabled. The properties hold no state of their own; they read or refer to the fields of the
 * request.
 */
using System.Collections;

namespace Clankdown.Compatibility;

/// <summary>What reels could be asked as well, and nobody asks.</summary>
public static class ReelNames
{
    extension(AdMediationManager)
    {
        public static bool IsSDKInitializedAlready(AdSdk adSdkEnum) => AdMediationManager.GetSdkInstance(adSdkEnum) != null;
        public static QNAdSDK? GetSdkInstance(string sdkName) => AdMediationManager.GetSdkInstance(AdMediationManager.Network(sdkName));
        public static string GetSDKKey(string key, string defaultValue) => AdMediationConfig.GetConfigKeyForSDK(key, defaultValue);

        public static List<AdSdk> GetDefaultSdkOrderForVideoRewardAds(Dictionary<string, object?> jsonDict) =>
            AdMediationManager.GetSdkOrderFromJsonData(AdMediationManager.ReadStringArrayFromJsonDict(jsonDict, "defaultSdkOrderForVideoRewardAds"));

        public static List<AdSdk> GetDefaultSdkOrderForInterstitialAds(Dictionary<string, object?> jsonDict) =>
            AdMediationManager.GetSdkOrderFromJsonData(AdMediationManager.ReadStringArrayFromJsonDict(jsonDict, "defaultSdkOrderForInterstitialAds"));

        // Not filtered like the two orders above: repeats stay in, and the enabled networks of the
        // loaded configuration are not consulted.
        public static List<AdSdk> GetEnabledAdSdk(Dictionary<string, object?> jsonDict) => AdMediationManager.Networks(AdMediationManager.ReadStringArrayFromJsonDict(jsonDict, "enabledAdSdk"));

        /// <summary>Each enabled network once.</summary>
        public static List<AdSdk> GetSdkOrderFromJsonData(IEnumerable<string> jsonSdkOrderList) =>
            [.. AdMediationManager.Networks(jsonSdkOrderList).Distinct().Where(sdk => AdMediationConfig.Instance?.IsEnabled(sdk) == true)];

        // A missing key, a null or a value that is not a list gives an empty list, not an error.
        // Elements are turned into text, so a number 5 becomes "5".
        public static List<string> ReadStringArrayFromJsonDict(Dictionary<string, object?> jsonDict, string key) =>
            jsonDict.GetValueOrDefault(key) is IList list ? [.. list.Cast<object?>().Select(element => $"{element}")] : [];

        static List<AdSdk> Networks(IEnumerable<string> names) => [.. names.Select(AdMediationManager.Network)];
    }

    extension(AdRequestInfo it)
    {
        public string PlacementKey => it.placementKey;
        public AdType AdTypeEnum => it.adTypeEnum;
        public RequestType AdRequestType => it.adRequestType;
        // Returned by reference, as are those below: assigning to it changes the request itself,
        // for whoever else holds it.
        public ref AdSdk RequestedSDK => ref it.requestedSdk;
        public ref bool IsRequestSuccessfull => ref it.isRequestSuccessfull;
        public ref bool IsRequestFailed => ref it.isRequestFailed;
        public ref bool ShouldReleaseReward => ref it.shouldReleaseReward;
        public ref bool IsVGPRequested => ref it.isVGPRequested;
        public ref string ErrorDescription => ref it.errorDesc;
        public ref string Currency => ref it.currency;
        public ref int Quantity => ref it.quantity;
    }

    extension(QNAdSupportManager)
    {
        public static void PreloadVideoRewardAd(string placement, Action<AdRequestInfo>? callback) => AdMediationManager.PreloadVideoAd(placement, callback);

        /// <summary>The same a little later, in game time.</summary>
        public static void ShowInterstitialAd_Delay(string placement, float delay, Action<AdRequestInfo>? callback)
        {
            QNEngineManager.StartRoutine(Later());

            IEnumerable<Wait> Later()
            {
                yield return Wait.Seconds(delay);
                // Asked only after the wait, because availability can change meanwhile. If there
                // is no advert, the check requests one for later, nothing is shown and the
                // callback is not called.
                if (QNAdSupportManager.IsInterstitialAvailable(placement))
                    QNAdSupportManager.ShowInterstitialAd(placement, callback);
            }
        }

        public static bool IsTutorialActive() => Globals.IsFTUEActive;
    }
}
