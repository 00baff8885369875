using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>Auto exposure (eye adaptation) to bright and dark places, by a single pixel that follows the brightness of the picture.</summary>
sealed class AutoExposure(Gpu gpu, GpuProgram program) : IDisposable
{
    Target _now = Pixel(), _before = Pixel();

    public void Follow(Target picture, float exposure)
    {
        (_now, _before) = (_before, _now);      // nobody reads what is being written
        _now.Begin(clear: false);
        program.Use();
        program.Texture("picture", 1, picture.Color);
        program.Texture("before", 2, _before.Color);
        program.Set("exposure", exposure);
        gpu.DrawScreen();
    }

    public void Send(GpuProgram p) => p.Texture("seen", 5, _now.Color);

    public void Dispose()
    {
        _now.Dispose();
        _before.Dispose();
    }

    static Target Pixel() => new(1, 1, PixelFormat.UncompressedR16G16B16A16, depth: false);
}
