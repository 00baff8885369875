using System.Numerics;
using Clankdown.Art;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>The backdrop of menus: a dark, blurred image of an arena. It is drawn once, and then drifts a little.</summary>
sealed class Backdrop(Gpu gpu) : IDisposable
{
    const int Part = 3, Lines = 360;    // the image has a third of the window's height, and at most 360 lines
    const float FadesIn = 0.8f, Drifts = 80;        // seconds; seconds for a full circle
    const float Shown = 0.94f;          // share of the image that is visible at once
    const float Stretched = 0.1f;       // the window's aspect ratio may change this much before a new image is needed

    static readonly Vector3 Tint = new(0.68f, 0.72f, 0.80f);

    readonly GpuProgram _blur = gpu.Program("screen.vs", "blur.fs", "#define TIER 0"), _menu = gpu.Program("screen.vs", "menu.fs");
    Target? _picture, _before;          // the image, and the last one, over which it fades in
    Arena? _shows;
    float _shape, _time;                // the window's aspect ratio; seconds since the image was new

    /// <summary>Whether the backdrop is still fading in.</summary>
    public bool IsFading => _time < FadesIn;

    public bool Shows(Arena arena, float shape) => _shows == arena && MathF.Abs(shape / _shape - 1) < Stretched;

    /// <summary>Draws a new backdrop.</summary>
    /// <param name="fades">Whether it fades in. The last frame of the title does not: it only goes out of focus while the menu opens.</param>
    public void Take(Renderer renderer, in Frame frame, int width, int height, bool fades)
    {
        _before?.Dispose();
        _before = _picture;
        using Target sharp = new(width / 2, height / 2, PixelFormat.UncompressedR8G8B8A8, depth: false);
        renderer.Draw(frame, onto: sharp);
        float part = MathF.Min(1f / Part, Lines / (float)height);
        _picture = new((int)(width * part), (int)(height * part), PixelFormat.UncompressedR8G8B8A8, depth: false);
        Rlgl.DisableColorBlend();
        Rlgl.DisableDepthTest();
        Blur(sharp, _picture);
        CardState.BackToScreen(width, height);
        (_shows, _shape, _time) = (frame.Arena, width / (float)height, fades ? 0 : FadesIn);
    }

    /// <summary>Draws the backdrop, if there is one.</summary>
    public void Draw(float seconds)
    {
        if (_picture == null)
            return;

        _time += seconds;
        var (side, up) = MathF.SinCos(_time / Drifts * MathF.Tau);
        Vector2 free = new Vector2(1 - Shown) * (Vector2.One + new Vector2(side, up)) / 2;
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Rlgl.DisableDepthTest();
        _menu.Use();
        _menu.Texture("source", 1, _picture.Color);
        _menu.Texture("before", 2, (_before ?? _picture).Color);
        _menu.Set("known", _before == null ? 0f : 1f);
        _menu.Set("window", new Vector4(Shown, Shown, free.X, free.Y));
        _menu.Set("tint", Tint);
        _menu.Set("seen", Math.Clamp(_time / FadesIn, 0, 1));
        gpu.DrawScreen();
        CardState.LeaveToRaylib();
    }

    public void Dispose()
    {
        _picture?.Dispose();
        _before?.Dispose();
    }

    void Blur(Target from, Target to)
    {
        to.Begin(clear: false);
        _blur.Use();
        _blur.Texture("source", 1, from.Color);
        _blur.Set("texel", from.Texel * 2);
        _blur.Set("bright", 0f);
        gpu.DrawScreen();
        Rlgl.DisableFramebuffer();
    }
}
