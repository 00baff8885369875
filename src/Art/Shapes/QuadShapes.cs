using System.Numerics;

namespace Clankdown.Art;

/// <summary>What each kind of quad looks like, from the first one that is no formula of the shader.</summary>
public static class QuadShapes
{
    /// <summary>One spot of a shape, which reaches from -1 to 1: how much of it is there, how long it lasts while the shape
    /// wears away, light and shade on it.</summary>
    public static Vector3 Paint(QuadKind kind, Vector2 p)
    {
        float r = p.Length(), angle = MathF.Atan2(p.Y, p.X);
        float grain = Cloud(p * 3.1f, (int)kind * 7);
        Vector3 Plain(float shape) => new(shape, 0.25f + 0.75f * grain, 1);
        Vector3 Faced(float shape, float shade) => new(shape, 0.25f + 0.75f * grain, shade);
        switch (kind)
        {
            case QuadKind.Star:
                return Plain(MathF.Min(1, Spikes(p, 19, 0.045f, 0.35f, 1) + Soft(r, 0.34f)));
            case QuadKind.Glint:
                return Plain(MathF.Min(1, Spikes(p, 4, 0.05f, 1, 0) + Soft(r, 0.3f)));
            case QuadKind.Burst:                        // a jagged sheet of fire, white in the middle
                {
                    float edge = 0.34f + 0.62f * MathF.Pow(MathF.Abs(Saw(angle * 7 / MathF.Tau + 0.12f * MathF.Sin(angle * 3)) * Saw(angle * 17 / MathF.Tau + 0.3f)), 0.8f);
                    return new(Step(edge, edge - 0.06f, r), Math.Clamp(1.05f - r + 0.35f * (grain - 0.5f), 0.02f, 1), Math.Clamp(1.25f - r / edge, 0.12f, 1));
                }
            case QuadKind.Slash:                        // a sickle of light, thick in the middle
                {
                    Vector2 q = p + new Vector2(0.62f, 0);
                    float far = q.Length(), outer = 1.12f - far, inner = (q - new Vector2(-0.36f, 0)).Length() - 1.02f, thick = MathF.Min(outer, inner);
                    float strands = 0.65f + 0.35f * Value(far * 34, MathF.Atan2(q.Y, q.X) * 2, 5);
                    return new(Step(0, 0.05f, thick) * Step(0.95f, 0.6f, MathF.Abs(p.Y)) * strands, Math.Clamp(0.3f + outer * 3.2f, 0, 1) * (0.6f + 0.4f * grain), 1);
                }
            case QuadKind.Puff or QuadKind.Puff2 or QuadKind.Puff3:
                return Puff(p, (int)kind);
            case QuadKind.Flame:                        // a tongue that points up
                {
                    float bend = 0.16f * MathF.Sin(p.Y * 4 + 1) * (p.Y + 1), up = (p.Y + 1) / 2, wide = 0.8f * MathF.Sqrt(MathF.Max(0, up * 3.2f)) * MathF.Pow(MathF.Max(0, 1 - up), 0.85f);
                    float inside = wide - MathF.Abs(p.X - bend) + (Cloud(new Vector2(p.X * 3, p.Y * 1.7f), 3) - 0.5f) * 0.34f;
                    return new(Step(0, 0.2f, inside) * Step(1, 0.8f, r), Math.Clamp(0.2f + inside * 1.9f + 0.25f * grain, 0, 1), Math.Clamp(inside * 2.4f, 0.1f, 1));
                }
            case QuadKind.Crack:
                return new(Crack(p), Math.Clamp(1.05f - r + 0.2f * grain, 0, 1), 1);
            case QuadKind.Shard:
                {
                    float near = Polygon(p, [new(-0.8f, -0.35f), new(-0.1f, -0.72f), new(0.86f, -0.12f), new(0.25f, 0.7f), new(-0.45f, 0.42f)]);
                    return Faced(Step(0, 0.04f, near), near < 0.17f ? (p.Y - p.X * 0.5f > 0 ? 1 : 0.45f) : 0.7f);
                }
            case QuadKind.Nut:
                {
                    float near = MathF.Min(0.8f - Sides(p, 6), r - 0.36f);
                    return Faced(Step(0, 0.05f, near), near < 0.1f ? (p.Y > 0 ? 1 : 0.4f) : 0.72f);
                }
            case QuadKind.Sheet:                        // paper with a few lines on it
                {
                    float near = MathF.Min(0.62f - MathF.Abs(p.X), 0.88f - MathF.Abs(p.Y));
                    bool line = near > 0.14f && MathF.Abs(Saw(p.Y * 4.2f)) < 0.3f && p.X < 0.3f + 0.2f * MathF.Sin(MathF.Floor(p.Y * 4.2f) * 5);
                    return Faced(Step(0, 0.04f, near), line ? 0.35f : 1 - 0.14f * (p.X + 0.6f));
                }
            case QuadKind.Heart:
                {
                    float x = MathF.Abs(p.X) * 1.12f, y = p.Y * 1.15f + 0.12f, near = 0.78f - MathF.Sqrt(x * x + MathF.Pow(y - 0.72f * MathF.Sqrt(x), 2));
                    return Faced(Step(0, 0.05f, near), near < 0.12f ? 0.7f : 1);
                }
            case QuadKind.Hexagon:
                return Plain(Pane(Sides(p, 6)));
            case QuadKind.Pentagon:
                return Plain(Pane(Sides(p, 5)));
            case QuadKind.Triangle:
                return Plain(Pane(Sides((p + new Vector2(0, 0.3f)) * new Vector2(1, -1), 3) * 1.6f));
            case QuadKind.Bricks:
                {
                    float row = MathF.Floor((p.Y + 1) * 3.4f), gap = MathF.Min(MathF.Abs(Saw((p.X + row * 0.25f) * 2)) * 0.5f, MathF.Abs(Saw((p.Y + 1) * 3.4f)) * 0.3f);
                    float last = Noise.Hash((int)MathF.Floor((p.X + row * 0.25f) * 2 + 9.5f), (int)row, 4), stone = Step(0.02f, 0.06f, gap);
                    return new(Step(0.94f, 0.9f, MathF.Max(MathF.Abs(p.X), MathF.Abs(p.Y))), 0.15f + 0.85f * last, stone * (0.62f + 0.38f * last) + 0.12f);
                }
            case QuadKind.Disc:
                {
                    float shine = MathF.Pow(MathF.Abs(MathF.Cos(angle * 1 + 0.6f)), 12);
                    return Faced(Step(0.94f, 0.9f, r) * Step(0.06f, 0.1f, r), r < 0.3f ? 1 : 0.22f + 0.1f * MathF.Sin(r * 90) + 0.6f * shine);
                }
            case QuadKind.Petal:
                {
                    float wide = 0.46f * MathF.Sin(MathF.PI * Math.Clamp((p.Y + 0.95f) / 1.9f, 0, 1)), near = wide - MathF.Abs(p.X);
                    return Faced(Step(0, 0.05f, near), 0.6f + 0.4f * Step(-0.05f, 0.05f, p.X));
                }
            case QuadKind.Frost:
                return Plain(Crystal(p));
            case QuadKind.Swirl:                        // a torn ring, for things that turn
                {
                    float strands = Cloud(new Vector2(MathF.Cos(angle + r * 2.4f) * 2.2f + 4, MathF.Sin(angle + r * 2.4f) * 2.2f + r * 9), 21), band = Step(0.3f, 0.62f, r) * Step(0.98f, 0.8f, r);
                    return new(band * Math.Clamp(strands * 2.1f - 0.45f, 0, 1), strands, 0.45f + 0.55f * strands);
                }
            case QuadKind.Rays:
                {
                    float rays = Value(angle * 20 / MathF.Tau + 20, 0, 9, 20) * 0.65f + Value(angle * 47 / MathF.Tau + 47, 0, 3, 47) * 0.35f;
                    return Plain(Math.Clamp(rays * 2.6f - 1, 0, 1) * MathF.Pow(Math.Clamp(1 - r, 0, 1), 1.4f) * Step(0.02f, 0.2f, r));
                }
            case QuadKind.Line:
                return new(MathF.Min(1, Step(0.17f, 0.06f, MathF.Abs(p.Y)) + 0.3f * MathF.Pow(1 - MathF.Abs(p.Y), 3)), 0.3f + 0.7f * Value(p.X * 8 + 8, 1, 2), 1);
            case QuadKind.Ribbon:                       // lasts longest at the outer edge
                {
                    float v = (p.Y + 1) / 2, strands = Value(v * 26, 0, 8) * 0.5f + Value(v * 9, 0, 4) * 0.5f;
                    return new(Math.Clamp(MathF.Pow(v, 2.6f) * (0.3f + strands), 0, 1) * Step(1, 0.94f, v), 0.2f + 0.8f * v * (0.5f + 0.5f * strands), 1);
                }
            case QuadKind.Wave:                         // a front of pressed air, thin outside, torn inside
                {
                    float torn = Cloud(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 3.4f, 31), from = 0.74f + 0.17f * torn;
                    return new(MathF.Pow(Step(from, 0.95f, r), 2.2f) * Step(0.985f, 0.955f, r), 0.15f + 0.85f * torn, 1);
                }
            case QuadKind.Bubble:
                return Plain((MathF.Pow(Step(0.3f, 0.9f, r), 2.5f) * 0.8f + 0.12f) * Step(0.95f, 0.9f, r) + Soft((p - new Vector2(-0.4f, 0.42f)).Length(), 0.26f));
            case QuadKind.Splash:
                {
                    float sum = 0.2f / (0.02f + r * r);
                    for (int i = 0; i < 13; i++)
                    {
                        float a = i * MathF.Tau / 13 + Noise.Hash(i, 1, 1) * 0.45f, reach = 0.38f + 0.5f * Noise.Hash(i, 2, 1);
                        var along = new Vector2(MathF.Cos(a), MathF.Sin(a));
                        sum += 0.012f / (0.002f + MathF.Pow(Segment(p, default, along * reach), 2) * (1 + 3 * r)) + 0.006f / (0.002f + (p - along * (reach + 0.06f)).LengthSquared());
                    }
                    return new(Step(3.4f, 4.6f, sum), Math.Clamp(1.1f - r + 0.2f * grain, 0, 1), Math.Clamp(0.5f + (sum - 3.4f) * 0.05f + p.Y * 0.35f, 0.35f, 1));
                }
            case QuadKind.Coin:
                return Faced(Step(0.92f, 0.87f, r), r > 0.74f ? (p.Y - p.X > 0 ? 1 : 0.5f) : Sides(p, 6) is > 0.36f and < 0.44f ? 0.45f : 0.8f);
            case QuadKind.Dome:                         // a shield of many cells, brightest at its rim
                {
                    float cell = Honeycomb(p * 4.2f);
                    return new((Step(0.16f, 0.03f, cell) * 0.75f + 0.12f + 0.7f * MathF.Pow(Step(0.45f, 0.93f, r), 2)) * Step(0.97f, 0.93f, r), Math.Clamp(0.15f + r * 0.75f + 0.2f * grain, 0, 1), 1);
                }
            case QuadKind.Arrow:
                {
                    float near = 0.2f - MathF.Abs(p.Y + MathF.Abs(p.X) * 0.85f - 0.42f) * 0.75f;
                    return Plain(Step(0, 0.05f, MathF.Min(near, 0.8f - MathF.Abs(p.X))));
                }
            case QuadKind.Bolt:                         // from the upper end to the lower one, with two branches
                {
                    float far = MathF.Min(Jagged(p, 0, 1, 0, 0.34f, 3), MathF.Min(Jagged(p, 0.25f, 0.35f, 0.55f, 0.3f, 5), Jagged(p, -0.25f, -0.1f, -0.55f, 0.3f, 8)) * 1.7f);
                    return new(MathF.Min(1, Step(0.05f, 0.015f, far) + 0.35f * MathF.Pow(MathF.Max(0, 1 - far * 3.4f), 3)), 0.3f + 0.7f * grain, 1);
                }
            default:
                return new(MathF.Pow(MathF.Max(0, 1 - r), 1.5f), 1, 1);
        }
    }

