namespace Clankdown.Compatibility;

/// <summary>A busy indicator in single pictures, drawn by the platform over the game. Empty, because nothing calls it.</summary>
public static class QNProgressBar
{
    public static bool IsImagesAlredyInitialized() => true;
    public static void ShowFrameProgressBar(ProgressBarPosition position, int totalImagesNumber, float seconds, int padding) { }
    public static void HideProgressBar() { }
}
