using System.Numerics;

namespace Clankdown.Art;

/// <summary>Polygons: their area, and triangulation.</summary>
static class Polygon
{
    const float SamePlace = 1e-5f;                      // metres between two corners of a side that has disappeared

    /// <summary>Area of the outline; negative when the corners run the other way round.</summary>
    public static float Area(IReadOnlyList<Vector2> p)
    {
        float a = 0;
        for (int i = 0; i < p.Count; i++)
        {
            Vector2 b = p[i], c = p[(i + 1) % p.Count];
            a += b.X * c.Y - c.X * b.Y;
        }
        return a / 2;
    }

    /// <summary>Ear clipping; works for any outline that does not cross itself.</summary>
    public static List<(int A, int B, int C)> Triangulate(IReadOnlyList<Vector2> p)
    {
        var left = Enumerable.Range(0, p.Count).ToList();
        List<(int, int, int)> result = [];
        static float Cross(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        bool AreOne(int a, int b) => Vector2.DistanceSquared(p[a], p[b]) < SamePlace * SamePlace;
        int At(int i) => left[(i + left.Count) % left.Count];       // the first corner follows the last one
        float Width(int i) => MathF.Abs(Cross(p[At(i - 1)], p[At(i)], p[At(i + 1)]));
        bool Ear(int i)
        {
            int a = At(i - 1), b = At(i), c = At(i + 1);
            if (Cross(p[a], p[b], p[c]) <= 1e-9f)
                return false;

            return !left.Exists(o => !AreOne(o, a) && !AreOne(o, b) && !AreOne(o, c)
                && Cross(p[a], p[b], p[o]) >= 0 && Cross(p[b], p[c], p[o]) >= 0 && Cross(p[c], p[a], p[o]) >= 0);
        }
        while (left.Count > 2)
        {
            int ear = left.Count == 3 ? 1 : Enumerable.Range(0, left.Count).FirstOrDefault(Ear, -1);
            if (ear >= 0)
                result.Add((At(ear - 1), At(ear), At(ear + 1)));
            else
                ear = Enumerable.Range(0, left.Count).MinBy(Width);         // some corners are on one line, and one of them can be left out
            left.RemoveAt(ear);
        }
        return result;
    }
}
