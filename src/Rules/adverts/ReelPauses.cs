namespace Clankdown.Rules;

/// <summary>The cooldown of reels that nobody asked for. The names are those of the configuration.</summary>
public record ReelPauses
{
    internal const string Launched = "qn_ad_monetization_session_start_time", Launches = "qn_ad_monetization_user_session_count";
    internal const string AskedFor = "qn_ad_monetization_last_rewarded_shown_time", NotAskedFor = "qn_ad_monetization_last_interstitial_shown_time";

    /// <summary>They need more launches than this.</summary>
    public int interstitialDelayOnConsecutiveLaunch { get; init; }

    public int interstitialDelayAfterLaunchInSec { get; init; }

    /// <summary>Since the last one.</summary>
    public int interstitialDelayInSec { get; init; }

    /// <summary>Since the last reel that the player asked for.</summary>
    public int interstitialDelayOnRewardedAdsInSec { get; init; }

    public bool AreOver =>
        Prefs.GetInt(Launches) > interstitialDelayOnConsecutiveLaunch
        && SecondsSince(Launched) > interstitialDelayAfterLaunchInSec
        && SecondsSince(AskedFor) > interstitialDelayOnRewardedAdsInSec
        && SecondsSince(NotAskedFor) > interstitialDelayInSec;

    public static void CountLaunch()
    {
        Stamp(Launched);
        Prefs.Set(Launches, Prefs.GetInt(Launches) + 1);
    }

    public static void ReelBegins(bool isAskedFor) => Stamp(isAskedFor ? AskedFor : NotAskedFor);

    internal static void Stamp(string key) => Prefs.Set(key, $"{Util.GetLocalMilliSeconds()}");

    /// <summary>"Never" counts as very long ago.</summary>
    static double SecondsSince(string key) => (Util.GetLocalMilliSeconds() - Util.ConvertStringToDouble(Prefs.GetText(key), 0)) / 1000;
}
