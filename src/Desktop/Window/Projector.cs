using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>Draws the frames of the running game into the window, and takes screenshots.</summary>
sealed class Projector(string cache, SlowFrames slow) : IDisposable
{
    readonly List<Screenshot> _wanted = [];
    GameView? _view;
    int _frames;

    /// <summary>Called after the first frame.</summary>
    public Action? First { get; init; }

    /// <summary>Called after the second frame, which takes long: it prepares much that all later ones need.</summary>
    public Action? Second { get; init; }

    /// <summary>Whether the last frame showed a scene with everything in it.</summary>
    public bool ShowsScene => _view?.ShowsScene == true;

    /// <summary>Draws a frame if anything has changed. While a new scene is not ready, and in a minimised window, the last one stays.</summary>
    public void Show(App app, int width, int height)
    {
        if (app.IsSettled && !Raylib.IsWindowMinimized() && !Rests(app, width, height))
            Draw(app, width, height, () => true);
        else
        {
            Raylib.PollInputEvents();       // drawing a frame does this, too
            slow.Show(app);
        }
    }

    /// <summary>Updates the scene without drawing it.</summary>
    public void Follow() => _view?.Follow();

    /// <summary>A screenshot as PNG. Waits for what workers are still loading.</summary>
    public byte[] Take(App app, int width, int height)
    {
        byte[]? png = null;
        while (png == null)
            png = Draw(app, width, height, () => _view!.IsComplete ? FrameBuffer.ToPng(width, height) : null);
        return png;
    }

    /// <summary>Takes a screenshot with the next frame: of all cameras, or only of these.</summary>
    public Task<byte[]> TakeNext(Camera[] cameras)
    {
        Screenshot screenshot = new(cameras);
        _wanted.Add(screenshot);
        return screenshot.Taken;
    }

    public void Dispose() => _view?.Dispose();

    bool Rests(App app, int width, int height) =>
        _wanted.Count == 0 && _view?.App == app && _view.Rests(width, height);

    /// <param name="look">Reads the frame before it is shown.</param>
    T Draw<T>(App app, int width, int height, Func<T> look)
    {
        if (_view?.App != app)
        {
            _view?.Dispose();
            _view = new GameView(app, cache, isFirst: _frames == 0);
        }
        Raylib.BeginDrawing();
        foreach (Screenshot screenshot in _wanted)
            screenshot.Take(_view, width, height);
        _wanted.Clear();
        _view.Draw(width, height);
        T seen = look();
        slow.Draw();
        Raylib.EndDrawing();
        slow.Show(app);
        _frames++;
        if (_frames == 1)
            First?.Invoke();
        else if (_frames == 2)
            Second?.Invoke();
        return seen;
    }
}
