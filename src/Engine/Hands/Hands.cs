using System.Numerics;

namespace Clankdown.Engine;

/// <summary>What the player's hands did since the last step.</summary>
/// <param name="Pointer">In the window's own pixels, but from its middle, y up.</param>
/// <param name="Left">One finger.</param>
/// <param name="Right">Two fingers.</param>
/// <param name="Keys">All that are held down.</param>
/// <param name="Wheel">Notches, away from the player as positive.</param>
/// <param name="Typed">Characters, as the keyboard's layout gives them.</param>
/// <param name="IsNew">The left button has come down since, and gone up again if it is not <paramref name="Left"/>: a touch from before is over.</param>
/// <param name="Struck">Keys that have come down since, some of them perhaps for another time: on a slow computer the way up lay between two looks.</param>
/// <param name="From">Where it has come down: on a slow computer the pointer has gone on since.</param>
public readonly record struct Hands(
    Vector2 Pointer = default, bool Left = false, bool Right = false, IReadOnlyList<Key>? Keys = null, float Wheel = 0, string? Typed = null,
    bool IsNew = false, Vector2? From = null, IReadOnlyList<Key>? Struck = null)
{
    /// <summary>What of it lasts when several steps share one look at the hands.</summary>
    public Hands Held => this with { Wheel = 0, Typed = null, IsNew = false, Struck = null };
}
