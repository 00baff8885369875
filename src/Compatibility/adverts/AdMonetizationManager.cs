/*
 * Writes launch and advert times and the session count to the player preferences, under keys that
 * ReelPauses owns, so that both work on the same entries. Times go in through ReelPauses.Stamp and
 * come back as text, empty if none was stored. QNAdRequest.HandOver stamps both kinds of advert.
 */
namespace Clankdown.Compatibility;

/// <summary>When the game was started and adverts were seen, by the machine's clock.</summary>
public static class AdMonetizationManager
{
    public static void SetSessionStartTime() => ReelPauses.Stamp(ReelPauses.Launched);
    public static string GetSessionStartTime() => QNPlayerPref.GetString(ReelPauses.Launched) ?? "";

    public static void SaveUserSessionCount() => QNPlayerPref.SetInt(ReelPauses.Launches, GetUserSessionCount() + 1);
    public static int GetUserSessionCount() => QNPlayerPref.GetInt(ReelPauses.Launches);

    public static void SetLastRewardedAdShownTime() => ReelPauses.Stamp(ReelPauses.AskedFor);
    public static string GetLastRewardedAdShownTime() => QNPlayerPref.GetString(ReelPauses.AskedFor) ?? "";

    public static void SetLastInterstitialAdShownTime() => ReelPauses.Stamp(ReelPauses.NotAskedFor);
    public static string GetLastInterstitialAdShownTime() => QNPlayerPref.GetString(ReelPauses.NotAskedFor) ?? "";
}
