namespace Clankdown.Compatibility;

/// <summary>Where the busy indicator is shown.</summary>
public enum ProgressBarPosition
{
    RIGHT_TOP,
    RIGHT_BOTTOM,
    LEFT_TOP,
    LEFT_BOTTOM,
    CENTER,
}
