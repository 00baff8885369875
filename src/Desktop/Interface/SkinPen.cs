/*
 * Runs the text steps of a skin on a canvas, looking up the first word of each in a table of
 * actions. The steps share state, so their order matters: some set the box, others build a shape
 * from that box, and later ones paint the shape, clip to it or ignore it. One paint object serves
 * nearly all of them, so a method that sets a shader or a dash has to take it off again, while the
 * softening is meant to last until it is replaced. Colours and names pass through the skin's own
 * definitions before they are looked up. The canvas belongs to the caller; the shape and the paint
 * are freed by Dispose.
 */
using Clankdown.Engine;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>Draws a skin step by step. The top of content/drawings/skins.txt explains what each step does.</summary>
sealed class SkinPen : IDisposable
{
    /// <summary>
    /// Word 0 is the step itself, so arguments begin at w[1]. Coordinates and "inset" count from
    /// the whole skin, not from the current box: two insets in a row do not add up. A new box
    /// leaves the present shape as it is until the next shape step. "fill" takes its first and last
    /// colour, so a single one gives an even fill.
    /// </summary>
    static readonly Dictionary<string, Action<SkinPen, string[]>> Steps = new()
    {
        ["box"] = (pen, w) => pen._box = w.Length == 1 ? pen._whole : new(pen.X(w[1]), pen.Y(w[2]), pen.X(w[3]), pen.Y(w[4])),
        ["inset"] = (pen, w) => pen._box = SKRect.Inflate(pen._whole, -Number(w[1]), -Number(w[1])),
        ["cut"] = (pen, w) => pen.Cut(w),
        ["lean"] = (pen, w) => pen.Take(Shapes.Lean(pen._box, pen._box.Height * Number(pen.Named(w[1])))),
        ["hex"] = (pen, _) => pen.Take(Shapes.Hexagon(pen._box)),
        ["ring"] = (pen, w) => pen.Ring(w),
        ["burst"] = (pen, w) => pen.Burst(w),
        ["poly"] = (pen, w) => pen.Take(Shapes.Polygon([.. w.Skip(1).Select(pen.Point)])),
        ["fill"] = (pen, w) => pen.Fill(pen._shape, pen.Color(w[1]), pen.Color(w[^1])),
        ["rim"] = (pen, w) => pen.Rim(pen.Color(w[1]), pen.Color(w[2]), Number(w[3])),
        ["blur"] = (pen, w) => pen.Blur(pen.Color(w[1]), Number(w[2]), w.Length > 3 ? Number(w[3]) : 0),
        ["line"] = (pen, w) => pen.Line(pen.Color(w[1]), Number(w[2]), w.Length > 3 ? [Number(w[3]), Number(w[4])] : null),
        ["soften"] = (pen, w) => pen.Soften(LayoutLength.Parse(w[1]).Of(pen._whole.Width)),
        ["hazard"] = (pen, w) => pen.Hazard(pen.Color(w[1]), pen.Color(w[2]), pen._box.Height),
        ["fade"] = (pen, w) => pen.Shade(pen._shape, pen.Ramp(w.Skip(1), new(0, pen._box.Top), new(0, pen._box.Bottom))),
        ["across"] = (pen, w) => pen.Shade(pen._shape, pen.Ramp(w.Skip(1), new(pen._box.Left, 0), new(pen._box.Right, 0))),
        ["round"] = (pen, w) => pen.Round(new(pen.X(w[1]), pen.Y(w[2])), LayoutLength.Parse(w[3]).Of(pen._whole.Width), w.Skip(4)),
        ["oval"] = (pen, w) => pen.Oval(w.Skip(1)),
        ["rays"] = (pen, w) => pen.Rays(new(pen.X(w[1]), pen.Y(w[2])),
            LayoutLength.Parse(w[3]).Of(pen._whole.Width), Numeral.Count(w[0], w[4]), Number(w[5]), w.Skip(6)),
        ["clip"] = (pen, _) => pen.Clip(),
        ["unclip"] = (pen, _) => pen._canvas.Restore(),
        ["stain"] = (pen, w) => pen.Stain(pen.Color(w[1])),
        ["art"] = (pen, w) => pen._drawings.Draw(pen._canvas, pen.Named(w[1]), pen._box, pen.Color(w[2])),
        ["portrait"] = (pen, w) => pen.Portrait(pen.Named(w[1])),
        ["holes"] = (pen, w) => pen.Holes(new(Number(w[1]), Number(w[2])), Number(w[3]), Number(w[4]), pen.Color(w[5]), pen.Color(w[6])),
    };

