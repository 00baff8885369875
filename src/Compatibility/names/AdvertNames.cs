using System.Collections;

namespace Clankdown.Compatibility;

/// <summary>Older names for adverts.</summary>
public static class AdvertNames
{
    extension(QNAdSupportManager)
    {
        /// <summary>Does nothing: nobody asks where an advert was wanted.</summary>
        public static void SetScreenName(string name) { }
        public static void ReleaseReward(AdRequestInfo info) => Debug.Log($"ZAX ad mediation result :{info}");
        public static void PreloadVideoRewardAd(string placement, Action<AdRequestInfo>? callback) => AdMediationManager.PreloadVideoAd(placement, callback);
        public static bool IsTutorialActive() => Globals.IsFTUEActive;

        /// <summary>The same a little later, in game time.</summary>
        public static void ShowInterstitialAd_Delay(string placement, float delay, Action<AdRequestInfo>? callback)
        {
            QNEngineManager.StartRoutine(Later());

            IEnumerable<Wait> Later()
            {
                yield return Wait.Seconds(delay);
                if (QNAdSupportManager.IsInterstitialAvailable(placement))
                    QNAdSupportManager.ShowInterstitialAd(placement, callback);
            }
        }
    }

    /// <summary>Tells which of its tables are missing.</summary>
    public static void VerifyConfigData(this TierWiseAdMonetizationConfig config)
    {
        foreach (var table in typeof(TierWiseAdMonetizationConfig).GetProperties().Where(table => table.PropertyType.IsGenericType))
            Debug.Log($"{table.Name}: {(table.GetValue(config) == null ? "missing" : "there")}");
    }

    extension(AdMediationManager)
    {
        public static bool IsSDKInitializedAlready(AdSdk adSdkEnum) => AdMediationManager.GetSdkInstance(adSdkEnum) != null;
        public static QNAdSDK? GetSdkInstance(string sdkName) => AdMediationManager.GetSdkInstance(AdMediationManager.Network(sdkName));
        public static string GetSDKKey(string key, string defaultValue) => AdMediationConfig.GetConfigKeyForSDK(key, defaultValue);
        public static List<AdSdk> GetDefaultSdkOrderForVideoRewardAds(Dictionary<string, object?> jsonDict) =>
            AdMediationManager.GetSdkOrderFromJsonData(AdMediationManager.ReadStringArrayFromJsonDict(jsonDict, "defaultSdkOrderForVideoRewardAds"));
        public static List<AdSdk> GetDefaultSdkOrderForInterstitialAds(Dictionary<string, object?> jsonDict) =>
            AdMediationManager.GetSdkOrderFromJsonData(AdMediationManager.ReadStringArrayFromJsonDict(jsonDict, "defaultSdkOrderForInterstitialAds"));
        public static List<AdSdk> GetEnabledAdSdk(Dictionary<string, object?> jsonDict) => AdMediationManager.Networks(AdMediationManager.ReadStringArrayFromJsonDict(jsonDict, "enabledAdSdk"));
        /// <summary>Each enabled network once.</summary>
        public static List<AdSdk> GetSdkOrderFromJsonData(IEnumerable<string> jsonSdkOrderList) =>
            [.. AdMediationManager.Networks(jsonSdkOrderList).Distinct().Where(sdk => AdMediationConfig.Instance?.IsEnabled(sdk) == true)];
        public static List<string> ReadStringArrayFromJsonDict(Dictionary<string, object?> jsonDict, string key) =>
            jsonDict.GetValueOrDefault(key) is IList list ? [.. list.Cast<object?>().Select(element => $"{element}")] : [];
        static List<AdSdk> Networks(IEnumerable<string> names) => [.. names.Select(AdMediationManager.Network)];
    }

    extension(AdRequestInfo it)
    {
        public string PlacementKey => it.placementKey;
        public AdType AdTypeEnum => it.adTypeEnum;
        public RequestType AdRequestType => it.adRequestType;
        public ref AdSdk RequestedSDK => ref it.requestedSdk;
        public ref bool IsRequestSuccessfull => ref it.isRequestSuccessfull;
        public ref bool IsRequestFailed => ref it.isRequestFailed;
        public ref bool ShouldReleaseReward => ref it.shouldReleaseReward;
        public ref bool IsVGPRequested => ref it.isVGPRequested;
        public ref string ErrorDescription => ref it.errorDesc;
        public ref string Currency => ref it.currency;
        public ref int Quantity => ref it.quantity;
    }

    public static int GetSafeAgeForChild(this AdMediationConfig config) => config.safeAgeForChildren;
}
