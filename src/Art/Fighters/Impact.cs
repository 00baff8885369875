using System.Numerics;

namespace Clankdown.Art;

/// <summary>Where a blow lands: its place and direction, and how far that is from its target.</summary>
sealed class Impact(Fighter me, Skeleton body)
{
    Vector3 _speed;

    /// <summary>Where the knuckles, the sole or the edge of the weapon touch.</summary>
    public Vector3 Point { get; private set; }

    public Vector3 Direction => _speed.Length() > 0.01f ? Vector3.Normalize(_speed) : me.Post.Forward;

    /// <summary>By how many metres the blow misses its target.</summary>
    public float Miss { get; private set; }

    /// <summary>Measures the miss. A fist that ends behind its target has not missed.</summary>
    public void Measure(Aim aim)
    {
        if (aim is not { Share: > 0, Aimed: { } blow })
        {
            Miss = 0;
            return;
        }
        if (blow.Of(me.Robot) == StrikeWith.Weapon)
        {
            Miss = EdgeMiss(me.Robot.Blade!, me.Rival!, me.Rival!.BoneHitBy(blow));
            return;
        }
        Vector3 mark = blow.With == StrikeWith.Foot ? aim.Mark : body.Trunk.KeepOut(aim.Mark + aim.Stopped, me.Robot.Palm[blow.Side]);
        Vector3 off = mark - body.Joint(blow.End), way = Vector3.Normalize(mark - body.Joint(blow.Root));
        Miss = (off - way * MathF.Min(0, Vector3.Dot(off, way))).Length();
    }

    public void Follow(Strike blow, float dt)
    {
        if (blow.With == StrikeWith.Prop)               // props of a scene always hit
        {
            Point = me.Rival?.Joint(blow.TargetBone) ?? Point;
            _speed = default;
            return;
        }
        Vector3 now = blow.Of(me.Robot) switch
        {
            StrikeWith.Fist => FistOf(blow),
            StrikeWith.Foot => Vector3.Transform(new Vector3(0, -me.Robot.Sole, 0), me.World[blow.End]),
            _ => Vector3.Transform(me.Robot.Blade!.Cuts, me.World[blow.End]),
        };
        if (dt > 0)
            _speed = (now - Point) / dt;
        Point = now;
    }

    Vector3 FistOf(Strike blow)
    {
        Vector3 wrist = me.Joint(blow.End), way = Vector3.Normalize(wrist - me.Joint(blow.Root));
        Vector3 hand = Vector3.TransformNormal(new(0, -me.Knuckles(blow.Side), 0), me.World[blow.End]);
        (float along, Vector3 aside) = Fist.Touch(way, hand, me.Robot.Palm[blow.Side]);
        return wrist + way * along + aside;
    }

    /// <summary>The distance between the weapon's edge and the part that it should hit, at their nearest points.</summary>
    float EdgeMiss(Blade blade, Fighter rival, int bone)
    {
        const int Points = 8;
        if (!Matrix4x4.Invert(rival.World[bone], out Matrix4x4 toBone))
            return 0;

        var (middle, half) = rival.Robot.Box[bone];
        float least = float.MaxValue;
        for (int i = 0; i <= Points; i++)
        {
            Vector3 own = Vector3.Transform(Vector3.Lerp(blade.From, blade.To, i / (float)Points), body[blade.Bone]);
            Vector3 off = Vector3.Abs(Vector3.Transform(me.Post.ToScene(own), toBone) - middle) - half;
            least = MathF.Min(least, Vector3.Max(off, default).Length());
        }
        return least;
    }
}
