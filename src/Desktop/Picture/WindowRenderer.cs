using Clankdown.Game;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>The renderer for the window's current size, with the resolution that the game asks for and the graphics card can handle.</summary>
sealed class WindowRenderer(Gpu gpu, Quality quality, bool isSoftware) : IDisposable
{
    const float ShareOfSoftware = 0.8f;         // in a fight that the processor draws: while everything moves nobody sees it, and each picture comes sooner

    readonly DynamicResolution _resolution = new();
    readonly CardClock? _clock = isSoftware ? null : new();     // where the processor draws, the quality is the lowest unless the player wants it so
    Renderer? _renderer;
    (int Width, int Height, System.Numerics.Vector2 Scale) _size;

    public Renderer Fit(int width, int height)
    {
        var size = (width, height, ResolutionManager.Scale);
        if (_size == size)
            return _renderer ?? throw new InvalidOperationException($"the graphics card has refused {width} x {height} before");

        _renderer?.Dispose();
        _resolution.ScreenRate = Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor());
        (_renderer, _size) = (null, size);      // the card may refuse the new one: asked in each picture, it would soon be full
        return _renderer = new Renderer(gpu, quality, width, height, ResolutionManager.Scale, isSoftware);
    }

    /// <summary>The same for what will be blurred, or never seen: half the resolution is enough.</summary>
    public Renderer FitBlurred(int width, int height)
    {
        Renderer renderer = Fit(width, height);
        renderer.Share = Backdrop.ResolutionShare;
        return renderer;
    }

    /// <summary>Draws a picture, and measures whether the graphics card can keep up.</summary>
    /// <param name="isMoving">In a pause the card rests, too, so nothing can be measured.</param>
    /// <param name="isShow">Robots stand there to be looked at.</param>
    public void Draw(Renderer renderer, bool isMoving, bool isShow, Action draw)
    {
        if (_clock?.Begin() is { } taken && isMoving)
            _resolution.Follow(taken, Raylib.GetFrameTime() * 1000, _size.Height);
        renderer.Share = isSoftware && quality < Quality.High && !isShow ? ShareOfSoftware : _resolution.Share;
        draw();
        _clock?.End();
    }

    public void Dispose() => _renderer?.Dispose();
}
