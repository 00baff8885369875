using System.Numerics;
using static Clankdown.Art.Field;

namespace Clankdown.Art;

/// <summary>
/// The textures of particles, for all kinds of quads that are not formulas in the shader. A shape reaches from -1 to 1.
/// Each point has three values: how opaque it is, how long it lasts while the shape wears away, and its shading.
/// </summary>
public static class QuadShapes
{
    static readonly Vector2[] Splinter = [new(-0.8f, -0.35f), new(-0.1f, -0.72f), new(0.86f, -0.12f), new(0.25f, 0.7f), new(-0.45f, 0.42f)];
    static readonly (Vector2 From, Vector2 To, float Width)[] CrackLines = [.. MakeCrack()];

    public static Vector3 Paint(QuadKind kind, Vector2 p) => kind switch
    {
        QuadKind.Star => Plain(kind, p, MathF.Min(1, Spikes(p, 19, 0.045f, 0.35f, 1) + Soft(p.Length(), 0.34f))),
        QuadKind.Glint => Plain(kind, p, MathF.Min(1, Spikes(p, 4, 0.05f, 1, 0) + Soft(p.Length(), 0.3f))),
        QuadKind.Burst => Burst(p),
        QuadKind.Slash => Slash(p),
        QuadKind.Puff or QuadKind.Puff2 or QuadKind.Puff3 => Puff(p, (int)kind),
        QuadKind.Flame => Flame(p),
        QuadKind.Crack => Crack(p),
        QuadKind.Shard => Shard(p),
        QuadKind.Nut => Nut(p),
        QuadKind.Sheet => Sheet(p),
        QuadKind.Heart => Heart(p),
        QuadKind.Hexagon => Plain(kind, p, Pane(Sides(p, 6))),
        QuadKind.Pentagon => Plain(kind, p, Pane(Sides(p, 5))),
        QuadKind.Triangle => Plain(kind, p, Pane(Sides((p + new Vector2(0, 0.3f)) * new Vector2(1, -1), 3) * 1.6f)),
        QuadKind.Bricks => Bricks(p),
        QuadKind.Disc => Disc(p),
        QuadKind.Petal => Petal(p),
        QuadKind.Frost => Plain(kind, p, Crystal(p)),
        QuadKind.Swirl => Swirl(p),
        QuadKind.Rays => Rays(p),
        QuadKind.Line => Line(p),
        QuadKind.Ribbon => Ribbon(p),
        QuadKind.Wave => Wave(p),
        QuadKind.Bubble => Bubble(p),
        QuadKind.Splash => Splash(p),
        QuadKind.Coin => Coin(p),
        QuadKind.Dome => Dome(p),
        QuadKind.Arrow => Arrow(p),
        QuadKind.Bolt => Bolt(p),
        _ => new(MathF.Pow(MathF.Max(0, 1 - p.Length()), 1.5f), 1, 1),
    };

    static Vector3 Plain(QuadKind kind, Vector2 p, float shape) => Faced(kind, p, shape, 1);

    /// <summary>Wears away in patches.</summary>
    static Vector3 Faced(QuadKind kind, Vector2 p, float shape, float shade) => new(shape, 0.25f + 0.75f * Grain(kind, p), shade);

    static float Grain(QuadKind kind, Vector2 p) => Cloud(p * 3.1f, (int)kind * 7);


    // solid things: what breaks, falls and flutters

    static Vector3 Crack(Vector2 p)
    {
        float far = p.Length(), deep = 0;
        foreach (var (from, to, width) in CrackLines)
            deep = MathF.Max(deep, Step(width + 0.012f, width * 0.5f, FromSegment(p, from, to)));
        return new(MathF.Min(1, deep + Step(0.14f, 0.08f, far)), Math.Clamp(1.05f - far + 0.2f * Grain(QuadKind.Crack, p), 0, 1), 1);
    }

