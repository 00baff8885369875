using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Checks whether a robot would fall over.</summary>
static class CentreOfMass
{
    static readonly (int Bone, float Share)[] Mass =
    [
        (Rig.Pelvis, 0.16f), (Rig.Belly, 0.12f), (Rig.Chest, 0.24f), (Rig.Head, 0.06f),
        (Rig.UpperArm(0), 0.04f), (Rig.Forearm(0), 0.04f), (Rig.UpperArm(1), 0.04f), (Rig.Forearm(1), 0.04f),
        (Rig.Thigh(0), 0.07f), (Rig.Calf(0), 0.06f), (Rig.Thigh(1), 0.07f), (Rig.Calf(1), 0.06f),
    ];

    static Vector3 Centre(Matrix4x4[] bones)
    {
        Vector3 centre = default;
        foreach (var (bone, share) in Mass)
            centre += bones[bone].Translation * share;
        return centre;
    }

    /// <summary>
    /// By how many metres a body is out of balance: the distance of its centre of mass from the area between its feet, including a foot
    /// that is about to land. In a jump it needs no balance.
    /// </summary>
    public static float Off(Fighter f, Matrix4x4[] last)
    {
        List<Vector3> ground = [];
        for (int side = 0; side < 2; side++)
            foreach (Vector3 p in f.Robot.Hull[Rig.Foot(side)])
            {
                Vector3 now = Vector3.Transform(p, f.World[Rig.Foot(side)]), before = Vector3.Transform(p, last[Rig.Foot(side)]);
                float heightSoon = now.Y + MathF.Min(0, now.Y - before.Y) * (60 * 0.1f);
                if (heightSoon < 0.06f)
                    ground.Add(now);
            }
        if (ground.Count == 0)
            return 0;

        Vector3 centre = Centre(f.World), soon = centre + (centre - Centre(last)) * (60 * 0.3f);
        return MathF.Min(Outside(ground, centre), Outside(ground, soon));
    }

    static float Outside(List<Vector3> ground, Vector3 point)
    {
        float outside = 0;
        for (int i = 0; i < 16; i++)
        {
            var way = new Vector3(MathF.Cos(i * MathF.Tau / 16), 0, MathF.Sin(i * MathF.Tau / 16));
            outside = MathF.Max(outside, Vector3.Dot(point, way) - ground.Max(p => Vector3.Dot(p, way)));
        }
        return outside;
    }
}
