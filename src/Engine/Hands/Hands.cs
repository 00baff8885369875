using System.Numerics;

namespace Clankdown.Engine;

/// <summary>The raw input since the last step, as the window polls it from mouse and keyboard.</summary>
/// <param name="Pointer">In the window's own pixels, but from its middle, y up.</param>
/// <param name="Keys">All that are held down.</param>
/// <param name="Wheel">Notches of the mouse wheel; positive is away from the player.</param>
/// <param name="IsNew">The left button went down since the last step, so an earlier touch is over. If it is not <paramref name="Left"/>, it is up again.</param>
/// <param name="Struck">Keys that went down since the last step. On a slow computer a held key can go up and down again between two polls.</param>
/// <param name="From">Where the left button went down. On a slow computer the pointer has moved on since.</param>
public readonly record struct Hands(
    Vector2 Pointer = default, bool Left = false, bool Right = false, IReadOnlyList<Key>? Keys = null, float Wheel = 0,
    bool IsNew = false, Vector2? From = null, IReadOnlyList<Key>? Struck = null)
{
    /// <summary>The input of a further step before the next poll: what is held stays held, but nothing is pressed again.</summary>
    public Hands Held => this with { Wheel = 0, IsNew = false, Struck = null };
}

/// <summary>A finger on the screen in this step.</summary>
/// <param name="Delta">How far it moved since the last step.</param>
public readonly record struct Touch(Vector2 Position, Vector2 Delta, TouchPhase Phase);

public enum TouchPhase { Began, Moved, Still, Ended }
