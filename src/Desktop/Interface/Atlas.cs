using System.Diagnostics;
using Raylib_cs;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>
/// Texture atlas: large textures that are filled with small images from the top. The images are drawn on other threads.
/// </summary>
/// <param name="isDry">Draws everything, but uploads nothing to the graphics card.</param>
sealed class Atlas(bool isDry = false) : IDisposable
{
    sealed class Page(Texture2D texture, bool isForLetters)
    {
        public readonly bool IsForLetters = isForLetters;
        public readonly Texture2D Texture = texture;
        readonly List<(int X, int Y)> _free = [(Rim, Rim)];     // the skyline: from each X to the next one, everything below Y is free

        /// <summary>Rows of pixels below all images.</summary>
        public int Free => Texture.Height - _free.Max(part => part.Y);

        /// <summary>Finds the highest free place for an image; null if there is none.</summary>
        public (int X, int Y)? Fit(int width, int height)
        {
            (width, height) = (width + Rim, height + Rim);
            int first = -1, top = Texture.Height - height + 1;
            for (int i = 0; i < _free.Count && _free[i].X + width <= Texture.Width; i++)
            {
                int y = Top(i, width);
                if (y < top)
                    (first, top) = (i, y);
            }
            if (first < 0)
                return null;

            int x = _free[first].X, end = x + width, next = first;
            while (next < _free.Count && _free[next].X < end)
                next++;
            int below = _free[next - 1].Y;
            _free.RemoveRange(first, next - first);
            if (end < (first < _free.Count ? _free[first].X : Texture.Width))
                _free.Insert(first, (end, below));
            _free.Insert(first, (x, top + height));
            return (x, top);
        }

        int Top(int first, int width)
        {
            int top = 0;
            for (int i = first; i < _free.Count && _free[i].X < _free[first].X + width; i++)
                top = Math.Max(top, _free[i].Y);
            return top;
        }
    }

    readonly record struct Order(Page Page, Patch Patch);

    const int PageWidth = 2048, PageHeight = 1024;         // a software driver takes 50 ms to create a page of twice the height
    const int Spare = 600;                                 // rows that a new screen may fill at once
    const int Letter = 96;                                 // pixels: images up to this size have pages of their own, to save changes of texture
    const int Rim = 1;                                     // empty pixels between images, as bilinear filtering reads beyond their edges

    readonly List<Page> _pages = [];
    readonly List<Order> _letters = [], _images = [];      // new since the last frame
    readonly List<Order> _open = [];                       // given to the painters, but not uploaded yet
    readonly Painters _painters = new();
    CountdownEvent? _unfinished;                           // counts down what the painters were given last
    long _began;                                           // when they were given it

    public int Pages => _pages.Count;

    /// <summary>How many images are not uploaded yet.</summary>
    public int Waiting => _letters.Count + _images.Count + _open.Count;

    /// <summary>Reserves room for an image, which <see cref="Finish"/> uploads later.</summary>
    /// <param name="bleed">Pixels around the image for glow and shadow.</param>
    /// <param name="draw">Runs on any thread. The origin is the corner of the image, inside of the bleed.</param>
    public Patch Add(int width, int height, int bleed, Action<SKCanvas> draw, bool isLetter = false)
    {
        int w = Math.Max(1, width) + bleed * 2, h = Math.Max(1, height) + bleed * 2;
        (Page page, int x, int y) = Place(w, h);
        Patch patch = new(new Painting(w + Rim * 2, h + Rim * 2, draw), page.Texture.Id, page.Texture.Width, page.Texture.Height, x, y, w, h, bleed);
        (isLetter ? _letters : _images).Add(new(page, patch));
        return patch;
    }

    /// <summary>Adds a new page before the last one is full, as the driver needs some milliseconds for it.</summary>
    public void MakeRoom()
    {
        List<Page> pages = _pages.FindAll(page => !page.IsForLetters);
        if (pages.Count > 0 && pages.TrueForAll(page => page.Free < Spare))
            AddPage(PageWidth, PageHeight, isForLetters: false);
    }

