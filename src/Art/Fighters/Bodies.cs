using System.Numerics;

namespace Clankdown.Art;

/// <summary>Whether two robots are in each other. Every part counts as an egg.</summary>
public static class Bodies
{
    static readonly int[] Body = [.. Trunk.Solid, Rig.Thigh(0), Rig.Calf(0), Rig.Thigh(1), Rig.Calf(1)];
    static readonly int[] WithHands = [.. Body, Rig.Hand(0), Rig.Hand(1)];

    /// <summary>How deep a robot is in another one's body, in metres, as both are drawn.</summary>
    public static float Overlap(Fighter one, Fighter other) => Overlap(one.Robot, bone => one.World[bone], WithHands, other, Body);

    /// <summary>The way out of a robot's trunk for a thing of this size; anything that is not in it stays where it is.</summary>
    internal static Vector3 Outside(Fighter of, Vector3 thing, float size)
    {
        foreach (int part in Trunk.Solid)
        {
            var (middle, half) = of.Robot.Bulk[part];
            if (half.X < Trunk.Nothing)
                continue;
            Vector3 way = thing - Vector3.Transform(middle, of.World[part]);
            float far = way.Length(), deep = Egg.Depth(of.World[part], half, way / MathF.Max(far, Trunk.Nothing)) + size - far;
            if (deep > 0 && far > Trunk.Nothing)
                thing += way * (deep / far);
        }
        return thing;
    }

    /// <param name="place">Of its bones, in the ring.</param>
    internal static float Overlap(Robot robot, Func<int, Matrix4x4> place, ReadOnlySpan<int> parts, Fighter other, ReadOnlySpan<int> its)
    {
        float most = 0;
        foreach (int part in parts)
        {
            var (middle, half) = robot.Bulk[part];
            if (half.X < Trunk.Nothing)
                continue;
            Matrix4x4 bone = place(part);
            Vector3 at = Vector3.Transform(middle, bone);
            foreach (int of in its)
            {
                var (itsMiddle, itsHalf) = other.Robot.Bulk[of];
                if (itsHalf.X < Trunk.Nothing)
                    continue;
                Vector3 way = Vector3.Transform(itsMiddle, other.World[of]) - at;
                float apart = way.Length();
                way /= MathF.Max(apart, Trunk.Nothing);
                most = MathF.Max(most, Egg.Depth(bone, half, way) + Egg.Depth(other.World[of], itsHalf, way) - apart);
            }
        }
        return most;
    }
}
