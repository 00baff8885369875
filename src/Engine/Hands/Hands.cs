using System.Numerics;

namespace Clankdown.Engine;

/// <summary>What the player's hands did since the last step.</summary>
/// <param name="Pointer">In the window's own pixels, but from its middle, y up.</param>
/// <param name="Left">One finger.</param>
/// <param name="Right">Two fingers.</param>
/// <param name="Keys">All that are held down.</param>
/// <param name="Wheel">Notches of the mouse wheel; positive is away from the player.</param>
/// <param name="Typed">Text input: characters, in the player's own keyboard layout.</param>
/// <param name="IsNew">The left button has been pressed since, and released again unless <paramref name="Left"/>: an earlier touch is over.</param>
/// <param name="Struck">Keys pressed since, perhaps not for the first time: on a slow computer a key can go up and down between two looks.</param>
/// <param name="From">Where the left button was pressed: on a slow computer the pointer has moved on since.</param>
public readonly record struct Hands(
    Vector2 Pointer = default, bool Left = false, bool Right = false, IReadOnlyList<Key>? Keys = null, float Wheel = 0, string? Typed = null,
    bool IsNew = false, Vector2? From = null, IReadOnlyList<Key>? Struck = null)
{
    /// <summary>What stays true when several steps share one look at the hands.</summary>
    public Hands Held => this with { Wheel = 0, Typed = null, IsNew = false, Struck = null };
}
