using Clankdown.Engine;

namespace Clankdown.Desktop;

/// <summary>A screenshot that the game has asked for: of all cameras, or only of these.</summary>
sealed class WantedPicture(Camera[] cameras)
{
    readonly TaskCompletionSource<byte[]> _taken = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public Task<byte[]> Taken => _taken.Task;

    public void Take(GameView view, int width, int height)
    {
        bool all = cameras.Length == 0;
        view.Draw(width, height, all || cameras.Any(camera => camera.FlatHeight == 0), all || cameras.Any(camera => camera.FlatHeight > 0));
        _taken.SetResult(ScreenPicture.Take(width, height));
    }
}
