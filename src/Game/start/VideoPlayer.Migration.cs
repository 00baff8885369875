namespace Clankdown.Game;

/// <content>Players who come from an older version.</content>
public sealed partial class VideoPlayer
{
    static void HandleFTUEData()
    {
        Globals.IsFreshGameInstall = !Globals.IsGameVersionKeyPresent;
        if ((Globals.GPSInitialised == 0 || !GameCenter.IsUserLoggedIn()) && Utility.CheckInternetConnection())
        {
            GameCenter.Authenticate();
            Globals.GPSInitialised = 1;
        }
        OldTutorials.Forget(Globals.IsGameVersionKeyPresent ? Globals.PrefsGameVersion : PlayerPrefData.GetSavedGameVersion());
    }
}
