using System.Diagnostics;
using Raylib_cs;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>
/// Large textures that are filled with small pictures, shelf by shelf. Whoever adds a picture keeps its patch.
/// The pictures themselves are drawn together before they are needed, on all cores.
/// </summary>
/// <param name="isDry">Draws all the same, but brings nothing to the graphics card.</param>
sealed class Atlas(bool isDry = false) : IDisposable
{
    sealed class Page(Texture2D texture, bool isForLetters)
    {
        public readonly bool IsForLetters = isForLetters;
        public readonly Texture2D Texture = texture;
        public int X = Rim, Y = Rim, Shelf;
    }

    readonly record struct Job(Patch Patch, Action<SKCanvas> Draw);

    const int PageWidth = 2048, PageHeight = 1024;         // twice as high a page takes a driver without a graphics card a twentieth of a second to make
    const int Letter = 96;                                 // so small pictures have pages of their own: each change of texture costs time
    const int Rim = 1;                                     // empty pixels around each picture, which neighbours share: the card mixes them in at its edges

    readonly List<Page> _pages = [];
    readonly List<Job> _letters = [], _pictures = [];
    Exception? _mistake;

    public int Pages => _pages.Count;

    /// <summary>How many pictures <see cref="Finish"/> has still to draw.</summary>
    public int Waiting => _letters.Count + _pictures.Count;

    /// <summary>Makes room for a picture that <see cref="Finish"/> draws. The canvas begins at the corner of the picture's own box; any thread may draw.</summary>
    public Patch Add(int width, int height, int bleed, Action<SKCanvas> draw, bool isLetter = false)
    {
        int w = Math.Max(1, width) + bleed * 2, h = Math.Max(1, height) + bleed * 2;
        (Page page, int x, int y) = Place(w, h);
        Patch patch = new(page.Texture.Id, page.Texture.Width, page.Texture.Height, x, y, w, h, bleed);
        (isLetter ? _letters : _pictures).Add(new(patch, draw));
        return patch;
    }

    /// <summary>Draws what was added, and copies it to its places: all letters, or texts would have holes, and then pictures.
    /// Those that have not begun in this time stay empty until the next time.</summary>
    public void Finish(TimeSpan time)
    {
        long start = Stopwatch.GetTimestamp();
        Work(_letters, TimeSpan.MaxValue);
        Work(_pictures, time - Stopwatch.GetElapsedTime(start));
        if (Interlocked.Exchange(ref _mistake, null) is { } mistake)
            throw new InvalidDataException("A drawing cannot be drawn.", mistake);
    }

    /// <summary>Gives all pages back; every patch is void afterwards.</summary>
    public void Clear()
    {
        if (!isDry)
            foreach (Page page in _pages)
                Raylib.UnloadTexture(page.Texture);
        _pages.Clear();
        _letters.Clear();
        _pictures.Clear();
    }

    public void Dispose() => Clear();

    void Work(List<Job> jobs, TimeSpan time)
    {
        if (jobs.Count == 0)
            return;
        SKBitmap?[] maps = new SKBitmap?[jobs.Count];
        int drawn = SharedWork.Do(maps.Length, i => maps[i] = Draw(jobs[i]), time);
        for (int i = 0; i < drawn; i++)
            if (maps[i] is { } map)
                Copy(map, jobs[i].Patch);
        jobs.RemoveRange(0, drawn);
    }

    void Copy(SKBitmap map, Patch patch)
    {
        Texture2D texture = _pages.Find(page => page.Texture.Id == patch.Texture)!.Texture;
        if (!isDry)
            Raylib.UpdateTextureRec<byte>(texture, new Rectangle(patch.X - Rim, patch.Y - Rim, patch.Width + Rim * 2, patch.Height + Rim * 2), map.GetPixelSpan());
        map.Dispose();
    }

    /// <summary>Draws one picture, on any thread. Finish reports what went wrong: here it would end the program.</summary>
    SKBitmap? Draw(Job job)
    {
        SKBitmap? map = null;
        try
        {
            map = new(new SKImageInfo(job.Patch.Width + Rim * 2, job.Patch.Height + Rim * 2, SKColorType.Rgba8888, SKAlphaType.Premul));
            using SKCanvas canvas = new(map);
            canvas.Clear();
            canvas.ClipRect(new SKRect(Rim, Rim, Rim + job.Patch.Width, Rim + job.Patch.Height));
            canvas.Translate(Rim + job.Patch.Bleed, Rim + job.Patch.Bleed);
            job.Draw(canvas);
            canvas.RestoreToCount(1);                      // a layer left open would be lost
        }
        catch (Exception e)
        {
            _mistake = e;
        }
        return map;
    }

    (Page Page, int X, int Y) Place(int width, int height)
    {
        bool isLetter = width <= Letter && height <= Letter;
        foreach (Page page in _pages)
            if (page.IsForLetters == isLetter && Fit(page, width, height) is { } place)
                return (page, place.X, place.Y);
        Page fresh = new(Empty(Math.Max(isLetter ? PageHeight : PageWidth, width + Rim * 2), Math.Max(PageHeight, height + Rim * 2)), isLetter);
        _pages.Add(fresh);
        (int x, int y) = Fit(fresh, width, height)!.Value;
        return (fresh, x, y);
    }

    /// <summary>Makes a texture without clearing it: only what pictures cover is ever read.</summary>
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

    static (int X, int Y)? Fit(Page page, int width, int height)
    {
        (int x, int y, int shelf) = page.X + width + Rim > page.Texture.Width ? (Rim, page.Y + page.Shelf + Rim, 0) : (page.X, page.Y, page.Shelf);
        if (x + width + Rim > page.Texture.Width || y + height + Rim > page.Texture.Height)
            return null;
        (page.X, page.Y, page.Shelf) = (x + width + Rim, y, Math.Max(shelf, height));
        return (x, y);
    }
}