    /// <summary>Arms that wander outwards and branch.</summary>
    static IEnumerable<(Vector2, Vector2, float)> MakeCrack()
    {
        const int Arms = 9, Parts = 5;
        for (int arm = 0; arm < Arms; arm++)
        {
            float way = (arm + 0.7f * Noise.Hash(arm, 1, 6)) * MathF.Tau / Arms, length = 0.45f + 0.5f * Noise.Hash(arm, 2, 6);
            Vector2 at = default;
            for (int i = 0; i < Parts; i++)
            {
                float turn = way + (Noise.Hash(arm, i, 7) - 0.5f) * 1.3f, width = 0.034f * (1 - i / (float)Parts);
                Vector2 next = at + Way(turn) * (length / Parts);
                yield return (at, next, width);
                if (i is 1 or 2)
                    yield return (next, next + Way(turn + 1.1f) * (length * 0.28f), width * 0.5f);
                at = next;
            }
        }
    }

    static Vector3 Shard(Vector2 p)
    {
        float deep = Inside(p, Splinter), edge = p.Y - p.X * 0.5f > 0 ? 1 : 0.45f;
        return Faced(QuadKind.Shard, p, Step(0, 0.04f, deep), deep < 0.17f ? edge : 0.7f);
    }

    static Vector3 Nut(Vector2 p)
    {
        float deep = MathF.Min(0.8f - Sides(p, 6), p.Length() - 0.36f), edge = p.Y > 0 ? 1 : 0.4f;
        return Faced(QuadKind.Nut, p, Step(0, 0.05f, deep), deep < 0.1f ? edge : 0.72f);
    }

    /// <summary>Paper with a few lines on it.</summary>
    static Vector3 Sheet(Vector2 p)
    {
        const float Lines = 4.2f;
        float deep = MathF.Min(0.62f - MathF.Abs(p.X), 0.88f - MathF.Abs(p.Y));
        float ends = 0.3f + 0.2f * MathF.Sin(MathF.Floor(p.Y * Lines) * 5);
        bool isWritten = deep > 0.14f && MathF.Abs(Saw(p.Y * Lines)) < 0.3f && p.X < ends;
        return Faced(QuadKind.Sheet, p, Step(0, 0.04f, deep), isWritten ? 0.35f : 1 - 0.14f * (p.X + 0.6f));
    }

    static Vector3 Heart(Vector2 p)
    {
        float x = MathF.Abs(p.X) * 1.12f, y = p.Y * 1.15f + 0.12f;
        float deep = 0.78f - MathF.Sqrt(x * x + MathF.Pow(y - 0.72f * MathF.Sqrt(x), 2));
        return Faced(QuadKind.Heart, p, Step(0, 0.05f, deep), deep < 0.12f ? 0.7f : 1);
    }

    /// <summary>A pane of light: bright frame, second line, weak inside.</summary>
    static float Pane(float far)
    {
        float inside = Step(0.84f, 0.8f, far) * (0.16f + 0.2f * far);
        float frame = Step(0.07f, 0.02f, MathF.Abs(far - 0.78f));
        float second = 0.5f * Step(0.03f, 0.005f, MathF.Abs(far - 0.62f));
        return MathF.Min(1, inside + frame + second);
    }

    /// <summary>A piece of wall; stone by stone falls out.</summary>
    static Vector3 Bricks(Vector2 p)
    {
        float height = (p.Y + 1) * 3.4f, row = MathF.Floor(height), along = (p.X + row * 0.25f) * 2;
        float joint = MathF.Min(MathF.Abs(Saw(along)) * 0.5f, MathF.Abs(Saw(height)) * 0.3f);
        float lasts = Noise.Hash((int)MathF.Floor(along + 9.5f), (int)row, 4);
        return new(
            Step(0.94f, 0.9f, MathF.Max(MathF.Abs(p.X), MathF.Abs(p.Y))),
            0.15f + 0.85f * lasts,
            Step(0.02f, 0.06f, joint) * (0.62f + 0.38f * lasts) + 0.12f);
    }

    /// <summary>A record with its grooves and a shine.</summary>
    static Vector3 Disc(Vector2 p)
    {
        float far = p.Length(), shine = MathF.Pow(MathF.Abs(MathF.Cos(MathF.Atan2(p.Y, p.X) + 0.6f)), 12);
        float shade = far < 0.3f ? 1 : 0.22f + 0.1f * MathF.Sin(far * 90) + 0.6f * shine;
        return Faced(QuadKind.Disc, p, Step(0.94f, 0.9f, far) * Step(0.06f, 0.1f, far), shade);
    }

