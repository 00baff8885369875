namespace Clankdown.Game;

/// <summary>What the first versions of the game kept of a player, enciphered.</summary>
public static class PlayerPrefData
{
    /// <summary>Of the game that saved last; empty unless that was one of them.</summary>
    public static string GetSavedGameVersion() => CustomPlayerPref.GetString("Key_LAST_SAVED_GAME_VERSION");
}
