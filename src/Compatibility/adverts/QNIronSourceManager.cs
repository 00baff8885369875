/*
 * Plays the game's own reels behind the interface of an advert network and reports how each one
 * ended to AdMediationManager. OnCreate registers the object and reads the configuration once;
 * before that both flags are false, so requests are refused. The two Show methods check
 * availability, then hand ReelScreen.Play a closure that sends the report.
 */
namespace Clankdown.Compatibility;

/// <summary>The only advert network: it shows the game's own reels, for shops that no longer exist, and sends nothing anywhere.</summary>
public sealed class QNIronSourceManager : QNAdSDK
{
    const string ObjectName = "IronSourceEvents";

    bool _hasReels, _hasInterstitials;

    public static void Initialize() => One<QNIronSourceManager>(ObjectName);

    public override void PreloadVideoAd(string placement) { }

    public override void PreloadInterstitialAds(string placement) { }

    public override bool IsRewardVideoAvailable(string placement) => _hasReels && !ReelScreen.IsPlaying;

    public override bool IsInterstitialAvailable(string placement) => _hasInterstitials && !ReelScreen.IsPlaying;

    /// <summary>Pays the reward that the configuration sets for the place.</summary>
    public override void ShowVideoAd(string placement, AdRequestInfo adRequestInfo)
    {
        // Asked again here, because another reel may have started since the caller checked. A
        // refusal is reported as a failed request.
        if (!IsRewardVideoAvailable(placement))
        {
            AdMediationManager.OnAdRequestFailed();
            return;
        }
        // A place that the configuration does not know still plays its reel, but with a quantity
        // of 0.
        QNAdPlacement? place = AdMediationConfig.Instance?.GetPlacementInfo(adRequestInfo.placementKey);
        string currency = place?.rewardCurrency ?? "";
        int quantity = place?.rewardQuantity ?? 0;
        ReelScreen.Play(currency, quantity, isSeen =>
        {
            // A reel that was not seen to its end reports neither success nor failure; only the
            // change of availability below is sent.
            if (isSeen)
                AdMediationManager.OnAdRequestSuccess(currency, quantity, isVGP: false);
            AdMediationManager.OnAdAvailabilityChange?.Invoke(AdType.AD_REWARD_VIDEO, true);
        });
    }

    public override void ShowInterstitialAds(string placement, AdRequestInfo adRequestInfo)
    {
        if (!IsInterstitialAvailable(placement))
        {
            AdMediationManager.OnAdRequestFailed();
            return;
        }
        // The outcome is ignored: an interstitial that was left early also counts as a success.
        ReelScreen.Play(null, 0, _ =>
        {
            AdMediationManager.OnAdRequestSuccess("", 0, isVGP: false);
            AdMediationManager.OnAdAvailabilityChange?.Invoke(AdType.AD_INTERSTITIAL, true);
        });
    }

    /// <summary>Only the kinds of ads that have a key in the configuration are shown.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        AdMediationManager.RegisterAdSDK(AdSdk.IRONSOURCE, this);
        // The first key opens the network as a whole: without it both kinds stay off, even if
        // their own keys are set.
        bool isOpen = Has("ironsourceAndroidKey");
        _hasReels = isOpen && Has("rewardedAndroidAdUnitId");
        _hasInterstitials = isOpen && Has("interstitialAndroidAdUnitId");
    }

    static bool Has(string key) => AdMediationConfig.GetConfigKeyForSDK(key, "") != "";
}
