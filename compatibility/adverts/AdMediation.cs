namespace Clankdown.Compatibility;

public enum AdSdk { NONE, FYBER, IRONSOURCE, UPSIGHT, GREEDYGAME, ZAPR, POKKT }

public enum AdType { NONE, AD_REWARD_VIDEO, AD_INTERSTITIAL, AD_OFFERWALL }

public enum RequestType { NONE, AD_PRELOAD, AD_SHOW }

/// <summary>Ad mediation: the game names a place, and one of the networks shows an advert there. Only one is shown at a time, and its caller gets one answer.</summary>
public abstract class AdMediationManager
{
    const string AgeKey = "QN_AD_MEDIATION_CURRENT_AGE";

    public static AdMediationManager? instance => Kept.Started;

    /// <summary>Raised when a network has something to show, or no longer.</summary>
    public static ref Action<AdType, bool>? OnAdAvailabilityChange => ref Kept.Changed;

    static Data Kept => App.State<Data>();

    /// <summary>Can be called again: the file may be newer, and the player's country known by now.</summary>
    /// <param name="currentAge">-1: unknown.</param>
    public static void InitializeAdMediation(AdMediationManager manager, float currentAge)
    {
        if (Kept.Started == null)
        {
            TierWiseAdMonetizationConfig.SetFirstLaunchDate();
            GameBalancingPlugin.OnFileDownloadComplete += OnGameBalancingFileDownloadComplete;
        }
        SaveCurrentAgeIntoPref(currentAge);
        Kept.Started = manager;
        InitializeQNAdMediationPlugin();
    }

    public static void InitializeQNAdMediationPlugin()
    {
        if (PluginsManager.GetFileData(AdMediationConfig.FileName) is not { Length: > 0 } text)
            return;

        AdMediationConfig.Initialize(text);
        Kept.Started?.InitializeAdSdks();
    }

    public static void OnGameBalancingFileDownloadComplete(string fileName)
    {
        if (fileName == AdMediationConfig.FileName)
            InitializeQNAdMediationPlugin();
    }

    /// <summary>Starts the networks that may be used.</summary>
    public abstract void InitializeAdSdks();

    public static void SaveCurrentAgeIntoPref(float currentAge) => QNPlayerPref.SetFloat(AgeKey, currentAge);
    public static float GetCurrentAgeFromPref() => QNPlayerPref.GetFloat(AgeKey);

    public static bool IsVideoAdAvailable(string placement, int spendAmount = 0, int userXP = 0) =>
        IsAdAvailable(new(AdType.AD_REWARD_VIDEO, placement, RequestType.AD_PRELOAD), spendAmount, userXP);
    public static bool IsInterstitialAdAvailable(string placement, int spendAmount = 0, int userXP = 0) =>
        IsAdAvailable(new(AdType.AD_INTERSTITIAL, placement, RequestType.AD_PRELOAD), spendAmount, userXP);
    public static void PreloadVideoAd(string placement, Action<AdRequestInfo>? callback, int spendAmount = 0, int userXP = 0) =>
        ProcessAdRequest(new(AdType.AD_REWARD_VIDEO, placement, RequestType.AD_PRELOAD), callback, spendAmount, userXP);
    public static void PreloadInterstitialAd(string placement, Action<AdRequestInfo>? callback, int spendAmount = 0, int userXP = 0) =>
        ProcessAdRequest(new(AdType.AD_INTERSTITIAL, placement, RequestType.AD_PRELOAD), callback, spendAmount, userXP);
    public static void ShowVideoAd(string placement, Action<AdRequestInfo>? callback, int spendAmount = 0, int userXP = 0) =>
        ProcessAdRequest(new(AdType.AD_REWARD_VIDEO, placement, RequestType.AD_SHOW), callback, spendAmount, userXP);
    public static void ShowInterstitialAd(string placement, Action<AdRequestInfo>? callback, int spendAmount = 0, int userXP = 0) =>
        ProcessAdRequest(new(AdType.AD_INTERSTITIAL, placement, RequestType.AD_SHOW), callback, spendAmount, userXP);

    /// <summary>Registers a network. Networks that the configuration does not name are ignored.</summary>
    public static void RegisterAdSDK(AdSdk sdkEnum, QNAdSDK adSdk)
    {
        if (AdMediationConfig.Instance?.IsEnabled(sdkEnum) == true)
            Kept.Networks[sdkEnum] = adSdk;
    }

    public static QNAdSDK? GetSdkInstance(AdSdk adSdkEnum) => Kept.Networks.GetValueOrDefault(adSdkEnum);
    public static QNAdSDK? GetSdkInstance(string sdkName) => GetSdkInstance(Network(sdkName));
    public static bool IsSDKInitializedAlready(AdSdk adSdkEnum) => GetSdkInstance(adSdkEnum) != null;
    public static string GetSDKKey(string key, string defaultValue) => AdMediationConfig.GetConfigKeyForSDK(key, defaultValue);

