using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>
/// Anti-aliasing of the finished frame (no MSAA): smooths slanted edges, sharpens, and adds film grain.
/// </summary>
sealed class AntiAliasing(Gpu gpu, GpuProgram program, int width, int height) : IDisposable
{
    readonly Target _finished = new(width, height, PixelFormat.UncompressedR8G8B8A8, depth: false);

    /// <summary>What is drawn next is the frame to be smoothed.</summary>
    public void Begin() => _finished.Begin(clear: false);

    public void Draw(float time, float grain, float sharpness)
    {
        program.Use();
        program.Texture("picture", 1, _finished.Color);
        program.Set("texel", _finished.Texel);
        program.Set("time", time);
        program.Set("grain", grain);
        program.Set("sharpness", sharpness);
        gpu.DrawScreen();
    }

    public void Dispose() => _finished.Dispose();
}
