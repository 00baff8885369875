namespace Clankdown.Game;

/// <summary>What a telephone's own side answers. On a computer the game knows it by itself.</summary>
public static class AndroidNativeManager
{
    public static void NativeLog(string message) => Debug.Log($"QNPlugins_Native->>{message}", LogLevel.Info);

    /// <summary>There is one log, and the build decides about it.</summary>
    public static void SetNativeLogs(bool isOn) { }

    public static string GetAppDataDir() => QNEngineManager.GetStoragePathForPluginData();
    public static string GetExternalStoragePath() => Util.GetExternalStoragePath();
    public static bool IsAppInPinnedMode() => false;
}
