using System.Numerics;

namespace Clankdown.Engine;

/// <summary>The base of everything that a screen shows: texts, pictures, panels.</summary>
public abstract class Widget : Component
{
    public Vector2 Size { get; set; }

    public Vector4 Color { get; set; } = Vector4.One;

    public int Depth { get; set; }
}
