using System.Numerics;
using System.Runtime.InteropServices;
using Clankdown.Desktop.Picture;
using Raylib_cs;

namespace Clankdown.Desktop.Interface;

/// <summary>A corner of a quad: its place in the picture, in the texture, and its colour.</summary>
readonly record struct Corner(float X, float Y, float U, float V, Vector4 Color);

/// <summary>Quads that are drawn one after the other, with one texture and inside one window.</summary>
sealed class Run
{
    public const int CornersOfQuad = 4;

    readonly List<Corner> _corners = [];

    public uint Texture { get; private set; }

    /// <summary>What cuts them off, in pixels; null: nothing.</summary>
    public Rectangle? Window { get; private set; }

    /// <summary>Drawn together with it.</summary>
    public Run? Next { get; set; }

    /// <summary>The place of its first quad among all quads of the picture.</summary>
    public int First { get; set; }

    public int Quads => _corners.Count / CornersOfQuad;

    public Span<Corner> Corners => CollectionsMarshal.AsSpan(_corners);

    /// <summary>Around all of them.</summary>
    public Area Area { get; private set; }

    public void Begin(uint texture, Rectangle? window)
    {
        (Texture, Window, Area) = (texture, window, Area.Nothing);
        _corners.Clear();
    }

    public void Add(Corner corner)
    {
        _corners.Add(corner);
        Area = Area.With(new Vector2(corner.X, corner.Y));
    }

    public Span<Corner> Quad(int index) => Corners.Slice(index * CornersOfQuad, CornersOfQuad);

    public bool Matches(uint texture, Rectangle? window) => Texture == texture && IsSame(Window, window);

    /// <summary>Compares two rectangles without allocating memory, as the library's own comparison would.</summary>
    public static bool IsSame(Rectangle? one, Rectangle? other) =>
        one is { } a && other is { } b ? a.X == b.X && a.Y == b.Y && a.Width == b.Width && a.Height == b.Height : one == null && other == null;
}
