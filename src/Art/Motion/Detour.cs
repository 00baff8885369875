using System.Numerics;

namespace Clankdown.Art;

/// <summary>How far a blow has led a part of the body away from its keyed place. Whoever breaks a blow off comes back softly.</summary>
struct Detour
{
    const float Seconds = 0.16f;

    Vector3 _now, _left;
    float _back;                        // how much of what is left is still to go, from 1 to 0

    /// <summary>Of earlier blows.</summary>
    public readonly Vector3 Rest => _left * (_back * _back * (3 - 2 * _back));

    public void LetGo() => (_left, _back) = (_now, 1);

    public void Step(float seconds) => _back = MathF.Max(0, _back - seconds / Seconds);

    /// <summary>The place between the keyed one and the mark.</summary>
    public Vector3 Lead(Vector3 keyed, Vector3 mark, float share)
    {
        Vector3 place = Vector3.Lerp(keyed + Rest, mark, share);
        _now = place - keyed;
        return place;
    }

    /// <summary>The keyed place and this much.</summary>
    public Vector3 Push(Vector3 keyed, Vector3 by)
    {
        _now = Rest + by;
        return keyed + _now;
    }
}
