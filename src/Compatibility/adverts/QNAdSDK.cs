namespace Clankdown.Compatibility;

/// <summary>
/// An advert network. It registers itself when it is created, and reports the result of a show by
/// <see cref="AdMediationManager.OnAdRequestSuccess"/> or <see cref="AdMediationManager.OnAdRequestFailed"/>, but neither if a rewarded reel is left early.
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
