using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// Anchors its node to a point of the screen, whatever the window's shape (responsive layout): -1 is left or bottom, 1 right or top.
/// In very wide windows, what belongs to a side is moved inward (safe area).
/// </summary>
public sealed class Anchor : Component
{
    const float WideShape = 2, Inward = 88;

    public Vector2 Side { get; set; }

    /// <summary>Whether the window is so wide that its left and right edges may be covered by a notch.</summary>
    public static bool HasNotch => Screen.Size is var size && size.X > WideShape * size.Y;

    /// <summary>Where the node stands, from the middle of the screen.</summary>
    internal Vector2 Point => Side * (Screen.Size / 2 - (HasNotch ? Inward * Vector2.UnitX : default));
}
