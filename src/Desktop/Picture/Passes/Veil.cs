using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>Bloom and god rays in one small picture: reading them one by one for each pixel of the window would cost more than all else there.</summary>
sealed class Veil(Gpu gpu, GpuProgram program, int width, int height) : IDisposable
{
    const int Part = 4;                 // of the picture's size, as the finest bloom

    readonly Target _picture = new(width / Part, height / Part, PixelFormat.UncompressedR8G8B8A8, depth: false);

    /// <param name="send">Sends what lies over the picture.</param>
    public void Draw(float exposure, Action<GpuProgram> send)
    {
        _picture.Begin(clear: false);
        program.Use();
        program.Set("exposure", exposure);
        send(program);
        gpu.DrawScreen();
    }

    public void Send(GpuProgram p) => p.Texture("veil", 2, _picture.Color);

    public void Dispose() => _picture.Dispose();
}
