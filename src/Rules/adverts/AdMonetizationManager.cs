/*
 * Keeps a launch count and three times in QNPlayerPref, which AdMonetizationKeys.IsItTime compares
 * with its cooldowns. Times go in as text through Store, and SecondsSince turns them into an age
 * in seconds.
 */
namespace Clankdown.Rules;

/// <summary>When the game was started and adverts were seen, by the machine's clock.</summary>
public static class AdMonetizationManager
{
    const string SessionStart = "qn_ad_monetization_session_start_time", Sessions = "qn_ad_monetization_user_session_count";
    const string LastRewarded = "qn_ad_monetization_last_rewarded_shown_time", LastInterstitial = "qn_ad_monetization_last_interstitial_shown_time";

    public static void SetSessionStartTime() => Store(SessionStart);
    public static string GetSessionStartTime() => QNPlayerPref.GetString(SessionStart) ?? "";

    /// <summary>
    /// Reads, adds one and writes back, so a second call in one launch counts it twice and ends the
    /// launch cooldown early.
    /// </summary>
    public static void SaveUserSessionCount() => QNPlayerPref.SetInt(Sessions, GetUserSessionCount() + 1);
    public static int GetUserSessionCount() => QNPlayerPref.GetInt(Sessions);

    public static void SetLastRewardedAdShownTime() => Store(LastRewarded);
    public static string GetLastRewardedAdShownTime() => QNPlayerPref.GetString(LastRewarded) ?? "";

    public static void SetLastInterstitialAdShownTime() => Store(LastInterstitial);
    public static string GetLastInterstitialAdShownTime() => QNPlayerPref.GetString(LastInterstitial) ?? "";

    /// <summary>"Never" counts as very long ago.</summary>
    internal static double SecondsSince(string time) => (Util.GetLocalMilliSeconds() - Util.ConvertStringToDouble(time, 0)) / 1000;

    /// <summary>
    /// For example, a time stored as 5000 and read at 12000 gives SecondsSince (12000 - 5000) /
    /// 1000 = 7.
    /// </summary>
    static void Store(string key) => QNPlayerPref.SetString(key, $"{Util.GetLocalMilliSeconds()}");
}
