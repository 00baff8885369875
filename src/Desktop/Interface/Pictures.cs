using SkiaSharp;

namespace Clankdown.Desktop.Interface;

static class Pictures
{
    /// <summary>Draws a picture at the bottom of the box. To shrink it without skipping pixels, it is first halved several times (mipmapping).</summary>
    public static void Draw(SKCanvas canvas, SKImage picture, SKRect box)
    {
        float scale = MathF.Min(box.Width / picture.Width, box.Height / picture.Height);
        float width = picture.Width * scale, height = picture.Height * scale;
        SKImage current = picture;
        while (current.Height > 1 && current.Height >= height * 2)
        {
            SKImageInfo half = new((current.Width + 1) / 2, (current.Height + 1) / 2, SKColorType.Rgba8888, SKAlphaType.Premul);
            using SKSurface surface = SKSurface.Create(half);
            surface.Canvas.DrawImage(current, new SKRect(0, 0, half.Width, half.Height), new SKSamplingOptions(SKFilterMode.Linear));
            if (current != picture)
                current.Dispose();
            current = surface.Snapshot();
        }
        SKRect place = new(box.MidX - width / 2, box.Bottom - height, box.MidX + width / 2, box.Bottom);
        canvas.DrawImage(current, place, new SKSamplingOptions(SKCubicResampler.CatmullRom));
        if (current != picture)
            current.Dispose();
    }
}
