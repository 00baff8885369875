namespace Clankdown.Compatibility;

/// <summary>The main direction of a movement.</summary>
public enum swipeDir
{
    None = -1,
    Right,
    Up,
    Left,
    Down,
}
