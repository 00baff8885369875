using System.Numerics;

namespace Clankdown.Art;

/// <summary>Bending a two-bone limb, and keeping bones out of the floor.</summary>
public sealed partial class Fighter
{
    readonly Vector3[] _lastPole = new Vector3[Rig.Count];

    /// <summary>How much too short a limb is for its goal, in metres.</summary>
    public readonly float[] TooShort = new float[Rig.Count];

    /// <summary>Bends a two-bone limb so that its end reaches the goal. The joint points to "pole" but stays above the floor.</summary>
    void BendLimb(int first, Vector3 goal, Vector3 pole, float bend, float thick)
    {
        float a = -Robot.Offset[first + 1].Y, b = -Robot.Offset[first + 2].Y;
        Vector3 from = _bone[first].Translation, to = goal - from;
        float far = to.Length(), d = Math.Clamp(far, MathF.Abs(a - b) + 0.16f * a, (a + b) * 0.998f);
        TooShort[first] = far - d;
        Vector3 dir = to / MathF.Max(far, 0.001f);
        ref Vector3 last = ref _lastPole[first];        // a little memory keeps the joint from flipping when the limb points along the pole
        pole = Vector3.Normalize(pole) + last * 0.3f;
        pole = Vector3.Normalize(pole - dir * Vector3.Dot(pole, dir));
        float cos = Math.Clamp((a * a + d * d - b * b) / (2 * a * d), -1, 1), sin = MathF.Sqrt(1 - cos * cos);
        float needed = (thick - from.Y - dir.Y * cos * a) / (MathF.Max(sin, 0.2f) * a);      // a nearly straight limb need not turn
        if (pole.Y < needed)
            pole = RaisePole(pole, dir, needed, last);
        last = pole;
        Vector3 joint = from + (dir * cos + pole * sin) * a, end = from + dir * d;
        _bone[first] = BoneFrame(from, joint, pole * bend);
        _bone[first + 1] = BoneFrame(joint, end, pole * bend);
        _bone[first + 2].Translation = end;
    }

    /// <summary>Turns the pole round the limb until it is as high as needed, to the nearer side.</summary>
    static Vector3 RaisePole(Vector3 pole, Vector3 dir, float needed, Vector3 last)
    {
        Vector3 side = Vector3.Cross(dir, pole);
        float size = MathF.Sqrt(pole.Y * pole.Y + side.Y * side.Y), middle = MathF.Atan2(side.Y, pole.Y);
        float open = MathF.Acos(Math.Clamp(needed / MathF.Max(size, 0.001f), -1, 1));
        Vector3 At(float angle) => pole * MathF.Cos(angle) + side * MathF.Sin(angle);
        Vector3 one = At(middle - open), two = At(middle + open), near = pole + last * 1.5f;
        return Vector3.Dot(one, near) > Vector3.Dot(two, near) ? one : two;
    }

    /// <summary>A bone whose length runs from one joint to the next; its Z axis leans to "forward".</summary>
    static Matrix4x4 BoneFrame(Vector3 from, Vector3 to, Vector3 forward)
    {
        Vector3 y = Vector3.Normalize(from - to), z = Vector3.Normalize(forward - y * Vector3.Dot(forward, y)), x = Vector3.Cross(y, z);
        return new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, from.X, from.Y, from.Z, 1);
    }

    float Lowest(int bone, out Vector3 point)
    {
        Matrix4x4 m = _bone[bone];
        float low = 9;
        point = default;
        foreach (Vector3 p in Robot.Hull[bone])
        {
            float y = p.X * m.M12 + p.Y * m.M22 + p.Z * m.M32 + m.M42;
            if (y < low)
                (low, point) = (y, p);
        }
        return low;
    }

    /// <summary>Turns bones round a joint until the lowest point of the first one is above the floor.</summary>
    void TurnOutOfFloor(int joint, int first, int last)
    {
        for (int turn = 0; turn < 3; turn++)
        {
            if (Lowest(first, out Vector3 point) > -0.002f)
                return;
            Vector3 at = _bone[joint].Translation, arm = Vector3.Transform(point, _bone[first]) - at;
            float flat = MathF.Sqrt(arm.X * arm.X + arm.Z * arm.Z), length = arm.Length();
            if (length < 0.02f || flat < 0.001f)
                return;
            float angle = MathF.Asin(Math.Clamp(-at.Y / length, -1, 1)) - MathF.Atan2(arm.Y, flat);
            Matrix4x4 m = Matrix4x4.CreateFromAxisAngle(new Vector3(-arm.Z, 0, arm.X) / flat, angle);
            for (int i = Math.Min(joint, first); i <= last; i++)
            {
                Vector3 t = _bone[i].Translation - at;
                _bone[i].Translation = default;
                _bone[i] *= m;
                _bone[i].Translation = at + Vector3.TransformNormal(t, m);
            }
        }
    }
}
