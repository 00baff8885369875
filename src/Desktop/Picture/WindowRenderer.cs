using Clankdown.Engine;
using Clankdown.Game;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>The renderer for the window's current size, in the resolution that the graphics card can handle.</summary>
sealed class WindowRenderer(Gpu gpu, Quality quality, DrawingLimits limits) : IDisposable
{
    readonly CardClock? _clock = limits.ShareOfFight == null ? new() : null;
    DynamicResolution _resolution = new();
    Renderer? _renderer;
    (int Width, int Height, System.Numerics.Vector2 Scale) _size;

    public void BeginScene() => _resolution = new(Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()));

    public Renderer Fit(int width, int height)
    {
        var size = (width, height, ResolutionManager.Scale);
        if (_size == size)
            return _renderer ?? throw new InvalidOperationException($"the graphics card has refused {width} x {height} before");

        _renderer?.Dispose();
        (_renderer, _size) = (null, size);      // if creating the new one fails, it is not tried again in each frame
        return _renderer = new Renderer(gpu, quality, width, height, ResolutionManager.Scale, limits);
    }

    /// <summary>The same in half the resolution, for what will be blurred or never shown.</summary>
    public Renderer FitBlurred(int width, int height)
    {
        Renderer renderer = Fit(width, height);
        renderer.Share = Backdrop.ResolutionShare;
        return renderer;
    }

    /// <summary>Draws a frame, and measures whether the graphics card can keep up.</summary>
    /// <param name="isMoving">False in a pause, when there is little to draw and nothing can be measured.</param>
    /// <param name="isShow">Whether robots are only looked at: then the resolution is not reduced as in a fight.</param>
    public void Draw(Renderer renderer, bool isMoving, bool isShow, Action draw)
    {
        if (_clock?.Begin() is { } taken && isMoving)
            _resolution.Follow(taken, Raylib.GetFrameTime() * 1000, _size.Height);
        renderer.Share = quality < Quality.High && !isShow && limits.ShareOfFight is { } share ? share : _resolution.Share;
        draw();
        _clock?.End();
    }

    public void Dispose() => _renderer?.Dispose();
}
