using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>Bloom and god rays, combined in one small texture: reading them separately for each pixel of the window is slow.</summary>
sealed class Veil(GpuProgram program, int width, int height) : IDisposable
{
    const int Part = 4;                 // a quarter of the frame's size, as the finest bloom

    readonly Target _picture = new(width / Part, height / Part, PixelFormat.UncompressedR8G8B8A8, depth: false);

    /// <summary>Returns the program that draws it, which still needs bloom and god rays.</summary>
    public GpuProgram Begin(float exposure)
    {
        _picture.Begin(clear: false);
        program.Use();
        program.Set("exposure", exposure);
        return program;
    }

    public void Send(GpuProgram p) => p.Texture("veil", 2, _picture.Color);

    public void Dispose() => _picture.Dispose();
}
