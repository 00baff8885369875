using System.Numerics;

namespace Clankdown.Engine;

/// <summary>The window in the measure of layouts and touches: from its middle, y up, as high as the interface's camera sees.</summary>
public static class Screen
{
    const string CameraName = "GUICamera";
    const float UsualHeight = 720, UsualShape = 16 / 9f, NarrowestShape = 4 / 3f;

    /// <summary>What the interface's camera sees, and more in a window so narrow that layouts would lack width.</summary>
    public static float Height
    {
        get
        {
            Vector2 window = Stage.Current.Host.Window;
            return SeenHeight * (window.X > 0 ? MathF.Max(1, NarrowestShape * window.Y / window.X) : 1);
        }
    }

    public static Vector2 Size
    {
        get
        {
            Vector2 window = Stage.Current.Host.Window;
            float height = Height;
            return new(height * (window.Y > 0 ? window.X / window.Y : UsualShape), height);
        }
    }

    static float SeenHeight
    {
        get
        {
            foreach (Camera camera in Stage.State<List<Camera>>())
                if (camera.FlatHeight > 0 && camera.Node.Name == CameraName && camera.Active)
                    return camera.FlatHeight;
            return UsualHeight;
        }
    }
}
