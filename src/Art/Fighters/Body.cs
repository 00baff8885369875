using System.Numerics;

namespace Clankdown.Art;

/// <summary>A robot's parts where they are now, to tell whether two robots are in each other. Every part counts as an egg.</summary>
/// <param name="Place">Of each bone, in the ring.</param>
public readonly record struct Body(Robot Robot, Func<int, Matrix4x4> Place)
{
    static readonly int[] Parts = [.. Trunk.Solid, Rig.Thigh(0), Rig.Calf(0), Rig.Thigh(1), Rig.Calf(1)];
    static readonly int[] WithHands = [.. Parts, Rig.Hand(0), Rig.Hand(1)];

    /// <summary>How deep this robot is in another one, in metres.</summary>
    public float Overlap(Body other) => Overlap(WithHands, other, Parts);

    /// <summary>How deep two trunks are in each other.</summary>
    internal float OverlapOfTrunks(Body other) => Overlap(Trunk.Solid, other, Trunk.Solid);

    /// <summary>The way out of the trunk for a thing of this size; anything that is not in it stays where it is.</summary>
    internal Vector3 Outside(Vector3 thing, float size)
    {
        foreach (int part in Trunk.Solid)
        {
            var (middle, half) = Robot.Bulk[part];
            if (half.X < Trunk.Nothing)
                continue;
            Matrix4x4 bone = Place(part);
            Vector3 way = thing - Vector3.Transform(middle, bone);
            float far = way.Length(), deep = Egg.Depth(bone, half, way / MathF.Max(far, Trunk.Nothing)) + size - far;
            if (deep > 0 && far > Trunk.Nothing)
                thing += way * (deep / far);
        }
        return thing;
    }

    float Overlap(ReadOnlySpan<int> parts, Body other, ReadOnlySpan<int> its)
    {
        float most = 0;
        foreach (int part in parts)
        {
            var (middle, half) = Robot.Bulk[part];
            if (half.X < Trunk.Nothing)
                continue;
            Matrix4x4 bone = Place(part);
            Vector3 at = Vector3.Transform(middle, bone);
            foreach (int of in its)
            {
                var (itsMiddle, itsHalf) = other.Robot.Bulk[of];
                if (itsHalf.X < Trunk.Nothing)
                    continue;
                Matrix4x4 itsBone = other.Place(of);
                Vector3 way = Vector3.Transform(itsMiddle, itsBone) - at;
                float apart = way.Length();
                way /= MathF.Max(apart, Trunk.Nothing);
                most = MathF.Max(most, Egg.Depth(bone, half, way) + Egg.Depth(itsBone, itsHalf, way) - apart);
            }
        }
        return most;
    }
}
