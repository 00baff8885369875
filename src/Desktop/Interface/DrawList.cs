using System.Numerics;
using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop.Interface;

/// <summary>
/// The draw list of the interface: collects quads by depth, the deepest first (painter's algorithm), and detects what has changed since
/// the last frame. For alpha blending, colours are premultiplied; alpha 0 with colour left in it is additive.
/// </summary>
sealed class DrawList
{
    sealed class Sheet
    {
        public readonly List<DrawBatch> Runs = [];
        public int Used;
    }

    // Changes too small to be seen: movement in pixels, the same for soft glows, and a difference in brightness.
    const float SmallWay = 0.3f, SmallWayOfLight = 1.6f, SmallShade = 0.04f;

    readonly SortedDictionary<int, Sheet> _sheets = [];
    readonly List<DrawBatch> _runs = [];
    readonly List<(DrawBatch Run, int Quad, Painting Painting)> _unpainted = [];
    readonly List<Corner> _shown = [];
    int _shownTextures;
    Sheet? _sheet;

    public int Count { get; private set; }

    /// <summary>Whether nothing was left out.</summary>
    public bool IsWhole { get; private set; }

    /// <summary>The depth of all quads that follow.</summary>
    public int Depth
    {
        get;
        set
        {
            field = value;
            if (!_sheets.TryGetValue(value, out _sheet))
                _sheets[value] = _sheet = new();
        }
    }

    /// <summary>The clipping window of all following quads; null: none.</summary>
    public Area? Window { get; set; }

    /// <summary>Everything that was collected, in the order in which it is drawn.</summary>
    public IReadOnlyList<DrawBatch> Runs => _runs;

    public void Begin()
    {
        foreach (Sheet sheet in _sheets.Values)
            sheet.Used = 0;
        (Count, Depth, Window, IsWhole) = (0, 0, null, true);
        _unpainted.Clear();
    }

    /// <summary>The list is complete.</summary>
    public void End()
    {
        _runs.Clear();
        foreach (Sheet sheet in _sheets.Values)
            _runs.AddRange(sheet.Runs[..sheet.Used]);
    }

    /// <summary>Leaves out what is not uploaded yet, as the texture is undefined there.</summary>
    public void LeaveOutUnpainted()
    {
        foreach ((DrawBatch run, int quad, Painting painting) in _unpainted)
            if (!painting.IsInPlace)
            {
                run.Quad(quad).Clear();
                IsWhole = false;
            }
    }

    /// <summary>Whether anything has visibly changed since the last frame. Slow changes add up until they are visible.</summary>
    public bool HasChanged()
    {
        if (Textures() != _shownTextures || _shown.Count != Count * DrawBatch.CornersOfQuad)
            return true;

        int at = 0;
        foreach (DrawBatch run in _runs)
            foreach (ref readonly Corner corner in run.Corners)
            {
                if (!IsLike(corner, _shown[at]))
                    return true;
                at++;
            }
        return false;

        bool IsLike(in Corner now, in Corner shown)
        {
            float way = now.Color.W == 0 ? SmallWayOfLight : SmallWay;
            return now.U == shown.U && now.V == shown.V
                && Vector2.Distance(new(now.X, now.Y), new(shown.X, shown.Y)) < way
                && Vector4.LessThanAll(Vector4.Abs(now.Color - shown.Color), new(SmallShade));
        }
    }

    /// <summary>Keeps these quads, to compare the next frame with them.</summary>
    public void Remember()
    {
        _shownTextures = Textures();
        _shown.Clear();
        foreach (DrawBatch run in _runs)
            _shown.AddRange(run.Corners);
    }

    /// <summary>Adds a part of a patch, stretched to a box. The colour is blended from the top to the bottom.</summary>
    /// <param name="from">In pixels of the patch.</param>
    public void Add(in Matrix3x2 matrix, Patch patch, Rectangle to, Rectangle from, Vector4 top, Vector4 bottom)
    {
        DrawBatch run = RunOf(patch);
        float left = (patch.X + from.X) / patch.PageWidth, up = (patch.Y + from.Y) / patch.PageHeight;
        float right = left + from.Width / patch.PageWidth, down = up + from.Height / patch.PageHeight;
        Add(run, matrix, to.X, to.Y, left, up, top);
        Add(run, matrix, to.X, to.Y + to.Height, left, down, bottom);
        Add(run, matrix, to.X + to.Width, to.Y + to.Height, right, down, bottom);
        Add(run, matrix, to.X + to.Width, to.Y, right, up, top);
        Count++;
    }

    /// <summary>Adds a whole patch, with the corner of its image at x, y.</summary>
    public void AddWhole(in Matrix3x2 matrix, Patch patch, float x, float y, Vector4 top, Vector4 bottom) =>
        Add(matrix, patch, new(x - patch.Bleed, y - patch.Bleed, patch.Width, patch.Height), new(0, 0, patch.Width, patch.Height), top, bottom);

    /// <summary>Adds the part of a patch between four points, with the corner of its image at x, y.</summary>
    public void AddPiece(in Matrix3x2 matrix, Patch patch, float x, float y, ReadOnlySpan<Vector2> points, Vector4 color)
    {
        DrawBatch run = RunOf(patch);
        foreach (Vector2 point in points)
        {
            float u = (patch.X + point.X) / patch.PageWidth, v = (patch.Y + point.Y) / patch.PageHeight;
            Add(run, matrix, x - patch.Bleed + point.X, y - patch.Bleed + point.Y, u, v, color);
        }
        Count++;
    }

    /// <summary>A hash of which textures are drawn, how often, and how they are clipped.</summary>
    int Textures()
    {
        HashCode all = new();
        foreach (DrawBatch run in _runs)
            all.Add((run.Texture, run.Quads, run.Window?.Low.Y));
        return all.ToHashCode();
    }

    static void Add(DrawBatch run, in Matrix3x2 matrix, float x, float y, float u, float v, Vector4 color)
    {
        Vector2 at = Vector2.Transform(new Vector2(x, y), matrix);
        run.Add(new(at.X, at.Y, u, v, color));
    }

    DrawBatch RunOf(Patch patch)
    {
        DrawBatch run = RunOf(patch.Texture);
        if (!patch.Painting.IsInPlace)
            _unpainted.Add((run, run.Quads, patch.Painting));
        return run;
    }

    DrawBatch RunOf(uint texture)
    {
        Sheet sheet = _sheet!;
        if (sheet.Used > 0 && sheet.Runs[sheet.Used - 1].Matches(texture, Window))
            return sheet.Runs[sheet.Used - 1];
        if (sheet.Used == sheet.Runs.Count)
            sheet.Runs.Add(new());
        DrawBatch run = sheet.Runs[sheet.Used++];
        run.Begin(texture, Window);
        return run;
    }
}
