using System.Numerics;

namespace Clankdown.Game;

/// <summary>The render resolution of the fight inside the window; the interface always has the window's full resolution.</summary>
public static class ResolutionManager
{
    /// <summary>Share of the window's width and height that low resolution draws.</summary>
    public const float Reduced = 0.8f;

    public static float xScaleFactor { get => Now.X; internal set => Now.X = value; }
    public static float yScaleFactor { get => Now.Y; internal set => Now.Y = value; }

    /// <summary>The share of the window's width and height that is in use.</summary>
    public static Vector2 Scale => Now.IsLow ? new Vector2(xScaleFactor, yScaleFactor) : Vector2.One;

    public static void SetLowResolution() => Now.IsLow = true;

    internal static Data Now => App.State<Data>();

    internal sealed class Data
    {
        public float X = Reduced, Y = Reduced;
        public bool IsLow;
    }
}
