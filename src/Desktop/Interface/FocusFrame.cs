using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>A white frame around the control that has the keyboard focus; it glides from one to the next.</summary>
sealed class FocusFrame(DrawList quads, SpritePainter sprites)
{
    public const int Depth = 1 << 30;

    const float Off = 6, TileHeight = 300;
    const float GlideSeconds = 0.05f;       // for two thirds of the way, at any frame rate

    Node? _last;
    Vector2 _at;
    double _drawn;

    public void Draw(Vector2 window)
    {
        Node? node = App.Current.Input.Chosen;
        if (node?.Get<HitBox>() is not { } box)
        {
            _last = null;
            return;
        }
        float screen = window.Y / Screen.Height;
        Vector2 goal = box.Middle, size = box.Shown.Size;
        _at = _last == null ? goal : Vector2.Lerp(goal, _at, MathF.Exp((float)-Clock.Real.Since(_drawn) / GlideSeconds));
        (_last, _drawn) = (node, Clock.Real.Now);
        Vector2 middle = new(MathF.Round(window.X / 2 + _at.X * screen), MathF.Round(window.Y / 2 - _at.Y * screen));
        DrawContext frame = new(Matrix3x2.CreateTranslation(middle), screen);
        quads.Depth = Depth;
        string skin = size.Y > TileHeight ? "focus-tile" : "focus";
        Vector2 around = new(MathF.Round(size.X) + Off * 2, MathF.Round(size.Y) + Off * 2);
        sprites.Skin(frame, skin, around, default, Vector4.One);
    }
}
