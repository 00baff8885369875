using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// The bones of a fighter in its own space: X to its left, Y up, Z towards the rival. Lengths in a posture count in the robot's own limbs.
/// Knows the trunk, and what is below the floor or inside the trunk. <see cref="Leg"/> and <see cref="Arm"/> place the rest.
/// </summary>
sealed class Skeleton(Robot robot)
{
    public const float Degree = MathF.PI / 180;

    static readonly int[] Trunk = [Rig.Pelvis, Rig.Spine, Rig.Belly, Rig.Chest, Rig.Neck, Rig.Head, Rig.Clavicle(0), Rig.Clavicle(1)];
    static readonly int[] LiesOn = [Rig.Pelvis, Rig.Spine, Rig.Belly, Rig.Chest, Rig.Clavicle(0), Rig.Clavicle(1)];
    static readonly int[] LimbRoots = [Rig.UpperArm(0), Rig.UpperArm(1), Rig.Thigh(0), Rig.Thigh(1)];
    static readonly int[] Thick = [Rig.Chest, Rig.Belly];

    readonly Matrix4x4[] _bones = new Matrix4x4[robot.Bones];

    public Robot Robot => robot;

    public ref Matrix4x4 this[int bone] => ref _bones[bone];

    public Vector3 Joint(int bone) => _bones[bone].Translation;

    public static Matrix4x4 Turned(Vector3 degrees) => Matrix4x4.CreateFromYawPitchRoll(degrees.Y * Degree, degrees.X * Degree, degrees.Z * Degree);

    /// <summary>Turns a bone and leaves it where it is.</summary>
    public void Turn(int bone, Quaternion turn)
    {
        Vector3 at = _bones[bone].Translation;
        _bones[bone] = Matrix4x4.CreateFromQuaternion(turn);
        _bones[bone].Translation = at;
    }

    /// <summary>Pelvis to head and shoulders. The trunk never sinks into the floor, and lies on it when the posture says so.</summary>
    public void PlaceTrunk(Posture pose)
    {
        for (int side = 0; side < 2; side++)            // the shoulder goes along with the arm
        {
            HandGoal hand = pose.Hand(side);
            ref Vector3 shoulder = ref pose.Turn(Rig.Clavicle(side));
            float outward = side == 0 ? 1 : -1;
            if (hand.Reach <= 0.01f)
                continue;
            shoulder.Y -= outward * 16 * hand.Forward * (1 - hand.WithChest);
            shoulder.Z += outward * 14 * MathF.Max(-0.3f, hand.Up);
        }
        HipGoal hips = pose.Hips;
        float lie = Math.Clamp(hips.Lie, 0, 1), flat = MathF.Sin(pose.Turn(Rig.Pelvis).X * Degree);
        pose.Turn(Rig.Pelvis).X -= lie * flat * MathF.Abs(flat) * (flat < 0 ? robot.FlatBack : robot.FlatChest);    // a backpack lifts the chest, not the hips
        foreach (int i in Trunk)
        {
            Matrix4x4 m = Turned(pose.Turn(i));
            m.Translation = i == Rig.Pelvis ? default : robot.Offset[i];
            _bones[i] = i == Rig.Pelvis ? m : m * _bones[Rig.Parent[i]];
        }
        float leg = robot.Leg, standing = (1 + hips.Up) * leg + robot.Sole - robot.Offset[Rig.Thigh(0)].Y, resting = -TrunkHeight();
        float lying = resting + MathF.Max(0, hips.LieHeight) * leg;
        var at = new Vector3(hips.Side * leg, MathF.Max(resting, standing + (lying - standing) * lie), hips.Forward * leg);
        foreach (int i in Trunk)
            _bones[i].Translation += at;
        foreach (int i in LimbRoots)
            _bones[i].Translation = Vector3.Transform(robot.Offset[i], _bones[Rig.Parent[i]]);
    }

