namespace Clankdown.Compatibility;

/// <summary>Cuts of the menu's special camera: its clip covers and clears the picture.</summary>
public sealed class MenuSpCamAnimEvents : Component
{
    public FadeInOut? CameraFadeHandle;

    [ClipEvent] public void FadeInCurrentCut(float duration) => CameraFadeHandle?.FadeIn(duration);

    [ClipEvent] public void FadeOutCurrentCut(float duration) => CameraFadeHandle?.FadeOut(duration);
}
