namespace Clankdown.Rules;

/// <summary>What the first versions of the game saved, encrypted: read for migration.</summary>
public static class PlayerPrefData
{
    /// <summary>The version of the game that saved last, if it was one of the very first; otherwise empty.</summary>
    public static string GetSavedGameVersion() => CustomPlayerPref.GetString("Key_LAST_SAVED_GAME_VERSION");
}
