using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>Bloom: a glow around everything bright, made of a narrow and a wide blur.</summary>
sealed class Bloom : IDisposable
{
    const float Bright = 1.5f;          // anything darker does not glow

    readonly Gpu _gpu;
    readonly GpuProgram _blur;
    readonly Target _narrow, _narrowHelp, _wide, _wideHelp;

    public Bloom(Gpu gpu, GpuProgram blur, int width, int height, PixelFormat format)
    {
        (_gpu, _blur) = (gpu, blur);
        Target Part(int part) => new(width / part, height / part, format, depth: false);
        (_narrow, _narrowHelp, _wide, _wideHelp) = (Part(4), Part(4), Part(16), Part(16));
    }

    /// <param name="whole">Blurs the whole frame, not only what is bright.</param>
    public void Draw(Target scene, bool whole)
    {
        _blur.Use();
        Blur(scene, _narrow, whole ? 0 : Bright);
        Blur(_narrow, _narrowHelp);
        Blur(_narrowHelp, _narrow);
        Blur(_narrow, _wide);
        Blur(_wide, _wideHelp);
        Blur(_wideHelp, _wide);
    }

    public void Send(GpuProgram p)
    {
        p.Texture("bloomA", 2, _narrow.Color);
        p.Texture("bloomB", 3, _wide.Color);
    }

    public void Dispose()
    {
        foreach (Target t in new[] { _narrow, _narrowHelp, _wide, _wideHelp })
            t.Dispose();
    }

    void Blur(Target from, Target to, float bright = 0)
    {
        to.Begin(clear: false);
        _blur.Texture("source", 1, from.Color);
        _blur.Set("texel", from.Texel * (from.Width > to.Width ? 1.5f : 1.2f));
        _blur.Set("bright", bright);
        _gpu.DrawScreen();
    }
}
