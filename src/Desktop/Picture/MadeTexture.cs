using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>A texture that is computed: best by a worker, before anybody waits for it.</summary>
sealed class MadeTexture(Func<byte[]> paint, Func<byte[], uint> upload) : IDisposable
{
    Task<byte[]>? _pixels;
    uint _id;

    public uint Id => _id != 0 ? _id : _id = upload(Begin().GetAwaiter().GetResult());

    public Task<byte[]> Begin() => _pixels ??= Task.Run(paint);

    public void Dispose()
    {
        if (_id != 0)
            Rlgl.UnloadTexture(_id);
    }
}
