using System.Numerics;
using System.Runtime.InteropServices;

namespace Clankdown.Art;

/// <summary>A running particle effect. This file: how its particles start and move; Effect.Drawing.cs draws them.</summary>
/// <param name="direction">The direction of the blow, or where the robot looks.</param>
/// <param name="target">Where beams end and flying particles arrive.</param>
/// <param name="lasts">How long its continuous emitters run.</param>
public sealed partial class Effect(EffectRecipe recipe, Spot spot, Vector3 direction, Spot target, float lasts, int seed)
{
    const float Floor = 0.015f;

    readonly List<Particle> _pieces = [];
    readonly int[] _made = new int[recipe.Layers.Count];
    readonly List<(Vector3 At, float Age)> _path = [];  // of the bone, for ribbons; newest last
    readonly Random _random = new(seed);
    readonly Vector3 _start = spot.Now;
    bool _isGone;
    float _lasts = recipe.Flight is { } flight ? flight.Wait + flight.Life.Most : lasts;       // a projectile lasts until it arrives

    public float Age { get; private set; }

    /// <summary>The camera shake and the screen flash that it asks for in this step.</summary>
    public float Shake { get; private set; }
    public float Blink { get; private set; }

    /// <summary>While paused, its particles neither move nor age.</summary>
    public bool IsHeld { get; set; }

    public bool IsOver => _isGone || Age > End && _pieces.Count == 0 && _path.Count == 0;
    float End => MathF.Max(recipe.Starts, recipe.IsSteady ? _lasts : 0);

    /// <summary>Stops the continuous emitters; existing particles live on. A paused effect disappears at once.</summary>
    public void Stop()
    {
        _lasts = MathF.Min(_lasts, Age);
        _isGone = IsHeld;
    }

    /// <summary>Removes it at once, with all particles.</summary>
    public void Remove() => _isGone = true;

    Vector3 Side => Vector3.Normalize(Vector3.Cross(direction, MathF.Abs(direction.Y) > 0.95f ? Vector3.UnitX : Vector3.UnitY));

    Vector3 Turned(Vector3 v) => direction * v.X + Vector3.Cross(Side, direction) * v.Y + Side * v.Z;

    /// <summary>The effect's centre. With a flight it is a projectile on a parabola: from the bone to the target, or from a distance to the bone.</summary>
    Vector3 Middle
    {
        get
        {
            if (recipe.Flight is not { } flight || Age < flight.Wait)
                return spot.Now;

            float t = Math.Clamp((Age - flight.Wait) / flight.Life.At(0, 0), 0, 1);
            var (from, to) = flight.At == default ? (_start, target.Now) : (spot.Now + Turned(flight.At), spot.Now);
            return Vector3.Lerp(from, to, t) + Vector3.UnitY * (flight.Up.At(0, 0) * 4 * t * (1 - t));
        }
    }

    public void Step(float dt)
    {
        (Shake, Blink) = (0, 0);
        if (IsHeld)
            return;

        Move(dt);
        Age += dt;
        for (int i = 0; i < recipe.Layers.Count; i++)
            Start(recipe.Layers[i], ref _made[i], dt);
    }

    void Move(float dt)
    {
        foreach (ref Particle p in CollectionsMarshal.AsSpan(_pieces))
        {
            Emitter l = p.Layer;
            p.Age += dt;
            p.Speed += new Vector3(0, -9.8f * l.Weight * dt, 0);
            p.Speed /= 1 + l.Drag * dt;
            p.At += p.Speed * dt;
            float turns = l.Whirl.At(p.Part, p.Chance);
            if (turns != 0)
            {
                Vector3 middle = l.Held ? default : Middle;
                var turn = Matrix4x4.CreateRotationY(turns * MathF.Tau * dt);
                p.At = middle + Vector3.TransformNormal(p.At - middle, turn);
                p.Speed = Vector3.TransformNormal(p.Speed, turn);
            }
            p.Turn += p.Spin * dt;
            if (l.Held || l.Weight <= 0 || p.At.Y > Floor || p.Speed.Y > 0)
                continue;
            p.At.Y = Floor;
            p.Speed = new Vector3(p.Speed.X * 0.7f, -p.Speed.Y * l.Bounce, p.Speed.Z * 0.7f);
            p.Spin *= p.Speed.Y > 0.4f ? 0.6f : 0;        // a slow one stays on the floor
        }
        _pieces.RemoveAll(p => p.Age >= p.Life);
        foreach (ref var point in CollectionsMarshal.AsSpan(_path))
            point.Age += dt;
        if (recipe.Ribbon is { } ribbon)
            _path.RemoveAll(p => p.Age > ribbon.Life.Most);
    }

