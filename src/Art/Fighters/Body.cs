using System.Numerics;

namespace Clankdown.Art;

/// <summary>A robot's parts where they are now, to tell whether two robots are in each other. Every part counts as an egg.</summary>
/// <param name="Place">Of each bone, in the ring.</param>
public readonly record struct Body(Robot Robot, Func<int, Matrix4x4> Place)
{
    static readonly int[] Legs = [Rig.Thigh(0), Rig.Calf(0), Rig.Thigh(1), Rig.Calf(1)];
    static readonly int[] Parts = [.. Trunk.Solid, .. Legs];
    static readonly int[] WithHands = [.. Parts, Rig.Hand(0), Rig.Hand(1)];

    /// <summary>How deep this robot is in another one, in metres.</summary>
    public float Overlap(Body other) => Overlap(WithHands, other, Parts);

    /// <summary>How deep two trunks are in each other.</summary>
    internal float OverlapOfTrunks(Body other) => Overlap(Trunk.Solid, other, Trunk.Solid);

    /// <summary>How deep this robot's trunk is in the other's legs.</summary>
    internal float TrunkInLegs(Body other) => Overlap(Trunk.Solid, other, Legs);

    /// <summary>The way for a hand out of the other's trunk and legs.</summary>
    /// <param name="deep">Metres that it may go in.</param>
    internal Vector3 HandsWayOut(int side, Body other, float deep) => WayOut([Rig.Hand(side)], other, Parts, -deep);

    /// <summary>The way for a leg to where it stands beside the other's legs, and before its trunk.</summary>
    /// <param name="room">Metres between the two.</param>
    internal Vector3 LegsWayOut(int side, Body other, float room) => WayOut([Rig.Calf(side), Rig.Thigh(side)], other, Parts, room);

    float Overlap(ReadOnlySpan<int> parts, Body other, ReadOnlySpan<int> its)
    {
        float most = 0;
        foreach (int part in parts)
            foreach (int of in its)
                most = MathF.Max(most, Overlap(part, default, other, of).Depth);
        return most;
    }

    Vector3 WayOut(ReadOnlySpan<int> parts, Body other, ReadOnlySpan<int> its, float room)
    {
        Vector3 moved = default;
        foreach (int part in parts)
            foreach (int of in its)
                if (Overlap(part, moved, other, of) is var (depth, way) && depth > -room)
                    moved -= way * (depth + room);
        return moved;
    }

    /// <param name="moved">How far this part has gone from where it is.</param>
    /// <returns>Also the way from this part to the other one.</returns>
    (float Depth, Vector3 Way) Overlap(int part, Vector3 moved, Body other, int of)
    {
        var (middle, half) = Robot.Bulk[part];
        var (itsMiddle, itsHalf) = other.Robot.Bulk[of];
        if (half.X < Trunk.Nothing || itsHalf.X < Trunk.Nothing)
            return (float.MinValue, default);
        Matrix4x4 bone = Place(part), itsBone = other.Place(of);
        Vector3 way = Vector3.Transform(itsMiddle, itsBone) - Vector3.Transform(middle, bone) - moved;
        float apart = way.Length();
        way /= MathF.Max(apart, Trunk.Nothing);
        return (Egg.Depth(bone, half, way) + Egg.Depth(itsBone, itsHalf, way) - apart, way);
    }
}
