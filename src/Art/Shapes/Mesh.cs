using System.Numerics;
using System.Runtime.InteropServices;

namespace Clankdown.Art;

/// <summary>A finished triangle mesh in main memory. The renderer uploads it when it is first drawn.</summary>
public sealed class Mesh(Vertex[] vertices, ushort[] indices)
{
    public Vertex[] Vertices { get; private set; } = vertices;
    public ushort[] Indices { get; private set; } = indices;

    /// <summary>Frees the main memory, once the graphics card has the mesh.</summary>
    public void Free()
    {
        Vertices = [];
        Indices = [];
    }
}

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

/// <summary>The material of a part. Colour in sRGB. Scenery uses some of the numbers differently, see ArenaMaterials.</summary>
public record struct Surface(byte R, byte G, byte B, float Rough, float Metal, float Wear, float Coat = 0, float Glow = 0, int Pattern = 0, int Sway = 0);

/// <summary>The level of detail (LOD) of a shape.</summary>
public enum Detail
{
    Bare,       // no bevels: shadow maps, mirror images, far scenery
    Bevelled,   // the low tier
    Worn,       // bevels, and a ring of worn paint round each face
}
