namespace Clankdown.Compatibility;

/// <summary>The update check: finds out whether there is a newer version of the game, and whether it is mandatory. There is no auto-update.</summary>
public static class QNGameUpdateManager
{
    const string Variable = "forceUpdateConfig";

    sealed class Data
    {
        public GameUpdateConfigData? Config;
    }

    /// <summary>What the last check has found.</summary>
    public static ref GameUpdateConfigData? configData => ref App.State<Data>().Config;

    /// <summary>Compares with the services' variable. Without one there is no update.</summary>
    public static GameUpdateConfigData CheckForGameUpdate() =>
        configData = PluginsManager.GetVariableValue(Variable) is { Length: > 0 } text ? GameUpdateConfigData.ParseGameUpdateConfigData(text) : new();

    /// <summary>Sets whether the player is no longer offered this version.</summary>
    public static void SetSkipUpdateState(bool value) => configData?.SetSkipUpdateValue(value);

    /// <summary>Opens the game's web page.</summary>
    public static void OpenAppStore()
    {
        if (!WebPage.Open(configData?.AppStoreUrl))
            Debug.Log("QNGameUpdateManager.OpenAppStore()->>Not Supportted to Current Platform, or url is empty");
    }
}
