namespace Clankdown.Game;

/// <summary>Films one robot's specials and its victory.</summary>
public sealed partial class SpecialCamera : Component
{
    public eSpCameraState state;

    /// <summary>The player sees through it now.</summary>
    public bool bSPCamActive;

    public float CameraSpeed { get; set; } = 1;

    public void SetState(eSpCameraState next) => state = next;
}
