using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Functions for procedural textures, point by point: distance to an outline, clouds, noise.</summary>
public static class Field
{
    const int Octaves = 4;

    /// <summary>Smoothstep: rises from 0 to 1 while the value goes from one limit to the other.</summary>
    public static float Step(float from, float to, float value) => Ease.InOut(Math.Clamp((value - from) / (to - from), 0, 1));

    /// <summary>A soft spot of light of this size.</summary>
    public static float Soft(float far, float size) => MathF.Pow(MathF.Max(0, 1 - far / size), 2);

    /// <summary>A sawtooth: rises from -1 to 1, again and again.</summary>
    public static float Saw(float value) => (value - MathF.Floor(value)) * 2 - 1;

    public static Vector2 Way(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));

    /// <summary>Soft clouds (noise) from 0 to 1.</summary>
    public static float Cloud(Vector2 p, int seed)
    {
        float sum = 0, weight = 0.5f, all = 0;
        for (int octave = 0; octave < Octaves; octave++)
        {
            sum += weight * Value(p.X, p.Y, seed + octave);
            all += weight;
            weight *= 0.5f;
            p = new Vector2(p.X * 1.6f - p.Y * 1.2f, p.X * 1.2f + p.Y * 1.6f) + new Vector2(5.3f, 1.7f);
        }
        return sum / all;
    }

    /// <summary>Value noise from 0 to 1.</summary>
    /// <param name="columns">Above 0: the pattern repeats after this many.</param>
    /// <param name="rows">The same for rows.</param>
    public static float Value(float x, float y, int seed, int columns = 0, int rows = 0)
    {
        int column = (int)MathF.Floor(x), row = (int)MathF.Floor(y);
        float right = Ease.InOut(x - column), up = Ease.InOut(y - row);
        return float.Lerp(
            float.Lerp(At(column, row), At(column + 1, row), right),
            float.Lerp(At(column, row + 1), At(column + 1, row + 1), right),
            up);

        float At(int column, int row) => Noise.Hash(columns > 0 ? column % columns : column, rows > 0 ? row % rows : row, seed);
    }

    /// <summary>Distance from the middle, measured so that it is constant along a regular polygon with this many sides.</summary>
    public static float Sides(Vector2 p, int count)
    {
        float part = MathF.Tau / count, angle = MathF.Atan2(p.X, p.Y);
        return p.Length() * MathF.Cos(angle - MathF.Round(angle / part) * part);
    }

    /// <summary>Signed distance: how deep inside an outline; below 0 outside.</summary>
    public static float Inside(Vector2 p, ReadOnlySpan<Vector2> corners)
    {
        float near = float.MaxValue;
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 corner = corners[i], side = Vector2.Normalize(corners[(i + 1) % corners.Length] - corner), to = p - corner;
            near = MathF.Min(near, side.X * to.Y - side.Y * to.X);
        }
        return near;
    }

    /// <summary>How far from the walls of a honeycomb.</summary>
    public static float Honeycomb(Vector2 p)
    {
        const float Root3 = 1.7320508f;
        Vector2 size = new(1, Root3), one = Nearest(p), other = Nearest(p - size / 2);
        Vector2 cell = Vector2.Abs(one.LengthSquared() < other.LengthSquared() ? one : other);
        return 0.5f - MathF.Max(cell.X, cell.X * 0.5f + cell.Y * (Root3 / 2));

        Vector2 Nearest(Vector2 q) => q - new Vector2(MathF.Round(q.X / size.X) * size.X, MathF.Round(q.Y / size.Y) * size.Y);
    }

    public static float FromSegment(Vector2 p, Vector2 from, Vector2 to)
    {
        Vector2 way = to - from;
        return (p - from - way * Math.Clamp(Vector2.Dot(p - from, way) / way.LengthSquared(), 0, 1)).Length();
    }
}
