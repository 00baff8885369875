using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>
/// Finds out which quads of the interface move and cannot be cached. A quad that covers a moving one has to be drawn after it, so it counts as moving, too.
/// </summary>
sealed class Movers
{
    const int Most = 100;           // quads that begin to move at once: then the whole page is moving
    const int Patience = 3;         // frames in which no other quad has begun to move
    static readonly Vector2 Room = new(12);     // pixels that a moving quad may go on before its reach is measured again

    readonly List<Area?> _reaches = [];     // the area in which each quad moves; null: it stands still
    readonly List<bool> _isMoving = [];
    readonly List<Area> _areas = [];
    bool _wasWhole;
    int _calm;

    /// <summary>Whether it is known by now which quads move.</summary>
    public bool AreKnown => _calm >= Patience;

    /// <summary>Whether it is known since this frame.</summary>
    public bool AreNew => _calm == Patience;

    /// <summary>The total area of the quads that do not move, in pixels.</summary>
    public float Standing { get; private set; }

    public bool Has(int quad) => _isMoving[quad];

    /// <summary>Compares the new frame with the last one.</summary>
    /// <param name="isWhole">Whether nothing is missing in the new frame.</param>
    public void Follow(DrawList quads, Area screen, bool isWhole)
    {
        bool isComparable = isWhole && _wasWhole && _reaches.Count == quads.Count && quads.HasSameParts();
        _wasWhole = isWhole;
        int begun = isComparable ? Look(quads) : Most;
        _calm = begun == 0 ? _calm + 1 : 0;
        if (begun >= Most)
        {
            _reaches.Clear();
            _reaches.AddRange(Enumerable.Repeat<Area?>(null, quads.Count));
        }
        if (AreNew)
            Sort(quads, screen);
    }

    /// <summary>Returns how many quads have begun to move, or have left their known reach.</summary>
    int Look(DrawList quads)
    {
        int begun = 0;
        foreach (DrawBatch run in quads.Runs)
            for (int quad = 0; quad < run.Quads; quad++)
            {
                if (!quads.HasMoved(run, quad))
                    continue;
                bool isInReach = _reaches[run.First + quad]?.Holds(AreaOf(run.Quad(quad))) == true;
                if (isInReach)
                    continue;
                _reaches[run.First + quad] = ReachOf(run.Quad(quad));
                begun++;
            }
        return begun;
    }

    /// <summary>The area in which a quad will probably move. One that is rotated will go on turning.</summary>
    static Area ReachOf(ReadOnlySpan<Corner> quad)
    {
        Area area = AreaOf(quad);
        bool isRotated = quad[0].X != quad[1].X;
        if (isRotated)
        {
            float radius = Vector2.Distance(area.Middle, new(quad[0].X, quad[0].Y));
            area = new Area(area.Middle, area.Middle).Wider(new(radius));
        }
        return area.Wider(Room);
    }

    static Area AreaOf(ReadOnlySpan<Corner> quad)
    {
        Area area = Area.Nothing;
        foreach (ref readonly Corner corner in quad)
            area = area.With(new Vector2(corner.X, corner.Y));
        return area;
    }

    void Sort(DrawList quads, Area screen)
    {
        _isMoving.Clear();
        _areas.Clear();
        Standing = 0;
        foreach (DrawBatch run in quads.Runs)
        {
            Area window = run.Window is { } cut ? screen.Within(cut) : screen;
            for (int quad = 0; quad < run.Quads; quad++)
            {
                Area? reach = _reaches[run.First + quad];
                Area area = (reach ?? AreaOf(run.Quad(quad))).Within(window);
                bool isMoving = reach != null || _areas.Exists(area.Touches);
                _isMoving.Add(isMoving);
                if (!isMoving)
                    Standing += area.Surface;
                else if (area.Surface > 0 && !_areas.Exists(other => other.Holds(area)))
                    _areas.Add(area);
            }
        }
    }
}
