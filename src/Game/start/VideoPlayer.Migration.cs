namespace Clankdown.Game;

/// <content>Players who come from an older version.</content>
public sealed partial class VideoPlayer
{
    /// <summary>The version of the game that has saved last.</summary>
    const string VersionKey = "PrefsGameVersion";

    static void HandleFTUEData()
    {
        Lessons.IsFirstLaunch = !Prefs.Has(VersionKey);
        if (!GameCenter.IsUserLoggedIn() && Utility.CheckInternetConnection())
            GameCenter.Authenticate();
        OldTutorials.Forget(Prefs.GetText(VersionKey, PlayerPrefData.GetSavedGameVersion()));
    }
}
