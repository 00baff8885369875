using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Aims blows: fist, foot or blade leave their keyed path for the rival's real body, and the trunk leans after them.</summary>
sealed class Aim(Fighter me, Skeleton body)
{
    const float From = 4, Until = 10;                   // frames before and after the strike in which the limb may leave its keyed path
    const float Pushes = 1, PushesGuard = 2;            // frames after it: the fist stays on the body that yields, or on the arm that guards it
    const float LetGo = 5;                              // frames until it is back: in slow motion it stays on the body that folds over it
    const float Farthest = 0.9f;                        // metres that the trunk leans
    const float FastestLean = 8;                        // metres a second
    const float Folded = 0.2f;                          // of a limb: nearer marks would only make it flicker
    const float LongestReach = 0.4f;                    // metres that the rules may add to a blow

    Fighter? _faced;                                    // who was the rival when it looked last
    float _share, _frame;                               // in the last picture
    Strike? _landed;                                    // a picture has shown that it did
    Vector3 _lean, _farthest;                           // now, and when the blow landed

    /// <summary>The fighter whom the blows of the current movement can reach.</summary>
    public Fighter? Target { get; private set; }

    /// <summary>The blow that is under way, or has just landed.</summary>
    public Strike? Blow
    {
        get
        {
            List<Strike> strikes = me.Movement.Strikes;
            for (int i = strikes.Count - 1; i >= 0; i--)
                if (strikes[i] is var strike && me.Frame >= strike.Frame - From)
                    return me.Frame < strike.Frame + Until ? strike : null;
            return null;
        }
    }

    /// <summary>The blow that is leading a limb to its target now.</summary>
    public Strike? Aimed { get; private set; }

    public bool HasLanded => me.Frame >= Aimed?.Frame;

    bool HitsGuard => me.Rival is { Guards: true };

    /// <summary>Where the end of the striking limb has to be to touch the rival's real body, in this fighter's own space.</summary>
    public Vector3 Mark { get; private set; }

    /// <summary>How far another part of the rival keeps the fist from its target: it lands there.</summary>
    public Vector3 Stopped { get; set; }

    /// <summary>How many metres the step will still bring the body nearer until the blow lands.</summary>
    public float StillComes { get; set; }

    /// <summary>How far the limb has moved from its keyed path to its target, 0 to 1: all the way at the strike frame.</summary>
    public float Share { get; private set; }

    /// <summary>How the fighter's own body turned its weapon in the last picture.</summary>
    public Quaternion WeaponAside { get; set; } = Quaternion.Identity;

    /// <summary>Picks the target. Nobody leaps after a rival that is out of reach, lies on the floor, or is on its way in or out of the ring.</summary>
    public void FindTarget()
    {
        _faced = me.Rival;
        Target = me.Rival is { } rival && (me.Movement.Staged || CanBeHit(rival) && me.Apart < Reaches(rival)) ? rival : null;
    }

    bool CanBeHit(Fighter rival) => !rival.IsAwayFor(me.Movement.Strikes is [var first, ..] ? first.Frame - me.Frame : 0);

    /// <summary>
    /// When the rival changes, a blow under way was meant for somebody else. The new one is hit as well if it comes within reach in time.
    /// Nobody follows a rival that leaves or falls meanwhile.
    /// </summary>
    /// <returns>Whether there is somebody new to reach.</returns>
    public bool FollowRival()
    {
        bool isInTime = me.Movement.IsBeforeBlows(me.Frame), isNew = me.Rival != _faced;
        if (!isNew && (!isInTime || Target != null && (me.Movement.Staged || CanBeHit(Target))))
            return false;

        FindTarget();
        if (!isInTime)
            Target = null;
        return isNew || Target != null;
    }

    /// <summary>The fighter has been moved; its target stays where it is.</summary>
    public void StayBehind(Vector3 way) => Mark -= way;

    public void Follow(float dt)
    {
        Aimed = Target != null && Blow is { } blow && me.Movement.NeedsAim(blow) ? blow : null;
        Share = Aimed == null || me.Rival == null ? 0 : ShareOf(Aimed, MathF.Min(dt * Movement.FramesPerSecond, me.Frame - _frame));
        _frame = me.Frame;
        LeanAfter(Aimed, dt);
    }

    /// <summary>The trunk has moved since <see cref="Follow"/>.</summary>
    public void Correct()
    {
        if (Share > 0)
            FindMark(Aimed!);
    }

    /// <summary>How many legs the body would be too far away if it struck as the clip says. It never has to stand in the rival.</summary>
    public float Missing(Strike strike)
    {
        Robot robot = me.Robot;
        me.Forecast.Show(strike.Frame);
        float reach = strike.With == StrikeWith.Foot ? robot.Leg * 0.97f : robot.Arm * MathF.Min(0.97f, me.Forecast.Hand(strike.Side).Reach);
        Vector3 root = me.Forecast.Joint(strike.Root), gap = MarkOf(strike, root) - root;
        if (me.Movement.Staged)
            gap += me.Post.ToOwnWay(me.Rival!.WillBe(strike.TargetBone, strike.Frame) - me.Rival.Joint(strike.TargetBone));      // it may just have been put on its mark
        else
            gap += me.Post.ToOwnWay(me.Rival!.Recovers(strike.TargetBone, strike.Frame - me.Frame));
        gap.X -= Trunk.Aside(gap.X, reach, Farthest);
        float missing = gap.Z - MathF.Sqrt(MathF.Max(0.01f, reach * reach - gap.X * gap.X - gap.Y * gap.Y));
        return (me.Movement.Staged ? missing : PersonalSpace.Allowed(me, me.Forecast, missing)) / robot.Leg;
    }

