namespace Clankdown.Compatibility;

/// <summary>A picture that the platform shows while the game draws nothing. Empty, because nothing calls it.</summary>
public static class EngineBGImageManager
{
    public static bool IsImageAlreadyInitialized() => true;
    public static void InitializeImage(string imageName, Action<bool>? callback) => callback?.Invoke(true);
    public static void ShowImage(string imageName) { }
    public static void HideAndDestroyImage() { }
}
