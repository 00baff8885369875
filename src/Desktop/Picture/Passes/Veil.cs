using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>Bloom and god rays, combined in one small texture: reading them separately for each pixel of the window is slow.</summary>
sealed class Veil : IDisposable
{
    const int Part = 4;                 // a quarter of the frame's size, as the finest bloom

    readonly Gpu _gpu;
    readonly GpuProgram _program;
    readonly Bloom _bloom;
    readonly SunRays? _rays;            // only in the best quality
    readonly Target _picture;

    public Veil(Gpu gpu, Quality tier, Func<string, string, GpuProgram> program, int width, int height, PixelFormat format)
    {
        (_gpu, _program) = (gpu, program("screen.vs", "veil.fs"));
        _bloom = new Bloom(gpu, program("screen.vs", "blur.fs"), width, height, format);
        if (tier == Quality.High)
            _rays = new SunRays(gpu, program("screen.vs", "rays.fs"), width, height, format);
        _picture = new Target(width / Part, height / Part, PixelFormat.UncompressedR8G8B8A8, depth: false);
    }

    public void Draw(Target picture, in Frame frame)
    {
        _bloom.Draw(picture, whole: frame.Grading.IsFrozen);
        _rays?.Draw(picture, frame.InArena(), frame.Grading.IsFrozen ? 0 : frame.Light.Rays);
        _picture.Begin(clear: false);
        _program.Use();
        _program.Set("exposure", frame.Light.Exposure);
        _program.Set("frozen", frame.Grading.Frozen ?? default);
        _bloom.Send(_program);
        _rays?.Send(_program);
        _gpu.DrawScreen();
    }

    public void Send(GpuProgram p) => p.Texture("veil", 2, _picture.Color);

    public void Dispose()
    {
        _bloom.Dispose();
        _rays?.Dispose();
        _picture.Dispose();
    }
}
