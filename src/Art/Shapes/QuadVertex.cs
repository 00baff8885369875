using System.Numerics;
using System.Runtime.InteropServices;

namespace Clankdown.Art;

/// <summary>One corner of a quad, as the GPU takes it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct QuadVertex
{
    public Vector3 Pos;
    public Vector2 Uv;
    public float Kind;
    public Vector4 Color;
    public Vector3 Body;                                // see QuadBody
}
