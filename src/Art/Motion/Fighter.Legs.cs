using System.Numerics;

namespace Clankdown.Art;

/// <summary>Legs: from the foot's goal to ankle, knee and hip.</summary>
public sealed partial class Fighter
{
    void PlaceLegs(Posture pose, Strike? blow, float aim)
    {
        float leg = Robot.Leg, lie = Math.Clamp(pose.Hips.Lie, 0, 1), tooHigh = 0;
        Vector3 hipAxis = Vector3.TransformNormal(Vector3.UnitX, _bone[Rig.Pelvis]);
        Span<Matrix4x4> foot = stackalloc Matrix4x4[2];
        Span<Vector3> ankle = stackalloc Vector3[2];
        for (int side = 0; side < 2; side++)
        {
            Vector3 hip = _bone[Rig.Thigh(side)].Translation;
            ref FootGoal goal = ref pose.Foot(side);
            ankle[side] = Ankle(side, goal, 0, out foot[side]);
            // A leg too short for its step: first the heel comes up, then the hips go down.
            float far = (ankle[side] - hip).Length() - leg * 0.995f;
            if (far > 0 && lie < 0.5f && goal.HeelUp >= 0)
                ankle[side] = Ankle(side, goal, Math.Clamp(far / Robot.Ball[side] * 75, 0, 60 - MathF.Min(60, goal.HeelUp)), out foot[side]);
            float lowest = ankle[side].Y - MathF.Max(0, goal.Lift) * leg;
            if (lie < 0.5f)
                ankle[side].Y = MathF.Max(lowest, MathF.Min(ankle[side].Y, hip.Y - leg * 0.35f));     // stubby legs cannot lift that high
            bool kicks = aim > 0 && blow is { With: StrikeWith.Foot } && blow.Side == side;
            ankle[side] = _footWay[side].Lead(ankle[side], _aim, kicks ? aim : 0);
            float x = ankle[side].X - hip.X, z = ankle[side].Z - hip.Z, highest = ankle[side].Y + MathF.Sqrt(MathF.Max(0.01f, leg * leg * 0.99f - x * x - z * z));
            tooHigh = MathF.Max(tooHigh, (hip.Y - highest) * Math.Clamp(1 - goal.Lift * 8, 0, 1) * (1 - lie));
        }
        if (tooHigh > 0)
            LiftTrunk(-MathF.Min(tooHigh, leg * 0.35f));
        for (int turn = 0; turn < 6; turn++)
        {
            float below = 0;
            for (int side = 0; side < 2; side++)
            {
                int thigh = Rig.Thigh(side);
                // The knee is a hinge between hip and toes: forward under the body, up when the leg is stretched out in front.
                Vector3 hinge = Vector3.Normalize(new Vector3(foot[side].M11, 0, foot[side].M13) * 0.5f + hipAxis), way = ankle[side] - _bone[thigh].Translation;
                Vector3 knee = Vector3.Cross(way, hinge) + hinge * (side == 0 ? 0.12f : -0.12f) * way.Length();
                BendLimb(thigh, ankle[side], knee, 1, Robot.Knee);
                if (pose.Foot(side).Lift > 0.02f)
                    TooShort[thigh] = 0;       // it only trails in the air
                foot[side].Translation = _bone[Rig.Foot(side)].Translation;
                _bone[Rig.Foot(side)] = foot[side];
                if (_bone[thigh].M42 < leg * 0.8f)
                    below = MathF.Min(below, MathF.Min(Lowest(thigh, out _), Lowest(Rig.Calf(side), out _)));
            }
            if (below > -0.004f)
                return;
            LiftTrunk(-below);                          // it sits on its own legs
            ankle[0].Y -= below * lie;
            ankle[1].Y -= below * lie;
        }
    }

    /// <summary>The goal places the ball of the foot, which stays when the heel rises or the foot turns. The lowest point of the
    /// shoe touches the floor, whatever the shoe looks like.</summary>
    Vector3 Ankle(int side, in FootGoal goal, float moreHeel, out Matrix4x4 foot)
    {
        float outward = side == 0 ? 1 : -1, leg = Robot.Leg, ball = Robot.Ball[side];
        foot = Matrix4x4.CreateFromYawPitchRoll(goal.ToeOut * Deg * outward, (goal.HeelUp + moreHeel) * Deg, 0);
        _bone[Rig.Foot(side)] = foot;
        float height = -Lowest(Rig.Foot(side), out _) + MathF.Max(0, goal.Lift) * leg;
        Vector3 toBall = Vector3.TransformNormal(new Vector3(0, -Robot.Sole, ball), foot);
        if (goal.HeelUp < 0)                            // toes up: the heel stays instead
        {
            toBall -= Vector3.TransformNormal(new Vector3(0, -Robot.Sole, 0), foot);
            ball *= MathF.Cos(goal.HeelUp * Deg);
        }
        return new Vector3(goal.Side * leg * outward - toBall.X, height, goal.Forward * leg + ball - toBall.Z);
    }
}
