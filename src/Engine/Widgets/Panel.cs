using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// Holds widgets that fade and lie together. Panels of greater depth lie above; depth 0 is that of the panel around.
/// </summary>
public sealed class Panel : Widget
{
    /// <summary>Cuts off all below outside of this window. It stands still while the node scrolls.</summary>
    public (Vector2 Center, Vector2 Size)? Window { get; set; }

    /// <summary>Where it lies over the scene, from the node: left, bottom, width and height. It fades while somebody is to be seen there.</summary>
    public Vector4 Covers { get; set; }

    /// <summary>How much of it is left then.</summary>
    public float Thin { get; set; } = 0.22f;

    /// <summary>The window's lower left and upper right corner on the screen.</summary>
    public (Vector2 Low, Vector2 High)? Shown
    {
        get
        {
            if (Window is not { } window)
                return null;

            Vector3 moved = Node.Get<ScrollView>()?.Moved ?? default;
            return Flat.Bounds(Matrix4x4.CreateTranslation(-moved) * Node.Matrix, window.Center, window.Size);
        }
    }
}
