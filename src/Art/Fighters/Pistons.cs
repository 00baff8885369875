using System.Numerics;

namespace Clankdown.Art;

/// <summary>Hydraulic cylinders between two bones: each half points to the other one.</summary>
static class Pistons
{
    const float Shortest = 0.72f;       // of the length at rest: the rod never comes out at the back

    public static void Place(Skeleton body)
    {
        foreach (Piston p in body.Robot.Pistons)
        {
            Vector3 a = Vector3.Transform(p.A, body[p.BoneA]), b = Vector3.Transform(p.B, body[p.BoneB]);
            float pressed = MathF.Min(1, (b - a).Length() / (p.Length * Shortest));
            (body[p.Bone], body[p.Bone + 1]) = (Half(a, b, pressed), Half(b, a, pressed));
        }
    }

    static Matrix4x4 Half(Vector3 from, Vector3 to, float stretch)
    {
        Vector3 y = Vector3.Normalize(to - from);
        Vector3 x = Vector3.Normalize(Vector3.Cross(y, MathF.Abs(y.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitX)), z = Vector3.Cross(x, y);
        y *= stretch;
        return new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, from.X, from.Y, from.Z, 1);
    }
}