    static Vector3 Petal(Vector2 p)
    {
        float wide = 0.46f * MathF.Sin(MathF.PI * Math.Clamp((p.Y + 0.95f) / 1.9f, 0, 1));
        return Faced(QuadKind.Petal, p, Step(0, 0.05f, wide - MathF.Abs(p.X)), 0.6f + 0.4f * Step(-0.05f, 0.05f, p.X));
    }

    static Vector3 Coin(Vector2 p)
    {
        float far = p.Length(), edge = p.Y - p.X > 0 ? 1 : 0.5f, face = Sides(p, 6) is > 0.36f and < 0.44f ? 0.45f : 0.8f;
        return Faced(QuadKind.Coin, p, Step(0.92f, 0.87f, far), far > 0.74f ? edge : face);
    }

    static Vector3 Arrow(Vector2 p)
    {
        float deep = 0.2f - MathF.Abs(p.Y + MathF.Abs(p.X) * 0.85f - 0.42f) * 0.75f;
        return Plain(QuadKind.Arrow, p, Step(0, 0.05f, MathF.Min(deep, 0.8f - MathF.Abs(p.X))));
    }

    /// <summary>Ice: six arms with side branches.</summary>
    static float Crystal(Vector2 p)
    {
        const float Part = MathF.Tau / 6;
        float angle = MathF.Atan2(p.Y, p.X);
        Vector2 q = Way(MathF.Abs(angle - MathF.Round(angle / Part) * Part)) * p.Length();
        float far = FromSegment(q, default, new(0.92f, 0));
        for (int i = 0; i < 3; i++)
        {
            Vector2 branch = new(0.3f + i * 0.2f, 0);
            far = MathF.Min(far, FromSegment(q, branch, branch + new Vector2(0.7f) * (0.3f - i * 0.08f)));
        }
        return Step(0.05f, 0.02f, far) + 0.25f * Step(0.3f, 0, far) * Step(1, 0.7f, p.Length());
    }


    // fire, light, air and water

    /// <summary>A jagged sheet of fire, white in the middle.</summary>
    static Vector3 Burst(Vector2 p)
    {
        float far = p.Length(), angle = MathF.Atan2(p.Y, p.X);
        float teeth = Saw(angle * 7 / MathF.Tau + 0.12f * MathF.Sin(angle * 3)) * Saw(angle * 17 / MathF.Tau + 0.3f);
        float edge = 0.34f + 0.62f * MathF.Pow(MathF.Abs(teeth), 0.8f);
        return new(
            Step(edge, edge - 0.06f, far),
            Math.Clamp(1.05f - far + 0.35f * (Grain(QuadKind.Burst, p) - 0.5f), 0.02f, 1),
            Math.Clamp(1.25f - far / edge, 0.12f, 1));
    }

    /// <summary>A sickle of light, thick in the middle.</summary>
    static Vector3 Slash(Vector2 p)
    {
        Vector2 q = p + new Vector2(0.62f, 0);
        float far = q.Length(), outer = 1.12f - far, inner = (q - new Vector2(-0.36f, 0)).Length() - 1.02f;
        float strands = 0.65f + 0.35f * Value(far * 34, MathF.Atan2(q.Y, q.X) * 2, 5);
        return new(
            Step(0, 0.05f, MathF.Min(outer, inner)) * Step(0.95f, 0.6f, MathF.Abs(p.Y)) * strands,
            Math.Clamp(0.3f + outer * 3.2f, 0, 1) * (0.6f + 0.4f * Grain(QuadKind.Slash, p)),
            1);
    }

    /// <summary>A heap of balls, lit from above; the thin ones go first.</summary>
    static Vector3 Puff(Vector2 p, int seed)
    {
        p += new Vector2(Cloud(p * 4 + new Vector2(9), seed) - 0.5f, Cloud(p * 4, seed + 1) - 0.5f) * 0.16f;
        float here = Thickness(p, seed), above = Thickness(p + new Vector2(-0.03f, 0.06f), seed);
        if (here < 0)
            return new(0, 0, 0.5f);

        return new(
            Step(0, 0.26f, here - 0.12f),
            Math.Clamp(here * 1.5f - 0.08f + 0.35f * (Cloud(p * 3.4f, seed + 4) - 0.5f), 0.02f, 1),
            Math.Clamp(0.62f + (here - MathF.Max(above, 0)) * 4.2f, 0.25f, 1));
    }

