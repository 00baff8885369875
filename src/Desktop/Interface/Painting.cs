using System.Runtime.InteropServices;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>One picture on its way into the atlas: any thread draws it, then the atlas uploads it.</summary>
sealed unsafe class Painting
{
    readonly Action<SKCanvas> _draw;
    volatile bool _isDrawn;

    /// <summary>
    /// Allocates the memory in advance. Painters do not: on Linux some would take it from the heaps of other threads, which keep it.
    /// </summary>
    public Painting(int width, int height, Action<SKCanvas> draw)
    {
        _draw = draw;
        SKImageInfo size = new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        Map.InstallPixels(size, (nint)NativeMemory.Alloc((nuint)size.BytesSize), size.RowBytes, static (pixels, _) => NativeMemory.Free((void*)pixels));
    }

    /// <summary>The atlas disposes it.</summary>
    public SKBitmap Map { get; } = new();

    /// <summary>The error, if it could not be drawn.</summary>
    public Exception? Mistake { get; private set; }

    public bool IsDrawn => _isDrawn;

    /// <summary>Whether the atlas has it.</summary>
    public bool IsInPlace { get; set; }

    /// <param name="rim">Empty pixels around it.</param>
    /// <param name="bleed">Pixels inside of the rim, before the picture's own box begins.</param>
    public void Draw(int rim, int bleed)
    {
        try
        {
            using SKCanvas canvas = new(Map);
            canvas.Clear();
            canvas.ClipRect(new SKRect(rim, rim, Map.Width - rim, Map.Height - rim));
            canvas.Translate(rim + bleed, rim + bleed);
            _draw(canvas);
            canvas.RestoreToCount(1);                      // a layer left open would be lost
        }
        catch (Exception e)
        {
            Mistake = e;                                   // here it would end the program
        }
        _isDrawn = true;
    }
}
