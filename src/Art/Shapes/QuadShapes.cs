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
        Vector3 Plain(float shape) => new(shape, .25f + .75f * grain, 1);
        Vector3 Faced(float shape, float shade) => new(shape, .25f + .75f * grain, shade);
        switch (kind)
        {
            case QuadKind.Star: return Plain(MathF.Min(1, Spikes(p, 19, .045f, .35f, 1) + Soft(r, .34f)));
            case QuadKind.Glint: return Plain(MathF.Min(1, Spikes(p, 4, .05f, 1, 0) + Soft(r, .3f)));
            case QuadKind.Burst:                        // a jagged sheet of fire, white in the middle
                {
                    float edge = .34f + .62f * MathF.Pow(MathF.Abs(Saw(angle * 7 / MathF.Tau + .12f * MathF.Sin(angle * 3)) * Saw(angle * 17 / MathF.Tau + .3f)), .8f);
                    return new(Step(edge, edge - .06f, r), Math.Clamp(1.05f - r + .35f * (grain - .5f), .02f, 1), Math.Clamp(1.25f - r / edge, .12f, 1));
                }
            case QuadKind.Slash:                        // a sickle of light, thick in the middle
                {
                    Vector2 q = p + new Vector2(.62f, 0);
                    float far = q.Length(), outer = 1.12f - far, inner = (q - new Vector2(-.36f, 0)).Length() - 1.02f, thick = MathF.Min(outer, inner);
                    float strands = .65f + .35f * Value(far * 34, MathF.Atan2(q.Y, q.X) * 2, 5);
                    return new(Step(0, .05f, thick) * Step(.95f, .6f, MathF.Abs(p.Y)) * strands, Math.Clamp(.3f + outer * 3.2f, 0, 1) * (.6f + .4f * grain), 1);
                }
            case QuadKind.Puff or QuadKind.Puff2 or QuadKind.Puff3: return Puff(p, (int)kind);
            case QuadKind.Flame:                        // a tongue that points up
                {
                    float bend = .16f * MathF.Sin(p.Y * 4 + 1) * (p.Y + 1), up = (p.Y + 1) / 2, wide = .8f * MathF.Sqrt(MathF.Max(0, up * 3.2f)) * MathF.Pow(MathF.Max(0, 1 - up), .85f);
                    float inside = wide - MathF.Abs(p.X - bend) + (Cloud(new Vector2(p.X * 3, p.Y * 1.7f), 3) - .5f) * .34f;
                    return new(Step(0, .2f, inside) * Step(1, .8f, r), Math.Clamp(.2f + inside * 1.9f + .25f * grain, 0, 1), Math.Clamp(inside * 2.4f, .1f, 1));
                }
            case QuadKind.Crack: return new(Crack(p), Math.Clamp(1.05f - r + .2f * grain, 0, 1), 1);
            case QuadKind.Shard:
                {
                    float near = Polygon(p, [new(-.8f, -.35f), new(-.1f, -.72f), new(.86f, -.12f), new(.25f, .7f), new(-.45f, .42f)]);
                    return Faced(Step(0, .04f, near), near < .17f ? (p.Y - p.X * .5f > 0 ? 1 : .45f) : .7f);
                }
            case QuadKind.Nut:
                {
                    float near = MathF.Min(.8f - Sides(p, 6), r - .36f);
                    return Faced(Step(0, .05f, near), near < .1f ? (p.Y > 0 ? 1 : .4f) : .72f);
                }
            case QuadKind.Sheet:                        // paper with a few lines on it
                {
                    float near = MathF.Min(.62f - MathF.Abs(p.X), .88f - MathF.Abs(p.Y));
                    bool line = near > .14f && MathF.Abs(Saw(p.Y * 4.2f)) < .3f && p.X < .3f + .2f * MathF.Sin(MathF.Floor(p.Y * 4.2f) * 5);
                    return Faced(Step(0, .04f, near), line ? .35f : 1 - .14f * (p.X + .6f));
                }
            case QuadKind.Heart:
                {
                    float x = MathF.Abs(p.X) * 1.12f, y = p.Y * 1.15f + .12f, near = .78f - MathF.Sqrt(x * x + MathF.Pow(y - .72f * MathF.Sqrt(x), 2));
                    return Faced(Step(0, .05f, near), near < .12f ? .7f : 1);
                }
            case QuadKind.Hexagon: return Plain(Pane(Sides(p, 6)));
            case QuadKind.Pentagon: return Plain(Pane(Sides(p, 5)));
            case QuadKind.Triangle: return Plain(Pane(Sides((p + new Vector2(0, .3f)) * new Vector2(1, -1), 3) * 1.6f));
            case QuadKind.Bricks:
                {
                    float row = MathF.Floor((p.Y + 1) * 3.4f), gap = MathF.Min(MathF.Abs(Saw((p.X + row * .25f) * 2)) * .5f, MathF.Abs(Saw((p.Y + 1) * 3.4f)) * .3f);
                    float last = Noise.Hash((int)MathF.Floor((p.X + row * .25f) * 2 + 9.5f), (int)row, 4), stone = Step(.02f, .06f, gap);
                    return new(Step(.94f, .9f, MathF.Max(MathF.Abs(p.X), MathF.Abs(p.Y))), .15f + .85f * last, stone * (.62f + .38f * last) + .12f);
                }
            case QuadKind.Disc:
                {
                    float shine = MathF.Pow(MathF.Abs(MathF.Cos(angle * 1 + .6f)), 12);
                    return Faced(Step(.94f, .9f, r) * Step(.06f, .1f, r), r < .3f ? 1 : .22f + .1f * MathF.Sin(r * 90) + .6f * shine);
                }
            case QuadKind.Petal:
                {
                    float wide = .46f * MathF.Sin(MathF.PI * Math.Clamp((p.Y + .95f) / 1.9f, 0, 1)), near = wide - MathF.Abs(p.X);
                    return Faced(Step(0, .05f, near), .6f + .4f * Step(-.05f, .05f, p.X));
                }
            case QuadKind.Frost: return Plain(Crystal(p));
            case QuadKind.Swirl:                        // a torn ring, for things that turn
                {
                    float strands = Cloud(new Vector2(MathF.Cos(angle + r * 2.4f) * 2.2f + 4, MathF.Sin(angle + r * 2.4f) * 2.2f + r * 9), 21), band = Step(.3f, .62f, r) * Step(.98f, .8f, r);
                    return new(band * Math.Clamp(strands * 2.1f - .45f, 0, 1), strands, .45f + .55f * strands);
                }
            case QuadKind.Rays:
                {
                    float rays = Value(angle * 20 / MathF.Tau + 20, 0, 9, 20) * .65f + Value(angle * 47 / MathF.Tau + 47, 0, 3, 47) * .35f;
                    return Plain(Math.Clamp(rays * 2.6f - 1, 0, 1) * MathF.Pow(Math.Clamp(1 - r, 0, 1), 1.4f) * Step(.02f, .2f, r));
                }
            case QuadKind.Line: return new(MathF.Min(1, Step(.17f, .06f, MathF.Abs(p.Y)) + .3f * MathF.Pow(1 - MathF.Abs(p.Y), 3)), .3f + .7f * Value(p.X * 8 + 8, 1, 2), 1);
            case QuadKind.Ribbon:                       // lasts longest at the outer edge
                {
                    float v = (p.Y + 1) / 2, strands = Value(v * 26, 0, 8) * .5f + Value(v * 9, 0, 4) * .5f;
                    return new(Math.Clamp(MathF.Pow(v, 2.6f) * (.3f + strands), 0, 1) * Step(1, .94f, v), .2f + .8f * v * (.5f + .5f * strands), 1);
                }
            case QuadKind.Wave:                         // a front of pressed air, thin outside, torn inside
                {
                    float torn = Cloud(new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 3.4f, 31), from = .74f + .17f * torn;
                    return new(MathF.Pow(Step(from, .95f, r), 2.2f) * Step(.985f, .955f, r), .15f + .85f * torn, 1);
                }
            case QuadKind.Bubble:
                return Plain((MathF.Pow(Step(.3f, .9f, r), 2.5f) * .8f + .12f) * Step(.95f, .9f, r) + Soft((p - new Vector2(-.4f, .42f)).Length(), .26f));
            case QuadKind.Splash:
                {
                    float sum = .2f / (.02f + r * r);
                    for (int i = 0; i < 13; i++)
                    {
                        float a = i * MathF.Tau / 13 + Noise.Hash(i, 1, 1) * .45f, reach = .38f + .5f * Noise.Hash(i, 2, 1);
                        var along = new Vector2(MathF.Cos(a), MathF.Sin(a));
                        sum += .012f / (.002f + MathF.Pow(Segment(p, default, along * reach), 2) * (1 + 3 * r)) + .006f / (.002f + (p - along * (reach + .06f)).LengthSquared());
                    }
                    return new(Step(3.4f, 4.6f, sum), Math.Clamp(1.1f - r + .2f * grain, 0, 1), Math.Clamp(.5f + (sum - 3.4f) * .05f + p.Y * .35f, .35f, 1));
                }
            case QuadKind.Coin:
                return Faced(Step(.92f, .87f, r), r > .74f ? (p.Y - p.X > 0 ? 1 : .5f) : Sides(p, 6) is > .36f and < .44f ? .45f : .8f);
            case QuadKind.Dome:                         // a shield of many cells, brightest at its rim
                {
                    float cell = Honeycomb(p * 4.2f);
                    return new((Step(.16f, .03f, cell) * .75f + .12f + .7f * MathF.Pow(Step(.45f, .93f, r), 2)) * Step(.97f, .93f, r), Math.Clamp(.15f + r * .75f + .2f * grain, 0, 1), 1);
                }
            case QuadKind.Arrow:
                {
                    float near = .2f - MathF.Abs(p.Y + MathF.Abs(p.X) * .85f - .42f) * .75f;
                    return Plain(Step(0, .05f, MathF.Min(near, .8f - MathF.Abs(p.X))));
                }
            case QuadKind.Bolt:                         // from the upper end to the lower one, with two branches
                {
                    float far = MathF.Min(Jagged(p, 0, 1, 0, .34f, 3), MathF.Min(Jagged(p, .25f, .35f, .55f, .3f, 5), Jagged(p, -.25f, -.1f, -.55f, .3f, 8)) * 1.7f);
                    return new(MathF.Min(1, Step(.05f, .015f, far) + .35f * MathF.Pow(MathF.Max(0, 1 - far * 3.4f), 3)), .3f + .7f * grain, 1);
                }
            default: return new(MathF.Pow(MathF.Max(0, 1 - r), 1.5f), 1, 1);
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
            float a = (i + uneven * (Noise.Hash(i, 3, count) - .5f) * 1.3f) * MathF.Tau / count, length = float.Lerp(shortest, 1, MathF.Pow(Noise.Hash(i, 5, count), 1.6f)) * .96f;
            if (uneven == 0) length = i % 2 == 0 ? .96f : .5f;
            var way = new Vector2(MathF.Cos(a), MathF.Sin(a));
            float along = Vector2.Dot(p, way) / length, off = MathF.Abs(p.X * way.Y - p.Y * way.X);
            if (along is <= 0 or >= 1) continue;
            float half = width * (1 - along) * MathF.Min(1, .3f + along * 5);
            sum = MathF.Max(sum, Step(half + .008f, half * .4f, off) * Step(1, .75f, along));
        }
        return sum;
    }

    // A heap of balls, lit from above; the thin ones go first.
    static Vector3 Puff(Vector2 p, int seed)
    {
        p += new Vector2(Cloud(p * 4 + new Vector2(9), seed) - .5f, Cloud(p * 4, seed + 1) - .5f) * .16f;
        float Thick(Vector2 q)
        {
            float most = -1;
            for (int i = 0; i < 13; i++)
            {
                float a = i * 2.4f + seed, far = .56f * MathF.Sqrt(i / 13f), size = .42f - .2f * Noise.Hash(i, seed, 3);
                float d = (q - new Vector2(MathF.Cos(a), MathF.Sin(a)) * far).LengthSquared() / (size * size);
                if (d < 1) most = MathF.Max(most, MathF.Sqrt(1 - d) * size + .25f * (1 - far));
            }
            return most;
        }
        float here = Thick(p), above = Thick(p + new Vector2(-.03f, .06f));
        if (here < 0) return new(0, 0, .5f);
        return new(Step(.0f, .26f, here - .12f), Math.Clamp(here * 1.5f - .08f + .35f * (Cloud(p * 3.4f, seed + 4) - .5f), .02f, 1), Math.Clamp(.62f + (here - MathF.Max(above, 0)) * 4.2f, .25f, 1));
    }

    static float Cloud(Vector2 p, int seed)
    {
        float sum = 0, weight = .5f;
        for (int o = 0; o < 4; o++, weight *= .5f, p = new Vector2(p.X * 1.6f - p.Y * 1.2f, p.X * 1.2f + p.Y * 1.6f) + new Vector2(5.3f, 1.7f)) sum += weight * Value(p.X, p.Y, seed + o);
        return sum / .9375f;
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
    static float Pane(float far) => MathF.Min(1, Step(.84f, .8f, far) * (.16f + .2f * far) + Step(.07f, .02f, MathF.Abs(far - .78f)) + .5f * Step(.03f, .005f, MathF.Abs(far - .62f)));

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
        return .5f - MathF.Max(cell.X, cell.X * .5f + cell.Y * .8660254f);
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
            var to = new Vector2(float.Lerp(x, xEnd, t) + (i < Parts ? (Noise.Hash(i, seed, 2) - .5f) * wild : 0), top - length * t);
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
            float way = (arm + .7f * Noise.Hash(arm, 1, 6)) * MathF.Tau / Arms, length = .45f + .5f * Noise.Hash(arm, 2, 6);
            Vector2 at = default;
            for (int i = 0; i < Parts; i++)
            {
                float turn = way + (Noise.Hash(arm, i, 7) - .5f) * 1.3f, wide = .034f * (1 - i / (float)Parts);
                Vector2 next = at + new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * (length / Parts);
                yield return (at, next, wide);
                if (i is 1 or 2) yield return (next, next + new Vector2(MathF.Cos(turn + 1.1f), MathF.Sin(turn + 1.1f)) * (length * .28f), wide * .5f);
                at = next;
            }
        }
    }

    static float Crack(Vector2 p)
    {
        float sum = 0;
        foreach (var (from, to, width) in CrackLines) sum = MathF.Max(sum, Step(width + .012f, width * .5f, Segment(p, from, to)));
        return MathF.Min(1, sum + Step(.14f, .08f, p.Length()));
    }

    // Six arms with side branches.
    static float Crystal(Vector2 p)
    {
        float a = MathF.Atan2(p.Y, p.X), part = MathF.Tau / 6;
        a = MathF.Abs(a - MathF.Round(a / part) * part);
        Vector2 q = new Vector2(MathF.Cos(a), MathF.Sin(a)) * p.Length();
        float far = Segment(q, default, new(.92f, 0));
        for (int i = 0; i < 3; i++) far = MathF.Min(far, Segment(q, new(.3f + i * .2f, 0), new Vector2(.3f + i * .2f, 0) + new Vector2(.7f, .7f) * (.3f - i * .08f)));
        return Step(.05f, .02f, far) + .25f * Step(.3f, 0, far) * Step(1, .7f, p.Length());
    }
}
