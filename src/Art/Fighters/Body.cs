using System.Numerics;

namespace Clankdown.Art;

/// <summary>The current shape of a robot, to detect when two robots overlap. Every part counts as an ellipsoid.</summary>
/// <param name="Place">The transform of each bone to the ring.</param>
public readonly record struct Body(Robot Robot, Func<int, Matrix4x4> Place)
{
    static readonly int[] Legs = [Rig.Thigh(0), Rig.Calf(0), Rig.Thigh(1), Rig.Calf(1)];
    static readonly int[] Parts = [.. Trunk.Solid, .. Legs];
    static readonly int[] Hands = [Rig.Hand(0), Rig.Hand(1)];
    static readonly int[] WithHands = [.. Parts, .. Hands];
    static readonly int[] Arms = [Rig.Forearm(0), Rig.Hand(0), Rig.Forearm(1), Rig.Hand(1)];

    /// <summary>How deep this robot is in another one, in metres.</summary>
    public float Overlap(Body other) => Overlap(WithHands, other, Parts);

    /// <summary>How deep its head is in the other robot, in metres.</summary>
    public float HeadIn(Body other) => Overlap([Rig.Head], other, Parts);

    /// <summary>The shortest way for a hand out of the other's trunk and legs.</summary>
    /// <param name="deep">Metres that it may go in.</param>
    internal Vector3 HandsWayOut(int side, Body other, float deep)
    {
        Vector3 moved = default;
        foreach (int part in Parts)
        {
            var (depth, way) = Overlap(Rig.Hand(side), moved, other, part);
            if (depth > deep)
                moved -= way * (depth - deep);
        }
        return moved;
    }

    /// <summary>The way for a shield out of the other's trunk: back in front of it or, where there is no room, beside it.</summary>
    /// <param name="moved">How far the shield has gone from where it is.</param>
    /// <param name="back">Level, of length 1.</param>
    internal Vector3 ShieldsWayOut(int shield, Vector3 moved, Body other, Vector3 back)
    {
        const int Attempts = 4;
        const float Farthest = 0.6f;    // metres
        Matrix4x4 place = Place(shield) * Matrix4x4.CreateTranslation(moved);
        float behind = 0;
        foreach (int part in Trunk.Solid)
            if (other.EllipsoidOf(part) is var (toEllipsoid, _))
            {
                Vector3 way = Vector3.TransformNormal(back, toEllipsoid);
                foreach (Vector3 point in Robot.Hull[shield])
                    behind = MathF.Max(behind, Ellipsoid.WayThrough(Vector3.Transform(Vector3.Transform(point, place), toEllipsoid), way));
            }
        Vector3 gone = back * MathF.Min(behind, Farthest);
        for (int i = 0; i < Attempts; i++)
        {
            Vector3 farthest = default;
            foreach (Vector3 point in Robot.Hull[shield])
            {
                Vector3 at = Vector3.Transform(point, place) + gone, way = other.Surface(at) - at;
                if (way.LengthSquared() > farthest.LengthSquared())
                    farthest = way;
            }
            gone += farthest;
        }
        return gone;
    }

    /// <summary>Moves a point inside the trunk to its surface; any other point stays where it is.</summary>
    Vector3 Surface(Vector3 point)
    {
        foreach (int part in Trunk.Solid)
        {
            var (middle, half) = Robot.Bulk[part];
            if (half.X < Trunk.Nothing || !Matrix4x4.Invert(Place(part), out Matrix4x4 toBone))
                continue;
            Vector3 off = (Vector3.Transform(point, toBone) - middle) / half;
            float far = off.Length();
            if (far is > 0.001f and < 1)
                point = Vector3.Transform(middle + off / far * half, Place(part));
        }
        return point;
    }

    /// <summary>How deep the forearms, and what they carry, are in the other's trunk.</summary>
    public float ArmsInTrunk(Body other)
    {
        float most = 0;
        foreach (int part in Trunk.Solid)
            if (other.EllipsoidOf(part) is var (toEllipsoid, half))
            {
                float thin = MathF.Min(half.X, MathF.Min(half.Y, half.Z));
                foreach (Vector3 point in PointsOfArms())
                    most = MathF.Max(most, (1 - Vector3.Transform(point, toEllipsoid).Length()) * thin);
            }
        return most;
    }

    /// <summary>How deep its shield, and its blade, are in the other's trunk: 0 at the surface of a part, 1 in its middle.</summary>
    public float GearInTrunk(Body other, bool withBlade)
    {
        const int Steps = 6;
        float most = 0;
        if (Robot.Blade == null && Robot.Shield == null)
            return 0;
        foreach (int part in Trunk.Solid)
            if (other.EllipsoidOf(part) is var (toEllipsoid, _))
            {
                if (withBlade && Robot.Blade is { } blade)
                    for (int i = 0; i <= Steps; i++)
                        Look(Vector3.Transform(Vector3.Lerp(blade.From, blade.To, i / (float)Steps), Place(blade.Bone)));
                if (Robot.Shield is { } shield)
                    foreach (Vector3 point in Robot.Hull[shield])
                        Look(Vector3.Transform(point, Place(shield)));

                void Look(Vector3 point) => most = MathF.Max(most, 1 - Vector3.Transform(point, toEllipsoid).Length());
            }
        return most;
    }

    /// <summary>Points on the surface of forearms and hands, and between there and the joints.</summary>
    IEnumerable<Vector3> PointsOfArms()
    {
        const int Steps = 4;
        foreach (int bone in Arms)
        {
            Matrix4x4 place = Place(bone);
            foreach (Vector3 point in Robot.Hull[bone])
                for (int i = 1; i <= Steps; i++)
                    yield return Vector3.Transform(point * (i / (float)Steps), place);
        }
    }

    /// <summary>Transforms the scene so that this part's ellipsoid becomes a unit sphere; null if there is no such part.</summary>
    (Matrix4x4 ToEllipsoid, Vector3 Half)? EllipsoidOf(int part)
    {
        var (middle, half) = Robot.Bulk[part];
        if (half.X < Trunk.Nothing)
            return null;
        Matrix4x4 place = Matrix4x4.CreateScale(half) * Matrix4x4.CreateTranslation(middle) * Place(part);
        return Matrix4x4.Invert(place, out Matrix4x4 toEllipsoid) ? (toEllipsoid, half) : null;
    }

    float Overlap(ReadOnlySpan<int> parts, Body other, ReadOnlySpan<int> its)
    {
        float most = 0;
        foreach (int part in parts)
            foreach (int of in its)
                most = MathF.Max(most, Overlap(part, default, other, of).Depth);
        return most;
    }

    /// <param name="moved">How far this part has gone from where it is.</param>
    /// <returns>The depth of the overlap, below 0 if there is none, and the direction to the other part.</returns>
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
        return (Ellipsoid.Depth(bone, half, way) + Ellipsoid.Depth(itsBone, itsHalf, way) - apart, way);
    }
}
