namespace Clankdown.Tests;

/// <summary>A new player has no money and these robots, whatever the game gives.</summary>
static class NewPlayer
{
    public static void Prepare()
    {
        FirstTeam.Instance.Robots = [eRobotCardName.kawaii, eRobotCardName.hazmat, eRobotCardName.ghostface];
        if (!Prefs.Has("Wallet"))
            Prefs.Set("Wallet", """{"digi":"0"}""");
    }
}