    readonly SKCanvas _canvas;
    readonly SKRect _whole;
    readonly Theme _theme;
    readonly DrawingBook _drawings;
    readonly Dictionary<string, string> _names;
    readonly SKPaint _paint = new() { IsAntialias = true };
    SKRect _box;
    /// <summary>
    /// Empty at first, so painting the shape before a step has built one shows nothing.
    /// </summary>
    SKPath _shape = new();

    public SkinPen(SKCanvas canvas, SKRect whole, Theme theme, DrawingBook drawings, Dictionary<string, string> names) =>
        (_canvas, _whole, _box, _theme, _drawings, _names) = (canvas, whole, whole, theme, drawings, names);

    /// <summary>Dithering, which hides the steps in soft gradients. Not for skins that are stretched, where it would be visible.</summary>
    public bool IsGrained { init => _paint.IsDither = value; }

    SKPoint Middle => new(_box.MidX, _box.MidY);

    public void Draw(List<TextLine> steps)
    {
        foreach (TextLine step in steps)
            step.ReadBy(step =>
            {
                var draw = Steps.GetValueOrDefault(step[0]) ?? throw new FormatException($"there is no step \"{step[0]}\"");
                draw(this, step.Words);
            });
    }

    public void Dispose()
    {
        _shape.Dispose();
        _paint.MaskFilter?.Dispose();
        _paint.Dispose();
    }

    /// <summary>
    /// Takes ownership of the path and frees the one before, so a path that is still used elsewhere
    /// must not be passed in.
    /// </summary>
    void Take(SKPath shape)
    {
        _shape.Dispose();
        _shape = shape;
    }

    /// <summary>Cuts off all corners alike, or each by its own length.</summary>
    void Cut(string[] w)
    {
        float first = Number(w[1]);
        if (w.Length > 2)
            Take(Shapes.Cut(_box, first, Number(w[2]), Number(w[3]), Number(w[4])));
        else
            Take(Shapes.Cut(_box, first, first, first, first));
    }

    /// <summary>
    /// The radius comes from the box's width alone; in a flat box the circle reaches beyond top and
    /// bottom.
    /// </summary>
    void Ring(string[] w)
    {
        float width = w.Length == 1 ? 0 : LayoutLength.Parse(w[1]).Of(_box.Width);
        Take(Shapes.Ring(Middle, _box.Width / 2, width));
    }

    void Burst(string[] w)
    {
        float radius = _box.Width / 2;
        Take(Shapes.Star(Middle, radius, radius * Number(w[2]), Numeral.Count(w[0], w[1])));
    }

    /// <summary>
    /// Leaves a saved canvas state behind, which one Restore has to take back: "unclip" for the
    /// step, or the calling method itself. A shape set afterwards does not change the clip.
    /// </summary>
    void Clip()
    {
        _canvas.Save();
        _canvas.ClipPath(_shape, SKClipOperation.Intersect, true);
    }

    void Fill(SKPath shape, SKColor top, SKColor bottom)
    {
        SKRect box = shape.Bounds;
        Shade(shape, SKShader.CreateLinearGradient(new(0, box.Top), new(0, box.Bottom), [top, bottom], SKShaderTileMode.Clamp));
    }

    /// <summary>
    /// Frees the shader it is given. The paint's colour has to be opaque, because its alpha would
    /// fade the shader too, and the shader is taken off before it is freed, so that later steps
    /// with a plain colour do not use it.
    /// </summary>
    void Shade(SKPath shape, SKShader shader)
    {
        using (shader)
        {
            (_paint.Style, _paint.Color, _paint.Shader) = (SKPaintStyle.Fill, SKColors.Black, shader);
            _canvas.DrawPath(shape, _paint);
            _paint.Shader = null;
        }
    }

