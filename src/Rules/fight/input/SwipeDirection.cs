namespace Clankdown.Rules;

/// <summary>The fight's input codes; qte.csv names them.</summary>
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
}
