using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Something that a screen shows: a text, a picture, a panel.</summary>
public abstract class Widget : Component
{
    public Vector2 Size { get; set; }

    public Vector4 Color { get; set; } = Vector4.One;

    public int Depth { get; set; }
}
