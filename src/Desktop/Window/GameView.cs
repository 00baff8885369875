using Clankdown.Desktop.Interface;
using Clankdown.Desktop.Picture;
using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>All that the player sees of one running game. Reads it, never changes it.</summary>
sealed class GameView(App app, Quality quality, string cache, bool isFirst) : IDisposable
{
    readonly InterfaceView _interface = new(app);
    readonly HashSet<string> _mistakes = [];
    SceneView? _scene;
    bool _isFirst = isFirst;

    public App App => app;

    public Quality Quality => quality;

    /// <summary>The last picture showed the whole interface.</summary>
    public bool IsComplete => _interface.IsComplete;

    /// <summary>Draws into the picture that is open, of this size in pixels.</summary>
    public void Draw(int width, int height, bool withScene = true, bool withInterface = true)
    {
        Raylib.ClearBackground(Color.Black);
        if (withScene && !_isFirst)         // the first picture must not wait for it
            Try(() => (_scene ??= new(app, quality, cache)).Draw(width, height));
        _isFirst = false;
        if (withInterface)
            Try(() => _interface.Draw(width, height));
        if (_interface.IsCalm)
            Try(() => _scene?.Prepare(width, height));

        // a game that cannot be drawn in full is still better than none
        void Try(Action draw)
        {
            try
            {
                draw();
            }
            catch (Exception e)
            {
                Renderer.BackToScreen(width, height);       // what comes next would be drawn where this one stopped
                if (_mistakes.Add(e.GetBaseException().Message))
                    Log.Error($"The picture is not whole: {(e.GetBaseException() is RecipeError mistake ? mistake.Message : e)}");
            }
        }
    }

    public void Dispose()
    {
        _interface.Dispose();
        _scene?.Dispose();
    }
}
