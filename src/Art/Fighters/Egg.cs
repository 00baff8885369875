using System.Numerics;

namespace Clankdown.Art;

/// <summary>A part of a body, as round as eggs are.</summary>
static class Egg
{
    /// <summary>Distance from the egg's middle to its skin.</summary>
    /// <param name="bone">How it is turned.</param>
    /// <param name="half">Of its size.</param>
    public static float Depth(in Matrix4x4 bone, Vector3 half, Vector3 way)
    {
        Vector3 own = new(Vector3.Dot(way, new(bone.M11, bone.M12, bone.M13)), Vector3.Dot(way, new(bone.M21, bone.M22, bone.M23)),
            Vector3.Dot(way, new(bone.M31, bone.M32, bone.M33)));
        return 1 / (own / half).Length();
    }
}
