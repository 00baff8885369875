using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>Draws the frames of the running game into the window, and takes screenshots.</summary>
sealed class Projector(string cache) : IDisposable
{
    TaskCompletionSource<byte[]>? _wanted;      // a screenshot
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
            Draw(app, width, height);
        else
            Raylib.PollInputEvents();       // drawing a frame does this, too
    }

    /// <summary>Updates the scene without drawing it.</summary>
    public void Follow() => _view?.Follow();

    /// <summary>A screenshot as PNG, taken with the next frame in which workers have loaded everything.</summary>
    public Task<byte[]> Take() => (_wanted ??= new()).Task;

    /// <summary>The same at once.</summary>
    public byte[] Take(App app, int width, int height)
    {
        Task<byte[]> picture = Take();
        while (!picture.IsCompleted)
            Draw(app, width, height);
        return picture.Result;
    }

    public void Dispose() => _view?.Dispose();

    bool Rests(App app, int width, int height) =>
        _wanted == null && _view?.App == app && _view.Rests(width, height);

    void Draw(App app, int width, int height)
    {
        if (_view?.App != app)
        {
            _view?.Dispose();
            _view = new GameView(app, cache, isFirst: _frames == 0);
        }
        Raylib.BeginDrawing();
        _view.Draw(width, height);
        if (_wanted is { } picture && _view.IsComplete)
        {
            _wanted = null;
            picture.SetResult(FrameBuffer.ToPng(width, height));
        }
        Raylib.EndDrawing();
        _frames++;
        if (_frames == 1)
            First?.Invoke();
        else if (_frames == 2)
            Second?.Invoke();
    }
}
