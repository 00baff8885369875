using System.Numerics;
using System.Runtime.InteropServices;
using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>A vertex of a quad: position, texture coordinates and colour.</summary>
readonly record struct Corner(float X, float Y, float U, float V, Vector4 Color);

/// <summary>A batch: quads that are drawn in one call, with one texture and one clipping window.</summary>
sealed class DrawBatch
{
    public const int CornersOfQuad = 4;

    readonly List<Corner> _corners = [];

    public uint Texture { get; private set; }

    /// <summary>The clipping window in pixels; null: none.</summary>
    public Area? Window { get; private set; }

    /// <summary>The next batch with the same texture and window, which is drawn right after it.</summary>
    public DrawBatch? Next { get; set; }

    public int Quads => _corners.Count / CornersOfQuad;

    public Span<Corner> Corners => CollectionsMarshal.AsSpan(_corners);

    /// <summary>The bounding box of all of them.</summary>
    public Area Area { get; private set; }

    public void Begin(uint texture, Area? window)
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

    public bool Matches(uint texture, Area? window) => Texture == texture && Window == window;
}
