using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Aims blows: leads fist, foot or blade from their keyed path to the rival's real body, and leans the trunk after them.</summary>
sealed class Aim(Fighter me, Skeleton body)
{
    const float From = 4, Until = 10;                   // frames before and after the strike in which the limb may leave its keyed path
    const float Pushes = 1, PushesGuard = 2;            // frames after the strike in which the fist stays on the body, or on the arm that guards it
    const float LetGo = 5;                              // frames until the limb is back on its keyed path
    const float Farthest = 0.9f;                        // metres that the trunk leans
    const float FastestLean = 8;                        // metres a second
    const float Folded = 0.2f;                          // share of the limb's length; aiming at anything nearer makes it flicker
    const float LongestReach = 0.4f;                    // metres that the rules may add to a blow

    Fighter? _faced;                                      // the rival for whom the target was chosen
    float _share, _frame;                               // when last drawn
    Strike? _landed;                                    // the blow that was last drawn on its target
    Vector3 _lean, _farthest;                           // the trunk's lean now, and when the blow landed

    /// <summary>The fighter whom the blows of the current movement can reach.</summary>
    public Fighter? Target { get; private set; }

    /// <summary>The blow that is under way, or has just landed.</summary>
    public Strike? Blow
    {
        get
        {
            List<Strike> strikes = me.Movement.Strikes;
            for (int i = strikes.Count - 1; i >= 0; i--)
                if (me.Frame >= strikes[i].Frame - From)
                    return me.Frame < strikes[i].Frame + Until ? strikes[i] : null;
            return null;
        }
    }

    /// <summary>The blow that is leading a limb to its target now.</summary>
    public Strike? Aimed { get; private set; }

    bool HitsGuard => me.Rival is { Guards: true };

    /// <summary>Where the end of the striking limb has to be to touch the rival's real body, in this fighter's own space.</summary>
    public Vector3 Mark { get; private set; }

    /// <summary>How far another part of the rival keeps the fist from its target: it lands there.</summary>
    public Vector3 Stopped { get; set; }

    /// <summary>How far the limb has moved from its keyed path to its target, 0 to 1: all the way at the strike frame.</summary>
    public float Share { get; private set; }

    /// <summary>Picks the target: the rival, unless it is out of reach, lies on the floor, or is on its way in or out of the ring.</summary>
    public void FindTarget()
    {
        _faced = me.Rival;
        Target = me.Rival is { } rival && CanReach(rival) ? rival : null;
    }

    bool CanReach(Fighter rival) => me.Movement.Staged || CanBeHit(rival) && me.Apart < Reaches(rival);

    bool CanBeHit(Fighter rival) => !rival.IsAwayFor(me.Movement.Strikes is [var first, ..] ? first.Frame - me.Frame : 0);

    /// <summary>
    /// Chooses the target again if the rival has changed, or if it has fallen, left or come within reach before the blow.
    /// </summary>
    /// <returns>Whether the step has to be planned again.</returns>
    public bool FollowRival()
    {
        bool isInTime = me.Movement.IsBeforeBlows(me.Frame), isNew = me.Rival != _faced;
        bool isStillThere = Target != null && (me.Movement.Staged || CanBeHit(Target));
        if (!isNew && (!isInTime || isStillThere))
            return false;

        FindTarget();
        if (!isInTime)
            Target = null;
        return isNew || Target != null;
    }

    /// <summary>Called when the fighter has been moved: its target stays where it is in the ring.</summary>
    public void StayBehind(Vector3 way) => Mark -= way;

    public void Follow(float dt)
    {
        Aimed = Target != null && Blow is { With: not StrikeWith.Prop } blow ? blow : null;
        float passed = MathF.Min(dt * Movement.FramesPerSecond, me.Frame - _frame);
        Share = Aimed == null || me.Rival == null ? 0 : ShareOf(Aimed, passed);
        _frame = me.Frame;
        LeanAfter(Aimed, dt);
    }

    /// <summary>Updates the mark, because the trunk has moved since <see cref="Follow"/>.</summary>
    public void Correct()
    {
        if (Share > 0)
            FindMark(Aimed!);
    }

