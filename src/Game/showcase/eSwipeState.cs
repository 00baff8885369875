namespace Clankdown.Game;

/// <summary>What the fingers on the menu's 3D scene do in this step.</summary>
public enum eSwipeState
{
    NO_INPUT,
    START_SWIPE,
    IN_SWIPE,
    END_SWIPE,
    TAP,
    PINCH_START,
    PINCH_CONTINUE,
    PINCH_ZOOM_OUT,
    PINCH_ZOOM_IN,
    PINCH_END,
}
