using Clankdown.Engine;

namespace Clankdown.Desktop;

/// <summary>A screenshot that the game has asked for: of all cameras, or only of these.</summary>
sealed class Screenshot(Camera[] cameras)
{
    readonly TaskCompletionSource<byte[]> _taken = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public Task<byte[]> Taken => _taken.Task;

    public void Take(GameView view, int width, int height)
    {
        bool all = cameras.Length == 0;
        view.Draw(width, height,
            withScene: all || cameras.Any(camera => camera.FlatHeight == 0),
            withInterface: all || cameras.Any(camera => camera.FlatHeight > 0));
        _taken.SetResult(FrameBuffer.ToPng(width, height));
    }
}
