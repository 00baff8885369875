using System.Numerics;
using Clankdown.Engine;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>Draws sprites: skins are stretched to their box (nine-slice), drawings keep their proportions.</summary>
sealed partial class SpritePainter(DrawList quads, SkinBook skins, SkinCache cache, DrawingBook drawings)
{
    const float ShadowDrop = 1.6f, ShadowAlpha = 0.5f, HoverLight = 0.18f;
    const string Dead = "dead";

    public void Draw(in DrawContext frame, Sprite sprite, Button? button, bool isHot)
    {
        (int width, int height) = frame.Pixels(sprite.Size);
        if (width < 1 || height < 1)
            return;

        if (sprite.Picture is { } picture)
        {
            Picture(frame, sprite, picture);
            return;
        }
        if (SpriteTable.Current.Find(sprite.Name) is not { } name)
            return;

        if (skins[name] == null)
        {
            Drawing(frame, sprite, name);
            return;
        }
        string? down = button == null ? null : skins.Down(name);
        bool raised = down != null;
        if (raised)
            name = !button!.Enabled ? Dead : button.IsHeld ? down! : name;
        switch (sprite.Filling)
        {
            case Filling.Left or Filling.Right:
                Bar(frame, sprite, name);
                break;
            case Filling.Up:
                Rising(frame, sprite, name);
                break;
            case Filling.Round:
                Sweep(frame, sprite, cache.Skin(name, width, height, frame.Raster).Patch);
                break;
            default:
                Skin(frame, name, sprite.Size, default, Color(sprite, frame.Alpha));
                if (raised && isHot && button!.Enabled && !button.IsHeld)
                    Skin(frame, name, sprite.Size, default, Tint.Light(sprite.Color, frame.Alpha * HoverLight));
                break;
        }
    }

    /// <summary>Draws a skin around a point; size and point are in the node's units.</summary>
    public void Skin(in DrawContext frame, string name, Vector2 size, Vector2 middle, Vector4 color)
    {
        (int width, int height) = frame.Pixels(size);
        if (width < 1 || height < 1)
            return;

        Matrix3x2 corner = Matrix3x2.CreateTranslation(MathF.Round(middle.X * frame.Raster - width / 2f),
            MathF.Round(-middle.Y * frame.Raster - height / 2f)) * frame.Matrix;
        Stretch(corner, cache.Skin(name, width, height, frame.Raster), width, height, color, color);
    }

    /// <summary>Draws a drawing in a box around a point.</summary>
    public void Drawing(in DrawContext frame, string name, Vector2 size, Vector2 middle, Vector4 color, float alpha, bool shadow)
    {
        (int width, int height) = frame.Pixels(size);
        Patch patch = cache.Drawing(name, width, height);
        float x = MathF.Round(middle.X * frame.Raster - width / 2f), y = MathF.Round(-middle.Y * frame.Raster - height / 2f);
        if (shadow)
        {
            Vector4 dark = Tint.Of(Tint.Black, alpha * ShadowAlpha);
            quads.AddWhole(frame.Matrix, patch, x, y + MathF.Max(1, MathF.Round(frame.Raster * ShadowDrop)), dark, dark);
        }
        Vector4 tint = Tint.Of(color, alpha);
        quads.AddWhole(frame.Matrix, patch, x, y, tint, tint);
    }

    void Picture(in DrawContext frame, Sprite sprite, byte[] picture)
    {
        (int width, int height) = frame.Pixels(sprite.Size);
        Vector4 tint = Color(sprite, frame.Alpha);
        quads.AddWhole(frame.Matrix, cache.Picture(picture, width, height), MathF.Round(-width / 2f), MathF.Round(-height / 2f), tint, tint);
    }

    void Drawing(in DrawContext frame, Sprite sprite, string name)
    {
        (int width, int height) = frame.Pixels(sprite.Size);
        if (drawings.IsPortrait(name))
            Portrait(frame, sprite, name);
        else if (sprite.Filling == Filling.None)
            Drawing(frame, name, sprite.Size, default, sprite.Color, frame.Alpha, sprite.Shadow);
        else
            Sweep(frame, sprite, cache.Drawing(name, width, height));
    }

    /// <summary>A portrait as wide as its box and cut off at the bottom, or only the face.</summary>
    void Portrait(in DrawContext frame, Sprite sprite, string name)
    {
        (int width, int height) = frame.Pixels(sprite.Size);
        SKSize size = drawings.SizeOf(name);
        float whole = height * size.Width / (width * size.Height);             // the share of the portrait's height that fills the box
        (float x, float y, float part) = sprite.Face ? drawings.FaceOf(name) : (0.5f, 0, whole);
        part = MathF.Min(part, whole);
        int fullHeight = (int)MathF.Round(height / part), fullWidth = (int)MathF.Round(height / part * size.Width / size.Height);
        Patch patch = cache.Drawing(name, fullWidth, fullHeight);
        float left = MathF.Max(0, MathF.Min(x * fullWidth - width / 2f, fullWidth - width));
        float top = MathF.Max(0, MathF.Min(y * fullHeight - height / 2f, fullHeight - height));
        float shown = MathF.Min(height, fullHeight - top);
        Vector4 tint = Color(sprite, frame.Alpha);
        quads.Add(frame.Matrix, patch, new(MathF.Round(-width / 2f), MathF.Round(-height / 2f), width, shown), new(left, top, width, shown), tint, tint);
    }

    static Vector4 Color(Sprite sprite, float alpha) => sprite.IsLight ? Tint.Light(sprite.Color, alpha) : Tint.Of(sprite.Color, alpha);

    /// <summary>Stretches a skin over a box, except for its edges.</summary>
    void Stretch(in Matrix3x2 corner, SkinCache.Drawn skin, float width, float height, Vector4 top, Vector4 bottom)
    {
        Patch patch = skin.Patch;
        Span<(float At, float Size, float From, float Span)> columns = stackalloc (float, float, float, float)[3],
            rows = stackalloc (float, float, float, float)[3];
        int across = Cut(columns, skin.EdgeX, patch.Bleed, width, patch.Width), down = Cut(rows, skin.EdgeY, patch.Bleed, height, patch.Height);
        for (int r = 0; r < down; r++)
            for (int c = 0; c < across; c++)
                if (columns[c].Size > 0 && rows[r].Size > 0)
                    quads.Add(corner, patch, new(columns[c].At, rows[r].At, columns[c].Size, rows[r].Size),
                        new(columns[c].From, rows[r].From, columns[c].Span, rows[r].Span), top, bottom);
    }

    static int Cut(Span<(float At, float Size, float From, float Span)> pieces, int edge, int bleed, float length, int whole)
    {
        float full = length + bleed * 2, kept = edge + bleed;
        if (edge == 0)
        {
            pieces[0] = (-bleed, full, 0, whole);
            return 1;
        }
        pieces[0] = (-bleed, kept, 0, kept);
        pieces[1] = (kept - bleed, full - kept * 2, kept + 1, whole - kept * 2 - 2);
        pieces[2] = (length + bleed - kept, kept, whole - kept, kept);
        return 3;
    }
}
