namespace Clankdown.Game;

/// <summary>Lets players reset their progress. It is deleted at the next start, as the running game might save it again. Settings are kept.</summary>
public static class FreshStart
{
    const string Key = "FreshStart";

    /// <summary>Whether the player has asked for it.</summary>
    public static bool IsRequested => Prefs.GetBool(Key);

    /// <summary>Ends the game, which then starts again.</summary>
    public static void Request()
    {
        Prefs.Set(Key, true);
        App.Current.Quit();
    }

    /// <summary>Deletes the progress if the player has asked for it. Called before anything is read.</summary>
    internal static void DeleteIfRequested()
    {
        if (Prefs.Lost != null)
            DeleteFiles();
        if (!IsRequested)
            return;

        new SettingData().DoneFB_Login = false;
        DeleteFiles();
        Prefs.DeleteAllBut([SettingData.Key, LanguageSetting.Key, QualityLevel.Choice, .. GameWindow.Keys]);
    }

    /// <summary>Statistics, and what older versions saved there: <see cref="OlderStores"/> would bring it back.</summary>
    static void DeleteFiles()
    {
        try
        {
            if (Directory.Exists(Analytics.Folder))
                Directory.Delete(Analytics.Folder, recursive: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{Analytics.Folder} could not be deleted: {e.Message}");       // another program has a file open
        }
    }
}
