namespace Clankdown.Compatibility;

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
    static int Experience => Garage.Instance.Robots.Values.Sum(robot => robot.CurrentLevel - 1);

    public static bool IsVideoAvailable(string placement) => AdMediationManager.IsVideoAdAvailable(placement, userXP: Experience);

    /// <summary>Requests one if there is none.</summary>
    public static bool IsInterstitialAvailable(string placement)
    {
        bool isAvailable = AdMediationManager.IsInterstitialAdAvailable(placement, userXP: Experience);
        if (!isAvailable)
            PreloadInterstitialAd(placement, null);
        return isAvailable;
    }

    public static void PreloadInterstitialAd(string placement, Action<AdRequestInfo>? callback) =>
        AdMediationManager.PreloadInterstitialAd(placement, callback, userXP: Experience);

    /// <summary>Shows a short reel for a reward.</summary>
    public static void ShowVideoRewardAd(string placement, Action<AdRequestInfo>? callback)
    {
        if (IsVideoAvailable(placement))
            AdMediationManager.ShowVideoAd(placement, callback ?? OnAdResult, userXP: Experience);
    }

    public static void ShowInterstitialAd(string placement, Action<AdRequestInfo>? callback) =>
        AdMediationManager.ShowInterstitialAd(placement, callback ?? OnAdResult, userXP: Experience);

    public static void OnAdResult(AdRequestInfo info) => Debug.Log($"QNAdSupportManagerOnAdResult()->>{info}");
}
