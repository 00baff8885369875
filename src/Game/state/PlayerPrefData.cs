namespace Clankdown.Game;

/// <summary>Records of older games that updates still ask for.</summary>
public static class PlayerPrefData
{
    /// <summary>Empty unless an older version has left its number.</summary>
    public static string GetSavedGameVersion() => CustomPlayerPref.GetString("Key_LAST_SAVED_GAME_VERSION");
}
