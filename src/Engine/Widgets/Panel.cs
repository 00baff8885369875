using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// Groups widgets that fade and are layered together. A panel of greater depth is drawn later; 0 means the depth of the panel around it.
/// </summary>
public sealed class Panel : Widget
{
    /// <summary>Clipping: hides everything outside of this window, which stays in place while the node scrolls.</summary>
    public (Vector2 Center, Vector2 Size)? Window { get; set; }

    /// <summary>The area in front of the scene that it covers: left, bottom, width and height from the node. The panel fades while a robot is behind it.</summary>
    public Vector4 Covers { get; set; }

    /// <summary>Its opacity while a robot is behind it.</summary>
    public float Thin { get; set; } = 0.22f;

    /// <summary>Where the window is on the screen.</summary>
    public Area? Shown
    {
        get
        {
            if (Window is not { } window)
                return null;

            Vector3 moved = Node.Get<ScrollView>()?.Moved ?? default;
            return Area.Of(Matrix4x4.CreateTranslation(-moved) * Node.Matrix, window.Center, window.Size);
        }
    }
}
