using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// The bones of a fighter in its own space: X to its left, Y up, Z towards the rival. Lengths in a posture count in the robot's own limbs.
/// <see cref="Art.Trunk"/>, <see cref="Leg"/> and <see cref="Arm"/> place them; this class keeps them above the floor.
/// </summary>
sealed class Skeleton
{
    readonly Matrix4x4[] _bones;

    public Skeleton(Robot robot)
    {
        Robot = robot;
        _bones = new Matrix4x4[robot.Bones];
        Trunk = new Trunk(this);
    }

    public Robot Robot { get; }

    public Trunk Trunk { get; }

    public ref Matrix4x4 this[int bone] => ref _bones[bone];

    public Vector3 Joint(int bone) => _bones[bone].Translation;

    public static Matrix4x4 Turned(Vector3 degrees)
    {
        Vector3 turn = Vector3.DegreesToRadians(degrees);
        return Matrix4x4.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z);
    }

    /// <summary>Moves all of it.</summary>
    public void Shift(Vector3 by)
    {
        foreach (ref Matrix4x4 bone in _bones.AsSpan())
            bone.Translation += by;
    }

    /// <summary>Turns a bone without moving it.</summary>
    public void Turn(int bone, Quaternion turn)
    {
        Vector3 at = _bones[bone].Translation;
        _bones[bone] = Matrix4x4.CreateFromQuaternion(turn);
        _bones[bone].Translation = at;
    }

    public float Lowest(int bone) => Lowest(bone, out _);

    /// <param name="point">The lowest one, in the space of the bone.</param>
    float Lowest(int bone, out Vector3 point)
    {
        Matrix4x4 m = _bones[bone];
        float low = 9;
        point = default;
        foreach (Vector3 p in Robot.Hull[bone])
        {
            float y = p.X * m.M12 + p.Y * m.M22 + p.Z * m.M32 + m.M42;
            if (y < low)
            {
                low = y;
                point = p;
            }
        }
        return low;
    }

    public void TurnOutOfFloor(int bone) => TurnOutOfFloor(bone, bone, bone);

    /// <summary>Turns bones round a joint until the lowest point of the first one is above the floor.</summary>
    public void TurnOutOfFloor(int joint, int first, int last)
    {
        for (int turn = 0; turn < 3; turn++)
        {
            if (Lowest(first, out Vector3 point) > -0.002f)
                return;
            Vector3 at = _bones[joint].Translation, arm = Vector3.Transform(point, _bones[first]) - at;
            float flat = MathF.Sqrt(arm.X * arm.X + arm.Z * arm.Z), length = arm.Length();
            if (length < 0.02f || flat < 0.001f)
                return;
            float angle = MathF.Asin(Math.Clamp(-at.Y / length, -1, 1)) - MathF.Atan2(arm.Y, flat);
            Matrix4x4 m = Matrix4x4.CreateFromAxisAngle(new Vector3(-arm.Z, 0, arm.X) / flat, angle);
            for (int i = Math.Min(joint, first); i <= last; i++)
            {
                Vector3 t = _bones[i].Translation - at;
                _bones[i].Translation = default;
                _bones[i] *= m;
                _bones[i].Translation = at + Vector3.TransformNormal(t, m);
            }
        }
    }
}
