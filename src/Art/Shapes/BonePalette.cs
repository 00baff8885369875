using System.Numerics;

namespace Clankdown.Art;

/// <summary>Bones for skinning in the vertex shader: three rows each, so that one draw call moves all parts of a mesh.</summary>
public static class BonePalette
{
    public const int MaxBones = 64;                     // as in solid.vs

    public static void Write(Vector4[] palette, int bone, in Matrix4x4 m)
    {
        palette[bone * 3] = new Vector4(m.M11, m.M21, m.M31, m.M41);
        palette[bone * 3 + 1] = new Vector4(m.M12, m.M22, m.M32, m.M42);
        palette[bone * 3 + 2] = new Vector4(m.M13, m.M23, m.M33, m.M43);
    }
}
