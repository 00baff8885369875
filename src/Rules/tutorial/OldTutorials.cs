namespace Clankdown.Rules;

/// <summary>Migration of players who come from an older version.</summary>
public static class OldTutorials
{
    /// <summary>Versions with another tutorial: players who are still in it start again.</summary>
    static readonly string[] Versions = ["0.0.73", "0.1.18", "1.0.0", "1.0.22"];

    static readonly string[] Records = ["PlayerGameData", "Wallet", "TauntData", "FTUECheckPoint", "FtueData"];

    public static void Forget(string version)
    {
        if (!Versions.Contains(version))
            return;

        if (Prefs.GetInt("FTUEActive") == 0)
            Prefs.Set("ShowQuestInfo", 1);
        else
            foreach (string record in Records)
                Prefs.Delete(record);
    }
}