    void Line(SKColor color, float width, float[]? dashes)
    {
        using SKPathEffect? effect = dashes == null ? null : SKPathEffect.CreateDash(dashes, 0);
        (_paint.Style, _paint.Color, _paint.StrokeWidth, _paint.PathEffect) = (SKPaintStyle.Stroke, color, width, effect);
        // The paint's shader is left alone here, which is how Rim gets a gradient into its line.
        _canvas.DrawPath(_shape, _paint);
        _paint.PathEffect = null;
    }

    /// <summary>A line along the inside of the edge.</summary>
    void Rim(SKColor top, SKColor bottom, float width)
    {
        Clip();
        SKRect box = _shape.Bounds;
        using (SKShader shade = SKShader.CreateLinearGradient(new(0, box.Top), new(0, box.Bottom), [top, bottom], SKShaderTileMode.Clamp))
        {
            _paint.Shader = shade;
            // A stroke lies half inside and half outside the outline. With a width of 3 it is
            // drawn 6 wide, and the clip removes the outer 3.
            Line(SKColors.Black, width * 2, null);
            _paint.Shader = null;
        }
        _canvas.Restore();
    }

    void Blur(SKColor color, float radius, float down)
    {
        Soften(radius);
        _canvas.Save();
        _canvas.Translate(0, down);
        (_paint.Style, _paint.Color) = (SKPaintStyle.Fill, color);
        _canvas.DrawPath(_shape, _paint);
        _canvas.Restore();
        // Also ends an earlier "soften" step, as both use the same mask filter.
        Soften(0);
    }

