using System.Numerics;

namespace Clankdown.Art;

/// <summary>Both legs. The trunk goes down when one of them is too short for its step, and rests on them when they lie on the floor.</summary>
sealed class Legs(Skeleton body, Aim aim)
{
    readonly Shuffle _shuffle = new();
    readonly Leg[] _legs = [new(body, aim, 0), new(body, aim, 1)];

    float _low;                                         // metres by which the hips are lowered

    /// <summary>Called when the fighter has been moved while at ease: the feet follow step by step.</summary>
    public void StayBehind(Vector3 way) => _shuffle.StayBehind(way);

    public float TooShort(int side) => _legs[side].TooShort;

    /// <param name="isAtEase">False: the feet follow at once.</param>
    public void Place(Posture pose, bool isAtEase, float dt)
    {
        const float Deepest = 0.35f;                    // legs by which the hips can be lowered
        const float Sinks = 10, Rises = 4;              // metres a second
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
