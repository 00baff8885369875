using System.Numerics;

namespace Clankdown.Engine;

/// <summary>The window in the measure of layouts and touches: as high as the interface's camera sees, as wide as its shape makes it.</summary>
public static class Screen
{
    sealed class Shape
    {
        public Vector2 Size;
    }

    const float UsualShape = 16 / 9f;

    public static float Height => Camera.ScreenHeight;

    public static Vector2 Size
    {
        get
        {
            Vector2 window = App.Current.Host.Window;
            float height = Height;
            return new(height * (window.Y > 0 ? window.X / window.Y : UsualShape), height);
        }
    }

    /// <summary>After a change of the window's shape everything takes its place anew.</summary>
    internal static void Follow(Node top)
    {
        Shape last = App.State<Shape>();
        Vector2 size = Size;
        if (last.Size == size)
            return;
        last.Size = size;
        foreach (Node node in top.Children.ToArray())
            Place.Arrange(node);
    }
}
