namespace Clankdown.Compatibility;

/// <summary>A busy indicator that the platform draws over the game. Only the wish is kept, because nothing calls it.</summary>
public static class QNProgressBar_Circle
{
    sealed class Data
    {
        public bool IsActive;
    }

    public static bool IsProgressBarActive => App.State<Data>().IsActive;

    public static void ShowProgressBar(ProgressBarPosition position, int turningLayers, RotationDirection[]? directions, float degrees, int padding) =>
        ShowProgressBar();
    public static void ShowProgressBar() => App.State<Data>().IsActive = true;
    public static void HideProgressBar() => App.State<Data>().IsActive = false;
}
