namespace Clankdown.Rules;

/// <summary>Versions with another tutorial: players who are still in it start again.</summary>
public static class OldTutorials
{
    static readonly string[] Versions = ["0.0.73", "0.1.18", "1.0.0", "1.0.22"];

    /// <summary>Has the version of the game that has saved last.</summary>
    public const string VersionKey = "PrefsGameVersion";

    static readonly string[] Records = ["PlayerGameData", "Wallet", "TauntData", "FTUECheckPoint"];

    /// <summary>Called before the saved game is loaded.</summary>
    public static void Forget()
    {
        string oldest = Prefs.GetText("Key_LAST_SAVED_GAME_VERSION");       // where the first versions saved it
        if (!Versions.Contains(Prefs.GetText(VersionKey, oldest)))
            return;

        if (!Prefs.GetBool("FTUEActive"))
            Explained.Tasks = false;
        else
            foreach (string record in Records)
                Prefs.Delete(record);
    }
}