    /// <summary>By how many legs the body would be too far away if it moved as the clip says. Limited so that it does not end up inside the rival.</summary>
    public float Missing(Strike strike)
    {
        Robot robot = me.Robot;
        me.Forecast.Show(strike.Frame);
        float reach = strike.With == StrikeWith.Foot ? robot.Leg * 0.97f : robot.Arm * MathF.Min(0.97f, me.Forecast.Hand(strike.Side).Reach);
        Vector3 root = me.Forecast.Joint(strike.Root), gap = MarkOf(strike, root) - root;
        if (me.Movement.Staged)                         // the rival may just have been put in place for the scene
            gap += me.Post.ToOwnWay(me.Rival!.WillBe(strike.TargetBone, strike.Frame) - me.Rival.Joint(strike.TargetBone));
        else
            gap += me.Post.ToOwnWay(me.Rival!.Recovers(strike.TargetBone, strike.Frame - me.Frame));
        gap.X -= Trunk.Aside(gap.X, reach, Farthest);
        float missing = gap.Z - MathF.Sqrt(MathF.Max(0.01f, reach * reach - gap.X * gap.X - gap.Y * gap.Y));
        return (me.Movement.Staged ? missing : MathF.Min(missing, PersonalSpace.Free(me, me.Forecast.Joint(Rig.Chest)))) / robot.Leg;
    }

    /// <summary>How far the blow reaches: as far as the rules let it count, and at least as far as the two stand apart at ease.</summary>
    float Reaches(Fighter rival) =>
        me.Movement.Data is { HitDistance: > 0 } data ? MathF.Max(data.HitDistance, Fighter.RoomFor(me, rival)) + LongestReach : float.MaxValue;

    float ShareOf(Strike blow, float passed)
    {
        float frames = me.Frame - blow.Frame, t = 1 + frames / From;
        FindMark(blow);
        bool isBefore = frames < (HitsGuard ? PushesGuard : 0.01f);
        if (isBefore || _landed != blow)                // shows the hit once, even if no drawn frame falls on the strike frame
        {
            _landed = frames < 0 ? null : blow;
            _share = MathF.Min(1, t * t);
            return _share;
        }
        _share = MathF.Max(0, _share - passed / LetGo);
        return Ease.InOut(_share);
    }

    void FindMark(Strike blow)
    {
        if (me.Frame - blow.Frame >= (HitsGuard ? PushesGuard : Pushes))
            return;

        Vector3 hand = Vector3.TransformNormal(new(0, -me.Knuckles(blow.Side), 0), body[blow.End]);     // as in the last frame
        Mark = MarkOf(blow, body.Joint(blow.Root), hand);
    }

    /// <param name="hand">From the wrist to the knuckles; null: as the clip turns the hand.</param>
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

        float along = robot.Sole;
        Vector3 aside = default;
        if (strike.With != StrikeWith.Foot)
        {
            Vector3 toKnuckles = hand ?? way * (me.Knuckles(strike.Side) * TurnAt(strike).M22);
            (along, aside) = Fist.Touch(way, toKnuckles, robot.Palm[strike.Side]);
        }
        float depth = Depth(rival, bone, way) * MathF.Sqrt(1 - level * level / (half.Y * half.Y + 0.0001f));
        float far = (middle - root).Length() - depth - along;
        return root + way * MathF.Max(far, Folded * robot.LimbLength(strike.Root)) - aside;
    }

    /// <summary>How far below its middle a part is struck: a small robot hits a tall one on the chin, and a tall one hits a small one on the forehead.</summary>
    static float Level(float high, float limb, float half)
    {
        const float Easy = 0.4f, Farthest = 0.7f;       // shares of the limb, and of the part
        return Math.Clamp(high - Math.Clamp(high, -Easy * limb, Easy * limb), -Farthest * half, Farthest * half);
    }

    /// <summary>Distance from the middle of a bone to its surface, on the side that the blow comes from.</summary>
    float Depth(Fighter rival, int bone, Vector3 way)
    {
        Vector3 half = Vector3.Max(rival.Target(bone).Half, new(0.01f));
        return Ellipsoid.Depth(rival.World[bone], half, Vector3.TransformNormal(way, me.Post.Matrix));
    }

    /// <summary>Where the weapon's cutting point is when it strikes, relative to the wrist.</summary>
    Vector3 EdgeAt(Strike strike) => Vector3.TransformNormal(me.Robot.Blade!.Cuts, TurnAt(strike));

    /// <summary>The hand's keyed rotation at the strike frame, or now if that has passed.</summary>
    Matrix4x4 TurnAt(Strike strike) => Skeleton.Turned(me.Movement.Turn(strike.End, MathF.Max(strike.Frame, me.Frame) / Movement.FramesPerSecond));

    /// <summary>Leans the trunk after a blow, at a limited speed.</summary>
    void LeanAfter(Strike? blow, float dt)
    {
        if (me.Frame > blow?.Frame + (HitsGuard ? PushesGuard : Pushes))        // returns together with the limb
            _lean = _farthest * Share;
        else
        {
            Vector3 wanted = Share > 0 ? body.Trunk.Lean(blow!.Root, Mark, Share, Farthest) : default;
            Vector3 way = wanted - _lean;
            _lean += way * MathF.Min(1, FastestLean * dt / MathF.Max(way.Length(), 0.001f));
            _farthest = _lean;
        }
        body.Trunk.Shift(_lean);
    }
}
