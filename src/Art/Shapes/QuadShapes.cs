using System.Numerics;
using static Clankdown.Art.Field;

namespace Clankdown.Art;

/// <summary>
/// The textures of particles, for all kinds of quads that are not formulas in the shader. A shape reaches from -1 to 1.
/// Each point has three values: how opaque it is, how long it lasts while the shape wears away, and its shading.
/// </summary>
public static partial class QuadShapes
{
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
}
