using System.Runtime.InteropServices;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>One image on its way into the atlas: any thread draws it, then the atlas uploads it.</summary>
sealed unsafe class Painting
{
    readonly Action<SKCanvas> _draw;
    volatile bool _isDrawn;

    /// <summary>Allocates the memory here rather than on the painters' threads: on Linux each thread has a heap of its own, which keeps freed memory.</summary>
    public Painting(int width, int height, Action<SKCanvas> draw)
    {
        _draw = draw;
        SKImageInfo size = new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        nint memory = (nint)NativeMemory.Alloc((nuint)size.BytesSize);
        Map.InstallPixels(size, memory, size.RowBytes, static (pixels, _) => NativeMemory.Free((void*)pixels));
    }

    /// <summary>The pixels. The atlas disposes them.</summary>
    public SKBitmap Map { get; } = new();

    /// <summary>The error, if it could not be drawn.</summary>
    public Exception? Mistake { get; private set; }

    public bool IsDrawn => _isDrawn;

    /// <summary>Whether the atlas has uploaded it.</summary>
    public bool IsInPlace { get; set; }

    /// <param name="rim">Empty pixels around it.</param>
    /// <param name="bleed">Pixels inside of the rim, before the image's own box begins.</param>
    public void Draw(int rim, int bleed)
    {
        try
        {
            using SKCanvas canvas = new(Map);
            canvas.Clear();
            canvas.ClipRect(new SKRect(rim, rim, Map.Width - rim, Map.Height - rim));
            canvas.Translate(rim + bleed, rim + bleed);
            _draw(canvas);
            canvas.RestoreToCount(1);                      // draws layers that were left open
        }
        catch (Exception e)
        {
            Mistake = e;                                   // an exception on this thread would end the program
        }
        _isDrawn = true;
    }
}
