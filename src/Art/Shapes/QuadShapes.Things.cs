using System.Numerics;
using static Clankdown.Art.Field;

namespace Clankdown.Art;

/// <content>Solid things: what breaks, falls and flutters.</content>
public static partial class QuadShapes
{
    static readonly Vector2[] Splinter = [new(-0.8f, -0.35f), new(-0.1f, -0.72f), new(0.86f, -0.12f), new(0.25f, 0.7f), new(-0.45f, 0.42f)];
    static readonly (Vector2 From, Vector2 To, float Width)[] CrackLines = [.. MakeCrack()];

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
        float deep = MathF.Min(0.62f - MathF.Abs(p.X), 0.88f - MathF.Abs(p.Y)), ends = 0.3f + 0.2f * MathF.Sin(MathF.Floor(p.Y * Lines) * 5);
        bool isWritten = deep > 0.14f && MathF.Abs(Saw(p.Y * Lines)) < 0.3f && p.X < ends;
        return Faced(QuadKind.Sheet, p, Step(0, 0.04f, deep), isWritten ? 0.35f : 1 - 0.14f * (p.X + 0.6f));
    }

    static Vector3 Heart(Vector2 p)
    {
        float x = MathF.Abs(p.X) * 1.12f, y = p.Y * 1.15f + 0.12f, deep = 0.78f - MathF.Sqrt(x * x + MathF.Pow(y - 0.72f * MathF.Sqrt(x), 2));
        return Faced(QuadKind.Heart, p, Step(0, 0.05f, deep), deep < 0.12f ? 0.7f : 1);
    }

    /// <summary>A pane of light: bright frame, second line, weak inside.</summary>
    static float Pane(float far)
    {
        float inside = Step(0.84f, 0.8f, far) * (0.16f + 0.2f * far), frame = Step(0.07f, 0.02f, MathF.Abs(far - 0.78f)),
            second = 0.5f * Step(0.03f, 0.005f, MathF.Abs(far - 0.62f));
        return MathF.Min(1, inside + frame + second);
    }

    /// <summary>A piece of wall; stone by stone falls out.</summary>
    static Vector3 Bricks(Vector2 p)
    {
        float height = (p.Y + 1) * 3.4f, row = MathF.Floor(height), along = (p.X + row * 0.25f) * 2;
        float joint = MathF.Min(MathF.Abs(Saw(along)) * 0.5f, MathF.Abs(Saw(height)) * 0.3f), lasts = Noise.Hash((int)MathF.Floor(along + 9.5f), (int)row, 4);
        return new(
            Step(0.94f, 0.9f, MathF.Max(MathF.Abs(p.X), MathF.Abs(p.Y))),
            0.15f + 0.85f * lasts,
            Step(0.02f, 0.06f, joint) * (0.62f + 0.38f * lasts) + 0.12f);
    }

    /// <summary>A record with its grooves and a shine.</summary>
    static Vector3 Disc(Vector2 p)
    {
        float far = p.Length(), shine = MathF.Pow(MathF.Abs(MathF.Cos(MathF.Atan2(p.Y, p.X) + 0.6f)), 12);
        return Faced(QuadKind.Disc, p, Step(0.94f, 0.9f, far) * Step(0.06f, 0.1f, far), far < 0.3f ? 1 : 0.22f + 0.1f * MathF.Sin(far * 90) + 0.6f * shine);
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
}
