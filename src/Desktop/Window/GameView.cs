using Clankdown.Desktop.Interface;
using Clankdown.Desktop.Picture;
using Clankdown.Engine;
using Clankdown.Game;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>Draws one running game: the 3D scene with the interface over it. Reads the game, never changes it.</summary>
sealed class GameView(App app, string cache, bool isFirst) : IDisposable
{
    readonly InterfaceView _interface = new(app);
    readonly HashSet<string> _mistakes = [];
    SceneView? _scene;
    bool _isFirst = isFirst, _isGathered;
    double _drawn;

    public App App => app;

    /// <summary>Whether the last frame was complete, or as complete as an error allows.</summary>
    public bool IsComplete => _mistakes.Count > 0 || _interface.IsComplete && _scene?.IsComplete == true;

    /// <summary>Whether the last frame showed a scene with everything in it.</summary>
    public bool ShowsScene => _scene?.IsShown == true;

    /// <summary>Whether the last frame can stay, as nothing moves. The time is then used to prepare what comes next.</summary>
    public bool Rests(int width, int height)
    {
        if (_scene is not { Rest: > 0 and var rest } || _scene.Quality != QualityLevel.Now)
            return false;

        bool hasChanged = true;
        Try(width, height, () =>
        {
            hasChanged = _interface.Gather(width, height);
            _isGathered = true;
        });
        if (hasChanged || Raylib.GetTime() - _drawn > rest)
            return false;

        _isGathered = false;
        Try(width, height, () => _interface.Prepare(width, height));
        return true;
    }

    /// <summary>Updates the scene without drawing it, so that a skipped frame does not change the next one.</summary>
    public void Follow() => _scene?.Follow();

    /// <summary>Draws a frame of this size in pixels.</summary>
    public void Draw(int width, int height)
    {
        _drawn = Raylib.GetTime();
        Raylib.ClearBackground(Color.Black);
        if (!_isFirst)         // the first frame should appear at once
            Try(width, height, () => Scene().Draw(width, height));
        Try(width, height, () =>
        {
            _interface.Bodies = _scene?.Bodies ?? [];
            if (!_isGathered)
                _interface.Gather(width, height);
            if (_isFirst)
            {
                Raylib.SwapScreenBuffer();              // makes the driver allocate its buffers while the painters work
                Raylib.ClearBackground(Color.Black);    // the second buffer is undefined
            }
            _interface.Send();
        });
        _isFirst = _isGathered = false;
    }

    public void Dispose()
    {
        _interface.Dispose();
        _scene?.Dispose();
    }

    SceneView Scene()
    {
        if (_scene?.Quality == QualityLevel.Now)
            return _scene;

        _scene?.Dispose();
        return _scene = new(app, QualityLevel.Now, cache);
    }

    /// <summary>An error in one part must not keep the rest from being drawn.</summary>
    void Try(int width, int height, Action draw)
    {
        try
        {
            draw();
        }
        catch (Exception e)
        {
            CardState.BackToScreen(width, height);       // the error may have left another render target active
            if (_mistakes.Add(ContentError.Name(e)))
                Log.Failure("Part of the frame could not be drawn: ", e);
        }
    }
}
