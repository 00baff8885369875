using System.Numerics;

namespace Clankdown.Game;

/// <summary>The render resolution of the fight inside the window; the interface always has the window's full resolution.</summary>
public static class ResolutionManager
{
    /// <summary>Share of the window's width and height that low resolution draws.</summary>
    public const float Reduced = 0.8f;

    public static float xScaleFactor { get => Now.X; set => Now.X = value; }
    public static float yScaleFactor { get => Now.Y; set => Now.Y = value; }

    /// <summary>The share of the window's width and height that is in use.</summary>
    public static Vector2 Scale => IsLow ? new Vector2(xScaleFactor, yScaleFactor) : Vector2.One;

    public static bool IsLow { get => Now.IsLow; set => Now.IsLow = value; }

    static Data Now => App.State<Data>();

    sealed class Data
    {
        public float X = Reduced, Y = Reduced;
        public bool IsLow;
    }
}
