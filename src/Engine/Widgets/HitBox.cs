using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A hit box: makes a widget touchable, unless its size is 0 or it is disabled.</summary>
public sealed class HitBox : Component
{
    public Vector2 Center { get; set; }

    public Vector2 Size { get; set; }

    /// <summary>The text key of its tooltip, if it shows only an icon.</summary>
    public string? Hint { get; set; }

    /// <summary>When it last became reachable for the player.</summary>
    internal double Came { get; private set; }

    /// <summary>The box's lower left and upper right corner on the screen.</summary>
    public (Vector2 Low, Vector2 High) Shown => BoundingBox.Of(Node.Matrix, Center, Size);

    /// <summary>Where a finger touches it.</summary>
    public Vector2 Middle
    {
        get
        {
            (Vector2 low, Vector2 high) = Shown;
            return (low + high) / 2;
        }
    }

    protected internal override void OnEnable() => Came = Clock.Real.Now;

    internal bool Holds(Vector2 point) => Enabled && Size.X > 0 && Size.Y > 0 && BoundingBox.Holds(Node.Matrix, Center, Size, point);
}