    /// <summary>Moves the trunk and the roots of the limbs.</summary>
    public void Shift(Vector3 by)
    {
        foreach (int i in Trunk)
            _bones[i].Translation += by;
        foreach (int i in LimbRoots)
            _bones[i].Translation += by;
    }

    /// <summary>How much nearer the trunk has to be when a limb is too short for its goal, because the rival moved or is small.</summary>
    /// <param name="limb">Its first bone.</param>
    public Vector3 Lean(int limb, Vector3 goal, float share, float farthest)
    {
        const float OnTiptoe = 0.25f;                   // metres
        Vector3 gap = goal - _bones[limb].Translation;
        float missing = gap.Length() - robot.LimbLength(limb) * 0.98f;
        if (missing <= 0)
            return default;
        Vector3 shift = Vector3.Normalize(gap) * (missing * 1.4f);
        return new Vector3(0, Math.Clamp(shift.Y, -MathF.Min(farthest / 2, TrunkHeight()), OnTiptoe), MathF.Min(shift.Z, farthest)) * share;
    }

    /// <summary>Of the lowest point above the floor.</summary>
    public float Lowest()
    {
        float lowest = float.MaxValue;
        for (int i = 0; i < _bones.Length; i++)
            lowest = MathF.Min(lowest, Lowest(i));
        return lowest;
    }

    public float Lowest(int bone) => Lowest(bone, out _);

    float TrunkHeight()
    {
        float lowest = float.MaxValue;
        foreach (int i in LiesOn)
            lowest = MathF.Min(lowest, Lowest(i));
        return lowest;
    }

    /// <param name="point">The lowest one, in the space of the bone.</param>
    float Lowest(int bone, out Vector3 point)
    {
        Matrix4x4 m = _bones[bone];
        float low = 9;
        point = default;
        foreach (Vector3 p in robot.Hull[bone])
        {
            float y = p.X * m.M12 + p.Y * m.M22 + p.Z * m.M32 + m.M42;
            if (y < low)
                (low, point) = (y, p);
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

    /// <summary>A head near the floor does not sink into it.</summary>
    public void KeepHeadUp()
    {
        if (_bones[Rig.Head].M42 >= 1)
            return;
        TurnOutOfFloor(Rig.Neck, Rig.Neck, Rig.Head);
        TurnOutOfFloor(Rig.Neck, Rig.Head, Rig.Head);
    }

    /// <summary>Pushes a wrist out of the robot's own chest and belly, so that clips fit barrels as well as beanpoles.</summary>
    public Vector3 OutOfTrunk(Vector3 wrist, float palm)
    {
        foreach (int bone in Thick)
        {
            var (middle, half) = robot.Box[bone];
            if (half.X < 0.01f)
                continue;
            half += new Vector3(palm * 1.5f);
            Matrix4x4 m = _bones[bone];                 // a pure turn and shift: dot products are its inverse
            Vector3 x = new(m.M11, m.M12, m.M13), y = new(m.M21, m.M22, m.M23), z = new(m.M31, m.M32, m.M33), off = wrist - Vector3.Transform(middle, m);
            float high = Vector3.Dot(off, y) / half.Y, edge = 1 - high * high;
            var at = new Vector2(Vector3.Dot(off, x), Vector3.Dot(off, z)) / new Vector2(half.X, half.Z);
            if (edge <= 0 || at.LengthSquared() >= edge || at.LengthSquared() < 0.0001f)
                continue;
            // Straight out, but rather to the front: a guard stays a guard.
            Vector2 front = Vector2.Normalize(new Vector2(x.Z, z.Z)), way = Vector2.Normalize(at);
            way += front * Math.Clamp(Vector2.Dot(way, front) + 0.7f, 0, 1);
            float a = way.LengthSquared(), b = Vector2.Dot(at, way), push = (MathF.Sqrt(b * b - a * (at.LengthSquared() - edge)) - b) / a;
            wrist += x * (way.X * half.X * push) + z * (way.Y * half.Z * push);
        }
        return wrist;
    }
}
