using System.Numerics;

namespace Clankdown.Art;

/// <summary>Moves a foot aside whose step leads into the rival's legs.</summary>
sealed class Sidestep(PersonalSpace space, int side)
{
    const float Room = 0.03f;                           // metres between two legs
    const float Spare = 0.04f;                          // metres of hysteresis, so that a foot does not step to and fro
    const float Farthest = 0.4f;                        // metres from where the step leads
    const float Fastest = 2.5f, Returns = 1.8f;         // metres a second
    const float Lifts = 0.05f, FastestLift = 1.5f;      // metres; metres a second

    Vector3 _aside;
    float _lift;
    bool _makesRoom;

    /// <summary>The ankle's place, as far beside its keyed one as it has to be.</summary>
    /// <param name="isFree">Whether the leg neither strikes nor lies on the floor.</param>
    public Vector3 Lead(Vector3 ankle, bool isFree, float dt)
    {
        Vector3 way = isFree ? space.LegsWayOut(side, Room + 2 * Spare) : default;
        float tight = way.Length();
        _makesRoom = tight > (_makesRoom ? Spare : 2 * Spare);
        bool returns = tight == 0 && _aside != default;
        if (_makesRoom)
            _aside = Shortened(_aside + Shortened(way, Fastest * dt), Farthest);
        else if (returns)
            _aside -= Shortened(_aside, Returns * dt);
        _lift = Math.Clamp(_lift + (_makesRoom || returns ? FastestLift : -FastestLift) * dt, 0, Lifts);
        return ankle + _aside + new Vector3(0, _lift, 0);
    }

    static Vector3 Shortened(Vector3 way, float most) => way.Length() > most ? way * (most / way.Length()) : way;
}
