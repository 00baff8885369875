/*
 * Writes RGBA pixels as a PNG whose pixels are one-byte indexes into a palette with alpha. Save
 * has Palette choose the colours by splitting groups that Measured describes, Matched gives each
 * pixel an index, and Chunk writes the parts in the order that PNG demands. Colours stay
 * premultiplied, on a scale of 0 to 255, until Straight undoes this for the palette.
 */
using System.IO.Compression;
using System.Numerics;

namespace Clankdown.Tools;

/// <summary>A PNG image with a palette, which has a third of the usual size.</summary>
static class SmallPng
{
    const int Colors = 256;

    /// <summary>
    /// Needs four bytes per pixel with straight alpha, row by row from the top, and at least one
    /// pixel, as Measured reads the first of its group.
    /// </summary>
    public static void Save(string file, byte[] rgba, int width, int height)
    {
        // Premultiplied, as errors in transparent pixels are hardly visible.
        Vector4[] pixels = [.. Enumerable.Range(0, width * height)
            .Select(i => new Vector4(rgba[i * 4], rgba[i * 4 + 1], rgba[i * 4 + 2], 255) * (rgba[i * 4 + 3] / 255f))];
        Vector4[] palette = [.. Palette(pixels)];
        byte[] header = [.. Big(width), .. Big(height), 8, 3, 0, 0, 0],
            colors = [.. palette.SelectMany(c => new[] { Straight(c.X, c.W), Straight(c.Y, c.W), Straight(c.Z, c.W) })];
        using var packed = new MemoryStream();
        // Has to be closed before the IDAT chunk is made, as closing writes the last compressed
        // bytes.
        using (var zlib = new ZLibStream(packed, CompressionLevel.SmallestSize, leaveOpen: true))
            zlib.Write(Matched(pixels, palette, width, height));
        using FileStream png = File.Create(file);
        png.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10]);
        Chunk(png, "IHDR", header);
        Chunk(png, "PLTE", colors);
        Chunk(png, "tRNS", [.. palette.Select(c => (byte)(c.W + 0.5f))]);
        Chunk(png, "IDAT", packed.ToArray());
        Chunk(png, "IEND", []);
    }

    /// <summary>
    /// Undoes the premultiplying: 64 at alpha 128 becomes 128. An alpha that rounds to 0 gives
    /// black, which also avoids dividing by zero.
    /// </summary>
    static byte Straight(float c, float alpha) => (byte)Math.Clamp(alpha < 0.5f ? 0 : c * 255 / alpha + 0.5f, 0, 255);

    /// <summary>The nearest colour for each pixel, with dithering: a part of the error goes to its neighbours. Each row starts with 0, for no filter.</summary>
    static byte[] Matched(Vector4[] pixels, Vector4[] palette, int width, int height)
    {
        // The shares 7, 3, 5 and 1 add up to 16, so an error of 16 passes on 4.9, 2.1, 3.5 and
        // 0.7, together 11.2.
        const float Passed = 0.7f;
        var data = new byte[(width + 1) * height];
        var wanted = (Vector4[])pixels.Clone();
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                int i = y * width + x, best = 0;
                float least = float.MaxValue;
                for (int c = 0; c < palette.Length; c++)
                {
                    float d = Vector4.DistanceSquared(palette[c], wanted[i]);
                    if (d < least)
                        (best, least) = (c, d);
                }
                data[y * (width + 1) + x + 1] = (byte)best;
                Vector4 missing = (wanted[i] - palette[best]) * (Passed / 16);
                if (x + 1 < width)
                    wanted[i + 1] += missing * 7;
                if (y + 1 == height)
                    continue;
                // In the first column this index would be the last pixel of the same row.
                if (x > 0)
                    wanted[i + width - 1] += missing * 3;
                wanted[i + width] += missing * 5;
                if (x + 1 < width)
                    wanted[i + width + 1] += missing;
            }
        return data;
    }

    /// <summary>Divides the colours into groups, always splitting the one that differs most, and returns the mean of each (median cut).</summary>
    static IEnumerable<Vector4> Palette(Vector4[] pixels)
    {
        List<Group> groups = [Measured(pixels)];
        while (groups.Count < Colors)
        {
            int worst = Enumerable.Range(0, groups.Count).MaxBy(i => groups[i].Error);
            var (group, mean, axis, error) = groups[worst];
            // Such a group is nearly uniform, so a picture of few colours gets a shorter palette.
            // Above this its values differ along the axis and lie on both sides of the mean.
            if (error < 1)
                break;
            groups[worst] = Measured([.. group.Where(p => p[axis] <= mean[axis])]);
            groups.Add(Measured([.. group.Where(p => p[axis] > mean[axis])]));
        }
        return groups.Select(g => g.Mean);
    }

    /// <param name="Axis">The channel that differs most, by this error.</param>
    sealed record Group(Vector4[] Pixels, Vector4 Mean, int Axis, float Error);

    /// <summary>
    /// The error is a sum, not an average, so large groups are split sooner. Values 10, 20 and 30
    /// have the mean 20 and the error 200.
    /// </summary>
    static Group Measured(Vector4[] group)
    {
        Vector4 first = group[0];                       // sums of differences are more exact
        Vector4 mean = group.Aggregate(Vector4.Zero, (sum, p) => sum + (p - first)) / group.Length + first;
        Vector4 spread = group.Aggregate(Vector4.Zero, (sum, p) => sum + (p - mean) * (p - mean));
        int axis = Enumerable.Range(0, 4).MaxBy(i => spread[i]);
        return new(group, mean, axis, spread[axis]);
    }

    /// <summary>
    /// Highest byte first, as PNG stores numbers: 300 becomes 0, 0, 1, 44.
    /// </summary>
    static byte[] Big(int n) => [(byte)(n >> 24), (byte)(n >> 16), (byte)(n >> 8), (byte)n];

    /// <summary>
    /// The length counts the data only, but the CRC-32 covers the name too.
    /// </summary>
    static void Chunk(Stream png, string name, byte[] data)
    {
        byte[] body = [.. name.Select(c => (byte)c), .. data];
        uint crc = uint.MaxValue;
        foreach (byte b in body)
        {
            crc ^= b;
            for (int i = 0; i < 8; i++)
                crc = (crc & 1) != 0 ? crc >> 1 ^ 0xEDB88320 : crc >> 1;
        }
        png.Write([.. Big(data.Length), .. body, .. Big((int)~crc)]);
    }
}
