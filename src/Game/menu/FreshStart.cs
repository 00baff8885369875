namespace Clankdown.Game;

/// <summary>Lets players reset progress. It is deleted between two runs of the game, as a running game could write it again. Settings stay.</summary>
public static class FreshStart
{
    const string Wish = "FreshStart";

    /// <summary>The player has agreed: the game restarts.</summary>
    public static bool IsWanted => Prefs.Has(Wish);

    public static void Ask()
    {
        Prefs.Set(Wish, 1);
        App.Current.Quit();
    }

    /// <summary>
    /// Deletes what the player wanted deleted, before anything has been read.
    /// With a lost saved game, the state of the inbox is deleted, too: it would keep a new career from getting what only the lost one had.
    /// </summary>
    internal static void Grant()
    {
        if (Prefs.Lost != null)
            ForgetPost();
        if (!IsWanted)
            return;

        using IDisposable one = Prefs.Together();
        new SettingData().DoneFB_Login = false;
        ForgetPost();
        Prefs.DeleteAllBut([SettingData.Key, BaseScreen.LanguageKey, QualityLevel.Choice, .. GameWindow.Keys]);
    }

    /// <summary>Parcels and news, and which of them were opened.</summary>
    static void ForgetPost() => Util.DeleteFolder(QNEngineManager.GetQNPluginsDataFolderPath());
}
