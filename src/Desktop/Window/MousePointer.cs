using System.Numerics;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>Hides the mouse's arrow from whoever plays with the keys.</summary>
sealed class MousePointer
{
    const double IdleSeconds = 3;

    double _moved;

    public void Follow()
    {
        if (Raylib.GetMouseDelta() != Vector2.Zero || Raylib.IsMouseButtonDown(MouseButton.Left) || Raylib.IsMouseButtonDown(MouseButton.Right))
            _moved = Raylib.GetTime();
        bool isIdle = Raylib.GetTime() - _moved > IdleSeconds;
        if (isIdle && !Raylib.IsCursorHidden())
            Raylib.HideCursor();
        else if (!isIdle && Raylib.IsCursorHidden())
            Raylib.ShowCursor();
    }
}