    static float Step(float from, float to, float v)
    {
        float t = Math.Clamp((v - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    static float Soft(float r, float size) => MathF.Pow(MathF.Max(0, 1 - r / size), 2);

    static float Saw(float v) => (v - MathF.Floor(v)) * 2 - 1;

    // Needles of light. "uneven": how much their directions and lengths differ.
    static float Spikes(Vector2 p, int count, float width, float shortest, float uneven)
    {
        float sum = 0;
        for (int i = 0; i < count; i++)
        {
            float a = (i + uneven * (Noise.Hash(i, 3, count) - 0.5f) * 1.3f) * MathF.Tau / count, length = float.Lerp(shortest, 1, MathF.Pow(Noise.Hash(i, 5, count), 1.6f)) * 0.96f;
            if (uneven == 0)
                length = i % 2 == 0 ? 0.96f : 0.5f;
            var way = new Vector2(MathF.Cos(a), MathF.Sin(a));
            float along = Vector2.Dot(p, way) / length, off = MathF.Abs(p.X * way.Y - p.Y * way.X);
            if (along is <= 0 or >= 1)
                continue;
            float half = width * (1 - along) * MathF.Min(1, 0.3f + along * 5);
            sum = MathF.Max(sum, Step(half + 0.008f, half * 0.4f, off) * Step(1, 0.75f, along));
        }
        return sum;
    }

    // A heap of balls, lit from above; the thin ones go first.
    static Vector3 Puff(Vector2 p, int seed)
    {
        p += new Vector2(Cloud(p * 4 + new Vector2(9), seed) - 0.5f, Cloud(p * 4, seed + 1) - 0.5f) * 0.16f;
        float Thick(Vector2 q)
        {
            float most = -1;
            for (int i = 0; i < 13; i++)
            {
                float a = i * 2.4f + seed, far = 0.56f * MathF.Sqrt(i / 13f), size = 0.42f - 0.2f * Noise.Hash(i, seed, 3);
                float d = (q - new Vector2(MathF.Cos(a), MathF.Sin(a)) * far).LengthSquared() / (size * size);
                if (d < 1)
                    most = MathF.Max(most, MathF.Sqrt(1 - d) * size + 0.25f * (1 - far));
            }
            return most;
        }
        float here = Thick(p), above = Thick(p + new Vector2(-0.03f, 0.06f));
        if (here < 0)
            return new(0, 0, 0.5f);
        return new(Step(0.0f, 0.26f, here - 0.12f), Math.Clamp(here * 1.5f - 0.08f + 0.35f * (Cloud(p * 3.4f, seed + 4) - 0.5f), 0.02f, 1), Math.Clamp(0.62f + (here - MathF.Max(above, 0)) * 4.2f, 0.25f, 1));
    }

    static float Cloud(Vector2 p, int seed)
    {
        float sum = 0, weight = 0.5f;
        for (int o = 0; o < 4; o++, weight *= 0.5f, p = new Vector2(p.X * 1.6f - p.Y * 1.2f, p.X * 1.2f + p.Y * 1.6f) + new Vector2(5.3f, 1.7f))
            sum += weight * Value(p.X, p.Y, seed + o);
        return sum / 0.9375f;
    }

    static float Value(float x, float y, int seed, int around = 0)
    {
        int ix = (int)MathF.Floor(x), iy = (int)MathF.Floor(y);
        float fx = x - ix, fy = y - iy;
        (fx, fy) = (fx * fx * (3 - 2 * fx), fy * fy * (3 - 2 * fy));
        float At(int column, int row) => Noise.Hash(around > 0 ? column % around : column, row, seed);
        return float.Lerp(float.Lerp(At(ix, iy), At(ix + 1, iy), fx), float.Lerp(At(ix, iy + 1), At(ix + 1, iy + 1), fx), fy);
    }

    // Distance from the middle, measured so that an outline with this many sides lies at the same one everywhere.
    static float Sides(Vector2 p, int count)
    {
        float part = MathF.Tau / count, a = MathF.Atan2(p.X, p.Y);
        return p.Length() * MathF.Cos(a - MathF.Round(a / part) * part);
    }

    // A pane of light: bright frame, second line, weak inside.
    static float Pane(float far) => MathF.Min(1, Step(0.84f, 0.8f, far) * (0.16f + 0.2f * far) + Step(0.07f, 0.02f, MathF.Abs(far - 0.78f)) + 0.5f * Step(0.03f, 0.005f, MathF.Abs(far - 0.62f)));

    static float Polygon(Vector2 p, ReadOnlySpan<Vector2> corners)
    {
        float near = 9;
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 a = corners[i], side = Vector2.Normalize(corners[(i + 1) % corners.Length] - a), to = p - a;
            near = MathF.Min(near, side.X * to.Y - side.Y * to.X);
        }
        return near;
    }

    static float Honeycomb(Vector2 p)
    {
        var size = new Vector2(1, 1.7320508f);
        Vector2 Nearest(Vector2 q) => q - new Vector2(MathF.Round(q.X / size.X) * size.X, MathF.Round(q.Y / size.Y) * size.Y);
        Vector2 a = Nearest(p), b = Nearest(p - size / 2), cell = a.LengthSquared() < b.LengthSquared() ? a : b;
        cell = new Vector2(MathF.Abs(cell.X), MathF.Abs(cell.Y));
        return 0.5f - MathF.Max(cell.X, cell.X * 0.5f + cell.Y * 0.8660254f);
    }

    // A line that jumps aside as it runs from one height to another; answers the distance to it.
    static float Jagged(Vector2 p, float x, float top, float xEnd, float wild, int seed)
    {
        const int Parts = 9;
        float length = top + 1, far = 9;
        var from = new Vector2(x, top);
        for (int i = 1; i <= Parts; i++)
        {
            float t = i / (float)Parts;
            var to = new Vector2(float.Lerp(x, xEnd, t) + (i < Parts ? (Noise.Hash(i, seed, 2) - 0.5f) * wild : 0), top - length * t);
            far = MathF.Min(far, Segment(p, from, to));
            from = to;
        }
        return far;
    }

    static float Segment(Vector2 p, Vector2 a, Vector2 b)
    {
        Vector2 ab = b - a;
        return (p - a - ab * Math.Clamp(Vector2.Dot(p - a, ab) / ab.LengthSquared(), 0, 1)).Length();
    }

    static readonly (Vector2 From, Vector2 To, float Width)[] CrackLines = [.. MakeCrack()];

    static IEnumerable<(Vector2, Vector2, float)> MakeCrack()
    {
        const int Arms = 9, Parts = 5;
        for (int arm = 0; arm < Arms; arm++)
        {
            float way = (arm + 0.7f * Noise.Hash(arm, 1, 6)) * MathF.Tau / Arms, length = 0.45f + 0.5f * Noise.Hash(arm, 2, 6);
            Vector2 at = default;
            for (int i = 0; i < Parts; i++)
            {
                float turn = way + (Noise.Hash(arm, i, 7) - 0.5f) * 1.3f, wide = 0.034f * (1 - i / (float)Parts);
                Vector2 next = at + new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * (length / Parts);
                yield return (at, next, wide);
                if (i is 1 or 2)
                    yield return (next, next + new Vector2(MathF.Cos(turn + 1.1f), MathF.Sin(turn + 1.1f)) * (length * 0.28f), wide * 0.5f);
                at = next;
            }
        }
    }

    static float Crack(Vector2 p)
    {
        float sum = 0;
        foreach (var (from, to, width) in CrackLines)
            sum = MathF.Max(sum, Step(width + 0.012f, width * 0.5f, Segment(p, from, to)));
        return MathF.Min(1, sum + Step(0.14f, 0.08f, p.Length()));
    }

    // Six arms with side branches.
    static float Crystal(Vector2 p)
    {
        float a = MathF.Atan2(p.Y, p.X), part = MathF.Tau / 6;
        a = MathF.Abs(a - MathF.Round(a / part) * part);
        Vector2 q = new Vector2(MathF.Cos(a), MathF.Sin(a)) * p.Length();
        float far = Segment(q, default, new(0.92f, 0));
        for (int i = 0; i < 3; i++)
            far = MathF.Min(far, Segment(q, new(0.3f + i * 0.2f, 0), new Vector2(0.3f + i * 0.2f, 0) + new Vector2(0.7f, 0.7f) * (0.3f - i * 0.08f)));
        return Step(0.05f, 0.02f, far) + 0.25f * Step(0.3f, 0, far) * Step(1, 0.7f, p.Length());
    }
}
