using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>Draws the pictures of the running game into the window, and takes screenshots.</summary>
sealed class Projector(string cache, SlowPictures slow) : IDisposable
{
    readonly List<WantedPicture> _wanted = [];
    GameView? _view;
    int _shown;

    /// <summary>Called with the first picture.</summary>
    public Action? First { get; init; }

    /// <summary>Called with the second one, which has to prepare much that all later ones need.</summary>
    public Action? Second { get; init; }

    /// <summary>Whether the last picture showed a scene with everything in it.</summary>
    public bool ShowsScene => _view?.ShowsScene == true;

    /// <summary>A new scene is shown once its screens have hidden themselves; until then the old picture stays. A minimised window shows nothing.</summary>
    public void Show(App app, int width, int height)
    {
        if (app.IsSettled && !Raylib.IsWindowMinimized() && !Rests(app, width, height))
            Draw(app, width, height, () => true);
        else
        {
            Raylib.PollInputEvents();       // as each picture does
            slow.Show(app);
        }
    }

    /// <summary>Updates what is seen without drawing a picture.</summary>
    public void Follow() => _view?.Follow();

    /// <summary>A screenshot as PNG. Waits for what workers are still loading.</summary>
    public byte[] Take(App app, int width, int height)
    {
        byte[]? picture;
        do
            picture = Draw(app, width, height, () => _view!.IsComplete ? ScreenPicture.Take(width, height) : null);
        while (picture == null);
        return picture;
    }

    /// <summary>Takes a screenshot with the next picture: of all cameras, or only of these.</summary>
    public Task<byte[]> TakeNext(Camera[] cameras)
    {
        WantedPicture picture = new(cameras);
        _wanted.Add(picture);
        return picture.Taken;
    }

    public void Dispose() => _view?.Dispose();

    bool Rests(App app, int width, int height) =>
        _wanted.Count == 0 && _view?.App == app && _view.Rests(width, height);

    T Draw<T>(App app, int width, int height, Func<T> look)
    {
        if (_view?.App != app)
        {
            _view?.Dispose();
            _view = new GameView(app, cache, isFirst: _shown == 0);
        }
        Raylib.BeginDrawing();
        foreach (WantedPicture picture in _wanted)
            picture.Take(_view, width, height);
        _wanted.Clear();
        _view.Draw(width, height);
        T seen = look();
        slow.Draw();
        Raylib.EndDrawing();
        slow.Show(app);
        (++_shown switch { 1 => First, 2 => Second, _ => null })?.Invoke();
        return seen;
    }
}
