using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Clankdown.Desktop.Interface;

/// <summary>
/// Gathers the picture's quads by depth and sends them to the graphics card, the deepest first.
/// Colours are premultiplied; alpha 0 with colour left in it adds light.
/// </summary>
sealed class Quads
{
    readonly record struct Corner(float X, float Y, float U, float V, Vector4 Color)
    {
        public bool IsLike(in Corner other) => U == other.U && V == other.V && MathF.Abs(X - other.X) < SmallWay && MathF.Abs(Y - other.Y) < SmallWay
            && Vector4.LessThanAll(Vector4.Abs(Color - other.Color), new(SmallShade));
    }

    /// <summary>What is drawn with one texture inside one window, in pixels.</summary>
    sealed class Run
    {
        public uint Texture;
        public Rectangle? Window;
        public readonly List<Corner> Corners = [];
        public Vector2 Low, High;                          // around all corners
        public Run? Next;                                  // drawn together with it

        public bool Touches(Run other) => Low.X < other.High.X && other.Low.X < High.X && Low.Y < other.High.Y && other.Low.Y < High.Y;

        public bool Matches(uint texture, Rectangle? window) => Texture == texture && IsSame(Window, window);
    }

    sealed class Sheet
    {
        public readonly List<Run> Runs = [];
        public int Used;
    }

    const int QuadMode = 7;                                // of the library's direct mode
    const int Corners = 4;
    const float SmallWay = 0.3f, SmallShade = 0.04f;       // pixels; of full light

    readonly SortedDictionary<int, Sheet> _sheets = [];
    readonly List<(Run First, Run Last)> _strokes = [];
    readonly List<(Run Run, int Corner, Painting Painting)> _unpainted = [];
    readonly List<Corner> _shown = [];
    int _shownTextures;
    Sheet? _sheet;

    public int Count { get; private set; }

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

    /// <summary>What cuts off all quads that follow; null: nothing.</summary>
    public Rectangle? Window { get; set; }

    public void Begin()
    {
        foreach (Sheet sheet in _sheets.Values)
            sheet.Used = 0;
        (Count, Depth, Window) = (0, 0, null);
        _unpainted.Clear();
    }

    /// <summary>Leaves out what is not painted yet: nobody knows what its texture shows there.</summary>
    public void LeaveOutUnpainted()
    {
        foreach ((Run run, int corner, Painting painting) in _unpainted)
            if (!painting.IsInPlace)
                CollectionsMarshal.AsSpan(run.Corners).Slice(corner, Corners).Clear();
    }

    /// <summary>Whether anybody would notice what has changed since the last picture. What glows or grows slowly does so in small steps.</summary>
    public bool IsNews()
    {
        if (Textures() != _shownTextures)
            return true;
        ReadOnlySpan<Corner> shown = CollectionsMarshal.AsSpan(_shown);
        foreach (Sheet sheet in _sheets.Values)
            foreach (Run run in CollectionsMarshal.AsSpan(sheet.Runs)[..sheet.Used])
            {
                foreach (ref readonly Corner corner in CollectionsMarshal.AsSpan(run.Corners))
                {
                    if (shown.IsEmpty || !corner.IsLike(shown[0]))
                        return true;
                    shown = shown[1..];
                }
            }
        return false;
    }

    /// <summary>Tells which textures are drawn, how much of each, and where they are cut off.</summary>
    int Textures()
    {
        HashCode all = new();
        foreach (Sheet sheet in _sheets.Values)
            foreach (Run run in CollectionsMarshal.AsSpan(sheet.Runs)[..sheet.Used])
                all.Add((run.Texture, run.Corners.Count, run.Window?.Y));
        return all.ToHashCode();
    }

    /// <summary>These are in the picture now.</summary>
    public void Remember()
    {
        _shownTextures = Textures();
        _shown.Clear();
        foreach (Sheet sheet in _sheets.Values)
            foreach (Run run in CollectionsMarshal.AsSpan(sheet.Runs)[..sheet.Used])
                _shown.AddRange(run.Corners);
    }

