namespace Clankdown.Tests;

/// <summary>A new player has no money and these robots, whatever the game gives.</summary>
static class NewPlayer
{
    public static readonly eRobotCardName[] Robots = [eRobotCardName.kawaii, eRobotCardName.hazmat, eRobotCardName.ghostface];

    public static void Prepare()
    {
        if (Prefs.Has("PlayerGameData"))
            return;

        byte[] cards = new byte[(int)eRobotCardName.max];
        foreach (eRobotCardName robot in Robots)
            cards[(int)robot] = 1;
        Prefs.Set("PlayerGameData", $$"""{"team":"{{string.Join(',', Robots)}}","robots":"{{Convert.ToBase64String(cards)}}"}""");
        Prefs.Set("Wallet", """{"digi":"0"}""");
    }
}
