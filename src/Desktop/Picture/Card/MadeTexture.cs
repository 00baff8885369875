using System.Numerics;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>A procedural texture, computed by a worker from the start.</summary>
sealed unsafe class MadeTexture : IDisposable
{
    const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;
    const int Bytes = 4;        // a pixel

    readonly int _width, _height;
    readonly bool _repeats;
    Task<byte[]>? _pixels;              // null once they are on the graphics card
    uint _id;

    /// <param name="paint">Fills in the pixels, row by row.</param>
    /// <param name="hasLevels">Whether <paramref name="paint"/> also fills in the mip levels, down to a single pixel. Otherwise they are averaged.</param>
    public MadeTexture(int width, int height, Action<byte[]> paint, bool repeats = false, bool hasLevels = false)
    {
        (_width, _height, _repeats) = (width, height, repeats);
        _pixels = Task.Run(() =>
        {
            var pixels = new byte[width * height * Bytes * 3 / 2];      // more than all sizes take
            paint(pixels);
            if (!hasLevels)
                AddLevels(pixels);
            return pixels;
        });
    }

    public bool IsReady => _pixels is not { IsCompleted: false };

    /// <summary>Waits until it is ready.</summary>
    public uint Id
    {
        get
        {
            if (_pixels is { } painted)
                _id = Upload(painted.GetAwaiter().GetResult());
            _pixels = null;
            return _id;
        }
    }

    public void Dispose()
    {
        if (_id != 0)
            Rlgl.UnloadTexture(_id);
    }

    /// <summary>Computes the mip levels on the worker: a driver may delay a frame by 80 ms for them.</summary>
    void AddLevels(byte[] pixels)
    {
        int at = 0, w = _width, h = _height;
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
            id = Rlgl.LoadTexture(data, _width, _height, Format, BitOperations.Log2((uint)Math.Max(_width, _height)) + 1);
        Sampling.Smooth(id, _repeats, mips: true);
        return id;
    }
}
