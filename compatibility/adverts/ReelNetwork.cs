namespace Clankdown.Compatibility;

/// <summary>Starts the only ad network of the mediation, which shows the game's own reels.</summary>
public sealed class QNAdMediationManager : AdMediationManager
{
    public static void Initialize(float currentAge) => InitializeAdMediation(new QNAdMediationManager(), currentAge);

    /// <summary>On the first day the live services have to tell the country first.</summary>
    public override void InitializeAdSdks()
    {
        if (QNCountryUtil.GetCountryCode() != "")
        {
            if (IsSDkEnabled(AdSdk.IRONSOURCE, GetCurrentAgeFromPref()))
                QNIronSourceManager.Initialize();
        }
        else
            QNCountryUtil.Instance.GetCountryCode_Callback(country =>
            {
                if (country != null && instance == this)
                    InitializeAdSdks();
            });
    }
}

/// <summary>The only advert network: it shows the game's own reels, and sends nothing anywhere.</summary>
public sealed class QNIronSourceManager : QNAdSDK
{
    bool _hasReels, _hasInterstitials;

    public static void Initialize() => One<QNIronSourceManager>("IronSourceEvents");

    public override void PreloadVideoAd(string placement) { }
    public override void PreloadInterstitialAds(string placement) { }
    public override bool IsRewardVideoAvailable(string placement) => _hasReels && !ReelScreen.IsPlaying;
    public override bool IsInterstitialAvailable(string placement) => _hasInterstitials && !ReelScreen.IsPlaying;

    /// <summary>Pays the reward that the configuration sets for the place.</summary>
    public override void ShowVideoAd(string placement, AdRequestInfo adRequestInfo)
    {
        QNAdPlacement? place = AdMediationConfig.Instance?.GetPlacementInfo(adRequestInfo.placementKey);
        Show(AdType.AD_REWARD_VIDEO, IsRewardVideoAvailable(placement), place?.rewardCurrency ?? "", place?.rewardQuantity ?? 0);
    }

    public override void ShowInterstitialAds(string placement, AdRequestInfo adRequestInfo) =>
        Show(AdType.AD_INTERSTITIAL, IsInterstitialAvailable(placement), null, 0);

    // no file of the game names a banner, so there is none to show
    public static void LoadBannerAd(string placement, int position) { }
    public static void DisplayBannerAd(string placement) { }
    public static void DisplayBannerAd(string placement, int position) { }
    public static void HideBannerAd(string placement) { }
    public static void DestroyBannerAd(string placement) { }

    /// <summary>Only the kinds of ads that have a key in the configuration are shown.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        AdMediationManager.RegisterAdSDK(AdSdk.IRONSOURCE, this);
        bool isOpen = Has("ironsourceAndroidKey");
        _hasReels = isOpen && Has("rewardedAndroidAdUnitId");
        _hasInterstitials = isOpen && Has("interstitialAndroidAdUnitId");
    }

    static bool Has(string key) => AdMediationConfig.GetConfigKeyForSDK(key, "") != "";

    static void Show(AdType type, bool isAvailable, string? currency, int quantity)
    {
        if (!isAvailable)
        {
            AdMediationManager.OnAdRequestFailed();
            return;
        }
        ReelScreen.Play(currency ?? "", quantity, isSeen =>
        {
            if (isSeen || type == AdType.AD_INTERSTITIAL)
                AdMediationManager.OnAdRequestSuccess(currency ?? "", quantity, isVGP: false);
            AdMediationManager.OnAdAvailabilityChange?.Invoke(type, true);
        });
    }
}

/// <summary>
/// Adverts for scripts; the game itself asks <see cref="Reels"/>. A rewarded ad (a reel) that cannot be shown, or is left early, gives no answer, so no screen may wait for one.
/// An advert between two scenes always does.
/// </summary>
public static class QNAdSupportManager
{
    /// <summary>Places where a reel can be seen for a reward, as the configuration of the adverts names them; and the way out of the game.</summary>
    public const string PLACEMENT_FREE_GOLD = "GoldPoints", PLACEMENT_FREE_ENERGY = "Energy", PLACEMENT_PREFIGHT = "Prefight_reward",
        PLACEMENT_DAILY_REWARD = "Daily_Reward", PLACEMENT_DAILY_EXHIBITION = "Daily_Exihibition", PLACEMENT_POWER_CARD = "Power_Card",
        PLACEMENT_MOD_CARD = "Mod_Card", PLACEMENT_EXIT = "Exit";

    /// <summary>How much the player has played: the sum of all levels that the robots in the garage have gained.</summary>
    static int Experience => Saved.Game.Robots.Values.Sum(robot => robot.CurrentLevel - 1);

    public static bool IsVideoAvailable(string placement) => AdMediationManager.IsVideoAdAvailable(placement, userXP: Experience);
    public static bool IsInterstitialAvailable(string placement) => AdMediationManager.IsInterstitialAdAvailable(placement, userXP: Experience);
    public static void PreloadVideoRewardAd(string placement, Action<AdRequestInfo>? callback) => AdMediationManager.PreloadVideoAd(placement, callback);
    public static void PreloadInterstitialAd(string placement, Action<AdRequestInfo>? callback) =>
        AdMediationManager.PreloadInterstitialAd(placement, callback, userXP: Experience);

    public static void ShowVideoRewardAd(string placement, Action<AdRequestInfo>? callback)
    {
        if (IsVideoAvailable(placement))
            AdMediationManager.ShowVideoAd(placement, callback ?? OnAdResult, userXP: Experience);
    }

    public static void ShowInterstitialAd(string placement, Action<AdRequestInfo>? callback) =>
        AdMediationManager.ShowInterstitialAd(placement, callback ?? OnAdResult, userXP: Experience);

    /// <summary>The same a little later, in game time.</summary>
    public static void ShowInterstitialAd_Delay(string placement, float delay, Action<AdRequestInfo>? callback)
    {
        QNEngineManager.StartRoutine(Later());

        IEnumerable<Wait> Later()
        {
            yield return Wait.Seconds(delay);
            if (IsInterstitialAvailable(placement))
                ShowInterstitialAd(placement, callback);
        }
    }

    public static void OnAdResult(AdRequestInfo info) => Debug.Log($"QNAdSupportManagerOnAdResult()->>{info}");
    public static void ReleaseReward(AdRequestInfo info) => Debug.Log($"ZAX ad mediation result :{info}");
    public static void SetScreenName(string name) { }
    public static bool IsTutorialActive() => Course.IsActive;
}
