using System.Numerics;

namespace Clankdown.Engine;

/// <summary>The size of the window in the units of layouts and touches (design resolution: 1280 × 720): from the middle, y up.</summary>
public static class Screen
{
    const float UsualHeight = 720, UsualShape = 16 / 9f, NarrowestShape = 4 / 3f;

    /// <summary>720; more in a narrow window, so that layouts still have the width of a 4:3 screen.</summary>
    public static float Height
    {
        get
        {
            Vector2 window = App.Current.Host.Window;
            return UsualHeight * (window.X > 0 ? MathF.Max(1, NarrowestShape * window.Y / window.X) : 1);
        }
    }

    public static Vector2 Size
    {
        get
        {
            Vector2 window = App.Current.Host.Window;
            float height = Height;
            return new(height * (window.Y > 0 ? window.X / window.Y : UsualShape), height);
        }
    }
}
