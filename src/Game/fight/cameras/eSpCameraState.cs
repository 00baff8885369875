namespace Clankdown.Game;

/// <summary>What the special camera is filming.</summary>
public enum eSpCameraState
{
    None,
    Win,
    SP1,
    SP2,
    SP3,
}