    /// <summary>Whether a network may be used for this player, in this country.</summary>
    public static bool IsSDkEnabled(AdSdk sdkEnum, float currentAge)
    {
        string country = QNCountryUtil.GetCountryCode();
        return AdMediationConfig.Instance is { shouldDisableAdSdksForAllCountries: false } config && config.IsEnabled(sdkEnum)
            && !config.IsSDKNotEnabledForChildren(sdkEnum, currentAge) && config.IsSDKEnabledForCountry(sdkEnum)
            && (config.enabledCountryList.Contains(country) || !config.disabledCountryList.Contains(country));
    }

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

    /// <summary>The advert was closed, or has earned its reward.</summary>
    public static void OnAdRequestSuccess(string currency, int quantity, bool isVGP)
    {
        QNAdRequest? request = Kept.Current;
        Kept.Current = null;
        request?.Succeed(currency, quantity, isVGP);
    }

    /// <summary>The advert could not be shown: the next network may try. If there is none left, the caller is told.</summary>
    public static void OnAdRequestFailed()
    {
        if (Kept.Current is not { } request || request.ProcessAdRequest())
            return;

        Kept.Current = null;
        request.Fail();
    }

    // lists of networks in the configuration; the orders have each enabled network once
    public static List<string> ReadStringArrayFromJsonDict(Dictionary<string, object?> jsonDict, string key) =>
        jsonDict.GetValueOrDefault(key) is List<object?> list ? list.ConvertAll(element => $"{element}") : [];
    public static List<AdSdk> GetEnabledAdSdk(Dictionary<string, object?> jsonDict) => ReadStringArrayFromJsonDict(jsonDict, "enabledAdSdk").ConvertAll(Network);
    public static List<AdSdk> GetSdkOrderFromJsonData(IEnumerable<string> jsonSdkOrderList) =>
        [.. jsonSdkOrderList.Select(Network).Distinct().Where(sdk => AdMediationConfig.Instance?.IsEnabled(sdk) == true)];
    public static List<AdSdk> GetDefaultSdkOrderForVideoRewardAds(Dictionary<string, object?> jsonDict) =>
        GetSdkOrderFromJsonData(ReadStringArrayFromJsonDict(jsonDict, "defaultSdkOrderForVideoRewardAds"));
    public static List<AdSdk> GetDefaultSdkOrderForInterstitialAds(Dictionary<string, object?> jsonDict) =>
        GetSdkOrderFromJsonData(ReadStringArrayFromJsonDict(jsonDict, "defaultSdkOrderForInterstitialAds"));

    /// <summary>A network by its name, in any letter case.</summary>
    internal static AdSdk Network(string name) => Strings.ParseEnum(AdSdk.NONE, name.ToUpperInvariant());

    /// <summary>A network that is ready and allowed here and now.</summary>
    internal static QNAdSDK? GetUsable(AdSdk sdk) =>
        GetSdkInstance(sdk) is { Alive: true } network && IsSDkEnabled(sdk, GetCurrentAgeFromPref()) ? network : null;

    static bool IsAdAvailable(AdRequestInfo info, int spendAmount, int userXP) =>
        Request(info, null) is { } request && CheckAllMonetizationCondition(request, spendAmount, userXP) && request.IsAdAvailable();

    /// <summary>An advert that is refused or fails at once leaves no trace; one that starts replaces any that was never finished.</summary>
    static void ProcessAdRequest(AdRequestInfo info, Action<AdRequestInfo>? callback, int spendAmount, int userXP)
    {
        if (Request(info, callback) is not { } request || !CheckAllMonetizationCondition(request, spendAmount, userXP))
        {
            info.isRequestFailed = true;
            callback?.Invoke(info);
        }
        else if (info.adRequestType == RequestType.AD_SHOW)
        {
            Kept.Current = request;
            OnAdRequestFailed();
        }
        else if (!request.ProcessAdRequest())
            request.Fail();
    }

    /// <summary>A place that is missing in the configuration has no limits.</summary>
    static QNAdRequest? Request(AdRequestInfo info, Action<AdRequestInfo>? callback)
    {
        if (Kept.Started == null)
            QNAdMediationManager.Initialize(currentAge: -1);
        return info.placementKey != "" && AdMediationConfig.Instance is { } config
            ? new(info, config.GetPlacementInfo(info.placementKey) ?? new() { name = info.placementKey }, callback) : null;
    }

    sealed class Data
    {
        public readonly Dictionary<AdSdk, QNAdSDK> Networks = [];
        public QNAdRequest? Current;
        public AdMediationManager? Started;
        public Action<AdType, bool>? Changed;
    }
}

/// <summary>A request that goes through the networks of its placement, one after the other.</summary>
public sealed class QNAdRequest(AdRequestInfo info, QNAdPlacement placement, Action<AdRequestInfo>? callback)
{
    int _place = -1;