    void Start(Emitter l, ref int made, float dt)
    {
        float since = Age - l.Wait;
        if (since < 0 || l.Make == Make.Flight)
            return;

        if (l.Make == Make.Ribbon)
        {
            if (since < MathF.Max(l.Over, l.Steady ? _lasts : 0))
                _path.Add((Middle, 0));
            return;
        }
        for (int due = Due(l, made, since, dt); made < due; made++)
            if (l.Make == Make.Shake)
                Shake = MathF.Max(Shake, l.Size.At(0, 0));
            else if (l.Make == Make.Blink)
                Blink = MathF.Max(Blink, l.Size.At(0, 0));
            else
                _pieces.Add(New(l, made));
    }

    /// <summary>How many particles of an emitter should have started by now.</summary>
    int Due(Emitter l, int made, float since, float dt)
    {
        if (l.Steady)
            return Age - dt < _lasts ? (int)(l.Count * since / MathF.Max(l.Over, 0.01f)) + 1 : made;

        return l.Over > 0 ? Math.Min(l.Count, (int)(l.Count * since / l.Over) + 1) : l.Count;
    }

    Particle New(Emitter l, int number)
    {
        float chance = _random.NextSingle();
        Vector3 middle = Middle;
        Vector3 off = InBall() * l.Around.At(0, _random.NextSingle());
        Vector3 at = Turned(l.At) + off;
        bool isOutwards = l.Spread >= 180 && off.LengthSquared() > 1e-6f;       // or inwards, with a negative speed
        Vector3 way = isOutwards ? Vector3.Normalize(off) : Way(l.Spread);
        float circle = l.Circle.At(0, _random.NextSingle());
        if (circle > 0)
        {
            float a = (number + 0.6f * _random.NextSingle()) * MathF.Tau / l.Count;
            way = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            at += way * circle;
        }
        float life = l.Life.At(0, chance);
        Vector3 speed = way * l.Speed.At(0, _random.NextSingle());
        if (l.Make != Make.Lines)           // for lines, "up" says where they end
            speed += Vector3.UnitY * l.Up.At(0, _random.NextSingle());
        if (!l.Held)
            at += middle;
        if (l.OnFloor)
            at.Y = l.Held ? Floor - middle.Y : Floor + 0.004f * (number % 4);
        if (l.Homing)
            speed = (target.Now - (l.Held ? middle + at : at)) / life + Vector3.UnitY * (4.9f * l.Weight * life);
        return new Particle
        {
            Layer = l,
            At = at,
            Speed = speed,
            Life = MathF.Max(life, 0.001f),
            Chance = chance,
            Other = l.Make switch
            {
                Make.Arcs => at + way * l.Long.At(0, _random.NextSingle()),
                Make.Lines => at + way * l.Long.At(0, 0) + Vector3.UnitY * l.Up.At(0, 0),
                _ => Vector3.Normalize(InBall() + new Vector3(0.01f)),
            },
            Turn = float.DegreesToRadians(l.Turn.At(0, _random.NextSingle())),
            Spin = float.DegreesToRadians(l.Spin.At(0, _random.NextSingle())),
        };
    }

    float EitherWay() => _random.NextSingle() * 2 - 1;

    Vector3 InBall()
    {
        Vector3 v;
        do v = new Vector3(EitherWay(), EitherWay(), EitherWay()); while (v.LengthSquared() > 1);
        return v;
    }

    /// <summary>A random direction within this many degrees of the blow.</summary>
    Vector3 Way(float spread)
    {
        float cos = float.Lerp(1, MathF.Cos(float.DegreesToRadians(spread)), _random.NextSingle());
        float sin = MathF.Sqrt(MathF.Max(0, 1 - cos * cos));
        float a = _random.NextSingle() * MathF.Tau;
        return Turned(new Vector3(cos, sin * MathF.Cos(a), sin * MathF.Sin(a)));
    }
}

/// <summary>One particle. While the effect is paused, its place is relative to the bone.</summary>
struct Particle
{
    public Emitter Layer;
    public Vector3 At, Speed;
    public Vector3 Other;                               // arcs and lines: where they end; shapes that tumble: their axis
    public float Age, Life, Chance, Turn, Spin;

    public readonly float Part => Age / Life;           // of its life, from 0 to 1
}
