using System.Numerics;
using System.Runtime.InteropServices;

namespace Clankdown.Art;

/// <summary>The vertex format of all solid things in the game (48 bytes, interleaved). No tangents: there are no normal maps.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct Vertex
{
    public Vector3 Pos, Normal;          // in the space of the bone
    public Vector2 Uv;                   // UV mapping by the sides of a box, in metres, for the detail texture
    public float Bone;                   // index in the bone palette
    public byte R, G, B, Edge;           // vertex colour, sRGB; Edge 255 on bevels, 0 inside faces
    public byte Rough, Metal, Wear, Ao;  // material, baked occlusion
    public byte Pattern, Glow, Sway, Coat;
}
