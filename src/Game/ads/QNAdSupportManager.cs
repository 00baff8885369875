namespace Clankdown.Game;

/// <summary>Shows an advert where one is ready; otherwise nothing happens and nobody is called back.</summary>
public sealed class QNAdSupportManager
{
    public static bool IsInterstitialAvailable(string placement) => false;

    public static void ShowInterstitialAd(string placement, Action<AdRequestInfo>? callback) { }

    public static bool IsVideoAvailable(string placement) => false;

    public static void ShowVideoRewardAd(string placement, Action<AdRequestInfo> callback) { }
}
