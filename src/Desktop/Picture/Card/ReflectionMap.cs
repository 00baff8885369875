using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>
/// Environment map that polished metal reflects: a dark hall with long light panels overhead, a cool and a warm side. Arenas tint it.
/// An octahedral map, with each mip level blurrier than the last; level 5 serves as ambient light. Stored as sqrt(colour / 8).
/// </summary>
static class ReflectionMap
{
    const int Size = 128, Levels = 8, Roughest = 5;     // without all levels down to 1x1, OpenGL reads black
    const int Samples = 64;                             // width and height of the coarser map that is blurred

    // Upright tubes round the hall, by their direction in degrees: vertical glints on limbs and pistons.
    static readonly (float At, Vector3 Light)[] Tubes =
    [
        (-62, new(1.6f, 1.45f, 1.25f)), (58, new(1.5f, 1.4f, 1.3f)), (-128, new(0.5f, 1.2f, 1.7f)), (132, new(1.7f, 0.9f, 0.4f)),
    ];

    public static MadeTexture Load() => new(Size, Size, Paint, hasLevels: true);

    static void Paint(byte[] data)
    {
        Vector3[] ways = [.. Enumerable.Range(0, Samples * Samples).Select(i => Way(i, Samples))];
        Vector3[] light = [.. ways.Select(Hall)];
        int size = Size, at = 0;
        for (int level = 0; level < Levels; level++)
        {
            Paint(data.AsMemory(at), level, size, ways, light);
            at += size * size * 4;
            size /= 2;
        }
    }

    static void Paint(Memory<byte> data, int level, int size, Vector3[] ways, Vector3[] light)
    {
        float sharp = 2 / MathF.Pow(MathF.Min(level / (float)Roughest, 1), 3.2f);
        Parallel.For(0, size * size, Workers.HalfOfProcessor, i =>
        {
            Span<byte> pixel = data.Span.Slice(i * 4, 4);
            Vector3 way = Way(i, size), c = level == 0 ? Hall(way) : Blurred(way, sharp, ways, light);
            for (int k = 0; k < 3; k++)
                pixel[k] = (byte)Math.Clamp(MathF.Sqrt(MathF.Max(c[k], 0) / 8) * 255 + 0.5f, 0, 255);
            pixel[3] = 255;
        });
    }

    static Vector3 Blurred(Vector3 way, float sharp, Vector3[] ways, Vector3[] light)
    {
        const float Unseen = 1e-5f;                     // of the light that comes straight on
        Vector3 sum = default;
        float total = 0, least = MathF.Pow(Unseen, 1 / sharp);
        for (int k = 0; k < ways.Length; k++)
        {
            float c = Vector3.Dot(way, ways[k]);
            if (c <= least)
                continue;
            float w = MathF.Pow(c, sharp);
            sum += light[k] * w;
            total += w;
        }
        return sum / total;
    }

    static Vector3 Way(int pixel, int size)
    {
        float x = (pixel % size + 0.5f) / size * 2 - 1, z = (pixel / size + 0.5f) / size * 2 - 1;
        float y = 1 - MathF.Abs(x) - MathF.Abs(z);
        if (y < 0)
            (x, z) = ((1 - MathF.Abs(z)) * MathF.CopySign(1, x), (1 - MathF.Abs(x)) * MathF.CopySign(1, z));
        return Vector3.Normalize(new Vector3(x, y, z));
    }

    static Vector3 Hall(Vector3 d)
    {
        var sky = Vector3.Lerp(new(0.30f, 0.34f, 0.40f), new(0.15f, 0.18f, 0.24f), Math.Clamp(d.Y, 0, 1));
        var c = Vector3.Lerp(new(0.20f, 0.175f, 0.15f), sky, Field.Step(-0.15f, 0.1f, d.Y));
        // Three long light panels hanging across the ring: the streaks that make steel read as steel.
        if (d.Y > 0.05f)
            foreach (float at in new[] { -1.1f, 0.55f, 2.1f })
                c += new Vector3(1, 0.93f, 0.82f) * 5.5f * Band(d.Z / d.Y - at, 0.22f) * Band(d.X / d.Y, 2.6f);
        if (MathF.Abs(d.Y) < 0.95f)
        {
            float around = float.RadiansToDegrees(MathF.Atan2(d.X, d.Z));
            foreach (var (at, light) in Tubes)
                c += light * 1.5f * Band(around - at, 13) * Band(d.Y - 0.16f, 0.48f);
        }
        // Cool wall of light on the far side, warm bounce from the camera side.
        c += new Vector3(0.25f, 0.62f, 0.95f) * 1.3f * Band(d.Y - 0.12f, 0.16f) * Field.Step(0.1f, 0.8f, -d.Z);
        c += new Vector3(1, 0.88f, 0.76f) * 1.5f * Band(d.Y - 0.22f, 0.42f) * Field.Step(0.15f, 0.75f, d.Z);
        return c * 0.30f;
    }

    static float Band(float v, float half) => Field.Step(half * 1.25f, half * 0.8f, MathF.Abs(v));
}
