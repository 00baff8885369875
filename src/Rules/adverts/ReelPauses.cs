namespace Clankdown.Rules;

/// <summary>The cooldown of reels that nobody asked for.</summary>
public static class ReelPauses
{
    const string Launched = "qn_ad_monetization_session_start_time", Launches = "qn_ad_monetization_user_session_count";
    const string AskedFor = "qn_ad_monetization_last_rewarded_shown_time", NotAskedFor = "qn_ad_monetization_last_interstitial_shown_time";

    /// <summary>Whether one may come now. Beginners see none.</summary>
    public static bool AreOver =>
        Levels >= Balance.ReelLevels
        && Prefs.GetInt(Launches) > Balance.ReelLaunches
        && SecondsSince(Launched) > Balance.ReelAfterLaunch
        && SecondsSince(AskedFor) > Balance.ReelAfterOther
        && SecondsSince(NotAskedFor) > Balance.ReelPause;

    /// <summary>That all robots in the garage have gained.</summary>
    static int Levels => Saved.Game.Robots.Values.Sum(robot => robot.CurrentLevel - 1);

    public static void CountLaunch()
    {
        Stamp(Launched);
        Prefs.Set(Launches, Prefs.GetInt(Launches) + 1);
    }

    public static void ReelBegins(bool isAskedFor) => Stamp(isAskedFor ? AskedFor : NotAskedFor);

    /// <summary>Saves the present time under this key, as a text of milliseconds since 1970 by the player's own clock.</summary>
    internal static void Stamp(string key) => Prefs.Set(key, $"{(long)(Now - DateTime.UnixEpoch).TotalMilliseconds}");

    /// <summary>The time that was saved; 1970 for "never".</summary>
    internal static DateTime TimeOf(string key) => DateTime.UnixEpoch.AddMilliseconds(long.TryParse(Prefs.GetText(key), out long time) ? time : 0);

    internal static DateTime Now => Clock.Wall.GetLocalNow().DateTime;

    static double SecondsSince(string key) => (Now - TimeOf(key)).TotalSeconds;
}
