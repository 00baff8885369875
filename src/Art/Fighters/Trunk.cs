using System.Numerics;

namespace Clankdown.Art;

/// <summary>The spine from pelvis to head, and the shoulders.</summary>
sealed class Trunk(Skeleton body)
{
    /// <summary>The parts that neither a weapon nor a rival may go through.</summary>
    public static readonly int[] Solid = [Rig.Pelvis, Rig.Belly, Rig.Chest, Rig.Head];

    /// <summary>Metres; a smaller part does not exist: some robots have no belly.</summary>
    public const float Nothing = 0.01f;

    const float OnTiptoe = 0.25f;       // metres
    const float Stretched = 0.9f;       // share of a limb's length that it uses; the rest is a reserve for when the legs lower the trunk

    static readonly int[] Bones = [Rig.Pelvis, Rig.Spine, Rig.Belly, Rig.Chest, Rig.Neck, Rig.Head, Rig.Clavicle(0), Rig.Clavicle(1)];
    static readonly int[] LiesOn = [Rig.Pelvis, Rig.Spine, Rig.Belly, Rig.Chest, Rig.Clavicle(0), Rig.Clavicle(1)];
    static readonly int[] LimbRoots = [Rig.UpperArm(0), Rig.UpperArm(1), Rig.Thigh(0), Rig.Thigh(1)];
    static readonly int[] Thick = [Rig.Chest, Rig.Belly];

    readonly Robot _robot = body.Robot;

    /// <summary>Places the trunk so that it never sinks into the floor, and lies on it when the posture says so.</summary>
    public void Place(Posture pose)
    {
        HipGoal hips = pose.Hips;
        float lie = Math.Clamp(hips.Lie, 0, 1);
        for (int side = 0; side < 2; side++)
            MoveShoulder(ref pose.Turn(Rig.Clavicle(side)), pose.Hand(side), side == 0 ? 1 : -1);
        LieFlat(ref pose.Turn(Rig.Pelvis), lie);
        foreach (int bone in Bones)
        {
            Matrix4x4 m = Skeleton.Turned(pose.Turn(bone));
            m.Translation = bone == Rig.Pelvis ? default : _robot.Offset[bone];
            body[bone] = bone == Rig.Pelvis ? m : m * body[Rig.Parent[bone]];
        }
        float leg = _robot.Leg, resting = -Height();
        float standing = (1 + hips.Up) * leg + _robot.Sole - _robot.Offset[Rig.Thigh(0)].Y;
        float lying = resting + MathF.Max(0, hips.LieHeight) * leg;
        var at = new Vector3(hips.Side * leg, MathF.Max(resting, standing + (lying - standing) * lie), hips.Forward * leg);
        foreach (int bone in Bones)
            body[bone].Translation += at;
        foreach (int root in LimbRoots)
            body[root].Translation = Vector3.Transform(_robot.Offset[root], body[Rig.Parent[root]]);
    }

    /// <summary>Moves the trunk, and the roots of the limbs with it.</summary>
    public void Shift(Vector3 by)
    {
        foreach (int bone in Bones)
            body[bone].Translation += by;
        foreach (int root in LimbRoots)
            body[root].Translation += by;
    }

    /// <summary>How far the trunk leans if a limb is too short for its goal.</summary>
    /// <param name="limb">Its first bone.</param>
    public Vector3 Lean(int limb, Vector3 goal, float share, float farthest)
    {
        Vector3 gap = goal - body.Joint(limb);
        float reach = _robot.LimbLength(limb) * Stretched, far = gap.Length();
        if (far <= reach)
            return default;

        float up = Math.Clamp(gap.Y * (1 - reach / far), -MathF.Min(farthest / 2, Height()), OnTiptoe), high = gap.Y - up;
        float aside = Aside(gap.X, reach, farthest), wide = gap.X - aside;
        float forward = gap.Z - MathF.Sqrt(MathF.Max(0, reach * reach - wide * wide - high * high));
        return new Vector3(aside, up, Math.Clamp(forward, 0, farthest)) * share;
    }

    /// <summary>How far it leans to the side for a goal that is far aside. Otherwise the limb would point sideways, and the body come much too near.</summary>
    public static float Aside(float gap, float reach, float farthest)
    {
        const float Easy = 0.5f;        // of the reach
        return Math.Clamp(gap - Math.Clamp(gap, -Easy * reach, Easy * reach), -farthest / 4, farthest / 4);
    }

    /// <summary>Keeps a head near the floor from sinking into it.</summary>
    public void KeepHeadUp()
    {
        if (body.Joint(Rig.Head).Y >= 1)
            return;

        body.TurnOutOfFloor(Rig.Neck, Rig.Neck, Rig.Head);
        body.TurnOutOfFloor(Rig.Neck, Rig.Head, Rig.Head);
    }

    /// <summary>Pushes a wrist out of the robot's own chest and belly, so that clips fit thick robots as well as thin ones.</summary>
    public Vector3 KeepOut(Vector3 wrist, float palm)
    {
        foreach (int bone in Thick)
        {
            var (middle, half) = _robot.Box[bone];
            if (half.X < 0.01f)
                continue;
            half += new Vector3(palm * 1.5f);
            Matrix4x4 m = body[bone];                   // without a scale, so dot products replace its inverse
            Vector3 x = new(m.M11, m.M12, m.M13), y = new(m.M21, m.M22, m.M23), z = new(m.M31, m.M32, m.M33);
            Vector3 off = wrist - Vector3.Transform(middle, m);
            float high = Vector3.Dot(off, y) / half.Y, edge = 1 - high * high;
            var at = new Vector2(Vector3.Dot(off, x), Vector3.Dot(off, z)) / new Vector2(half.X, half.Z);
            if (edge <= 0 || at.LengthSquared() >= edge || at.LengthSquared() < 0.0001f)
                continue;
            // straight out, but rather to the front, so that a guard stays in front of the chest
            Vector2 front = Vector2.Normalize(new Vector2(x.Z, z.Z)), way = Vector2.Normalize(at);
            way += front * Math.Clamp(Vector2.Dot(way, front) + 0.7f, 0, 1);
            float a = way.LengthSquared(), b = Vector2.Dot(at, way);
            float push = (MathF.Sqrt(b * b - a * (at.LengthSquared() - edge)) - b) / a;
            wrist += x * (way.X * half.X * push) + z * (way.Y * half.Z * push);
        }
        return wrist;
    }

    /// <summary>Height of the trunk's lowest point above the floor.</summary>
    public float Height()
    {
        float lowest = float.MaxValue;
        foreach (int bone in LiesOn)
            lowest = MathF.Min(lowest, body.Lowest(bone));
        return lowest;
    }

    /// <summary>Moves the shoulder along with the arm.</summary>
    static void MoveShoulder(ref Vector3 turn, in HandGoal hand, float outward)
    {
        if (hand.Reach <= 0.01f)
            return;

        turn.Y -= outward * 16 * hand.Forward * (1 - hand.WithChest);
        turn.Z += outward * 14 * MathF.Max(-0.3f, hand.Up);
    }

    /// <summary>Tilts a lying trunk so that its back or chest rests on the floor, whatever it carries there.</summary>
    void LieFlat(ref Vector3 hips, float lie)
    {
        float flat = MathF.Sin(float.DegreesToRadians(hips.X));
        hips.X -= lie * flat * MathF.Abs(flat) * (flat < 0 ? _robot.FlatBack : _robot.FlatChest);
    }
}
