namespace Clankdown.Compatibility;

/// <summary>Places for calls into other systems; here there is nothing to call.</summary>
public static class externDeclarations
{
    public const string m_bundleVersion = "";

    public static void GameCenterPopUp() { }
    public static void SaveSnap() { }
    public static void NativeLog(string message) => Log.Debug(message);
    public static string GetBundleVersion() => m_bundleVersion;
}
