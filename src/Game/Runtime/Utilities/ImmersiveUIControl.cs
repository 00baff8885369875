namespace Clankdown.Game;

/// <summary>Brings back the full screen, if the player chose it, whenever he comes back to the game.</summary>
public sealed class ImmersiveUIControl : Component
{
    /// <summary>The preference that keeps his choice: 1 for the full screen.</summary>
    public const string Key = "FullScreen";

    protected override void OnCreate()
    {
        Node.Survives = true;
        InitImmersiveMode();
    }

    protected override void OnPause(bool paused)
    {
        if (!paused)
            InitImmersiveMode();
    }

    static void InitImmersiveMode()
    {
        if (Prefs.GetInt(Key) == 1)
            App.Current.Host.FullScreen = true;
    }
}