    public void Send()
    {
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();                     // mirrored quads turn the other way round
        Rlgl.DisableDepthTest();
        Gather();
        Rectangle? window = null;
        foreach ((Run first, _) in _strokes)
        {
            if (first.Window is { } next && !IsSame(next, window))
                Raylib.BeginScissorMode((int)next.X, (int)next.Y, (int)next.Width, (int)next.Height);
            else if (first.Window == null && window != null)
                Raylib.EndScissorMode();
            window = first.Window;
            for (Run? run = first; run != null; run = run.Next)
                Send(run);
        }
        if (window != null)
            Raylib.EndScissorMode();
        Raylib.EndBlendMode();
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>
    /// Each change of texture costs as much as a hundred quads. So what lies beside all that was drawn since its own texture was in use is drawn with that.
    /// </summary>
    void Gather()
    {
        _strokes.Clear();
        foreach (Sheet sheet in _sheets.Values)
            foreach (Run run in CollectionsMarshal.AsSpan(sheet.Runs)[..sheet.Used])
            {
                run.Next = null;
                int place = PlaceFor(run);
                if (place < 0)
                    _strokes.Add((run, run));
                else
                    _strokes[place] = (_strokes[place].First, _strokes[place].Last.Next = run);
            }
    }

    int PlaceFor(Run run)
    {
        for (int i = _strokes.Count - 1; i >= 0; i--)
        {
            if (_strokes[i].First.Matches(run.Texture, run.Window))
                return i;
            for (Run? drawn = _strokes[i].First; drawn != null; drawn = drawn.Next)
                if (drawn.Touches(run))
                    return -1;
        }
        return -1;
    }

    static void Send(Run run)
    {
        Rlgl.SetTexture(run.Texture);
        Rlgl.Begin(QuadMode);
        foreach (ref readonly Corner corner in CollectionsMarshal.AsSpan(run.Corners))
        {
            Rlgl.Color4f(corner.Color.X, corner.Color.Y, corner.Color.Z, corner.Color.W);
            Rlgl.TexCoord2f(corner.U, corner.V);
            Rlgl.Vertex2f(corner.X, corner.Y);
        }
        Rlgl.End();
        Rlgl.SetTexture(0);
    }

    /// <summary>A part of a patch, in its pixels, onto a box; the upper and lower edge may differ in colour.</summary>
    public void Add(in Matrix3x2 matrix, Patch patch, Box to, Box from, Vector4 top, Vector4 bottom)
    {
        Run run = RunOf(patch);
        float left = (patch.X + from.X) / patch.PageWidth, up = (patch.Y + from.Y) / patch.PageHeight;
        float right = left + from.Width / patch.PageWidth, down = up + from.Height / patch.PageHeight;
        Add(run, matrix, to.X, to.Y, left, up, top);
        Add(run, matrix, to.X, to.Y + to.Height, left, down, bottom);
        Add(run, matrix, to.X + to.Width, to.Y + to.Height, right, down, bottom);
        Add(run, matrix, to.X + to.Width, to.Y, right, up, top);
        Count++;
    }

    /// <summary>The whole patch with the corner of its own box at x, y.</summary>
    public void AddWhole(in Matrix3x2 matrix, Patch patch, float x, float y, Vector4 top, Vector4 bottom) =>
        Add(matrix, patch, new(x - patch.Bleed, y - patch.Bleed, patch.Width, patch.Height), new(0, 0, patch.Width, patch.Height), top, bottom);

    /// <summary>A corner-to-corner piece of a patch between four of its points; the box's place is x, y.</summary>
    public void AddPiece(in Matrix3x2 matrix, Patch patch, float x, float y, ReadOnlySpan<Vector2> points, Vector4 color)
    {
        Run run = RunOf(patch);
        foreach (Vector2 point in points)
            Add(run, matrix, x - patch.Bleed + point.X, y - patch.Bleed + point.Y, (patch.X + point.X) / patch.PageWidth, (patch.Y + point.Y) / patch.PageHeight, color);
        Count++;
    }

    static void Add(Run run, in Matrix3x2 matrix, float x, float y, float u, float v, Vector4 color)
    {
        Vector2 at = Vector2.Transform(new Vector2(x, y), matrix);
        run.Corners.Add(new(at.X, at.Y, u, v, color));
        (run.Low, run.High) = (Vector2.Min(run.Low, at), Vector2.Max(run.High, at));
    }

    /// <summary>Compares two rectangles without allocating memory, as the library's own comparison would.</summary>
    static bool IsSame(Rectangle? one, Rectangle? other) =>
        one is { } a && other is { } b ? a.X == b.X && a.Y == b.Y && a.Width == b.Width && a.Height == b.Height : one == null && other == null;

    Run RunOf(Patch patch)
    {
        Run run = RunOf(patch.Texture);
        if (!patch.Painting.IsInPlace)
            _unpainted.Add((run, run.Corners.Count, patch.Painting));
        return run;
    }

    Run RunOf(uint texture)
    {
        Sheet sheet = _sheet!;
        if (sheet.Used > 0 && sheet.Runs[sheet.Used - 1] is var last && last.Matches(texture, Window))
            return last;
        if (sheet.Used == sheet.Runs.Count)
            sheet.Runs.Add(new());
        Run run = sheet.Runs[sheet.Used++];
        (run.Texture, run.Window, run.Low, run.High) = (texture, Window, new(float.MaxValue), new(float.MinValue));
        run.Corners.Clear();
        return run;
    }
}
