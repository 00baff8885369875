using System.Numerics;
using Clankdown.Engine;
using Clankdown.Game;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>The renderer for the window's current size, in the resolution that the graphics card can handle.</summary>
sealed class WindowRenderer(Gpu gpu, Quality quality) : IDisposable
{
    readonly CardClock _clock = new();
    DynamicResolution _resolution = new();
    Renderer? _renderer;
    (int Width, int Height, Vector2 Scale) _size;

    public void BeginScene() => _resolution = new(Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()));

    public Renderer Fit(int width, int height)
    {
        var size = (width, height, ResolutionManager.Scale);
        if (_size == size)
            return _renderer ?? throw new InvalidOperationException($"the graphics card has refused {width} x {height} before");

        _renderer?.Dispose();
        (_renderer, _size) = (null, size);      // if creating the new one fails, it is not tried again in each frame
        return _renderer = new Renderer(gpu, quality, width, height, ResolutionManager.Scale);
    }

    /// <summary>Draws a frame, and measures whether the graphics card can keep up.</summary>
    /// <param name="isMoving">False in a pause, when nothing can be measured.</param>
    public void Draw(in Frame frame, bool isMoving)
    {
        if (_clock.Begin() is { } taken && isMoving)
            _resolution.Follow(taken, Raylib.GetFrameTime() * 1000, _size.Height);
        _renderer!.Share = _resolution.Share;
        _renderer.Draw(frame);
        _clock.End();
    }

    public void Dispose() => _renderer?.Dispose();
}
