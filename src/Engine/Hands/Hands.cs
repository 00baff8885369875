using System.Numerics;

namespace Clankdown.Engine;

/// <summary>What the player's hands did since the last step.</summary>
/// <param name="Pointer">In the window's own pixels, but from its middle, y up.</param>
/// <param name="Left">One finger.</param>
/// <param name="Right">Two fingers.</param>
/// <param name="Keys">All that are held down.</param>
/// <param name="Wheel">Notches, away from the player as positive.</param>
/// <param name="Typed">Characters, as the keyboard's layout gives them.</param>
public readonly record struct Hands(
    Vector2 Pointer = default, bool Left = false, bool Right = false, IReadOnlyList<Key>? Keys = null, float Wheel = 0, string? Typed = null);
