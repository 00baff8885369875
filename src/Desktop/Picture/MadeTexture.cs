using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>A texture that is computed: best by a worker, before anybody waits for it.</summary>
/// <param name="levels">How many sizes are painted, each half as wide as the one before; 1: the graphics card makes the smaller ones.</param>
sealed unsafe class MadeTexture(int width, int height, Func<byte[]> paint, bool repeats = false, int levels = 1) : IDisposable
{
    const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;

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

    Task<byte[]> Paint() => _pixels ??= Task.Run(paint);

    uint Upload(byte[] pixels)
    {
        uint id;
        int made = 0;
        fixed (byte* data = pixels)
            id = Rlgl.LoadTexture(data, width, height, Format, levels);
        if (levels == 1)
            Rlgl.GenTextureMipmaps(id, width, height, Format, &made);
        Sampling.Smooth(id, repeats, mips: true);
        return id;
    }
}