    static float Thickness(Vector2 p, int seed)
    {
        const int Balls = 13;
        float most = -1;
        for (int i = 0; i < Balls; i++)
        {
            float far = 0.56f * MathF.Sqrt(i / (float)Balls), size = 0.42f - 0.2f * Noise.Hash(i, seed, 3);
            float off = (p - Way(i * 2.4f + seed) * far).LengthSquared() / (size * size);
            if (off < 1)
                most = MathF.Max(most, MathF.Sqrt(1 - off) * size + 0.25f * (1 - far));
        }
        return most;
    }

    /// <summary>A tongue that points up.</summary>
    static Vector3 Flame(Vector2 p)
    {
        float up = (p.Y + 1) / 2, bend = 0.16f * MathF.Sin(p.Y * 4 + 1) * (p.Y + 1);
        float wide = 0.8f * MathF.Sqrt(MathF.Max(0, up * 3.2f)) * MathF.Pow(MathF.Max(0, 1 - up), 0.85f);
        float inside = wide - MathF.Abs(p.X - bend) + (Cloud(new Vector2(p.X * 3, p.Y * 1.7f), 3) - 0.5f) * 0.34f;
        return new(
            Step(0, 0.2f, inside) * Step(1, 0.8f, p.Length()),
            Math.Clamp(0.2f + inside * 1.9f + 0.25f * Grain(QuadKind.Flame, p), 0, 1),
            Math.Clamp(inside * 2.4f, 0.1f, 1));
    }

    /// <summary>A torn ring, for things that turn.</summary>
    static Vector3 Swirl(Vector2 p)
    {
        float far = p.Length();
        Vector2 way = Way(MathF.Atan2(p.Y, p.X) + far * 2.4f) * 2.2f;
        float strands = Cloud(new Vector2(way.X + 4, way.Y + far * 9), 21), band = Step(0.3f, 0.62f, far) * Step(0.98f, 0.8f, far);
        return new(band * Math.Clamp(strands * 2.1f - 0.45f, 0, 1), strands, 0.45f + 0.55f * strands);
    }

    static Vector3 Rays(Vector2 p)
    {
        float far = p.Length(), turn = MathF.Atan2(p.Y, p.X) / MathF.Tau;
        float rays = Value(turn * 20 + 20, 0, 9, 20) * 0.65f + Value(turn * 47 + 47, 0, 3, 47) * 0.35f;
        return Plain(QuadKind.Rays, p, Math.Clamp(rays * 2.6f - 1, 0, 1) * MathF.Pow(Math.Clamp(1 - far, 0, 1), 1.4f) * Step(0.02f, 0.2f, far));
    }

    static Vector3 Line(Vector2 p)
    {
        float off = MathF.Abs(p.Y);
        return new(MathF.Min(1, Step(0.17f, 0.06f, off) + 0.3f * MathF.Pow(1 - off, 3)), 0.3f + 0.7f * Value(p.X * 8 + 8, 1, 2), 1);
    }

    /// <summary>Lasts longest at its outer edge.</summary>
    static Vector3 Ribbon(Vector2 p)
    {
        float outer = (p.Y + 1) / 2, strands = (Value(outer * 26, 0, 8) + Value(outer * 9, 0, 4)) / 2;
        return new(
            Math.Clamp(MathF.Pow(outer, 2.6f) * (0.3f + strands), 0, 1) * Step(1, 0.94f, outer),
            0.2f + 0.8f * outer * (0.5f + 0.5f * strands),
            1);
    }

    /// <summary>A front of pressed air, thin outside, torn inside.</summary>
    static Vector3 Wave(Vector2 p)
    {
        float far = p.Length(), torn = Cloud(Way(MathF.Atan2(p.Y, p.X)) * 3.4f, 31);
        return new(MathF.Pow(Step(0.74f + 0.17f * torn, 0.95f, far), 2.2f) * Step(0.985f, 0.955f, far), 0.15f + 0.85f * torn, 1);
    }

    static Vector3 Bubble(Vector2 p)
    {
        float far = p.Length(), skin = MathF.Pow(Step(0.3f, 0.9f, far), 2.5f) * 0.8f + 0.12f;
        return Plain(QuadKind.Bubble, p, skin * Step(0.95f, 0.9f, far) + Soft((p - new Vector2(-0.4f, 0.42f)).Length(), 0.26f));
    }

