using System.Numerics;

namespace Clankdown.Art;

/// <summary>Both legs. They carry the trunk, which goes down when one of them is too short for its step, and sits on them when they lie on the floor.</summary>
sealed class Legs(Skeleton body, Aim aim, PersonalSpace space)
{
    readonly Shuffle _shuffle = new();
    readonly Leg[] _legs = [new(body, aim, space, 0), new(body, aim, space, 1)];

    float _low;                                         // metres that the hips are down

    /// <summary>The fighter has moved while it stood at ease: the feet follow.</summary>
    public void StayBehind(Vector3 way) => _shuffle.StayBehind(way);

    public float TooShort(int side) => _legs[side].TooShort;

    /// <param name="isAtEase">Otherwise the feet have no time to stay behind.</param>
    public void Place(Posture pose, bool isAtEase, float dt)
    {
        const float Deepest = 0.35f;                    // legs that the hips go down
        const float Sinks = 10, Rises = 4;              // metres a second: a foot that is lifted needs them no longer at once
        float lie = Math.Clamp(pose.Hips.Lie, 0, 1), tooHigh = 0;
        _shuffle.Step(isAtEase, dt);
        for (int side = 0; side < 2; side++)
            tooHigh = MathF.Max(tooHigh, _legs[side].Step(pose.Foot(side), _shuffle.Way(side), lie, dt));
        float lowest = MathF.Min(body.Robot.Leg * Deepest, MathF.Max(0, body.Trunk.Height()));
        _low = MathF.Min(Math.Clamp(tooHigh, MathF.Max(0, _low - Rises * dt), _low + Sinks * dt), lowest);
        if (_low > 0)
            body.Trunk.Shift(new(0, -_low, 0));
        for (int turn = 0; turn < 6; turn++)
        {
            float buried = 0;
            for (int side = 0; side < 2; side++)
                buried = MathF.Min(buried, _legs[side].Bend(pose.Foot(side)));
            if (buried > -0.004f)
                return;
            body.Trunk.Shift(new(0, -buried, 0));
            foreach (Leg leg in _legs)
                leg.Lift(-buried * lie);
        }
    }
}
