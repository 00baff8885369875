using System.Numerics;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>A procedural texture, computed by a worker. <see cref="Begin"/> starts that before the texture is needed.</summary>
/// <param name="paint">Fills in the pixels, row by row.</param>
/// <param name="hasLevels">Whether <paramref name="paint"/> also fills in the mip levels, down to a single pixel. Otherwise they are averaged.</param>
sealed unsafe class MadeTexture(int width, int height, Action<byte[]> paint, bool repeats = false, bool hasLevels = false) : IDisposable
{
    const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;
    const int Bytes = 4;        // a pixel

    Task<byte[]>? _pixels;
    uint _id;

    public uint Id
    {
        get
        {
            if (_id == 0)
            {
                _id = Upload(Paint().GetAwaiter().GetResult());
                _pixels = null;
            }
            return _id;
        }
    }

    public Task Begin() => _id == 0 ? Paint() : Task.CompletedTask;

    public void Dispose()
    {
        if (_id != 0)
            Rlgl.UnloadTexture(_id);
    }

    Task<byte[]> Paint() => _pixels ??= Task.Run(() =>
    {
        var pixels = new byte[width * height * Bytes * 3 / 2];      // more than all sizes take
        paint(pixels);
        if (!hasLevels)
            AddLevels(pixels);
        return pixels;
    });

    /// <summary>Computes the mip levels on the worker: a driver may delay a frame by 80 ms for them.</summary>
    void AddLevels(byte[] pixels)
    {
        int at = 0, w = width, h = height;
        while (w > 1 || h > 1)
        {
            int next = at + w * h * Bytes;
            Halve(pixels.AsSpan(at..next), w, h, pixels.AsSpan(next));
            at = next;
            w = Half(w);
            h = Half(h);
        }
    }

    static void Halve(ReadOnlySpan<byte> pixels, int width, int height, Span<byte> half)
    {
        int right = width > 1 ? Bytes : 0, down = height > 1 ? width * Bytes : 0;       // from a pixel to its neighbours
        int to = 0;
        for (int y = 0; y < Half(height); y++)
            for (int x = 0; x < Half(width); x++)
            {
                int first = (y * 2 * width + x * 2) * Bytes;
                for (int from = first; from < first + Bytes; from++)
                {
                    half[to] = (byte)((pixels[from] + pixels[from + right] + pixels[from + down] + pixels[from + right + down] + 2) / 4);
                    to++;
                }
            }
    }

    static int Half(int size) => Math.Max(1, size / 2);

    uint Upload(byte[] pixels)
    {
        uint id;
        fixed (byte* data = pixels)
            id = Rlgl.LoadTexture(data, width, height, Format, BitOperations.Log2((uint)Math.Max(width, height)) + 1);
        Sampling.Smooth(id, repeats, mips: true);
        return id;
    }
}