    /// <summary>How far the blow reaches: as far as the rules let it count, and always from where both stand at ease.</summary>
    float Reaches(Fighter rival) =>
        me.Movement.Data is { HitDistance: > 0 } data ? MathF.Max(data.HitDistance + LongestReach, Fighter.RoomFor(me, rival) + LongestReach) : float.MaxValue;

    float ShareOf(Strike blow, float passed)
    {
        float frames = me.Frame - blow.Frame, t = 1 + frames / From;
        FindMark(blow);
        if (frames < (HitsGuard ? PushesGuard : 0.01f) || _landed != blow)      // perhaps no picture falls on the strike frame
        {
            _landed = frames < 0 ? null : blow;
            return _share = MathF.Min(1, t * t);
        }
        _share = MathF.Max(0, _share - passed / LetGo);
        return Ease.InOut(_share);
    }

    void FindMark(Strike blow)
    {
        if (me.Frame - blow.Frame >= (HitsGuard ? PushesGuard : Pushes))
            return;

        Vector3 hand = Vector3.TransformNormal(new(0, -me.Knuckles(blow.Side), 0), body[blow.End]);     // as it was in the last picture
        Mark = MarkOf(blow, body.Joint(blow.Root), hand);
    }

    /// <param name="hand">From the wrist to the knuckles; as the clip has it if that is not known yet.</param>
    Vector3 MarkOf(Strike strike, Vector3 root, Vector3? hand = null)
    {
        Fighter rival = me.Rival!;
        Robot robot = me.Robot;
        int bone = rival.BoneHitBy(strike);
        var (at, half) = rival.Target(bone);
        Vector3 middle = me.Post.ToOwn(Vector3.Transform(at, rival.World[bone]));
        float level = Level(middle.Y - root.Y, robot.LimbLength(strike.Root), half.Y);
        middle.Y -= level;
        Vector3 way = Vector3.Normalize(middle - root);
        if (strike.Of(robot) == StrikeWith.Weapon)
            return middle - EdgeAt(strike);

        (float along, Vector3 aside) = strike.With == StrikeWith.Foot ? (robot.Sole, default)
            : Fist.Touch(way, hand ?? way * (me.Knuckles(strike.Side) * TurnAt(strike).M22), robot.Palm[strike.Side]);
        float far = (middle - root).Length() - Depth(rival, bone, way) * MathF.Sqrt(1 - level * level / (half.Y * half.Y + 0.0001f)) - along;
        return root + way * MathF.Max(far, Folded * robot.LimbLength(strike.Root)) - aside;
    }

    /// <summary>How far below its middle a part is struck: a small robot hits a tall one's chin, and a tall one a small one's forehead.</summary>
    static float Level(float high, float limb, float half)
    {
        const float Easy = 0.4f, Farthest = 0.7f;       // shares of the limb, and of the part
        return Math.Clamp(high - Math.Clamp(high, -Easy * limb, Easy * limb), -Farthest * half, Farthest * half);
    }

    /// <summary>Distance from the middle of a bone to its skin, where a blow comes from.</summary>
    float Depth(Fighter rival, int bone, Vector3 way) =>
        Ellipsoid.Depth(rival.World[bone], Vector3.Max(rival.Target(bone).Half, new(0.01f)), Vector3.TransformNormal(way, me.Post.Matrix));

    /// <summary>Where the weapon's cutting point is when it strikes, seen from the wrist. It stays out of its owner.</summary>
    Vector3 EdgeAt(Strike strike) => Vector3.Transform(Vector3.TransformNormal(me.Robot.Blade!.Cuts, TurnAt(strike)), WeaponAside);

    /// <summary>How the hand is turned at the strike frame, and then while it stays on its mark.</summary>
    Matrix4x4 TurnAt(Strike strike) => Skeleton.Turned(me.Movement.Turn(strike.End, MathF.Max(strike.Frame, me.Frame) / Movement.FramesPerSecond));

    /// <summary>The trunk follows a blow, but never faster than a body can.</summary>
    void LeanAfter(Strike? blow, float dt)
    {
        if (me.Frame > blow?.Frame + (HitsGuard ? PushesGuard : Pushes))        // it returns with the limb, which has a pace of its own
            _lean = _farthest * Share;
        else
        {
            Vector3 wanted = Share > 0 ? body.Trunk.Lean(blow!.Root, Mark - new Vector3(0, 0, StillComes), Share, Farthest) : default, way = wanted - _lean;
            _farthest = _lean += way * MathF.Min(1, FastestLean * dt / MathF.Max(way.Length(), 0.001f));
        }
        body.Trunk.Shift(_lean);
    }
}
