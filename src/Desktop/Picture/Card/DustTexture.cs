using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>Lens dirt, in place of a lens flare: specks and smears that are only visible where something bright shines through them.</summary>
static class DustTexture
{
    const int Width = 512, Height = 288, Specks = 90;
    const float Smallest = 0.004f, Largest = 0.035f;

    public static MadeTexture Load() => new(Width, Height, Paint);

    static void Paint(byte[] data)
    {
        Vector4[] specks = [.. Enumerable.Range(0, Specks).Select(Speck)];
        Parallel.For(0, Height, Workers.HalfOfProcessor, y =>
        {
            for (int x = 0; x < Width; x++)
                data.AsSpan((y * Width + x) * 4, 4).Fill((byte)(255 * At(specks, new Vector2(x, y) / Height)));
        });
    }

    /// <summary>Place, size and strength; many small ones, few large ones.</summary>
    static Vector4 Speck(int number)
    {
        float size = Noise.Hash(number, 2, 7);
        return new(Noise.Hash(number, 0, 7) * Width / Height, Noise.Hash(number, 1, 7),
            float.Lerp(Smallest, Largest, size * size * size), 0.25f + 0.75f * Noise.Hash(number, 3, 7));
    }

    /// <summary>Each speck is a soft disc with a brighter edge.</summary>
    static float At(Vector4[] specks, Vector2 place)
    {
        float most = 0;
        foreach (Vector4 speck in specks)
        {
            float way = Vector2.Distance(place, speck.AsVector2()) / speck.Z;
            if (way < 1)
                most = MathF.Max(most, speck.W * MathF.Min(1, (1 - way) * 5) * (0.55f + 0.45f * way * way));
        }
        return most;
    }
}
