namespace Clankdown.Game;

/// <summary>How the current screen came to be shown.</summary>
public enum ScreenAppear
{
    NONE,
    THROUGH_PUSH,
    THROUGH_POP,
}
