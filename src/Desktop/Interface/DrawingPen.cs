using Clankdown.Engine;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>Draws a vector drawing shape by shape; the head of content/drawings/icons.txt says what each line does.</summary>
sealed class DrawingPen(SKCanvas canvas, Theme theme, Dictionary<string, Drawing> all)
{
    static readonly SKColor Outline = new(0xFF05090E);

    public void Draw(Drawing drawing, SKColor top, SKColor bottom, Dictionary<string, string> names)
    {
        (SKColor callersTop, SKColor callersBottom) = (top, bottom);
        float tone = 1, angle = 0;
        bool mirror = false;
        using SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Miter };
        foreach (string[] step in drawing.Steps)
        {
            switch (step[0])
            {
                case "ink":
                    bool own = step[1] == ".";
                    top = own ? callersTop : Color(step[1], names);
                    bottom = step.Length > 2 ? Color(step[2], names) : own ? callersBottom : top;
                    break;
                case "tone":
                    tone = Numeral.Read(step[1]);
                    break;
                case "turn":
                    angle = Numeral.Read(step[1]);
                    break;
                case "mirror":
                    mirror = step[1] == "on";
                    break;
                case "light":
                    Light(drawing, Color(step[1], names), Color(step[2], names), Numeral.Read(step[3]));
                    break;
                case "add":
                    Add(all[step[1]], step, top, bottom, names);
                    break;
                default:
                    Shape(drawing, paint, step, top, bottom, tone, angle, mirror);
                    break;
            }
        }
    }

    void Add(Drawing other, string[] step, SKColor top, SKColor bottom, Dictionary<string, string> names)
    {
        canvas.Save();
        if (step.Length > 4)
        {
            canvas.Translate(Numeral.Read(step[2]), Numeral.Read(step[3]));
            canvas.Scale(Numeral.Read(step[4]));
        }
        Draw(other, top, bottom, other.Names.Count > 0 ? other.Names : names);
        canvas.Restore();
    }

    void Shape(Drawing drawing, SKPaint paint, string[] step, SKColor top, SKColor bottom, float tone, float angle, bool mirror)
    {
        bool measured = step[0] is "line" or "over" or "glow";
        using SKPath shape = DrawingShapes.Read(step.AsSpan(measured ? 2 : 1));
        for (int side = 0; side < (mirror ? 2 : 1); side++)
        {
            canvas.Save();
            if (side == 1)
            {
                canvas.Translate(drawing.Width, 0);
                canvas.Scale(-1, 1);
            }
            if (angle != 0)
                canvas.RotateDegrees(angle, drawing.Width / 2, drawing.Height / 2);
            Paint(paint, step[0], shape, measured ? Numeral.Read(step[1]) : 0, top, bottom, tone);
            canvas.Restore();
        }
    }

    void Paint(SKPaint paint, string kind, SKPath shape, float amount, SKColor top, SKColor bottom, float tone)
    {
        (paint.Shader, paint.Style, paint.Color) = (null, SKPaintStyle.Fill, SKColors.Black);
        if (kind is "cut" or "over")
        {
            paint.BlendMode = SKBlendMode.DstOut;
            (paint.Style, paint.StrokeWidth) = (kind == "cut" ? SKPaintStyle.Fill : SKPaintStyle.StrokeAndFill, amount * 2);
            canvas.DrawPath(shape, paint);
            (paint.BlendMode, paint.Style) = (SKBlendMode.SrcOver, SKPaintStyle.Fill);
            if (kind == "cut")
                return;
        }
        byte alpha = (byte)(top.Alpha * tone);
        SKRect box = shape.Bounds;
        using SKShader? shade = top == bottom ? null
            : SKShader.CreateLinearGradient(new(0, box.Top), new(0, box.Bottom), [top.WithAlpha(alpha), bottom.WithAlpha(alpha)], SKShaderTileMode.Clamp);
        (paint.Color, paint.Shader) = (top.WithAlpha(alpha), shade);
        if (kind == "line")
            (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, amount);
        using SKMaskFilter? blur = kind == "glow" ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, amount) : null;
        paint.MaskFilter = blur;
        canvas.DrawPath(shape, paint);
        (paint.MaskFilter, paint.Shader) = (null, null);
        if (kind == "plate")
            Edges(paint, shape);
    }

    /// <summary>Light on the upper edge, dark on the lower, and an outline.</summary>
    void Edges(SKPaint paint, SKPath shape)
    {
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        (paint.Style, paint.StrokeWidth, paint.Color) = (SKPaintStyle.Stroke, 3, SKColors.White.WithAlpha(120));
        canvas.Translate(0, 1.4f);
        canvas.DrawPath(shape, paint);
        paint.Color = SKColors.Black.WithAlpha(90);
        canvas.Translate(0, -3.6f);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
        (paint.StrokeWidth, paint.Color) = (1.5f, Outline);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>Coloured light from both sides on all that is there so far.</summary>
    void Light(Drawing drawing, SKColor left, SKColor right, float part)
    {
        byte alpha = (byte)(255 * part);
        using SKShader shade = SKShader.CreateLinearGradient(new(0, 0), new(drawing.Width, 0),
            [left.WithAlpha(alpha), left.WithAlpha(0), right.WithAlpha(0), right.WithAlpha(alpha)], [0, 0.45f, 0.55f, 1], SKShaderTileMode.Clamp);
        using SKPaint paint = new() { Shader = shade, BlendMode = SKBlendMode.SrcATop };
        canvas.DrawRect(-drawing.Width, -drawing.Height, drawing.Width * 3, drawing.Height * 3, paint);
    }

    SKColor Color(string word, Dictionary<string, string> names) => theme.Color(names.GetValueOrDefault(word, word)).ToSkia();
}
