using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>The tooltip of an icon: below it, or above it at the bottom of the screen, and in front of everything else.</summary>
sealed class HintPlate(DrawList quads, SpritePainter sprites, TextPainter texts)
{
    const int Depth = FocusFrame.Depth + 1;
    const float Height = 30, Side = 12, Off = 10, Edge = 6;

    public void Draw(Vector2 window)
    {
        if (App.Current.Input.Hinted is not { Hint: { } hint } icon)
            return;

        float screen = window.Y / Screen.Height;
        TextStyle style = Theme.Current.Style("label");
        float letters = style.Size * screen;
        TextBlock name = Typesetter.Current.Set(Texts.Say(hint), style, letters);
        Vector2 size = new(MathF.Ceiling(name.Width / screen) + Side * 2, Height), at = Place(icon.Shown, size);
        Vector2 middle = new(MathF.Round(window.X / 2 + at.X * screen), MathF.Round(window.Y / 2 - at.Y * screen));
        DrawContext frame = new(Matrix3x2.CreateTranslation(middle), screen);
        quads.Depth = Depth;
        sprites.Skin(frame, "hint", size, default, Vector4.One);
        texts.Draw(frame, new(name, letters, name.Signs.Count, true), style, style.Top, style.Bottom, default);
    }

    static Vector2 Place(Area icon, Vector2 size)
    {
        Vector2 most = Vector2.Max(Screen.Size / 2 - size / 2 - new Vector2(Edge), default);
        float x = icon.Middle.X, y = icon.Low.Y - Off - size.Y / 2;
        if (y < -most.Y)
            y = icon.High.Y + Off + size.Y / 2;
        return Vector2.Clamp(new(x, y), -most, most);
    }
}
