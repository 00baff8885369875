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

    /// <summary>The part of the screen that it covers.</summary>
    public Area Shown => Area.Of(Node.Matrix, Center, Size);

    /// <summary>Where a finger touches it.</summary>
    public Vector2 Middle => Shown.Middle;

    protected internal override void OnEnable() => Came = Clock.Real.Now;

    /// <summary>Whether a point of the screen lies in the box, also if its node is turned.</summary>
    internal bool Holds(Vector2 point)
    {
        Matrix4x4 node = Node.Matrix;
        Matrix3x2 plane = new(node.M11, node.M12, node.M21, node.M22, node.M41, node.M42);
        if (!Enabled || Size.X <= 0 || Size.Y <= 0 || !Matrix3x2.Invert(plane, out Matrix3x2 back))
            return false;

        Vector2 off = Vector2.Abs(Vector2.Transform(point, back) - Center);
        return off.X <= Size.X / 2 && off.Y <= Size.Y / 2;
    }
}
