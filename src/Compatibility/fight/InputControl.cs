namespace Clankdown.Compatibility;

/// <summary>Codes of a pad with buttons.</summary>
public enum InputControl
{
    None,
    Left,
    Right,
    Up,
    Down,
    LeftUp,
    LeftDown,
    RightUp,
    RightDown,
    LeftPunch,
    RightPunch,
    Turbo,
    Block,
    Special,
}
