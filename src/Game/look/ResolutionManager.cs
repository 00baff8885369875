using System.Numerics;

namespace Clankdown.Game;

/// <summary>The render resolution of the fight inside the window; the interface always has the window's full resolution.</summary>
public static class ResolutionManager
{
    /// <summary>Share of the window's width and height that low resolution draws.</summary>
    public const float Reduced = 0.8f;

    public static ref float xScaleFactor => ref Now.X;
    public static ref float yScaleFactor => ref Now.Y;
    public static int HighResolutionWidth => (int)App.Current.Host.Window.X;
    public static int HighResolutionHeight => (int)App.Current.Host.Window.Y;

    /// <summary>The share of the window's width and height that is in use.</summary>
    public static Vector2 Scale => Now.IsLow ? new Vector2(xScaleFactor, yScaleFactor) : Vector2.One;

    public static void SetLowResolution() => Now.IsLow = true;

    /// <summary>Sets the share of the window's width and height that is drawn. Both lie between 0 and 1.</summary>
    public static void SetScaleFactor(float x, float y)
    {
        if (x is not (> 0 and < 1))
            Log.Debug("#### Resolution X scale factor must be between 0 and 1");
        else if (y is not (> 0 and < 1))
            Log.Debug("#### Resolution Y scale factor must be between 0 and 1");
        else
            (xScaleFactor, yScaleFactor) = (x, y);
    }

    internal static Data Now => App.State<Data>();

    internal sealed class Data
    {
        public float X = Reduced, Y = Reduced;
        public bool IsLow;
    }
}
