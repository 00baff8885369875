namespace Clankdown.Game;

/// <content>Players who come from an older version.</content>
public sealed partial class VideoPlayer
{
    /// <summary>In these the tutorial was another one: whoever is still in it begins anew.</summary>
    static readonly string[] OldTutorials = ["0.0.73", "0.1.18", "1.0.0", "1.0.22"];

    static readonly string[] TutorialRecords = ["PlayerGameData", "Wallet", "TauntData", "FTUECheckPoint", "FtueData"];

    static void HandleFTUEData()
    {
        Globals.IsFreshGameInstall = !Globals.IsGameVersionKeyPresent;
        if ((Globals.GPSInitialised == 0 || !GameCenter.IsUserLoggedIn()) && Utility.CheckInternetConnection())
        {
            GameCenter.Authenticate();
            Globals.GPSInitialised = 1;
        }
        if (!OldTutorials.Contains(Globals.PrefsGameVersion))
            return;
        if (Prefs.GetInt("FTUEActive") == 0)
            Prefs.Set("ShowQuestInfo", 1);
        else
            foreach (string record in TutorialRecords)
                Prefs.Delete(record);
    }
}
