using System.Numerics;

namespace Clankdown.Engine;

public sealed partial class Node
{
    Matrix4x4 _matrix;      // the world matrix
    Quaternion _worldRotation;
    bool _stale = true;     // a dirty flag for the two above; if it is set, so are those of all nodes below

    public Vector3 Position
    {
        get;
        set
        {
            field = value;
            Moved();
        }
    }

    public Quaternion Rotation
    {
        get;
        set
        {
            field = value;
            Moved();
        }
    } = Quaternion.Identity;

    public Vector3 Scale
    {
        get;
        set
        {
            field = value;
            Moved();
        }
    } = Vector3.One;

    /// <summary>The node's position in the scene.</summary>
    public Vector3 World
    {
        get => Matrix.Translation;
        set
        {
            if (Matrix4x4.Invert(Parent!.Matrix, out Matrix4x4 back))   // a parent with a scale of 0 has no inverse
                Position = Vector3.Transform(value, back);
        }
    }

    public Quaternion WorldRotation
    {
        get
        {
            if (_stale)
                Place();
            return _worldRotation;
        }
        set => Rotation = Quaternion.Normalize(Quaternion.Inverse(Parent!.WorldRotation) * value);
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, WorldRotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, WorldRotation);
    public Vector3 Right => Vector3.Transform(-Vector3.UnitX, WorldRotation);

    /// <summary>Transforms from the node's local space to the scene.</summary>
    public Matrix4x4 Matrix
    {
        get
        {
            if (_stale)
                Place();
            return _matrix;
        }
    }

    /// <summary>Looks at a point, staying upright.</summary>
    public void LookAt(Vector3 point)
    {
        Vector3 way = point - World;
        if (way.LengthSquared() < 1e-12f)
            return;

        Vector3 forward = Vector3.Normalize(way), side = Vector3.Cross(Vector3.UnitY, forward);
        side = side.LengthSquared() < 1e-9f ? Vector3.UnitX : Vector3.Normalize(side);
        Vector3 up = Vector3.Cross(forward, side);
        WorldRotation = Quaternion.CreateFromRotationMatrix(new(
            side.X, side.Y, side.Z, 0,
            up.X, up.Y, up.Z, 0,
            forward.X, forward.Y, forward.Z, 0,
            0, 0, 0, 1));
    }

    /// <summary>Orbits a point, and turns by the same angle.</summary>
    public void Orbit(Vector3 point, Vector3 axis, float degrees)
    {
        Quaternion turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), float.DegreesToRadians(degrees));
        World = point + Vector3.Transform(World - point, turn);
        WorldRotation = turn * WorldRotation;
    }

    void Moved()
    {
        if (_stale)
            return;

        _stale = true;
        foreach (Node child in Children)
            child.Moved();
    }

    void Place()
    {
        _matrix = Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Rotation) * Matrix4x4.CreateTranslation(Position);
        _worldRotation = Rotation;
        if (Parent != null)
        {
            _matrix *= Parent.Matrix;
            _worldRotation = Parent._worldRotation * Rotation;
        }
        _stale = false;
    }
}
