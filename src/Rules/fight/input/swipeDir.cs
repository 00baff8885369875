namespace Clankdown.Rules;

/// <summary>The side to which a way mostly leads.</summary>
public enum swipeDir
{
    None = -1,
    Right,
    Up,
    Left,
    Down,
}
