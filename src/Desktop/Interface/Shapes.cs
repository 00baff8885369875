/*
 * Builds the outlines of skins as closed Skia paths, computed from boxes, middles and lengths.
 * Most shapes only work out their corner points and leave the path to Polygon; Ring joins circles
 * instead, and Star and Gear place their corners with Around. Each call makes a new native path,
 * which the caller has to dispose.
 */
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

static class Shapes
{
    public static SKPath Polygon(params SKPoint[] points)
    {
        using SKPathBuilder path = new();
        path.AddPoly(points, true);
        return path.Detach();
    }

    /// <summary>A box with its corners cut off.</summary>
    public static SKPath Cut(SKRect box, float topLeft, float topRight, float bottomRight, float bottomLeft)
    {
        List<SKPoint> points = [new(box.Left + topLeft, box.Top), new(box.Right - topRight, box.Top)];
        // A corner with length 0 stays a single point. With only topLeft = 10 on a box of 100 by
        // 40, the points are (10,0), (100,0), (100,40), (0,40) and (0,10).
        if (topRight > 0)
            points.Add(new(box.Right, box.Top + topRight));
        points.Add(new(box.Right, box.Bottom - bottomRight));
        if (bottomRight > 0)
            points.Add(new(box.Right - bottomRight, box.Bottom));
        points.Add(new(box.Left + bottomLeft, box.Bottom));
        if (bottomLeft > 0)
            points.Add(new(box.Left, box.Bottom - bottomLeft));
        if (topLeft > 0)
            points.Add(new(box.Left, box.Top + topLeft));
        return Polygon([.. points]);
    }

    /// <summary>A parallelogram whose top is shifted to the right.</summary>
    public static SKPath Lean(SKRect box, float lean) =>
        Polygon(new(box.Left + lean, box.Top), new(box.Right, box.Top), new(box.Right - lean, box.Bottom), new(box.Left, box.Bottom));

    /// <summary>A ring, or a full circle if the width is 0.</summary>
    public static SKPath Ring(SKPoint middle, float radius, float width)
    {
        using SKPathBuilder path = new();
        path.AddCircle(middle.X, middle.Y, radius, SKPathDirection.Clockwise);
        // The inner circle runs against the outer one, so the winding rule leaves a hole; in the
        // same direction it would be filled.
        if (width > 0)
            path.AddCircle(middle.X, middle.Y, radius - width, SKPathDirection.CounterClockwise);
        return path.Detach();
    }

    public static SKPath Hexagon(SKRect box)
    {
        float side = box.Height * 0.26f;
        return Polygon(new(box.MidX, box.Top), new(box.Right, box.Top + side), new(box.Right, box.Bottom - side),
            new(box.MidX, box.Bottom), new(box.Left, box.Bottom - side), new(box.Left, box.Top + side));
    }

    public static SKPath Star(SKPoint middle, float far, float near, int points)
    {
        SKPoint[] corners = new SKPoint[points * 2];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = Around(middle, i % 2 == 0 ? far : near, i / 2f / points);
        return Polygon(corners);
    }

    public static SKPath Gear(SKPoint middle, float far, float near, int teeth)
    {
        SKPoint[] corners = new SKPoint[teeth * 4];
        for (int i = 0; i < corners.Length; i++)
        {
            // The whole-number division i / 4 counts the teeth, and the rest is a share of one
            // tooth: the tip spans -0.2 to 0.2, the gap 0.3 to 0.7. With 8 teeth, corner 5 lies at
            // 1.2 / 8 = 0.15 turns.
            float turn = i / 4 + (i % 4) switch { 0 => -0.2f, 1 => 0.2f, 2 => 0.3f, _ => 0.7f };
            corners[i] = Around(middle, i % 4 < 2 ? far : near, turn / teeth);
        }
        return Polygon(corners);
    }

    /// <summary>The point in a direction, given in full turns clockwise from the top.</summary>
    public static SKPoint Around(SKPoint middle, float distance, float turn)
    {
        (float sin, float cos) = MathF.SinCos(turn * MathF.Tau);
        return new(middle.X + sin * distance, middle.Y - cos * distance);
    }
}
