using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>How a patch comes to its picture: any thread draws it, then the atlas copies it to its place.</summary>
sealed class Painting(Action<SKCanvas> draw)
{
    volatile bool _isDrawn;

    /// <summary>Null if something went wrong.</summary>
    public SKBitmap? Map { get; private set; }

    public Exception? Mistake { get; private set; }

    public bool IsDrawn => _isDrawn;

    /// <summary>Whether the patch shows it.</summary>
    public bool IsInPlace { get; set; }

    /// <param name="rim">Empty pixels around it.</param>
    /// <param name="bleed">Pixels inside of the rim, before the picture's own box begins.</param>
    public void Draw(int width, int height, int rim, int bleed)
    {
        try
        {
            SKBitmap map = new(new SKImageInfo(width + rim * 2, height + rim * 2, SKColorType.Rgba8888, SKAlphaType.Premul));
            using SKCanvas canvas = new(map);
            canvas.Clear();
            canvas.ClipRect(new SKRect(rim, rim, rim + width, rim + height));
            canvas.Translate(rim + bleed, rim + bleed);
            draw(canvas);
            canvas.RestoreToCount(1);                      // a layer left open would be lost
            Map = map;
        }
        catch (Exception e)
        {
            Mistake = e;                                   // here it would end the program
        }
        _isDrawn = true;
    }
}