    /// <summary>
    /// Stays in the paint for all later fills and lines until it is called again; 0 turns it off.
    /// Skia takes the number as the blur's sigma, so the soft edge reaches further than that.
    /// </summary>
    void Soften(float radius)
    {
        _paint.MaskFilter?.Dispose();
        _paint.MaskFilter = radius > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, radius) : null;
    }

    /// <summary>Draws slanted stripes inside the shape.</summary>
    void Hazard(SKColor ground, SKColor stripe, float width)
    {
        Fill(_shape, ground, ground);
        Clip();
        SKRect box = _shape.Bounds;
        // Each stripe's top is shifted right by the box's height, so the first starts that far to
        // the left to fill the lower left corner. Stripes and gaps are equally wide: a box of 200
        // by 20 with width 20 gets stripes at -20, 20 and so on up to 180. The step of at least 1
        // lets the loop end when the width is 0.
        for (float x = box.Left - box.Height; x < box.Right + box.Height; x += MathF.Max(1, width * 2))
        {
            using SKPath piece = Shapes.Polygon(new(x + box.Height, box.Top),
                new(x + box.Height + width, box.Top), new(x + width, box.Bottom), new(x, box.Bottom));
            Fill(piece, stripe, stripe);
        }
        _canvas.Restore();
    }

    /// <summary>
    /// Paints the whole skin and not the shape; only a clip limits it. Beyond the radius the last
    /// colour goes on.
    /// </summary>
    void Round(SKPoint middle, float radius, IEnumerable<string> colors)
    {
        using SKPath all = Shapes.Cut(_whole, 0, 0, 0, 0);
        Shade(all, Glow(middle, radius, colors));
    }

    void Oval(IEnumerable<string> colors)
    {
        (SKColor[] color, float[] place) = Stops(colors);
        // Stretches a gradient of radius 1 until it touches all four sides. In a skin of 200 by
        // 100 the point (1, 0) lands on (200, 50), so place 1 is the middle of each side.
        SKMatrix whole = SKMatrix.CreateScaleTranslation(_whole.Width / 2, _whole.Height / 2, _whole.MidX, _whole.MidY);
        using SKPath all = Shapes.Cut(_whole, 0, 0, 0, 0);
        Shade(all, SKShader.CreateRadialGradient(default, 1, color, place, SKShaderTileMode.Clamp, whole));
    }

    void Rays(SKPoint middle, float reach, int count, float width, IEnumerable<string> colors)
    {
        for (int i = 0; i < count; i++)
        {
            // The start is in full turns, but the width is in radians and is converted. Four rays
            // start at the top, right, bottom and left.
            float from = i / (float)count;
            using SKPath ray = Shapes.Polygon(middle, Shapes.Around(middle, reach, from), Shapes.Around(middle, reach, from + width / MathF.Tau));
            Shade(ray, Glow(middle, reach, colors));
        }
    }

    /// <summary>Tints everything that is drawn so far, by multiplying the colours.</summary>
    void Stain(SKColor color)
    {
        using SKPaint paint = new() { Color = color, BlendMode = SKBlendMode.Modulate };
        // Alpha is multiplied as well, so empty pixels stay empty. Steps that follow are not
        // tinted.
        _canvas.DrawPaint(paint);
    }

    void Portrait(string name) =>
        _drawings.Draw(_canvas, name, new(_box.Left, _box.Top, _box.Right, _box.Top + _box.Width * DrawingBook.PortraitHeight), SKColors.White);

    void Holes(SKSize size, float step, float inset, SKColor top, SKColor bottom)
    {
        step = MathF.Max(1, step);
        // The length of the row with as many holes as fit, which is then centred. For a box 100
        // wide, inset 10, holes 10 wide and step 20: floor(70 / 20) = 3 steps, 3 * 20 + 10 = 70,
        // so four holes start at 15, 35, 55 and 75. In a box that is too narrow the length turns
        // negative and no hole is drawn.
        float row = MathF.Floor((_box.Width - 2 * inset - size.Width) / step) * step + size.Width;
        for (float x = _box.MidX - row / 2; x < _box.MidX + row / 2; x += step)
            foreach (float y in new[] { _box.Top + inset, _box.Bottom - inset - size.Height })
            {
                using SKPath hole = Shapes.Cut(new(x, y, x + size.Width, y + size.Height), 4, 4, 4, 4);
                Fill(hole, top, bottom);
            }
    }

    SKShader Ramp(IEnumerable<string> colors, SKPoint from, SKPoint to)
    {
        (SKColor[] color, float[] place) = Stops(colors);
        return SKShader.CreateLinearGradient(from, to, color, place, SKShaderTileMode.Clamp);
    }

    SKShader Glow(SKPoint middle, float radius, IEnumerable<string> colors)
    {
        (SKColor[] color, float[] place) = Stops(colors);
        // A single colour needs no gradient: it covers everything evenly, whatever the middle and
        // the radius.
        if (color.Length == 1)
            return SKShader.CreateColor(color[0]);
        return SKShader.CreateRadialGradient(middle, radius, color, place, SKShaderTileMode.Clamp);
    }

    /// <summary>"amber:0.5": a colour stop of a gradient.</summary>
    (SKColor[] Colors, float[] Places) Stops(IEnumerable<string> words)
    {
        string[][] parts = [.. words.Select(word => word.Split(':'))];
        // A word without a place counts as 0, which suits the first stop; later ones have to name
        // theirs.
        return ([.. parts.Select(p => Color(p[0]))], [.. parts.Select(p => p.Length > 1 ? Number(p[1]) : 0)]);
    }

    SKPoint Point(string text) => text.Split(',') is [var x, var y] ? new(X(x), Y(y)) : throw new FormatException($"\"{text}\" is not a point");

    float X(string text) => _whole.Left + LayoutLength.Parse(text).Of(_whole.Width);

    float Y(string text) => _whole.Top + LayoutLength.Parse(text).Of(_whole.Height);

    /// <summary>A colour of the theme, or one that the skin defines: "$hi@0.5".</summary>
    SKColor Color(string word)
    {
        string[] part = word.Split('@');
        string name = Named(part[0]);
        if (part.Length > 1)
            name = $"{name.Split('@')[0]}@{part[1]}";
        return _theme.ReadColor(name).ToSkia();
    }

    /// <summary>
    /// A word that the skin does not define is returned unchanged, so plain names work in the same
    /// places as "$name".
    /// </summary>
    string Named(string word) => _names.GetValueOrDefault(word, word);

    static float Number(string text) => Numeral.Read(text);
}
