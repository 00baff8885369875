namespace Clankdown.Compatibility;

/// <summary>How the device is held while other games are shown.</summary>
public enum MOREGAMES_ORIENTATION
{
    LANDSCAPE,
    POTRIATE,
}
