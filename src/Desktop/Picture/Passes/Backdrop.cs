using System.Numerics;
using Clankdown.Art;
using Clankdown.Rules;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>The backdrop of menus: a dark, blurred image of an arena. It is drawn once, and then drifts a little.</summary>
sealed class Backdrop : IDisposable
{
    const int Part = 3, Lines = 360;    // the image has a third of the window's height, and at most 360 lines

    /// <summary>The resolution in which the arena is drawn before it is blurred, as a share of the window's.</summary>
    public const float ResolutionShare = 0.5f;

    const float FadesIn = 0.8f, Drifts = 80;        // seconds; seconds for a full circle
    const float Shown = 0.94f;          // share of the image that is visible at once
    const float Stretched = 0.1f;       // the window's aspect ratio may change this much before a new image is needed

    static readonly Vector3 Tint = new(0.68f, 0.72f, 0.80f);

    readonly Gpu _gpu;
    readonly GpuProgram _blur, _menu;
    Target? _picture, _before;          // the image, and the last one, over which it fades in
    Arena? _shows;
    float _shape, _time;                // the window's aspect ratio; seconds since the image was new

    /// <param name="last">The backdrop that this one replaces and takes over.</param>
    public Backdrop(Gpu gpu, Backdrop? last)
    {
        _gpu = gpu;
        (_blur, _menu) = (gpu.Program("screen.vs", "blur.fs", "#define TIER 0"), gpu.Program("screen.vs", "menu.fs"));
        if (last == null)
            return;

        (_picture, _shape, _time) = (last._picture, last._shape, last._time);
        last._picture = null;
    }

    /// <summary>The player's team, if it is the last frame of the title and shows them; else null.</summary>
    public eRobotCardName[]? Team { get; private set; }

    /// <summary>Whether the backdrop is still fading in.</summary>
    public bool IsFading => _time < FadesIn;

    public bool Shows(Arena arena, float shape) => _shows == arena && MathF.Abs(shape / _shape - 1) < Stretched;

    /// <summary>Draws an arena as the new backdrop.</summary>
    public void Take(Renderer renderer, Frame frame, int width, int height)
    {
        bool isNew = _picture == null || Team != null || _shows != null && _shows != frame.Arena;
        if (isNew)
        {
            Forget(ref _before);
            (_before, _picture) = (_picture, null);
        }
        else
        {
            Forget(ref _picture);
        }
        Take(frame.Arena, width, height, sharp => renderer.Draw(frame, onto: sharp));
        if (isNew)
            _time = 0;
        Team = null;
    }

    /// <summary>Turns the last frame of a scene into the backdrop: it goes out of focus while the menu opens.</summary>
    public void Keep(Renderer renderer, Frame frame, int width, int height)
    {
        Dispose();
        Take(frame.Arena, width, height, sharp => renderer.DrawLast(frame, sharp));
        _time = FadesIn;
        Team = [.. PlayerGameData.Instance.m_PlayerRobotTeam];
    }

    void Take(Arena arena, int width, int height, Action<Target> draw)
    {
        using Target sharp = new((int)(width * ResolutionShare), (int)(height * ResolutionShare), PixelFormat.UncompressedR8G8B8A8, depth: false);
        draw(sharp);
        float part = MathF.Min(1f / Part, Lines / (float)height);
        _picture = new((int)(width * part), (int)(height * part), PixelFormat.UncompressedR8G8B8A8, depth: false);
        Rlgl.DisableColorBlend();
        Rlgl.DisableDepthTest();
        Blur(sharp, _picture);
        CardState.BackToScreen(width, height);
        (_shows, _shape) = (arena, width / (float)height);
    }

    public void Draw(float seconds)
    {
        _time += seconds;
        if (!IsFading)
            Forget(ref _before);
        var (side, up) = MathF.SinCos(_time / Drifts * MathF.Tau);
        Vector2 free = new Vector2(1 - Shown) * (Vector2.One + new Vector2(side, up)) / 2;
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Rlgl.DisableDepthTest();
        _menu.Use();
        _menu.Texture("source", 1, _picture!.Color);
        _menu.Texture("before", 2, (_before ?? _picture).Color);
        _menu.Set("known", _before == null ? 0f : 1f);
        _menu.Set("window", new Vector4(Shown, Shown, free.X, free.Y));
        _menu.Set("tint", Tint);
        _menu.Set("seen", Math.Clamp(_time / FadesIn, 0, 1));
        _gpu.DrawScreen();
        CardState.LeaveToRaylib();
    }

    public void Dispose()
    {
        Forget(ref _picture);
        Forget(ref _before);
        _shows = null;
    }

    static void Forget(ref Target? picture)
    {
        picture?.Dispose();
        picture = null;
    }

    void Blur(Target from, Target to)
    {
        to.Begin(clear: false);
        _blur.Use();
        _blur.Texture("source", 1, from.Color);
        _blur.Set("texel", from.Texel * 2);
        _blur.Set("bright", 0f);
        _gpu.DrawScreen();
        Rlgl.DisableFramebuffer();
    }
}
