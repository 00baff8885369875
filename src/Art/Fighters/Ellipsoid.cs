using System.Numerics;

namespace Clankdown.Art;

/// <summary>Distances and raycasting for body parts, which count as ellipsoids.</summary>
static class Ellipsoid
{
    /// <summary>Distance from the middle to the surface.</summary>
    /// <param name="bone">Its rotation.</param>
    /// <param name="half">Half of its size.</param>
    public static float Depth(in Matrix4x4 bone, Vector3 half, Vector3 way)
    {
        Vector3 own = new(Vector3.Dot(way, new(bone.M11, bone.M12, bone.M13)), Vector3.Dot(way, new(bone.M21, bone.M22, bone.M23)),
            Vector3.Dot(way, new(bone.M31, bone.M32, bone.M33)));
        own /= half;
        return 1 / own.Length();
    }

    /// <summary>Intersects a ray with the unit sphere: the distance to the far side, in lengths of the ray's direction; 0 if it misses.</summary>
    public static float WayThrough(Vector3 from, Vector3 way)
    {
        float a = way.LengthSquared(), b = Vector3.Dot(from, way), inside = b * b - a * (from.LengthSquared() - 1);
        return inside <= 0 ? 0 : MathF.Max(0, (MathF.Sqrt(inside) - b) / a);
    }
}
