namespace Clankdown.Compatibility;

/// <summary>
/// Ad mediation: the game names a place, and one of the networks shows an advert there. Only one is shown at a time, and its caller gets one answer.
/// </summary>
public abstract partial class AdMediationManager
{
    /// <summary>Raised when a network has something to show, or no longer.</summary>
    public static ref Action<AdType, bool>? OnAdAvailabilityChange => ref Kept.Changed;

    static Data Kept => App.State<Data>();

    public static bool IsVideoAdAvailable(string placement, int spendAmount = 0, int userXP = 0) =>
        IsAdAvailable(placement, AdType.AD_REWARD_VIDEO, spendAmount, userXP);

    public static bool IsInterstitialAdAvailable(string placement, int spendAmount = 0, int userXP = 0) =>
        IsAdAvailable(placement, AdType.AD_INTERSTITIAL, spendAmount, userXP);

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

    /// <summary>The advert was closed, or has earned its reward.</summary>
    public static void OnAdRequestSuccess(string currency, int quantity, bool isVGP)
    {
        if (Kept.Current is not { } request)
            return;

        Kept.Current = null;
        request.Succeed(currency, quantity, isVGP);
    }

    /// <summary>The advert could not be shown: the next network may try.</summary>
    public static void OnAdRequestFailed() => TryNextNetwork();

    /// <summary>Tries the next network; if there is none left, the caller is told.</summary>
    static void TryNextNetwork()
    {
        if (Kept.Current is not { } request || request.ProcessAdRequest())
            return;

        Kept.Current = null;
        request.Fail();
    }

    /// <summary>A network by its name, in any letter case.</summary>
    internal static AdSdk Network(string name) => Strings.ParseEnum(AdSdk.NONE, name.ToUpperInvariant());

    /// <summary>A network that is ready and allowed here and now.</summary>
    internal static QNAdSDK? GetUsable(AdSdk sdk) =>
        GetSdkInstance(sdk) is { Alive: true } network && IsSDkEnabled(sdk, GetCurrentAgeFromPref()) ? network : null;

    static bool IsAdAvailable(string placement, AdType type, int spendAmount, int userXP) =>
        placement != "" && Request(new(type, placement, RequestType.AD_PRELOAD), null) is { } request
        && CheckAllMonetizationCondition(request, spendAmount, userXP) && request.IsAdAvailable();

    /// <summary>An advert that is refused or fails at once leaves no trace; one that starts replaces any that was never finished.</summary>
    static void ProcessAdRequest(AdRequestInfo info, Action<AdRequestInfo>? callback, int spendAmount, int userXP)
    {
        if (info.placementKey == "" || Request(info, callback) is not { } request || !CheckAllMonetizationCondition(request, spendAmount, userXP))
        {
            Debug.Log($"No advert: {info}");
            info.isRequestFailed = true;
            callback?.Invoke(info);
        }
        else if (info.adRequestType == RequestType.AD_SHOW)
        {
            Kept.Current = request;
            TryNextNetwork();
        }
        else if (!request.ProcessAdRequest())
        {
            request.Fail();
        }
    }

    /// <summary>A place that is missing in the configuration has no limits.</summary>
    static QNAdRequest? Request(AdRequestInfo info, Action<AdRequestInfo>? callback)
    {
        if (Kept.Started == null)
            QNAdMediationManager.Initialize(currentAge: -1);
        return AdMediationConfig.Instance is { } config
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
