/*
 * Paints a rounded tile with a vertical gradient, a head cut from the portrait and a rim on top.
 * Set gives the result to Raylib, which needs an open window, while Png encodes it; both start
 * from Draw.
 */
using Clankdown.Engine;
using Raylib_cs;
using SkiaSharp;

namespace Clankdown.Desktop;

/// <summary>The window's icon: a robot's portrait on a coloured tile.</summary>
static unsafe class WindowIcon
{
    const string Portrait = "portraits/jackhammer.png";
    const int Size = 128;
    const float Corner = 26, Rim = 5;                     // in an icon of this size

    static readonly SKRect Head = new(78, 3, 182, 107);   // in the portrait
    static readonly SKColor Wall = new(0x1F, 0x4E, 0x5F), Shade = new(0x0E, 0x22, 0x2C), Light = new(0xFF, 0xB4, 0x2E);

    public static void Set()
    {
        using SKBitmap premultiplied = Draw(Size);
        using SKBitmap map = new(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        // Converts to straight alpha: with colours still multiplied by alpha, the smoothed corners
        // would come out too dark.
        premultiplied.PeekPixels().ReadPixels(map.Info, map.GetPixels(), map.RowBytes);
        // The image only borrows the bitmap's pixels, so the map must live until this call
        // returns.
        Raylib.SetWindowIcon(new Image { Data = (void*)map.GetPixels(), Width = Size, Height = Size, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 });
    }

    /// <summary>The icon as a PNG file, for packages.</summary>
    public static byte[] Png(int size)
    {
        using SKBitmap map = Draw(size);
        using SKData png = map.Encode(SKEncodedImageFormat.Png, quality: 100);
        return png.ToArray();
    }

    /// <summary>
    /// The caller has to dispose the bitmap.
    /// </summary>
    static SKBitmap Draw(int size)
    {
        SKBitmap map = new(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using SKCanvas canvas = new(map);
        // What follows is laid out for 128 pixels: at size 256 the scale is 2, and the corner
        // radius becomes 52.
        canvas.Scale(size / (float)Size);
        using SKRoundRect plate = new(new SKRect(0, 0, Size, Size), Corner);
        canvas.ClipRoundRect(plate, antialias: true);
        using SKShader gradient = SKShader.CreateLinearGradient(new(0, 0), new(0, Size), [Wall, Shade], SKShaderTileMode.Clamp);
        using SKPaint wall = new() { Shader = gradient };
        canvas.DrawRect(plate.Rect, wall);
        // Without the portrait, the tile and its rim still make an icon.
        if (ContentFolder.Shipped.Read(Portrait) is { } png)
            using (SKImage portrait = SKImage.FromEncodedData(png))
                canvas.DrawImage(portrait, Head, plate.Rect, new SKSamplingOptions(SKCubicResampler.Mitchell));
        using SKPaint rim = new() { IsStroke = true, StrokeWidth = 2 * Rim, Color = Light, IsAntialias = true };
        // The stroke is 10 wide and centred on the edge; the clip cuts its outer half, which
        // leaves 5.
        canvas.DrawRoundRect(plate, rim);
        return map;
    }
}
