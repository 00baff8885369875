using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A glyph: a letter at one weight and size, as the pen's lines, and its width.</summary>
public sealed class LetterShape
{
    const int CornerSteps = 8;
    const float Chamfer = 0.72f, Roundness = 0.60f;      // a little squarer than a circle
    const float SlopedReach = 1.3f;                      // sloped ends are lengthened by this, then cut level
    const float AccentPen = 0.12f, AccentWidth = 0.5f, AccentHeight = 0.92f;

    readonly FontWeight _weight;
    readonly List<PenStroke> _strokes = [];

    internal LetterShape(Letter letter, FontWeight weight, float size, bool whole)
    {
        _weight = weight;
        LetterGrid grid = new(weight, size, whole);
        foreach (Stroke stroke in letter.Strokes)
            Draw(stroke, grid.X, grid.Y, grid.Pen, grid.Thick, grid.UnitSize);
        if (letter.Accent is { } accent)
            Draw(accent, grid, size, whole);
        Width = grid.X(letter.Right) + grid.Pen / 2;
    }

    public IReadOnlyList<PenStroke> Strokes => _strokes;

    public float Width { get; }

    void Draw(Accent accent, LetterGrid grid, float size, bool whole)
    {
        float gap = MathF.Max(1.4f, (accent.OnCapital ? 0.068f : 0.085f) * size);
        float foot = accent.Below ? 0 : (accent.OnCapital ? grid.CapitalHeight : grid.SmallHeight) + grid.Thick / 2 + gap;
        if (whole && !accent.Below)
            foot = MathF.Round(foot - grid.Thick / 2) + grid.Thick / 2;
        float middle = grid.X(0) + accent.Middle * grid.UnitSize, pen = MathF.Min(grid.Pen, AccentPen * size);
        foreach (Stroke stroke in accent.Strokes)
            Draw(stroke, x => middle + x * grid.UnitSize, y => foot + y * grid.UnitSize * AccentHeight,
                pen, MathF.Min(grid.Thick, pen), grid.UnitSize * AccentWidth);
    }

    void Draw(Stroke stroke, Func<float, float> mapX, Func<float, float> mapY, float pen, float thick, float unit)
    {
        float squeeze = thick / pen;
        Vector2[] points = [.. stroke.Points.Select(p => new Vector2(mapX(p.X), mapY(p.Y) / squeeze))];
        if (stroke.Dot)
        {
            _strokes.Add(Dot(points[0] with { Y = points[0].Y * squeeze }, pen, thick, squeeze));
            return;
        }
        bool sloped = false;
        for (int i = 1; i < points.Length; i++)
            sloped |= IsSloped(points[i] - points[i - 1]);
        Vector4? cut = null;
        if (sloped || stroke.Narrow)
        {
            float aside = stroke.Narrow ? pen / 2 : float.PositiveInfinity;
            cut = new(points.Min(p => p.X) - aside, points.Min(p => p.Y) * squeeze - thick / 2,
                points.Max(p => p.X) + aside, points.Max(p => p.Y) * squeeze + thick / 2);
        }
        Vector2[] line = [.. points];
        if (!stroke.Closed && !stroke.Points[0].Cut)
            line[0] = Lengthen(points[1], points[0], pen);
        if (!stroke.Closed && !stroke.Points[^1].Cut)
            line[^1] = Lengthen(points[^2], points[^1], pen);
        _strokes.Add(new(Bend(stroke, line, unit), stroke.Closed, pen, squeeze, cut));
    }

    static PenStroke Dot(Vector2 at, float pen, float thick, float squeeze)
    {
        float side = pen * 1.08f, foot = at.Y - thick / 2, height = side * MathF.Max(squeeze, 0.9f);
        return new([new(at.X, foot), new(at.X, foot + height)], false, side, 1, null);
    }

    static bool IsSloped(Vector2 way) => MathF.Abs(way.X) > 0.01f && MathF.Abs(way.Y) > 0.01f;

    static Vector2 Lengthen(Vector2 from, Vector2 end, float pen)
    {
        Vector2 way = end - from;
        if (way.Length() < 0.001f)
            return end;
        float more = IsSloped(way) ? pen * SlopedReach : pen / 2;
        return end + Vector2.Normalize(way) * more;
    }

    /// <summary>Rounds the line's corners, as far as there is room for it.</summary>
    Vector2[] Bend(Stroke stroke, Vector2[] line, float unit)
    {
        int count = line.Length;
        List<Vector2> bent = [];
        for (int i = 0; i < count; i++)
        {
            float radius = stroke.Points[i].Radius;
            if (radius == 0 || !stroke.Closed && (i == 0 || i == count - 1))
            {
                bent.Add(line[i]);
                continue;
            }
            int before = (i + count - 1) % count, after = (i + 1) % count;
            if (radius < 0)
                radius = _weight.Radius;
            radius = MathF.Min(radius * unit, MathF.Min(Room(i, before), Room(i, after)));
            Corner(bent, line[i], Toward(line[i], line[before], radius), Toward(line[i], line[after], radius));
        }
        return [.. bent];

        float Room(int corner, int next)
        {
            bool shared = stroke.Points[next].Radius != 0 && (stroke.Closed || next != 0 && next != count - 1);
            return Vector2.Distance(line[corner], line[next]) * (shared ? 0.5f : 0.96f);
        }
    }

    void Corner(List<Vector2> bent, Vector2 corner, Vector2 start, Vector2 end)
    {
        if (_weight.Chamfer)
        {
            bent.AddRange([start, Vector2.Lerp(corner, start, Chamfer), Vector2.Lerp(corner, end, Chamfer), end]);
            return;
        }
        Vector2 first = Vector2.Lerp(start, corner, Roundness), second = Vector2.Lerp(end, corner, Roundness);
        for (int i = 0; i <= CornerSteps; i++)
        {
            float t = i / (float)CornerSteps, u = 1 - t;
            bent.Add(u * u * u * start + 3 * u * u * t * first + 3 * u * t * t * second + t * t * t * end);
        }
    }

    static Vector2 Toward(Vector2 from, Vector2 to, float way)
    {
        float length = Vector2.Distance(from, to);
        return length < 0.001f ? from : Vector2.Lerp(from, to, way / length);
    }
}
