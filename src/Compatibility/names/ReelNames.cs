using System.Collections;
using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for reels.</summary>
[EditorBrowsable(Never)]
public static class ReelNames
{
    extension(AdMediationManager)
    {
        [EditorBrowsable(Never)] public static bool IsSDKInitializedAlready(AdSdk adSdkEnum) => AdMediationManager.GetSdkInstance(adSdkEnum) != null;
        [EditorBrowsable(Never)] public static QNAdSDK? GetSdkInstance(string sdkName) => AdMediationManager.GetSdkInstance(AdMediationManager.Network(sdkName));
        [EditorBrowsable(Never)] public static string GetSDKKey(string key, string defaultValue) => AdMediationConfig.GetConfigKeyForSDK(key, defaultValue);

        [EditorBrowsable(Never)]
        public static List<AdSdk> GetDefaultSdkOrderForVideoRewardAds(Dictionary<string, object?> jsonDict) =>
            AdMediationManager.GetSdkOrderFromJsonData(AdMediationManager.ReadStringArrayFromJsonDict(jsonDict, "defaultSdkOrderForVideoRewardAds"));

        [EditorBrowsable(Never)]
        public static List<AdSdk> GetDefaultSdkOrderForInterstitialAds(Dictionary<string, object?> jsonDict) =>
            AdMediationManager.GetSdkOrderFromJsonData(AdMediationManager.ReadStringArrayFromJsonDict(jsonDict, "defaultSdkOrderForInterstitialAds"));

        [EditorBrowsable(Never)] public static List<AdSdk> GetEnabledAdSdk(Dictionary<string, object?> jsonDict) => AdMediationManager.Networks(AdMediationManager.ReadStringArrayFromJsonDict(jsonDict, "enabledAdSdk"));

        /// <summary>Each enabled network once.</summary>
        [EditorBrowsable(Never)]
        public static List<AdSdk> GetSdkOrderFromJsonData(IEnumerable<string> jsonSdkOrderList) =>
            [.. AdMediationManager.Networks(jsonSdkOrderList).Distinct().Where(sdk => AdMediationConfig.Instance?.IsEnabled(sdk) == true)];

        [EditorBrowsable(Never)]
        public static List<string> ReadStringArrayFromJsonDict(Dictionary<string, object?> jsonDict, string key) =>
            jsonDict.GetValueOrDefault(key) is IList list ? [.. list.Cast<object?>().Select(element => $"{element}")] : [];

        static List<AdSdk> Networks(IEnumerable<string> names) => [.. names.Select(AdMediationManager.Network)];
    }

    extension(AdRequestInfo it)
    {
        [EditorBrowsable(Never)] public string PlacementKey => it.placementKey;
        [EditorBrowsable(Never)] public AdType AdTypeEnum => it.adTypeEnum;
        [EditorBrowsable(Never)] public RequestType AdRequestType => it.adRequestType;
        [EditorBrowsable(Never)] public ref AdSdk RequestedSDK => ref it.requestedSdk;
        [EditorBrowsable(Never)] public ref bool IsRequestSuccessfull => ref it.isRequestSuccessfull;
        [EditorBrowsable(Never)] public ref bool IsRequestFailed => ref it.isRequestFailed;
        [EditorBrowsable(Never)] public ref bool ShouldReleaseReward => ref it.shouldReleaseReward;
        [EditorBrowsable(Never)] public ref bool IsVGPRequested => ref it.isVGPRequested;
        [EditorBrowsable(Never)] public ref string ErrorDescription => ref it.errorDesc;
        [EditorBrowsable(Never)] public ref string Currency => ref it.currency;
        [EditorBrowsable(Never)] public ref int Quantity => ref it.quantity;
    }

    extension(QNAdSupportManager)
    {
        [EditorBrowsable(Never)] public static void PreloadVideoRewardAd(string placement, Action<AdRequestInfo>? callback) => AdMediationManager.PreloadVideoAd(placement, callback);

        [EditorBrowsable(Never)] public static bool IsTutorialActive() => Globals.IsFTUEActive;
    }
}
