using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// A stroke of a letter in pixels, ready to be drawn: a line drawn with a round pen, then scaled to Squeeze of its height.
/// </summary>
/// <param name="Line">Baseline at 0, y up, before the scaling.</param>
/// <param name="Cut">A clipping rectangle after the scaling (left, bottom, right, top), so that sloped strokes end level.</param>
public sealed record PenStroke(Vector2[] Line, bool Closed, float Pen, float Squeeze, Vector4? Cut)
{
    const float SharpestJoin = 12;

    /// <summary>The left and right edge of the stroke at a height; null if it does not reach there.</summary>
    public (float Left, float Right)? At(float height)
    {
        if (Cut is { } cut && (height < cut.Y || height > cut.W))
            return null;

        float left = float.MaxValue, right = float.MinValue;
        int corners = Line.Length, sides = Closed ? corners : corners - 1;
        Span<Vector2> box = stackalloc Vector2[4];
        for (int i = 0; i < sides; i++)
        {
            Vector2 from = Line[i], to = Line[(i + 1) % corners], along = to - from;
            if (along.LengthSquared() < 1e-8f)
                continue;
            along = Vector2.Normalize(along);
            Vector2 aside = new Vector2(-along.Y, along.X) * Pen / 2;
            from -= along * Reach(i);
            to += along * Reach(i + 1);
            box[0] = from + aside;
            box[1] = to + aside;
            box[2] = to - aside;
            box[3] = from - aside;
            for (int k = 0; k < 4; k++)
                Widen(box[k], box[(k + 1) % 4], height / Squeeze, ref left, ref right);
        }
        if (Cut is { } window)
            (left, right) = (MathF.Max(left, window.X), MathF.Min(right, window.Z));
        return left < right ? (left, right) : null;
    }

    /// <summary>How much further the outer edges run at a corner until they meet.</summary>
    float Reach(int corner)
    {
        int count = Line.Length;
        if (!Closed && (corner == 0 || corner == count - 1))
            return 0;

        Vector2 at = Line[corner % count];
        Vector2 before = at - Line[(corner + count - 1) % count], after = Line[(corner + 1) % count] - at;
        if (before.LengthSquared() < 1e-8f || after.LengthSquared() < 1e-8f)
            return 0;

        float cos = Vector2.Dot(Vector2.Normalize(before), Vector2.Normalize(after));
        float reach = MathF.Sqrt(MathF.Max(0, 1 - cos) / MathF.Max(1e-4f, 1 + cos));
        return reach > SharpestJoin ? 0 : reach * Pen / 2;
    }

    static void Widen(Vector2 a, Vector2 b, float height, ref float left, ref float right)
    {
        if (height < MathF.Min(a.Y, b.Y) || height > MathF.Max(a.Y, b.Y))
            return;

        float x = a.Y == b.Y ? a.X : a.X + (b.X - a.X) * (height - a.Y) / (b.Y - a.Y);
        (left, right) = (MathF.Min(left, x), MathF.Max(right, x));
    }
}
