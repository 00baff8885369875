using Clankdown.Desktop.Interface;
using Clankdown.Engine;

namespace Clankdown.Desktop;

/// <summary>All that the player sees of one running game. Reads it, never changes it.</summary>
sealed class GameView(App app) : IDisposable
{
    readonly InterfaceView _interface = new(app);

    public App App => app;

    /// <summary>Draws into the picture that is open, of this size in pixels.</summary>
    public void Draw(int width, int height)
    {
        _interface.Draw(width, height);
    }

    public void Dispose() => _interface.Dispose();
}
