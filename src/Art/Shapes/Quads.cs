using System.Numerics;
using System.Runtime.InteropServices;

namespace Clankdown.Art;

/// <summary>
/// The billboards of the particle system: everything that glows, smokes or flies about, as quads for one draw call. Filled anew for each frame;
/// what hides something comes first, from far to near.
/// </summary>
public sealed class Quads
{
    public const int Capacity = 4096;

    public readonly QuadVertex[] Vertices = new QuadVertex[Capacity * 4];
    public int Count { get; private set; }
    public View View { get; private set; }              // the camera that sprites face

    public void Begin(View view)
    {
        View = view;
        Count = 0;
    }

    public void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, QuadKind kind, Vector3 color, float alpha, QuadBody body = default)
    {
        if (Count >= Capacity)
            return;

        Span<QuadVertex> corner = Vertices.AsSpan(Count * 4, 4);
        Count++;
        corner.Fill(new QuadVertex { Kind = (float)kind, Color = new Vector4(color, alpha), Body = body.Packed });
        (corner[0].Pos, corner[0].Uv) = (a, new(0, 0));
        (corner[1].Pos, corner[1].Uv) = (b, new(1, 0));
        (corner[2].Pos, corner[2].Uv) = (c, new(1, 1));
        (corner[3].Pos, corner[3].Uv) = (d, new(0, 1));
    }

    /// <summary>A soft light that faces the camera.</summary>
    public void Sprite(Vector3 at, float size, Vector3 color, float alpha = 1, QuadKind kind = QuadKind.Halo)
    {
        Vector3 x = View.Right * size, y = View.Up * size;
        Add(at - x - y, at + x - y, at + x + y, at - x + y, kind, color, alpha);
    }

    /// <summary>A bright line that is strongest at its head.</summary>
    public void Streak(Vector3 tail, Vector3 head, float width, Vector3 color, float alpha, QuadBody body = default)
    {
        Vector3 side = Vector3.Normalize(Vector3.Cross(head - tail, View.Eye - head)) * width;
        Add(tail - side, head - side, head + side, tail + side, QuadKind.Streak, color, alpha, body);
    }

    /// <summary>A piece of a line that faces the camera; half its width and its strength at both ends.</summary>
    public void Band(Vector3 from, Vector3 to, float fromWidth, float toWidth, QuadKind kind,
        Vector3 color, float fromAlpha, float toAlpha, QuadBody body = default)
    {
        Vector3 side = Vector3.Cross(to - from, View.Eye - from);
        side = side.LengthSquared() > 1e-12f ? Vector3.Normalize(side) : View.Up;
        Fading(from - side * fromWidth, to - side * toWidth, to + side * toWidth, from + side * fromWidth, kind, color, fromAlpha, toAlpha, body);
    }

    /// <summary>A quad that is stronger at one side than at the other: for pieces of a trail.</summary>
    public void Fading(Vector3 a, Vector3 b, Vector3 c, Vector3 d, QuadKind kind, Vector3 color, float left, float right, QuadBody body)
    {
        if (Count >= Capacity)
            return;

        Add(a, b, c, d, kind, color, left, body);
        Span<QuadVertex> corner = Vertices.AsSpan((Count - 1) * 4, 4);
        corner[1].Color.W = corner[2].Color.W = right;
    }

    /// <summary>A light cone that fades towards its far end; its width at both ends in metres.</summary>
    public void Beam(Vector3 from, Vector3 to, Vector2 width, Vector3 color)
    {
        if (Count >= Capacity)
            return;

        Vector3 side = Vector3.Normalize(Vector3.Cross(to - from, View.Eye - from));
        Add(from - side * width.X, from + side * width.X, to + side * width.Y, to - side * width.Y, QuadKind.Beam, color, 1);
        Span<QuadVertex> corner = Vertices.AsSpan((Count - 1) * 4, 4);
        for (int k = 0; k < 4; k++)                     // the shader needs the width to keep the middle line in the middle
        {
            float w = k < 2 ? width.X : width.Y;
            corner[k].Uv.X = k is 0 or 3 ? -w : w;
            corner[k].Color.W = w;
        }
    }
}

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

/// <summary>How solid a quad is. All from 0 to 1; 0 everywhere means pure light.</summary>
/// <param name="Worn">How much of the shape is eaten away.</param>
/// <param name="Solid">How much it hides of what is behind it.</param>
/// <param name="Lit">How much its colour depends on the light of the place.</param>
public readonly record struct QuadBody(float Worn, float Solid, float Lit)
{
    internal Vector3 Packed => new(Worn, Solid, Lit);
}
