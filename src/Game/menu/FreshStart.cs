namespace Clankdown.Game;

/// <summary>Lets players reset their progress. It is deleted at the next start, as the running game might save it again. Settings are kept.</summary>
public static class FreshStart
{
    const string Key = "FreshStart";

    /// <summary>Whether the player has asked for it.</summary>
    public static bool IsRequested => Prefs.Has(Key);

    /// <summary>Ends the game, which then starts again.</summary>
    public static void Request()
    {
        Prefs.Set(Key, 1);
        App.Current.Quit();
    }

    /// <summary>
    /// Deletes the progress if the player has asked for it. Called before anything is read.
    /// If the saved game was lost, the state of the inbox is deleted as well, so that a new career gets all parcels again.
    /// </summary>
    internal static void DeleteIfRequested()
    {
        if (Prefs.Lost != null)
            ForgetPost();
        if (!IsRequested)
            return;

        using IDisposable one = Prefs.Together();
        new SettingData().DoneFB_Login = false;
        ForgetPost();
        Prefs.DeleteAllBut([SettingData.Key, BaseScreen.LanguageKey, QualityLevel.Choice, .. GameWindow.Keys]);
    }

    /// <summary>Parcels and news, and which of them were opened.</summary>
    static void ForgetPost() => Util.DeleteFolder(Util.DataFolder);
}
