using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A camera. It looks along its node's forward.</summary>
public sealed class Camera : Component
{
    /// <summary>Vertical field of view, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>The field of view after scaling: a node stretched along its view acts like a longer lens.</summary>
    public float Angle
    {
        get
        {
            Matrix4x4 m = Node.Matrix;
            float stretch = new Vector3(m.M31, m.M32, m.M33).Length();
            float half = MathF.Tan(float.DegreesToRadians(FieldOfView) / 2) / MathF.Max(stretch, 0.01f);
            return 2 * float.RadiansToDegrees(MathF.Atan(half));
        }
    }

    /// <summary>Roll to the right, in degrees.</summary>
    public float Tilt
    {
        get
        {
            Vector3 x = Vector3.Transform(Vector3.UnitX, Node.WorldRotation), y = Vector3.Transform(Vector3.UnitY, Node.WorldRotation);
            return float.RadiansToDegrees(MathF.Atan2(x.Y, y.Y));
        }
    }

    /// <summary>Projects a point from the world to screen units, those of touches and layouts. Z is its distance in front of the camera.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        Vector3 seen = Vector3.Transform(world - Node.World, Quaternion.Inverse(Node.WorldRotation));
        float depth = MathF.CopySign(Math.Max(MathF.Abs(seen.Z), 1e-6f), seen.Z);
        float scale = Screen.Height / 2 / MathF.Tan(float.DegreesToRadians(Angle) / 2) / depth;
        return new(-seen.X * scale, seen.Y * scale, seen.Z);
    }

    protected internal override void OnCreate() => App.State<List<Camera>>().Add(this);

    protected internal override void OnDestroy() => App.State<List<Camera>>().Remove(this);
}
