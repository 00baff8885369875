namespace Clankdown.Compatibility;

/// <summary>Shortcuts into the game on a telephone's first page. Empty, because nothing calls it.</summary>
public static class QNNativeShortcutIconUtil
{
    public static void AddHomeScreenIcon(string title, string subtitle, string developerData, string imageName) =>
        Debug.Log($"QNNativeShortcutIconUtil()->>Adding Shortcut for Title: {title}");
    public static string GetShortcutIconLaunchValue() => "";
    public static void ResetShortcutIconLaunchValue() { }
}
