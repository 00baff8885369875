using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>
/// Anti-aliasing: smooths slanted edges. The finished picture is drawn here first; on its way to the screen it also gets sharpening and film grain.
/// </summary>
sealed class AntiAliasing(Gpu gpu, GpuProgram program) : IDisposable
{
    Target? _finished;

    public void Begin(int width, int height)
    {
        if (_finished == null || (_finished.Width, _finished.Height) != (width, height))
        {
            _finished?.Dispose();
            _finished = new(width, height, PixelFormat.UncompressedR8G8B8A8, depth: false);
        }
        _finished.Begin(clear: false);
    }

    public void Draw(float time, float grain, float sharpness)
    {
        program.Use();
        program.Texture("picture", 1, _finished!.Color);
        program.Set("texel", _finished.Texel);
        program.Set("time", time);
        program.Set("grain", grain);
        program.Set("sharpness", sharpness);
        gpu.DrawScreen();
    }

    public void Dispose() => _finished?.Dispose();
}
