using Raylib_cs;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>
/// Large textures that are filled with small pictures, shelf by shelf. Whoever adds a picture keeps its patch.
/// The pictures themselves are drawn together before they are needed, on all cores.
/// </summary>
sealed class Atlas : IDisposable
{
    sealed class Page(Texture2D texture)
    {
        public readonly Texture2D Texture = texture;
        public int X = 1, Y = 1, Shelf;
    }

    readonly record struct Job(Patch Patch, Action<SKCanvas> Draw);

    const int PageSize = 2048;

    readonly List<Page> _pages = [];
    readonly List<Job> _jobs = [];
    Exception? _mistake;

    public int Pages => _pages.Count;

    /// <summary>All that was added has been drawn.</summary>
    public bool IsFinished => _jobs.Count == 0;

    /// <summary>Makes room for a picture that <see cref="Finish"/> draws. The canvas begins at the corner of the picture's own box; any thread may draw.</summary>
    public Patch Add(int width, int height, int bleed, Action<SKCanvas> draw)
    {
        int w = Math.Max(1, width) + bleed * 2, h = Math.Max(1, height) + bleed * 2;
        (Page page, int x, int y) = Place(w, h);
        Patch patch = new(page.Texture.Id, page.Texture.Width, page.Texture.Height, x, y, w, h, bleed);
        _jobs.Add(new(patch, draw));
        return patch;
    }

    /// <summary>Draws what was added, and copies it to its places. What has not begun in this time stays empty until the next picture.</summary>
    public void Finish(TimeSpan time)
    {
        if (_jobs.Count == 0)
            return;
        SKBitmap[] maps = new SKBitmap[_jobs.Count];
        int drawn = SharedWork.Do(maps.Length, i => maps[i] = Draw(_jobs[i]), time);
        for (int i = 0; i < drawn; i++)
            Copy(maps[i], _jobs[i].Patch);
        _jobs.RemoveRange(0, drawn);
        if (Interlocked.Exchange(ref _mistake, null) is { } mistake)
            throw new InvalidDataException("A drawing cannot be drawn.", mistake);
    }

    /// <summary>Gives all pages back; every patch is void afterwards.</summary>
    public void Clear()
    {
        foreach (Page page in _pages)
            Raylib.UnloadTexture(page.Texture);
        _pages.Clear();
        _jobs.Clear();
    }

    public void Dispose() => Clear();

    void Copy(SKBitmap map, Patch patch)
    {
        Texture2D texture = _pages.Find(page => page.Texture.Id == patch.Texture)!.Texture;
        Raylib.UpdateTextureRec<byte>(texture, new Rectangle(patch.X, patch.Y, patch.Width, patch.Height), map.GetPixelSpan());
        map.Dispose();
    }

    SKBitmap Draw(Job job)
    {
        SKBitmap map = new(new SKImageInfo(job.Patch.Width, job.Patch.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using SKCanvas canvas = new(map);
        canvas.Clear();
        canvas.Translate(job.Patch.Bleed, job.Patch.Bleed);
        try
        {
            job.Draw(canvas);
        }
        catch (Exception e)
        {
            _mistake = e;
        }
        canvas.RestoreToCount(1);                          // a layer left open would be lost
        return map;
    }

    (Page Page, int X, int Y) Place(int width, int height)
    {
        foreach (Page page in _pages)
            if (Fit(page, width, height) is { } place)
                return (page, place.X, place.Y);
        Page fresh = new(Empty(Math.Max(PageSize, width + 2), Math.Max(PageSize, height + 2)));
        _pages.Add(fresh);
        (int x, int y) = Fit(fresh, width, height)!.Value;
        return (fresh, x, y);
    }

    /// <summary>The graphics card clears it by itself: to bring it 16 MB of nothing would take a tenth of a second.</summary>
    static unsafe Texture2D Empty(int width, int height)
    {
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
        uint canvas = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(canvas, texture.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.EnableFramebuffer(canvas);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableFramebuffer();
        Rlgl.UnloadFramebuffer(canvas);
        return texture;
    }

    static (int X, int Y)? Fit(Page page, int width, int height)
    {
        (int x, int y, int shelf) = page.X + width + 1 > page.Texture.Width ? (1, page.Y + page.Shelf + 1, 0) : (page.X, page.Y, page.Shelf);
        if (x + width + 1 > page.Texture.Width || y + height + 1 > page.Texture.Height)
            return null;
        (page.X, page.Y, page.Shelf) = (x + width + 1, y, Math.Max(shelf, height));
        return (x, y);
    }
}
