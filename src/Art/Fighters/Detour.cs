using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>How far a blow leads a hand or foot away from its keyed place. When that blow ends or is interrupted, the limb returns smoothly.</summary>
struct Detour
{
    const float Seconds = 0.16f;

    Strike? _blow;
    Vector3 _now, _left;
    float _back;                        // the share of _left that still remains, from 1 to 0

    /// <summary>What is left of the detours of earlier blows.</summary>
    readonly Vector3 Rest => _left * Ease.InOut(_back);

    /// <param name="blow">The current one, whichever limb it is dealt with.</param>
    public void Follow(Strike? blow, float seconds)
    {
        if (blow != _blow)
        {
            _left = _now;
            _back = 1;
        }
        _blow = blow;
        _back = MathF.Max(0, _back - seconds / Seconds);
    }

    /// <summary>The place between the keyed one and the target.</summary>
    public Vector3 Lead(Vector3 keyed, Vector3 mark, float share)
    {
        Vector3 place = Vector3.Lerp(keyed + Rest, mark, share);
        _now = place - keyed;
        return place;
    }

    /// <summary>The keyed place plus this offset.</summary>
    public Vector3 Push(Vector3 keyed, Vector3 by)
    {
        _now = Rest + by;
        return keyed + _now;
    }
}
