using System.Numerics;

namespace Clankdown.Art;

/// <summary>Parts that no clip moves: antennas, plates and tails on hinges, and hydraulic cylinders.</summary>
public sealed partial class Fighter
{
    readonly (Vector3 At, Vector3 Speed)[] _tips;       // of the loose parts

    void PlaceLooseParts(float dt)
    {
        for (int i = 0; i < _tips.Length; i++)
        {
            LoosePart part = Robot.LooseParts[i];
            Matrix4x4 m = _bone[part.Parent];
            Vector3 hinge = Vector3.Transform(part.At, m), rest = Vector3.TransformNormal(part.Tip, m);
            float length = part.Tip.Length(), most = length * 0.45f / part.Stiff;
            ref var tip = ref _tips[i];
            Spring(ref tip.At, ref tip.Speed, hinge + rest, 26 * MathF.Sqrt(part.Stiff), 0.25f, dt);
            Vector3 off = tip.At - hinge - rest;
            if (off.Length() > most)
            {
                tip.At = hinge + rest + off * (most / off.Length());
                tip.Speed *= 0.6f;
            }
            Vector3 from = rest / length, to = Vector3.Normalize(tip.At - hinge), axis = Vector3.Cross(from, to);
            float sin = axis.Length();
            m.Translation = default;
            if (sin > 0.0005f)
                m *= Matrix4x4.CreateFromAxisAngle(axis / sin, MathF.Atan2(sin, Vector3.Dot(from, to)));
            m.Translation = hinge;
            _bone[part.Bone] = m;
            LieOnFloor(part.Bone);
        }
    }

    /// <summary>A part that hits the floor folds away; what is too thick or too wide for that comes out of its hinge.</summary>
    void LieOnFloor(int bone)
    {
        for (int turn = 0; turn < 3 && Lowest(bone, out _) < 0; turn++)
            TurnOutOfFloor(bone, bone, bone);
        _bone[bone].M42 -= MathF.Min(0, Lowest(bone, out _));
    }

    void PlacePistons()
    {
        foreach (Piston p in Robot.Pistons)
        {
            Vector3 a = Vector3.Transform(p.A, _bone[p.BoneA]), b = Vector3.Transform(p.B, _bone[p.BoneB]);
            float pressed = MathF.Min(1, (b - a).Length() / (p.Length * 0.72f));     // the rod never comes out at the back
            (_bone[p.Bone], _bone[p.Bone + 1]) = (Cylinder(a, b, pressed), Cylinder(b, a, pressed));
        }
    }

    static Matrix4x4 Cylinder(Vector3 from, Vector3 to, float stretch)
    {
        Vector3 y = Vector3.Normalize(to - from);
        Vector3 x = Vector3.Normalize(Vector3.Cross(y, MathF.Abs(y.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitX)), z = Vector3.Cross(x, y);
        y *= stretch;
        return new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, from.X, from.Y, from.Z, 1);
    }
}
