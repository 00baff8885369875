namespace Clankdown.Game;

/// <summary>The one door to adverts. Where none is ready nothing happens, and nobody is called back: no screen may wait for one.</summary>
public sealed class QNAdSupportManager
{
    public static bool IsVideoAvailable(string placement) => Reels.Instance.IsAvailable(placement);

    /// <summary>Adverts that nobody asked for are not shown.</summary>
    public static bool IsInterstitialAvailable(string placement) => false;

    public static void ShowInterstitialAd(string placement, Action<AdRequestInfo>? callback) { }

    /// <summary>Shows a short reel for a reward; the answer tells whether it was seen to its end.</summary>
    public static void ShowVideoRewardAd(string placement, Action<AdRequestInfo> callback)
    {
        if (IsVideoAvailable(placement))
            Reels.Instance.Play(placement, callback);
    }
}
