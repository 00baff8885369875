using Clankdown.Art;
using System.Numerics;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>What polished metal sees: a dark hall, long light panels overhead, a cool and a warm side. Arenas tint it.
/// An octahedral map, each mip blurrier than the last; mip 5 serves as light from all sides. Stored as sqrt(colour / 8).</summary>
static unsafe class ReflectionMap
{
    const int Size = 128, Levels = 8, Roughest = 5;     // all levels down to 1x1, or the texture is incomplete and reads black
    const int Samples = 64;                             // a side of the coarse map that is blurred

    public static uint Load()
    {
        Vector3[] ways = [.. Enumerable.Range(0, Samples * Samples).Select(i => Way(i, Samples))];
        Vector3[] light = [.. ways.Select(Hall)];
        var data = new List<byte>();
        for (int level = 0, size = Size; level < Levels; level++, size /= 2) data.AddRange(Level(level, size, ways, light));
        uint id;
        fixed (byte* p = data.ToArray()) id = Rlgl.LoadTexture(p, Size, Size, PixelFormat.UncompressedR8G8B8A8, Levels);
        Sampling.Smooth(id, repeat: false, mips: true);
        return id;
    }

    static byte[] Level(int level, int size, Vector3[] ways, Vector3[] light)
    {
        var data = new byte[size * size * 4];
        float sharp = 2 / MathF.Pow(MathF.Min(level / (float)Roughest, 1), 3.2f);
        Parallel.For(0, size * size, i =>
        {
            Vector3 way = Way(i, size), c = level == 0 ? Hall(way) : Blurred(way, sharp, ways, light);
            for (int k = 0; k < 3; k++) data[i * 4 + k] = (byte)Math.Clamp(MathF.Sqrt(MathF.Max(c[k], 0) / 8) * 255 + .5f, 0, 255);
            data[i * 4 + 3] = 255;
        });
        return data;
    }

    static Vector3 Blurred(Vector3 way, float sharp, Vector3[] ways, Vector3[] light)
    {
        Vector3 sum = default;
        float total = 0;
        for (int k = 0; k < ways.Length; k++)
        {
            float c = Vector3.Dot(way, ways[k]);
            if (c <= 0) continue;
            float w = MathF.Pow(c, sharp);
            sum += light[k] * w;
            total += w;
        }
        return sum / total;
    }

    static Vector3 Way(int pixel, int size)
    {
        float x = (pixel % size + .5f) / size * 2 - 1, z = (pixel / size + .5f) / size * 2 - 1, y = 1 - MathF.Abs(x) - MathF.Abs(z);
        if (y < 0) (x, z) = ((1 - MathF.Abs(z)) * MathF.CopySign(1, x), (1 - MathF.Abs(x)) * MathF.CopySign(1, z));
        return Vector3.Normalize(new Vector3(x, y, z));
    }

    static Vector3 Hall(Vector3 d)
    {
        var sky = Vector3.Lerp(new(.30f, .34f, .40f), new(.15f, .18f, .24f), Math.Clamp(d.Y, 0, 1));
        var c = Vector3.Lerp(new(.20f, .175f, .15f), sky, Smooth(-.15f, .1f, d.Y));
        // Three long light panels hanging across the ring: the streaks that make steel read as steel.
        if (d.Y > .05f)
            foreach (float at in new[] { -1.1f, .55f, 2.1f })
                c += new Vector3(1, .93f, .82f) * 5.5f * Band(d.Z / d.Y - at, .22f) * Band(d.X / d.Y, 2.6f);
        // Upright tubes round the hall: vertical glints on limbs and pistons.
        if (MathF.Abs(d.Y) < .95f)
        {
            float around = MathF.Atan2(d.X, d.Z) * 180 / MathF.PI;
            foreach (var (at, light) in new[] { (-62f, new Vector3(1.6f, 1.45f, 1.25f)), (58f, new Vector3(1.5f, 1.4f, 1.3f)), (-128f, new Vector3(.5f, 1.2f, 1.7f)), (132f, new Vector3(1.7f, .9f, .4f)) })
                c += light * 1.5f * Band(around - at, 13) * Band(d.Y - .16f, .48f);
        }
        // Cool wall of light on the far side, warm bounce from the camera side.
        c += new Vector3(.25f, .62f, .95f) * 1.3f * Band(d.Y - .12f, .16f) * Smooth(.1f, .8f, -d.Z);
        c += new Vector3(1, .88f, .76f) * 1.5f * Band(d.Y - .22f, .42f) * Smooth(.15f, .75f, d.Z);
        return c * .30f;
    }

    static float Band(float v, float half) => Smooth(half * 1.25f, half * .8f, MathF.Abs(v));

    static float Smooth(float a, float b, float v)
    {
        float t = Math.Clamp((v - a) / (b - a), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
