using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Inverse kinematics of a leg: places ankle, knee and hip so that the foot reaches its goal.</summary>
sealed class Leg(Skeleton body, Aim aim, int side)
{
    const float HalfLying = 0.5f;
    const float InAir = 0.02f;                          // legs; a foot that is lifted less than this counts as on the floor

    readonly Robot _robot = body.Robot;
    readonly int _thigh = Rig.Thigh(side), _calf = Rig.Calf(side), _sole = Rig.Foot(side);
    readonly float _outward = side == 0 ? 1 : -1;
    readonly Limb _limb = new(body, Rig.Thigh(side), 1, body.Robot.Knee);
    Detour _kick;
    Matrix4x4 _foot;                                    // how it is turned
    Vector3 _ankle;

    /// <summary>How many metres the leg is too short to reach the place of its foot.</summary>
    public float TooShort { get; private set; }

    /// <summary>Finds the place of the ankle.</summary>
    /// <param name="behind">From the goal to where the foot still is.</param>
    /// <returns>How much too high the hips are for this step.</returns>
    public float Step(in FootGoal goal, Vector3 behind, float lie, float dt)
    {
        float leg = _robot.Leg;
        Vector3 hip = body.Joint(_thigh);
        _limb.Step(dt);
        _ankle = Ankle(goal, 0);
        // If the leg is too short for its step, first the heel comes up, then the hips go down.
        float far = (_ankle - hip).Length() - leg * 0.995f;
        if (far > 0 && lie < HalfLying && goal.HeelUp >= 0)
        {
            float moreHeel = Math.Clamp(far / _robot.Ball[side] * 75, 0, 60 - MathF.Min(60, goal.HeelUp));
            _ankle = Ankle(goal, moreHeel);
        }
        float lowest = _ankle.Y - MathF.Max(0, goal.Lift) * leg;
        float highestFoot = MathF.Max(lowest, MathF.Min(_ankle.Y, hip.Y - leg * 0.35f));          // short legs cannot be lifted that high while the body is upright
        _ankle.Y = float.Lerp(highestFoot, _ankle.Y, Ease.InOut(Math.Clamp(lie * 2 - HalfLying, 0, 1)));
        _kick.Follow(aim.Aimed, dt);
        _ankle = _kick.Lead(_ankle + behind, aim.Mark, aim.Aimed?.Root == _thigh ? aim.Share : 0);
        float x = _ankle.X - hip.X, z = _ankle.Z - hip.Z;
        float highestHip = _ankle.Y + MathF.Sqrt(MathF.Max(0.01f, leg * leg * 0.99f - x * x - z * z));
        return (hip.Y - highestHip) * Math.Clamp(1 - goal.Lift * 8, 0, 1) * (1 - lie);
    }

    /// <summary>Bends the knee so that the foot is at its place.</summary>
    /// <returns>For a leg near the floor the height of its lowest point, below 0 if it is in the floor; otherwise 0.</returns>
    public float Bend(in FootGoal goal)
    {
        // The knee bends towards the toes: forward under the body, up when the leg is stretched out in front.
        Vector3 hipAxis = Vector3.TransformNormal(Vector3.UnitX, body[Rig.Pelvis]);
        Vector3 hinge = Vector3.Normalize(new Vector3(_foot.M11, 0, _foot.M13) * 0.5f + hipAxis);
        Vector3 way = _ankle - body.Joint(_thigh);
        _limb.Reach(_ankle, Vector3.Cross(way, hinge) + hinge * (_outward * 0.12f) * way.Length());
        TooShort = goal.Lift > InAir ? 0 : _limb.TooShort;
        _foot.Translation = body.Joint(_sole);
        body[_sole] = _foot;
        return body.Joint(_thigh).Y < _robot.Leg * 0.8f ? MathF.Min(body.Lowest(_thigh), body.Lowest(_calf)) : 0;
    }

    public void Lift(float by) => _ankle.Y += by;

    /// <summary>The goal places the ball of the foot, which stays when the heel rises or the foot turns. The lowest point of the
    /// shoe touches the floor, whatever the shoe looks like.</summary>
    Vector3 Ankle(in FootGoal goal, float moreHeel)
    {
        float leg = _robot.Leg, ball = _robot.Ball[side];
        _foot = Skeleton.Turned(new(goal.HeelUp + moreHeel, goal.ToeOut * _outward, 0));
        body[_sole] = _foot;
        float height = -body.Lowest(_sole) + MathF.Max(0, goal.Lift) * leg;
        Vector3 toBall = Vector3.TransformNormal(new Vector3(0, -_robot.Sole, ball), _foot);
        if (goal.HeelUp < 0)                            // toes up: the heel stays instead
        {
            toBall -= Vector3.TransformNormal(new Vector3(0, -_robot.Sole, 0), _foot);
            ball *= MathF.Cos(float.DegreesToRadians(goal.HeelUp));
        }
        return new Vector3(goal.Side * leg * _outward - toBall.X, height, goal.Forward * leg + ball - toBall.Z);
    }
}
