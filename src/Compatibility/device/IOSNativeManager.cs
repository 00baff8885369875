namespace Clankdown.Compatibility;

/// <summary>The same way for another maker's telephones, with the same silence at its end.</summary>
public static class IOSNativeManager
{
    public static string _GetPersistentDataPath() => QNIOSNativeManager.GetPersistentDataPath();
    public static void _PrintNativeLog(string message) { }
    public static void _SetQNPluginsLoggerState(bool isOn) { }
}
