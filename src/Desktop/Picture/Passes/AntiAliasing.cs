using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>
/// Anti-aliasing of the finished frame (no MSAA): smooths slanted edges, sharpens, and adds film grain.
/// </summary>
sealed class AntiAliasing(Gpu gpu, GpuProgram program, GpuProgram enlarge) : IDisposable
{
    Target? _finished, _smoothed;

    /// <summary>What is drawn next is the frame to be smoothed.</summary>
    public void Begin(int width, int height)
    {
        if (_finished == null || (_finished.Width, _finished.Height) != (width, height))
        {
            Dispose();
            (_finished, _smoothed) = (new(width, height, PixelFormat.UncompressedR8G8B8A8, depth: false), null);
        }
        _finished.Begin(clear: false);
    }

    /// <summary>Smooths a frame that is smaller than the window, and then enlarges it.</summary>
    public void DrawSmall(float time, float grain, float sharpness, Action open)
    {
        _smoothed ??= new(_finished!.Width, _finished.Height, PixelFormat.UncompressedR8G8B8A8, depth: false);
        _smoothed.Begin(clear: false);
        Draw(time, grain, sharpness);
        open();
        enlarge.Use();
        enlarge.Texture("picture", 1, _smoothed.Color);
        gpu.DrawScreen();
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

    public void Dispose()
    {
        _finished?.Dispose();
        _smoothed?.Dispose();
    }
}
