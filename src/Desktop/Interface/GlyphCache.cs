/*
 * Keeps a patch of the atlas for each look of a letter, and draws it when it is first asked for.
 * Get builds the key; on a miss, Draw measures the letter, reserves its patch and passes the atlas
 * a callback that paints it. The callback chooses between an icon from the drawings, the
 * typesetter's own pen strokes and an installed font. Outline and glow need a margin, so the size
 * of the patch and the painting must agree.
 */
using Clankdown.Engine;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>The glyph cache (font atlas): each letter is drawn once for each weight, size in pixels and kind. Hinted letters are sharper than signed distance fields.</summary>
sealed class GlyphCache(Atlas atlas, DrawingBook drawings)
{
    public enum Kind { Fill, Outline, Glow }

    /// <summary>The distance of the baseline from the top of a line, as a share of the font size.</summary>
    public const float Baseline = 0.96f;

    const float LineHeight = 1.35f, SystemSize = 0.92f, IconTop = 0.21f, BoldFrom = 0.13f;

    readonly record struct Key(char Char, FontWeight Weight, int Size, Kind Kind, int Extra, Writing Writing);

    readonly Dictionary<Key, Patch> _patches = [];
    readonly SystemFonts _fonts = new();

    public void Clear() => _patches.Clear();

    /// <param name="extra">Pixels of outline or glow.</param>
    public Patch Get(char c, FontWeight weight, int size, Kind kind, int extra, Typesetter setter, Writing writing)
    {
        // The typesetter's own letters look the same in each writing, so they share one entry;
        // letters from installed fonts are kept apart by writing.
        Key key = new(c, weight, size, kind, extra, setter.IsOwn(c, writing) ? Writing.Western : writing);
        if (!_patches.TryGetValue(key, out Patch? patch))
            _patches[key] = patch = Draw(key, setter, writing);
        return patch;
    }

    Patch Draw(Key key, Typesetter setter, Writing writing)
    {
        (char c, FontWeight weight, int size, Kind kind, int extra, _) = key;
        int width = (int)MathF.Ceiling(setter.Advance(c, weight, size, writing)), height = (int)MathF.Ceiling(size * LineHeight);
        // An outline reaches extra pixels outwards, with one to spare. A glow is blurred with a
        // deviation of extra and fades out within about three times that.
        int around = kind switch
        {
            Kind.Outline => extra + 1,
            Kind.Glow => extra * 3,
            _ => 0,
        };
        // At size 20 with a slant of 0.2 and an outline of 2 this is 2 + 3 + 3 = 8. Too small a
        // margin would cut off the letter's slanted or blurred parts.
        int bleed = 2 + (int)(weight.Slant * size * 0.8f) + around;
        return atlas.Add(width, height, bleed, canvas =>
        {
            // Icons ignore the kind: they get neither outline nor glow.
            if (TextTag.IconOf(c) is { } icon)
            {
                drawings.Draw(canvas, icon, new SKRect(0, size * IconTop, width, size * IconTop + width), SKColors.White);
                return;
            }
            canvas.Translate(0, MathF.Round(size * Baseline));
            using SKPaint paint = new() { IsAntialias = true, Color = SKColors.White };
            if (kind != Kind.Fill)
            {
                (paint.Style, paint.StrokeJoin, paint.StrokeMiter) = (SKPaintStyle.StrokeAndFill, SKStrokeJoin.Miter, 3);
                // Half of a stroke falls outside the letter, hence twice the extra for an outline.
                // A glow only thickens the letter a little before the blur.
                paint.StrokeWidth = kind == Kind.Outline ? extra * 2 : extra * 0.5f;
            }
            if (kind == Kind.Glow)
            {
                using SKImageFilter blur = SKImageFilter.CreateBlur(extra, extra);
                using SKPaint layer = new() { ImageFilter = blur };
                // The filter works on the layer as a whole, so the strokes of a letter are joined
                // before they are blurred.
                canvas.SaveLayer(layer);
            }
            // Digits are centred in their advance; the typesetter's other letters begin at the
            // left.
            if (setter.IsOwn(c, writing))
                DrawOwn(canvas, paint, setter.Typeface.Shape(c, weight, size), weight, char.IsAsciiDigit(c) ? width : null);
            else
                DrawInstalled(canvas, paint, c, weight, size, width, writing);
        }, isLetter: true);
    }

    /// <param name="width">Centres the letter in this width; null: it begins at the left.</param>
    static void DrawOwn(SKCanvas canvas, SKPaint paint, LetterShape shape, FontWeight weight, int? width)
    {
        if (width is { } wide)
            canvas.Translate(MathF.Round((wide - shape.Width) / 2), 0);
        // Strokes are measured with y up, so this mirrors them and leans them to the right: with a
        // slant of 0.2, the point 0, 10 goes to 2, -10.
        SKMatrix upright = new(1, weight.Slant, 0, 0, -1, 0, 0, 0, 1);
        // Widens the clip by as much as the outline adds; otherwise cut strokes would lose their
        // outline at the cut.
        float grow = paint.Style == SKPaintStyle.Fill ? 0 : paint.StrokeWidth / 2;
        foreach (PenStroke stroke in shape.Strokes)
            Draw(canvas, paint, stroke, upright, grow);
    }

    /// <summary>Draws strokes one over the other, with a clip for sharp joins, as Skia sometimes loses a piece when it unites paths.</summary>
    static void Draw(SKCanvas canvas, SKPaint paint, PenStroke stroke, SKMatrix upright, float grow)
    {
        using SKPathBuilder line = new();
        line.AddPoly([.. stroke.Line.Select(p => new SKPoint(p.X, p.Y))], stroke.Closed);
        using SKPath path = line.Detach();
        using SKPaint pen = new() { Style = SKPaintStyle.Stroke, StrokeWidth = stroke.Pen, StrokeMiter = 12, StrokeJoin = SKStrokeJoin.Miter };
        using SKPath shape = pen.GetFillPath(path, 16) ?? new SKPath();
        // Squeezing the finished outline, not the line, also makes the pen flatter. The cut below
        // is not squeezed, so it is measured in the squeezed letter.
        shape.Transform(SKMatrix.CreateScale(1, stroke.Squeeze));
        shape.Transform(upright);
        canvas.Save();
        if (stroke.Cut is { } cut)
        {
            using SKPath window = Shapes.Cut(new(Edge(cut.X - grow), cut.Y - grow, Edge(cut.Z + grow), cut.W + grow), 0, 0, 0, 0);
            window.Transform(upright);
            canvas.ClipPath(window, SKClipOperation.Intersect, true);
        }
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    /// <summary>
    /// Even an infinite side gives a window with finite corners.
    /// </summary>
    static float Edge(float x) => Math.Clamp(x, -9999, 9999);

    void DrawInstalled(SKCanvas canvas, SKPaint paint, char c, FontWeight weight, int size, int width, Writing writing)
    {
        // A bold weight asks for a bold face; if the one found is lighter than semi-bold, Skia
        // thickens it.
        bool bold = weight.Stem > BoldFrom;
        SKTypeface face = _fonts.For(c, bold, writing);
        using SKFont font = new(face, size * SystemSize, skewX: -weight.Slant) { Embolden = bold && face.FontWeight < (int)SKFontStyleWeight.SemiBold };
        // The width comes from the typesetter and may differ from the font's own: a letter of 16
        // in a width of 20 begins at 2.
        canvas.DrawText(c.ToString(), (width - font.MeasureText(c.ToString())) / 2, 0, SKTextAlign.Left, font, paint);
    }
}
