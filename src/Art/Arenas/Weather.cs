using System.Numerics;

namespace Clankdown.Art;

/// <summary>Particles of rain, embers, dust or leaves in a box of air. They are stateless: their position follows from their index and the time.</summary>
sealed class Weather
{
    readonly int _count, _seed;
    readonly Vector3 _color, _low, _room, _fall;
    readonly float _size, _wander, _streak;

    // air COUNT COLOUR strength size s box x y z x y z fall x y z [wander w] [streak s]
    public Weather(Line line, int seed)
    {
        _seed = seed;
        _count = line.Count(0);
        _color = line.Light(1) * line.Number(2);
        _low = line.Vector("box");
        _room = line.Vector("box", 3) - _low;
        _fall = line.Vector("fall");
        _size = line.Number("size", 0.01f);
        _wander = line.Number("wander", 0);
        _streak = line.Number("streak", 0);
    }

    static float Wrap(float v, float length) => v - MathF.Floor(v / length) * length;

    public void Write(Quads to, Matrix4x4 turn, float time)
    {
        Vector3 fall = Vector3.TransformNormal(_fall, turn);
        for (int i = 0; i < _count; i++)
        {
            float pace = 0.7f + 0.6f * Noise.Hash(i, _seed, 3);
            Vector3 start = new(Noise.Hash(i, _seed, 7), Noise.Hash(i, _seed, 8), Noise.Hash(i, _seed, 9));
            Vector3 drift = start * _room + _fall * (pace * time);
            var at = _low + new Vector3(Wrap(drift.X, _room.X), Wrap(drift.Y, _room.Y), Wrap(drift.Z, _room.Z));
            at += new Vector3(MathF.Sin(time * 1.1f + i), MathF.Sin(time * 0.7f + i * 2) * 0.4f, MathF.Cos(time * 0.9f + i * 3)) * _wander;
            at = Vector3.Transform(at, turn);
            // fades in and out at the borders of the box
            float t = Wrap(drift.Y, _room.Y) / _room.Y;
            float seen = MathF.Min(1, MathF.Min(t, 1 - t) * 8);
            if (_streak > 0)
                to.Streak(at - fall * (pace * _streak), at, _size, _color, seen);
            else
                to.Sprite(at, _size * (0.5f + pace * 0.5f), _color, seen * (0.6f + 0.4f * MathF.Sin(time * 3 + i * 5)));
        }
    }
}
