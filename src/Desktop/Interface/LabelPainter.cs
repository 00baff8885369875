using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>Draws labels: a text fitted into its box, with or without an icon before it.</summary>
sealed class LabelPainter(SpritePainter sprites, TextPainter texts)
{
    const float IconGap = 8, HeldDrop = 3;

    static readonly Vector4 Dull = new Rgb(0x66, 0x78, 0x8A).Color;

    public void Draw(in DrawContext around, Label label, float screen)
    {
        DrawContext frame = around with { Alpha = around.Alpha * label.Color.W };        // outline and shadow fade too
        Vector4 color = label.Color with { W = 1 };
        (Vector4 top, Vector4 bottom) = label.Gradient ?? (Vector4.One, Vector4.One);
        (top, bottom) = frame.IsDull ? (Dull, Dull) : (top * color, bottom * color);
        Vector2 room = label.Size;
        float drop = frame.IsHeld ? HeldDrop : 0;
        if (label.Icon is { } icon)
        {
            bool dark = top.X < 0.35f;
            float side = label.IconSize, beside = 0;
            if (label.Text != "")
            {
                FittedText text = label.Fit(room with { X = room.X - side - IconGap }, frame.Raster, screen);
                Write(frame, label, text, top, bottom, new((side + IconGap) / 2, -drop));
                beside = -text.Block.Width / frame.Raster / 2 - IconGap / 2;
            }
            if (SpriteTable.Current.Find(icon) is { } name)
                sprites.Drawing(frame, name, new(side), new(beside, -drop), top, frame.Alpha, !dark);
        }
        else if (label.Text != "")
        {
            Write(frame, label, label.Fit(room, frame.Raster, screen), top, bottom, new(label.Align * room.X / 2, -drop));
        }
    }

    void Write(in DrawContext frame, Label label, FittedText text, Vector4 top, Vector4 bottom, Vector2 at) =>
        texts.Draw(frame, text, label.Style, top, bottom, new Vector2(at.X, -at.Y) * frame.Raster);
}
