using System.Numerics;
using Clankdown.Desktop.Picture;

namespace Clankdown.Desktop.Interface;

/// <summary>
/// Finds out what moves in the interface, and cannot be cached. Whatever lies over something that moves has to be drawn after it, so it counts, too.
/// </summary>
sealed class Movers
{
    const int Most = 100;           // quads: where more begin to move at once, a whole page does
    const int Patience = 3;         // pictures in which nothing else has begun to move
    static readonly Vector2 Room = new(12);     // pixels around what moves: there it may go without being looked at again

    readonly List<Area?> _reaches = [];     // by quad; null: it stands still
    readonly List<bool> _isMoving = [];
    readonly List<Area> _areas = [];
    bool _wasWhole;
    int _calm;

    /// <summary>Whether that is known by now. Until then everything may move.</summary>
    public bool AreKnown => _calm >= Patience;

    /// <summary>Whether that is so since this picture.</summary>
    public bool AreNew => _calm == Patience;

    /// <summary>How many pixels of the picture do not move.</summary>
    public float Standing { get; private set; }

    public bool Has(int quad) => _isMoving[quad];

    /// <summary>Compares with the next picture.</summary>
    /// <param name="isWhole">Nothing is missing in it.</param>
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

    /// <summary>Returns how many quads have started to move, or left their place.</summary>
    int Look(DrawList quads)
    {
        int begun = 0;
        foreach (DrawBatch run in quads.Runs)
            for (int quad = 0; quad < run.Quads; quad++)
                if (quads.HasMoved(run, quad) && _reaches[run.First + quad]?.Holds(AreaOf(run.Quad(quad))) != true)
                {
                    _reaches[run.First + quad] = ReachOf(run.Quad(quad));
                    begun++;
                }
        return begun;
    }

    /// <summary>What is turned will go on turning.</summary>
    static Area ReachOf(ReadOnlySpan<Corner> quad)
    {
        Area area = AreaOf(quad);
        bool isTurned = quad[0].X != quad[1].X;
        return (isTurned ? new Area(area.Middle, area.Middle).Wider(new(Vector2.Distance(area.Middle, new(quad[0].X, quad[0].Y)))) : area).Wider(Room);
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
            Area window = run.Window is { } cut ? screen.Within(new(new(cut.X, cut.Y), new(cut.X + cut.Width, cut.Y + cut.Height))) : screen;
            for (int quad = 0; quad < run.Quads; quad++)
            {
                Area? reach = _reaches[run.First + quad];
                Area area = (reach ?? AreaOf(run.Quad(quad))).Within(window);
                bool isMoving = reach != null || _areas.Exists(area.Touches);
                _isMoving.Add(isMoving);
                if (!isMoving)
                    Standing += area.Size;
                else if (area.Size > 0 && !_areas.Exists(other => other.Holds(area)))
                    _areas.Add(area);
            }
        }
    }
}
