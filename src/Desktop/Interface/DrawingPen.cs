/*
 * Carries out the steps of a vector drawing on a Skia canvas. Draw goes through them in order:
 * some change the ink, which holds for the shapes after them, others paint at once through Shape
 * and Paint. "add" calls Draw again for another drawing, and the set of open drawings stops
 * endless recursion. Cutting and tinting act on what is already painted, so the order of steps
 * matters, and the caller has to provide a layer of its own.
 */
using Clankdown.Engine;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>Draws a vector drawing line by line. The top of content/drawings/icons.txt explains what each line does.</summary>
sealed class DrawingPen(SKCanvas canvas, Theme theme, Dictionary<string, Drawing> all)
{
    /// <summary>The style of all following shapes.</summary>
    record struct Ink(SKColor Top, SKColor Bottom, float Tone = 1, float Angle = 0);

    static readonly SKColor Outline = new(0xFF05090E);
    static readonly string[] Kinds = ["fill", "line", "cut", "over", "plate", "glow"];

    /// <summary>
    /// Drawing is a record, but its dictionary and list are compared by reference, so two drawings
    /// of equal size are not taken for the same one.
    /// </summary>
    readonly HashSet<Drawing> _open = [];       // the drawings that are being drawn, each one inside the last

    public void Draw(Drawing drawing, SKColor top, SKColor bottom, Dictionary<string, string> names)
    {
        // Lives as long as this call: a step changes it for all later ones, and an added drawing
        // starts with a fresh tone and angle.
        Ink ink = new(top, bottom);
        using SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Miter };
        foreach (TextLine step in drawing.Steps)
            step.ReadBy(step =>
            {
                string[] words = step.Words;
                switch (words[0])
                {
                    // "ink ." goes back to the colours that the caller gave, and "ink . red"
                    // replaces only the bottom one.
                    case "ink" when words[1] == ".":
                        (ink.Top, ink.Bottom) = (top, words.Length > 2 ? Color(words[2], names) : bottom);
                        break;
                    // A single colour serves for top and bottom, which makes the shape plain.
                    case "ink":
                        (ink.Top, ink.Bottom) = (Color(words[1], names), Color(words[words.Length > 2 ? 2 : 1], names));
                        break;
                    case "tone":
                        ink.Tone = Numeral.Read(words[1]);
                        break;
                    case "turn":
                        ink.Angle = Numeral.Read(words[1]);
                        break;
                    case "light":
                        Light(drawing, Color(words[1], names), Color(words[2], names), Numeral.Read(words[3]));
                        break;
                    case "add":
                        Drawing added = all.GetValueOrDefault(words[1]) ?? throw new FormatException($"there is no drawing \"{words[1]}\"");
                        Add(added, words, ink, names);
                        break;
                    case var kind when Kinds.Contains(kind):
                        Shape(drawing, paint, words, ink);
                        break;
                    case var other:
                        throw new FormatException($"there is no step \"{other}\"");
                }
            });
    }

    void Add(Drawing other, string[] words, Ink ink, Dictionary<string, string> names)
    {
        // The drawing stays in the set while its steps run, so a circle through several drawings
        // is found as well.
        if (!_open.Add(other))
            throw new FormatException($"\"{words[1]}\" adds itself");

        canvas.Save();
        // "add name x y scale" places it; with fewer words it is drawn at the same origin and
        // size.
        if (words.Length > 4)
        {
            canvas.Translate(Numeral.Read(words[2]), Numeral.Read(words[3]));
            canvas.Scale(Numeral.Read(words[4]));
        }
        // The present ink becomes the "." of the added drawing. Names of its own replace those of
        // the outer drawing altogether; they are not merged. There is no new layer, so its cuts
        // also erase what the outer one has painted.
        Draw(other, ink.Top, ink.Bottom, other.Names.Count > 0 ? other.Names : names);
        canvas.Restore();
        _open.Remove(other);
    }

    void Shape(Drawing drawing, SKPaint paint, string[] words, Ink ink)
    {
        bool measured = words[0] is "line" or "over" or "glow";         // these have a width before the shape
        using SKPath shape = DrawingShapes.Read(words.AsSpan(measured ? 2 : 1));
        // Allows one drawing's size of overhang on each side: for 100 by 100, from -100 to 200.
        // This is checked before turning and without the width of the line.
        if (!SKRect.Create(-drawing.Width, -drawing.Height, 3 * drawing.Width, 3 * drawing.Height).Contains(shape.Bounds))
            throw new FormatException($"the shape lies far outside the drawing, which is {drawing.Width} by {drawing.Height}");

        canvas.Save();
        // Turns around the middle of the drawing, not of the shape, so several shapes turn
        // together.
        canvas.RotateDegrees(ink.Angle, drawing.Width / 2, drawing.Height / 2);
        Paint(paint, words[0], shape, measured ? Numeral.Read(words[1]) : 0, ink);
        canvas.Restore();
    }

    void Paint(SKPaint paint, string kind, SKPath shape, float amount, Ink ink)
    {
        (paint.Shader, paint.Style, paint.Color) = (null, SKPaintStyle.Fill, SKColors.Black);
        // DstOut erases wherever the opaque black falls. For "over 3" the stroke is 6 wide, half
        // of it outside, which clears a gap of 3 around the shape; the shape is then painted into
        // it. "cut" leaves just the hole.
        if (kind is "cut" or "over")
        {
            paint.BlendMode = SKBlendMode.DstOut;
            (paint.Style, paint.StrokeWidth) = (kind == "cut" ? SKPaintStyle.Fill : SKPaintStyle.StrokeAndFill, amount * 2);
            canvas.DrawPath(shape, paint);
            (paint.BlendMode, paint.Style) = (SKBlendMode.SrcOver, SKPaintStyle.Fill);
            if (kind == "cut")
                return;
        }
        // Both ends take their alpha from the top colour: 255 with a tone of 0.5 gives 127. The
        // tone should lie between 0 and 1, as the result must fit into a byte.
        byte alpha = (byte)(ink.Top.Alpha * ink.Tone);
        SKColor top = ink.Top.WithAlpha(alpha), bottom = ink.Bottom.WithAlpha(alpha);
        // The gradient spans the shape, not the drawing, so even a small shape shows both colours
        // in full.
        SKRect box = shape.Bounds;
        using SKShader? shade = ink.Top == ink.Bottom ? null
            : SKShader.CreateLinearGradient(new(0, box.Top), new(0, box.Bottom), [top, bottom], SKShaderTileMode.Clamp);
        (paint.Color, paint.Shader) = (top, shade);
        if (kind == "line")
            (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, amount);
        using SKMaskFilter? blur = kind == "glow" ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, amount) : null;
        paint.MaskFilter = blur;
        canvas.DrawPath(shape, paint);
        (paint.MaskFilter, paint.Shader) = (null, null);
        // Comes after the shader is removed, as the edges have plain colours.
        if (kind == "plate")
            Edges(paint, shape);
    }

    /// <summary>Draws a light upper edge, a dark lower one, and an outline.</summary>
    void Edges(SKPaint paint, SKPath shape)
    {
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        (paint.Style, paint.StrokeWidth, paint.Color) = (SKPaintStyle.Stroke, 3, SKColors.White.WithAlpha(120));
        // Moved down by 1.4, the white line lies inside the clip along the upper edge and almost
        // wholly outside it along the lower one.
        canvas.Translate(0, 1.4f);
        canvas.DrawPath(shape, paint);
        paint.Color = SKColors.Black.WithAlpha(90);
        // From 1.4 this leads to -2.2, so now the dark line shows along the lower edge.
        canvas.Translate(0, -3.6f);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
        (paint.StrokeWidth, paint.Color) = (1.5f, Outline);
        // Drawn after the clip has ended, so that the outer half of the outline is kept.
        canvas.DrawPath(shape, paint);
    }

    /// <summary>Tints what is drawn so far by coloured light from both sides.</summary>
    void Light(Drawing drawing, SKColor left, SKColor right, float part)
    {
        byte alpha = (byte)(255 * part);
        using SKShader shade = SKShader.CreateLinearGradient(new(0, 0), new(drawing.Width, 0),
            [left.WithAlpha(alpha), left.WithAlpha(0), right.WithAlpha(0), right.WithAlpha(alpha)], [0, 0.45f, 0.55f, 1], SKShaderTileMode.Clamp);
        using SKPaint paint = new() { Shader = shade, BlendMode = SKBlendMode.SrcATop };
        // SrcATop colours only what is already painted; later steps stay untinted. The large
        // rectangle also reaches shapes that overhang the drawing.
        canvas.DrawRect(-drawing.Width, -drawing.Height, drawing.Width * 3, drawing.Height * 3, paint);
    }

    /// <summary>
    /// A word without an entry goes to the theme as it stands; a value found is not looked up
    /// again.
    /// </summary>
    SKColor Color(string word, Dictionary<string, string> names) => theme.ReadColor(names.GetValueOrDefault(word, word)).ToSkia();
}
