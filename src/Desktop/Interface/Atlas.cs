using Raylib_cs;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>Large textures that are filled with small pictures, shelf by shelf. Whoever adds a picture keeps its patch.</summary>
sealed class Atlas : IDisposable
{
    sealed class Page
    {
        public Texture2D Texture;
        public int X = 1, Y = 1, Shelf;
    }

    const int PageSize = 2048;

    readonly List<Page> _pages = [];

    /// <summary>Draws a picture and copies it to a page. The canvas begins at the corner of the picture's own box.</summary>
    public Patch Add(int width, int height, int bleed, Action<SKCanvas> draw)
    {
        int w = Math.Max(1, width) + bleed * 2, h = Math.Max(1, height) + bleed * 2;
        using SKBitmap map = new(new SKImageInfo(w, h, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (SKCanvas canvas = new(map))
        {
            canvas.Clear();
            canvas.Translate(bleed, bleed);
            draw(canvas);
            canvas.RestoreToCount(1);                      // a layer left open would be lost
        }
        (Page page, int x, int y) = Place(w, h);
        Raylib.UpdateTextureRec<byte>(page.Texture, new Rectangle(x, y, w, h), map.GetPixelSpan());
        return new Patch(page.Texture.Id, PageSize, x, y, w, h, bleed);
    }

    /// <summary>Gives all pages back; every patch is void afterwards.</summary>
    public void Clear()
    {
        foreach (Page page in _pages)
            Raylib.UnloadTexture(page.Texture);
        _pages.Clear();
    }

    public void Dispose() => Clear();

    (Page Page, int X, int Y) Place(int width, int height)
    {
        if (width + 2 > PageSize || height + 2 > PageSize)
            throw new InvalidOperationException($"A picture of {width}x{height} does not fit a page of the atlas.");
        foreach (Page page in _pages)
            if (Fit(page, width, height) is { } place)
                return (page, place.X, place.Y);
        using SKBitmap empty = new(new SKImageInfo(PageSize, PageSize, SKColorType.Rgba8888, SKAlphaType.Premul));
        empty.Erase(SKColors.Transparent);
        Page fresh = new() { Texture = Gpu.Upload(empty) };
        _pages.Add(fresh);
        (int x, int y) = Fit(fresh, width, height)!.Value;
        return (fresh, x, y);
    }

    static (int X, int Y)? Fit(Page page, int width, int height)
    {
        if (page.X + width + 1 > PageSize)
            (page.X, page.Y, page.Shelf) = (1, page.Y + page.Shelf + 1, 0);
        if (page.Y + height + 1 > PageSize)
            return null;
        (int X, int Y) place = (page.X, page.Y);
        page.X += width + 1;
        page.Shelf = Math.Max(page.Shelf, height);
        return place;
    }
}
