using System.Numerics;

namespace Clankdown.Art;

/// <summary>Two-bone inverse kinematics (IK): two bones with a hinge between them, an arm or a leg.</summary>
/// <param name="bend">To which side of its bones the hinge points: 1 to their front, like a knee, -1 to their back, like an elbow.</param>
/// <param name="thick">Half of the hinge, in metres.</param>
sealed class Limb(Skeleton body, int first, float bend, float thick)
{
    const float FastestTurn = 40;       // radians a second at which the hinge may move around the limb

    readonly float _upper = -body.Robot.Offset[first + 1].Y, _lower = -body.Robot.Offset[first + 2].Y;
    Vector3 _dir;                       // direction from the first joint to the end
    (Vector3 Pole, Vector3 Dir) _last;  // in the last frame
    float _most = MathF.PI;             // radians that the hinge may have moved since then

    /// <summary>How many metres the limb is too short to reach its goal.</summary>
    public float TooShort { get; private set; }

    /// <summary>Where the hinge points.</summary>
    public Vector3 Pole { get; private set; }

    /// <summary>Called at the start of each frame, with the seconds since the last one.</summary>
    public void Step(float dt)
    {
        _last = (Pole, _dir);
        _most = FastestTurn * dt;
    }

    /// <summary>Bends it so that its end reaches the goal. The hinge points to the pole vector but stays above the floor.</summary>
    public void Reach(Vector3 goal, Vector3 pole)
    {
        float a = _upper, b = _lower;
        Vector3 from = body.Joint(first), to = goal - from;
        float far = to.Length(), d = Math.Clamp(far, MathF.Abs(a - b) + 0.16f * a, (a + b) * 0.998f);
        TooShort = far - d;
        Vector3 dir = to / MathF.Max(far, 0.001f);
        pole = Vector3.Normalize(pole) + Pole * 0.3f;  // some of the old pole keeps the hinge from flipping when the limb points along the new one
        pole = Limited(Vector3.Normalize(pole - dir * Vector3.Dot(pole, dir)), dir);
        float cos = Math.Clamp((a * a + d * d - b * b) / (2 * a * d), -1, 1), sin = MathF.Sqrt(1 - cos * cos);
        float needed = (thick - from.Y - dir.Y * cos * a) / (MathF.Max(sin, 0.2f) * a);      // a nearly straight limb need not turn
        if (pole.Y < needed)
            pole = Raised(pole, dir, needed);
        Pole = pole;
        _dir = dir;
        Vector3 hinge = from + (dir * cos + pole * sin) * a, end = from + dir * d, axis = Vector3.Cross(pole, dir) * bend;
        body[first] = Bone(from, hinge, axis);
        body[first + 1] = Bone(hinge, end, axis);
        body[first + 2].Translation = end;
    }

    /// <summary>Keeps knees and elbows from flipping to the other side within a frame.</summary>
    Vector3 Limited(Vector3 pole, Vector3 dir)
    {
        Vector3 half = _last.Dir + dir;                 // two reflections rotate the last pole along with the limb
        if (_last.Dir == default || half.LengthSquared() < 0.01f)
            return pole;

        half = Vector3.Normalize(half);
        Vector3 last = _last.Pole - 2 * Vector3.Dot(_last.Pole, half) * half;
        Vector3 side = Vector3.Cross(dir, last);
        float turn = MathF.Atan2(Vector3.Dot(pole, side), Vector3.Dot(pole, last));
        if (MathF.Abs(turn) <= _most)
            return pole;

        turn = Math.Clamp(turn, -_most, _most);
        return last * MathF.Cos(turn) + side * MathF.Sin(turn);
    }

    /// <summary>Turns the pole round the limb until it is as high as needed, to the nearer side.</summary>
    Vector3 Raised(Vector3 pole, Vector3 dir, float needed)
    {
        Vector3 side = Vector3.Cross(dir, pole);
        float size = MathF.Sqrt(pole.Y * pole.Y + side.Y * side.Y), middle = MathF.Atan2(side.Y, pole.Y);
        float open = MathF.Acos(Math.Clamp(needed / MathF.Max(size, 0.001f), -1, 1));
        Vector3 At(float angle) => pole * MathF.Cos(angle) + side * MathF.Sin(angle);
        Vector3 one = At(middle - open), two = At(middle + open), near = pole + Pole * 1.5f;
        return Vector3.Dot(one, near) > Vector3.Dot(two, near) ? one : two;
    }

    /// <summary>The bone between two joints, as long as their distance. The hinge's axis is its X axis, however far the limb is bent.</summary>
    static Matrix4x4 Bone(Vector3 from, Vector3 to, Vector3 x)
    {
        Vector3 y = Vector3.Normalize(from - to), z = Vector3.Cross(x, y);
        return new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, from.X, from.Y, from.Z, 1);
    }
}
