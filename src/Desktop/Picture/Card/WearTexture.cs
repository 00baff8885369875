using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>Tiling noise for worn paint, dirt and surfaces. R: soft blotches, G: chips, B: vertical drips, A: fine grain.</summary>
static class WearTexture
{
    const int Size = 256;

    public static MadeTexture Load() => new(Size, Size, Paint, repeats: true);

    static void Paint(byte[] data)
    {
        Parallel.For(0, Size, Workers.HalfOfProcessor, y =>
        {
            for (int x = 0; x < Size; x++)
            {
                float u = x / (float)Size, v = y / (float)Size;
                Span<byte> to = data.AsSpan((y * Size + x) * 4, 4);
                to[0] = Pack(Layers(u, v, 4, 4, 5, 11));
                to[1] = Pack(Layers(u, v, 12, 12, 4, 37));
                to[2] = Pack(Layers(u, v, 40, 3, 3, 71) * 0.7f + Layers(u, v, 9, 2, 2, 5) * 0.3f);
                to[3] = Pack(Layers(u, v, 64, 64, 2, 23));
            }
        });
    }

    static byte Pack(float v) => (byte)Math.Clamp((v - 0.5f) * 1.6f * 255 + 127.5f, 0, 255);

    /// <summary>Fractal noise: several octaves, each finer and weaker than the last.</summary>
    static float Layers(float u, float v, int columns, int rows, int octaves, int seed)
    {
        float sum = 0, weight = 0.5f, total = 0;
        for (int octave = 0; octave < octaves; octave++)
        {
            sum += weight * Field.Value(u * columns, v * rows, seed + octave * 17, columns, rows);
            total += weight;
            columns *= 2;
            rows *= 2;
            weight *= 0.55f;
        }
        return sum / total;
    }
}
