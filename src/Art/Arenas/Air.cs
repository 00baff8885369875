using System.Numerics;

namespace Clankdown.Art;

/// <summary>The lights and particles of an arena: lamps, halos, light shafts, weather.</summary>
public sealed class Air
{
    public const int MaxLamps = 12;                     // as in common.glsl

    readonly record struct Lamp(int Bone, Vector3 At, Vector3 Color, float Reach, float Flicker);
    readonly record struct Halo(int Bone, Vector3 At, Vector3 Color, float Size, float Flicker, QuadKind Kind);
    readonly record struct Beam(int Bone, Vector3 From, Vector3 To, Vector3 Color, Vector2 Width);

    readonly List<Lamp> _lamps = [];
    readonly List<Halo> _halos = [];
    readonly List<Beam> _beams = [];
    readonly List<Weather> _weather = [];
    Matrix4x4[] _bones = [];
    float _time;

    public int Lamps => _lamps.Count;

    // As of the last call of Move, in the arena's space.
    public readonly Vector4[] LampPlaces = new Vector4[MaxLamps];       // W is the reach
    public readonly Vector4[] LampColors = new Vector4[MaxLamps];

    /// <summary>The brightness of all lamps: they flicker when something hits the floor.</summary>
    public float Left { get; private set; } = 1;

    /// <summary>Whether a lamp neither moves nor flickers, so that its light can be baked.</summary>
    public bool IsSteady(int lamp) => _lamps[lamp] is { Bone: 0, Flicker: 0 };

    /// <summary>Reads a line about lights or particles; returns false for any other. "here" transforms its points to the bone.</summary>
    public bool Take(Line line, int bone, Matrix4x4 here)
    {
        Vector3 Point(string option) => Vector3.Transform(line.Vector(option), here);
        switch (line.Verb)
        {
            case "lamp":                                // lamp COLOUR strength at x y z reach r [flicker f]     lights its surroundings
                if (_lamps.Count == MaxLamps)
                    throw line.Error($"more than {MaxLamps} lamps; use 'glow' for those that light nothing else");
                _lamps.Add(new Lamp(bone, Point("at"), line.Light(0) * line.Number(1), line.Number("reach", 6), line.Number("flicker", 0)));
                return true;
            case "glow":                                // glow COLOUR strength at x y z size s [flicker f] [ring]      a halo, or the soft ring of a rainbow
                _halos.Add(new Halo(bone, Point("at"), line.Light(0) * line.Number(1), line.Number("size", 0.5f),
                    line.Number("flicker", 0), line.Has("ring") ? QuadKind.Ring : QuadKind.Halo));
                return true;
            case "beam":                                // beam COLOUR strength at x y z to x y z width near far
                _beams.Add(new Beam(bone, Point("at"), Point("to"), line.Light(0) * line.Number(1), line.Pair("width", 1)));
                return true;
            case "air":
                _weather.Add(new Weather(line, _weather.Count * 3 + 1));
                return true;
            default:
                return false;
        }
    }

    /// <summary>The brightness of a worn neon tube: mostly on, now and then off for a moment.</summary>
    static float Flickering(float flicker, float time, int seed)
    {
        if (flicker == 0)
            return 1;

        float wave = 0.5f + 0.5f * Noise.Hash((int)(time * 14), seed, 5);
        return 1 - flicker * (Noise.Hash((int)(time * 3), seed, 6) > 0.7f ? wave : 0.25f * wave);
    }

    internal void Move(Matrix4x4[] bones, float time, float jolt)
    {
        const float Dips = 0.5f, Pace = 26;             // share of the light; changes a second
        Left = 1 - Dips * jolt * Noise.Hash((int)(time * Pace), 0, 7);
        _bones = bones;
        _time = time;
        for (int i = 0; i < _lamps.Count; i++)
        {
            Lamp l = _lamps[i];
            LampPlaces[i] = new Vector4(Vector3.Transform(l.At, bones[l.Bone]), l.Reach);
            LampColors[i] = new Vector4(l.Color * (Flickering(l.Flicker, time, i) * Left), 0);
        }
    }

    /// <summary>The sum of all lamps at one point: a colour, and the direction that most of it comes from.</summary>
    /// <param name="farther">A factor for the reach of all lamps.</param>
    public (Vector3 Color, Vector3 Direction) LightAt(Vector3 point, float farther = 1)
    {
        Vector3 color = default, direction = new(0, 0.001f, 0);
        for (int i = 0; i < _lamps.Count; i++)
        {
            Vector3 way = LampPlaces[i].AsVector3() - point;
            float reach = LampPlaces[i].W * farther;
            float near = MathF.Max(0, 1 - way.LengthSquared() / (reach * reach));
            Vector3 light = LampColors[i].AsVector3() * (near * near);
            color += light;
            direction += Vector3.Normalize(way) * (light.X + light.Y + light.Z);
        }
        return (color, Vector3.Normalize(direction));
    }

    /// <param name="turn">From the arena's space to that of the fighters.</param>
    public void Write(Quads to, Matrix4x4 turn, LightKey light)
    {
        Vector3 lamps = light.Lamps;
        foreach (Beam b in _beams)
        {
            Matrix4x4 m = _bones[b.Bone] * turn;
            to.Beam(Vector3.Transform(b.From, m), Vector3.Transform(b.To, m), b.Width, b.Color * lamps);
        }
        for (int i = 0; i < _halos.Count; i++)
        {
            Halo h = _halos[i];
            Vector3 source = h.Kind == QuadKind.Ring ? new(MathF.Min(1, light.SceneColor.Y)) : lamps;        // no rainbow at night
            to.Sprite(Vector3.Transform(h.At, _bones[h.Bone] * turn), h.Size, h.Color * source, Flickering(h.Flicker, _time, i + 40), h.Kind);
        }
        foreach (Weather w in _weather)
            w.Write(to, turn, _time);
        light.Weather?.Write(to, turn, _time);
    }
}
