namespace Clankdown.Rules;

/// <summary>The fight's input codes; their names are the text of the input tree.</summary>
[Flags]
public enum SwipeDirection
{
    None = 0,
    Right = 1,
    Left = 2,
    Horizontal = 3,
    Up = 4,
    Down = 8,
    Vertical = 12,
    Tap = 256,

    /// <summary>The guard is held.</summary>
    LongTap = 512,

    /// <summary>The guard is not held.</summary>
    LongTapRelease = 1024,
}
