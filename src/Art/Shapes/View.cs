using System.Numerics;

namespace Clankdown.Art;

/// <summary>View and projection matrices of a camera (System.Numerics' own projection has Direct3D depth, so OpenGL's is written out).</summary>
public readonly record struct View
{
    public const float Near = 0.5f, Far = 260;           // metres
    static readonly Matrix4x4 HalfTurn = Matrix4x4.CreateRotationY(MathF.PI);

    public Vector3 Eye { get; private init; }
    public Vector3 Right { get; private init; }
    public Vector3 Up { get; private init; }
    public Vector3 Forward { get; private init; }
    public Vector2 Reach { get; }                       // half the width and height of the view, one metre in front of the eye
    public Matrix4x4 ViewProj { get; private init; }

    /// <param name="roll">Radians beyond the camera's own tilt.</param>
    public View(Viewpoint camera, float aspect, float roll = 0)
    {
        Eye = camera.Eye;
        Vector3 sight = Vector3.Normalize(camera.Target - camera.Eye);
        Quaternion lean = Quaternion.CreateFromAxisAngle(sight, roll + float.DegreesToRadians(camera.Tilt));
        Matrix4x4 view = Matrix4x4.CreateLookAt(camera.Eye, camera.Target, Vector3.Transform(Vector3.UnitY, lean));
        Right = new Vector3(view.M11, view.M21, view.M31);
        Up = new Vector3(view.M12, view.M22, view.M32);
        Forward = -new Vector3(view.M13, view.M23, view.M33);
        float f = 1 / MathF.Tan(camera.Fov * MathF.PI / 360);
        Reach = new Vector2(aspect / f, 1 / f);
        ViewProj = view * new Matrix4x4(
            f / aspect, 0, 0, 0,
            0, f, 0, 0,
            0, 0, (Far + Near) / (Near - Far), -1,
            0, 0, 2 * Far * Near / (Near - Far), 0);
    }

    /// <summary>Projects a point in front of the camera to the screen: (0, 0) is the lower left corner, (1, 1) the upper right one.</summary>
    public Vector2 OnScreen(Vector3 point)
    {
        Vector4 p = Vector4.Transform(new Vector4(point, 1), ViewProj);
        return new Vector2(p.X, p.Y) / (p.W * 2) + new Vector2(0.5f);
    }

    /// <summary>Whether a point is between the left and the right border of the screen.</summary>
    public bool Shows(Vector3 point)
    {
        Vector4 p = Vector4.Transform(new Vector4(point, 1), ViewProj);
        return p.W > 0 && MathF.Abs(p.X) < p.W;
    }

    /// <summary>
    /// An arena is built on one side of the ring only. For a camera that looks the other way the whole place
    /// is turned: this matrix transforms from the arena's space to that of the fighters, and back.
    /// </summary>
    public Matrix4x4 Turn => Forward.Z > 0 ? HalfTurn : Matrix4x4.Identity;

    /// <summary>The same camera in the space of the arena.</summary>
    public View InArena() => Forward.Z <= 0 ? this : this with
    {
        Eye = Vector3.Transform(Eye, HalfTurn),
        Right = Vector3.TransformNormal(Right, HalfTurn),
        Up = Vector3.TransformNormal(Up, HalfTurn),
        Forward = Vector3.TransformNormal(Forward, HalfTurn),
        ViewProj = HalfTurn * ViewProj,
    };
}
