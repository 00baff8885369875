using System.Numerics;

namespace Clankdown.Art;

/// <summary>A lumpy ball for natural things: treetops, moss, boulders. Its lumps depend on its position, so that no two are the same.</summary>
public static class Blobs
{
    public static void Blob(this MeshBuilder to, float radius, float rough, int sides, Vector2 squash)
    {
        Vector3 seed = to.Transform.Translation * 1.7f;
        int rings = Math.Max(3, sides / 2);
        Vector3 At(int ring, int side)
        {
            float up = ring * MathF.PI / rings, around = (side + ring % 2 * 0.5f) * MathF.Tau / sides;
            var d = new Vector3(MathF.Sin(up) * MathF.Cos(around), MathF.Cos(up), MathF.Sin(up) * MathF.Sin(around));
            Vector3 p = d * 3.1f + seed;
            float lump = MathF.Sin(p.X + 1.3f * p.Y) * MathF.Cos(p.Z - p.Y) + 0.6f * MathF.Sin(2.3f * p.Z + p.X) * MathF.Cos(2.1f * p.Y);
            return d * (radius * (1 + rough * lump)) * new Vector3(squash.X, 1, squash.Y);
        }
        for (int r = 0; r < rings; r++)
            for (int s = 0; s < sides; s++)
            {
                int odd = r % 2;                        // every other ring is rotated by half a side, for even triangles
                Facet(to, At(r, s), At(r, s + 1), At(r + 1, s + odd));
                Facet(to, At(r, s + 1 - odd), At(r + 1, s + 1), At(r + 1, s));
            }
    }

    /// <summary>Its normal is between the facet's own and the ball's, for soft shading with visible facets.</summary>
    static void Facet(MeshBuilder to, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 face = Vector3.Cross(b - a, c - a), middle = a + b + c;
        if (face.LengthSquared() < 1e-9f)
            return;

        if (Vector3.Dot(face, middle) < 0)
            face = -face;
        to.Fan([a, b, c], Vector3.Normalize(Vector3.Normalize(face) + Vector3.Normalize(middle)));
    }
}