    public AdRequestInfo AdReqInfo => info;
    public QNAdPlacement PlacementInfo => placement;

    /// <summary>The networks to try; a placement without an order of its own uses the default one.</summary>
    List<string> Order => placement.sdkOrder is { Count: > 0 } own ? own : AdMediationConfig.Instance?.DefaultOrder(info.adTypeEnum) ?? [];

    public bool IsAdAvailable() => Order.Exists(name => AdMediationManager.GetUsable(AdMediationManager.Network(name)) is { } network
        && (info.adTypeEnum == AdType.AD_REWARD_VIDEO
            ? network.IsRewardVideoAvailable(placement.GetPlacementKeyForSDK(name)) : network.IsInterstitialAvailable(placement.GetPlacementKeyForSDK(name))));

    /// <summary>Passes the request to the next network that may take it; false if there is none left.</summary>
    public bool ProcessAdRequest()
    {
        List<string> order = Order;
        while (++_place < order.Count)
        {
            info.requestedSdk = AdMediationManager.Network(order[_place]);
            if (AdMediationManager.GetUsable(info.requestedSdk) is not { } network)
                continue;

            HandOver(network, placement.GetPlacementKeyForSDK($"{info.requestedSdk}"));
            return true;
        }
        return false;
    }

    public void Succeed(string currency, int quantity, bool isVGP)
    {
        (info.currency, info.quantity, info.isVGPRequested) = (currency, quantity, isVGP);
        (info.isRequestSuccessfull, info.isRequestFailed) = (true, false);
        info.shouldReleaseReward = info is { adRequestType: RequestType.AD_SHOW, adTypeEnum: AdType.AD_REWARD_VIDEO };
        placement.CountAndPay(() => callback?.Invoke(info));
    }

    public void Fail()
    {
        info.isRequestFailed = true;
        callback?.Invoke(info);
    }

    void HandOver(QNAdSDK network, string key)
    {
        bool isReward = info.adTypeEnum == AdType.AD_REWARD_VIDEO;
        if (info.adRequestType == RequestType.AD_SHOW)
        {
            ReelPauses.ReelBegins(isAskedFor: isReward);
            if (isReward)
                network.ShowVideoAd(key, info);
            else
                network.ShowInterstitialAds(key, info);
        }
        else if (isReward)
            network.PreloadVideoAd(key);
        else
            network.PreloadInterstitialAds(key);
    }
}

/// <summary>A request for an advert, and its result.</summary>
public sealed class AdRequestInfo(AdType adTypeEnum, string placementKey, RequestType adRequestType)
{
    public readonly string placementKey = placementKey;
    public readonly AdType adTypeEnum = adTypeEnum;
    public readonly RequestType adRequestType = adRequestType;

    /// <summary>The network that was tried last.</summary>
    public AdSdk requestedSdk;
    public bool isRequestSuccessfull, isRequestFailed, shouldReleaseReward, isVGPRequested;
    public string errorDesc = "", currency = "";
    public int quantity;

    public string PlacementKey => placementKey;
    public AdType AdTypeEnum => adTypeEnum;
    public RequestType AdRequestType => adRequestType;
    public ref AdSdk RequestedSDK => ref requestedSdk;
    public ref bool IsRequestSuccessfull => ref isRequestSuccessfull;
    public ref bool IsRequestFailed => ref isRequestFailed;
    public ref bool ShouldReleaseReward => ref shouldReleaseReward;
    public ref bool IsVGPRequested => ref isVGPRequested;
    public ref string ErrorDescription => ref errorDesc;
    public ref string Currency => ref currency;
    public ref int Quantity => ref quantity;

    public override string ToString() =>
        $"Placementkey: {placementKey}, requestedSDK: {requestedSdk}, adType: {adTypeEnum}, AdRequestType: {adRequestType}, IsRequestSuccessfull: {isRequestSuccessfull}, "
        + $"Currency: {currency}, Quantity: {quantity}, IsVGP: {isVGPRequested}";
}

/// <summary>
/// An advert network. It reports the result of a show by <see cref="AdMediationManager.OnAdRequestSuccess"/>
/// or <see cref="AdMediationManager.OnAdRequestFailed"/>, but neither if a rewarded reel is left early.
/// </summary>
public abstract class QNAdSDK : Component
{
    public abstract void PreloadVideoAd(string placement);
    public abstract void ShowVideoAd(string placement, AdRequestInfo adRequestInfo);
    public abstract void PreloadInterstitialAds(string placement);
    public abstract void ShowInterstitialAds(string placement, AdRequestInfo adRequestInfo);
    public abstract bool IsRewardVideoAvailable(string placement);
    public abstract bool IsInterstitialAvailable(string placement);

    protected override void OnCreate() => Node.Survives = true;
}
