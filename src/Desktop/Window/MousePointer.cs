/*
 * Hides the pointer after more than three seconds without movement or a held left or right button,
 * and shows it again on either; Follow has to be called regularly, as it compares with what the
 * previous call saw.
 */
using System.Numerics;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>Hides the mouse pointer while the player uses the keyboard.</summary>
sealed class MousePointer
{
    const double IdleSeconds = 3;

    Vector2 _place;
    double _moved;

    public void Follow()
    {
        Vector2 place = Raylib.GetMousePosition();
        if (place != _place || Raylib.IsMouseButtonDown(MouseButton.Left) || Raylib.IsMouseButtonDown(MouseButton.Right))
            (_place, _moved) = (place, Raylib.GetTime());
        bool isIdle = Raylib.GetTime() - _moved > IdleSeconds;
        if (isIdle && !Raylib.IsCursorHidden())
            Raylib.HideCursor();
        else if (!isIdle && Raylib.IsCursorHidden())
            Raylib.ShowCursor();
    }
}