    /// <summary>A drop that has burst: arms, and a smaller drop before each.</summary>
    static Vector3 Splash(Vector2 p)
    {
        const int Arms = 13;
        const float Edge = 3.4f;
        float far = p.Length(), sum = 0.2f / (0.02f + far * far);
        for (int i = 0; i < Arms; i++)
        {
            float reach = 0.38f + 0.5f * Noise.Hash(i, 2, 1);
            Vector2 way = Way(i * MathF.Tau / Arms + Noise.Hash(i, 1, 1) * 0.45f);
            sum += 0.012f / (0.002f + MathF.Pow(FromSegment(p, default, way * reach), 2) * (1 + 3 * far));
            sum += 0.006f / (0.002f + (p - way * (reach + 0.06f)).LengthSquared());
        }
        return new(
            Step(Edge, 4.6f, sum),
            Math.Clamp(1.1f - far + 0.2f * Grain(QuadKind.Splash, p), 0, 1),
            Math.Clamp(0.5f + (sum - Edge) * 0.05f + p.Y * 0.35f, 0.35f, 1));
    }

    /// <summary>A shield of many cells, brightest at its rim.</summary>
    static Vector3 Dome(Vector2 p)
    {
        float far = p.Length(), cells = Step(0.16f, 0.03f, Honeycomb(p * 4.2f)) * 0.75f + 0.12f;
        float rim = 0.7f * MathF.Pow(Step(0.45f, 0.93f, far), 2);
        return new((cells + rim) * Step(0.97f, 0.93f, far), Math.Clamp(0.15f + far * 0.75f + 0.2f * Grain(QuadKind.Dome, p), 0, 1), 1);
    }

    /// <summary>A bolt of lightning from the upper end to the lower one, with two branches.</summary>
    static Vector3 Bolt(Vector2 p)
    {
        float branches = MathF.Min(Jagged(p, 0.25f, 0.35f, 0.55f, 0.3f, 5), Jagged(p, -0.25f, -0.1f, -0.55f, 0.3f, 8));
        float far = MathF.Min(Jagged(p, 0, 1, 0, 0.34f, 3), branches * 1.7f);
        return new(
            MathF.Min(1, Step(0.05f, 0.015f, far) + 0.35f * MathF.Pow(MathF.Max(0, 1 - far * 3.4f), 3)),
            0.3f + 0.7f * Grain(QuadKind.Bolt, p),
            1);
    }

    /// <summary>How far from a line that jumps aside as it runs from one height down to the lower edge.</summary>
    static float Jagged(Vector2 p, float x, float top, float xEnd, float wild, int seed)
    {
        const int Parts = 9;
        float far = float.MaxValue;
        Vector2 from = new(x, top);
        for (int i = 1; i <= Parts; i++)
        {
            float done = i / (float)Parts, aside = i < Parts ? (Noise.Hash(i, seed, 2) - 0.5f) * wild : 0;
            Vector2 to = new(float.Lerp(x, xEnd, done) + aside, top - (top + 1) * done);
            far = MathF.Min(far, FromSegment(p, from, to));
            from = to;
        }
        return far;
    }

    /// <summary>Needles of light. "uneven": how much their directions differ; without it every second one is short.</summary>
    static float Spikes(Vector2 p, int count, float width, float shortest, float uneven)
    {
        const float Longest = 0.96f;
        float sum = 0;
        for (int i = 0; i < count; i++)
        {
            float angle = (i + uneven * (Noise.Hash(i, 3, count) - 0.5f) * 1.3f) * MathF.Tau / count;
            float length = uneven != 0 ? float.Lerp(shortest, 1, MathF.Pow(Noise.Hash(i, 5, count), 1.6f)) * Longest
                : i % 2 == 0 ? Longest : 0.5f;
            Vector2 way = Way(angle);
            float along = Vector2.Dot(p, way) / length, off = MathF.Abs(p.X * way.Y - p.Y * way.X);
            if (along is <= 0 or >= 1)
                continue;
            float half = width * (1 - along) * MathF.Min(1, 0.3f + along * 5);
            sum = MathF.Max(sum, Step(half + 0.008f, half * 0.4f, off) * Step(1, 0.75f, along));
        }
        return sum;
    }
}
