namespace Clankdown.Game;

/// <summary>Where a sign of waiting stands.</summary>
public enum ProgressBarPosition
{
    RIGHT_TOP,
    RIGHT_BOTTOM,
    LEFT_TOP,
    LEFT_BOTTOM,
    CENTER,
}
