namespace Clankdown.Art;

/// <summary>Both legs. They carry the trunk, which goes down when one of them is too short for its step, and sits on them when they lie on the floor.</summary>
sealed class Legs(Skeleton body, Aim aim, PersonalSpace space)
{
    readonly Leg[] _legs = [new(body, aim, space, 0), new(body, aim, space, 1)];

    public float TooShort(int side) => _legs[side].TooShort;

    public void Place(Posture pose, float dt)
    {
        const float Deepest = 0.35f;                    // legs that the hips go down
        float lie = Math.Clamp(pose.Hips.Lie, 0, 1), tooHigh = 0;
        for (int side = 0; side < 2; side++)
            tooHigh = MathF.Max(tooHigh, _legs[side].Step(pose.Foot(side), lie, dt));
        if (tooHigh > 0)
            body.Trunk.Shift(new(0, -MathF.Min(tooHigh, MathF.Min(body.Robot.Leg * Deepest, MathF.Max(0, body.Trunk.Height()))), 0));
        for (int turn = 0; turn < 6; turn++)
        {
            float lowest = 0;
            for (int side = 0; side < 2; side++)
                lowest = MathF.Min(lowest, _legs[side].Bend(pose.Foot(side)));
            if (lowest > -0.004f)
                return;
            body.Trunk.Shift(new(0, -lowest, 0));
            foreach (Leg leg in _legs)
                leg.Lift(-lowest * lie);
        }
    }
}
