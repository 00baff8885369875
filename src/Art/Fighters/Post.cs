using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// Where a fighter stands and looks, on level ground. Fighters on the right are mirror images, so that both show their open side to the camera.
/// </summary>
/// <param name="Forward">Level and of length 1.</param>
public readonly record struct Post(Vector3 Place, Vector3 Forward, bool IsMirrored)
{
    /// <summary>A place in the fight's usual line, left or right of the middle.</summary>
    public static Post InLine(float x, bool facesLeft) => new(new(x, 0, 0), new(facesLeft ? -1 : 1, 0, 0), facesLeft);

    /// <summary>The fighter's own X axis, which points away from the fight's camera.</summary>
    Vector3 Across => Vector3.Cross(Vector3.UnitY, Forward) * (IsMirrored ? -1 : 1);

    /// <summary>Transforms from the fighter's own space (X to its left, Y up, Z forward) to the scene.</summary>
    public Matrix4x4 Matrix
    {
        get
        {
            Vector3 x = Across;
            return new(x.X, x.Y, x.Z, 0, 0, 1, 0, 0, Forward.X, Forward.Y, Forward.Z, 0, Place.X, Place.Y, Place.Z, 1);
        }
    }

    public Vector3 ToScene(Vector3 own) => Place + Across * own.X + Vector3.UnitY * own.Y + Forward * own.Z;

    public Vector3 ToOwn(Vector3 scene) => ToOwnWay(scene - Place);

    public Vector3 ToOwnWay(Vector3 way) => new(Vector3.Dot(way, Across), way.Y, Vector3.Dot(way, Forward));
}