    /// <summary>Starts to draw new images, letters first, then the largest ones; false if there are none.</summary>
    public bool Begin()
    {
        if (_letters.Count + _images.Count == 0)
            return false;

        _began = Stopwatch.GetTimestamp();
        _unfinished = new(_letters.Count + _images.Count);
        var largestFirst = _images.OrderByDescending(order => order.Patch.Width * order.Patch.Height);
        _painters.Order(
            [.. _letters.Select(order => Work(order, _unfinished))],
            [.. largestFirst.Select(order => Work(order, _unfinished))]);
        _open.AddRange([.. _letters, .. _images]);
        _letters.Clear();
        _images.Clear();
        return true;
    }

    /// <summary>Uploads images that have been drawn; returns whether there were any.</summary>
    /// <param name="timeOut">How long to wait for new images, counted from <see cref="Begin"/>; null: for all of them. The rest is uploaded later.</param>
    public bool Finish(TimeSpan? timeOut)
    {
        if (timeOut is { } time)
        {
            TimeSpan left = time - Stopwatch.GetElapsedTime(_began);
            _unfinished?.Wait(left > TimeSpan.Zero ? left : TimeSpan.Zero);
        }
        else
        {
            _unfinished?.Wait();
        }
        _unfinished = null;
        int before = _open.Count;
        Exception? mistake = null;
        _open.RemoveAll(order =>
        {
            Painting painting = order.Patch.Painting;
            if (!painting.IsDrawn)
                return false;

            using SKBitmap map = painting.Map;
            mistake ??= painting.Mistake;
            if (painting.Mistake == null)
                Copy(map, order);
            return true;
        });
        if (mistake != null)
            throw new InvalidDataException("A drawing cannot be drawn.", mistake);
        return _open.Count < before;
    }

    /// <summary>Removes all images. One page for letters and one for larger images are kept, as new ones take time.</summary>
    public void Clear()
    {
        Page[] kept = [.. _pages.DistinctBy(page => page.IsForLetters)];
        GiveBack(_pages.Except(kept));
        _pages.Clear();
        _pages.AddRange(kept.Select(page => new Page(page.Texture, page.IsForLetters)));
        _letters.Clear();
        _images.Clear();
        _open.Clear();
        _unfinished = null;
        _painters.Clear();
    }

    public void Dispose()
    {
        Clear();
        GiveBack(_pages);
        _painters.Dispose();
    }

    void GiveBack(IEnumerable<Page> pages)
    {
        if (!isDry)
            foreach (Page page in pages)
                Raylib.UnloadTexture(page.Texture);
    }

    static Action Work(Order order, CountdownEvent left) => () =>
    {
        Patch patch = order.Patch;
        patch.Painting.Draw(Rim, patch.Bleed);
        left.Signal();
    };

    void Copy(SKBitmap map, Order order)
    {
        Patch patch = order.Patch;
        Rectangle place = new(patch.X - Rim, patch.Y - Rim, patch.Width + Rim * 2, patch.Height + Rim * 2);
        if (!isDry)
            Raylib.UpdateTextureRec<byte>(order.Page.Texture, place, map.GetPixelSpan());
        patch.Painting.IsInPlace = true;
    }

    (Page Page, int X, int Y) Place(int width, int height)
    {
        bool isLetter = width <= Letter && height <= Letter;
        foreach (Page page in _pages)
            if (page.IsForLetters == isLetter && page.Fit(width, height) is { } place)
                return (page, place.X, place.Y);
        int usualWidth = isLetter ? PageHeight : PageWidth;
        Page fresh = AddPage(Math.Max(usualWidth, width + Rim * 2), Math.Max(PageHeight, height + Rim * 2), isLetter);
        (int x, int y) = fresh.Fit(width, height)!.Value;
        return (fresh, x, y);
    }

    Page AddPage(int width, int height, bool isForLetters)
    {
        Page page = new(Empty(width, height), isForLetters);
        _pages.Add(page);
        return page;
    }

    /// <summary>Creates a texture with undefined content: only what images cover is ever read.</summary>
    unsafe Texture2D Empty(int width, int height)
    {
        if (isDry)
            return new() { Width = width, Height = height };

        Texture2D texture = new()
        {
            Id = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1),
            Width = width,
            Height = height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        };
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
        return texture;
    }
}

/// <summary>An image in a page of the atlas. The bleed is the room for glow and shadow around it, in pixels.</summary>
sealed record Patch(Painting Painting, uint Texture, int PageWidth, int PageHeight, int X, int Y, int Width, int Height, int Bleed);
