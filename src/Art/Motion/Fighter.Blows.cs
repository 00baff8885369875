using System.Numerics;

namespace Clankdown.Art;

/// <summary>Blows given: fist, foot or blade leave their keyed path for the rival's real body.</summary>
public sealed partial class Fighter
{
    const float AimFrom = 4, AimUntil = 10;             // frames before and after the strike in which the limb may leave its keyed path
    const float LetGo = 5;                              // shown frames until it is back; hit-stop does not count
    const float OnTiptoe = 0.25f, FarthestLean = 0.9f;    // metres; half as far down
    const float Folded = 0.2f;                           // of a limb: nearer marks would only make it flicker
    const float LongestReach = 0.4f;                     // metres that the rules may add to a blow
    Vector3 _aim;                                       // the mark on the rival's body
    float _aimed;                                       // how much of the limb's way still leads there
    Vector3 _strikePoint, _strikeSpeed;
    Fighter? _faced, _target;                           // who was the rival when it looked last; whom its blow can reach
    Strike? _led;                                       // the blow that leads the body now
    Vector3 _lean;
    readonly Detour[] _handWay = new Detour[2], _footWay = new Detour[2];
    Vector3 _edge;                                      // from the wrist to the point of the weapon that cuts, at the strike frame
    Vector3 EdgePoint => Robot.Blade is { } blade ? Vector3.Lerp(blade.From, blade.To, 0.66f) : default;

    /// <summary>The blow that is on its way, or has just landed.</summary>
    public Strike? Blow
    {
        get
        {
            for (int i = Movement.Strikes.Count - 1; i >= 0; i--)
                if (Movement.Strikes[i] is var s && Frame >= s.Frame - AimFrom)
                    return Frame < s.Frame + AimUntil ? s : null;
            return null;
        }
    }

    /// <summary>How far the last blow ended from its mark, in metres.</summary>
    public float Miss { get; private set; }

    /// <summary>Where the knuckles, the sole or the edge of the weapon touch.</summary>
    public Vector3 StrikePoint => _strikePoint;
    public Vector3 StrikeDirection => _strikeSpeed.Length() > 0.01f ? Vector3.Normalize(_strikeSpeed) : Post.Forward;

    /// <summary>Without a blade in that hand a cut is a punch.</summary>
    StrikeWith With(Strike s) => s.With == StrikeWith.Weapon && Robot.Blade?.Bone != End(s) ? StrikeWith.Fist : s.With;

    static int Root(Strike s) => s.With == StrikeWith.Foot ? Rig.Thigh(s.Side) : Rig.UpperArm(s.Side);
    static int End(Strike s) => s.With == StrikeWith.Foot ? Rig.Foot(s.Side) : Rig.Hand(s.Side);

    /// <summary>A guard takes the blow; some robots have nothing at their belly.</summary>
    int MarkedBone(Strike strike) =>
        Rival!.Guards ? Rig.Forearm(strike.Side) : Rival.Robot.Hull[strike.TargetBone].Length > 0 ? strike.TargetBone : Rig.Chest;

    float Limb(Strike s) => s.With == StrikeWith.Foot ? Robot.Leg : Robot.Arm;

    /// <summary>Where the end of the striking limb has to be so that it touches the rival's real body, in this fighter's own space.</summary>
    Vector3 Mark(Strike strike, Vector3 root)
    {
        Fighter rival = Rival!;
        int bone = MarkedBone(strike);
        Vector3 middle = Post.ToOwn(Vector3.Transform(rival.Robot.Box[bone].Middle, rival.World[bone])), way = Vector3.Normalize(middle - root);
        if (With(strike) == StrikeWith.Weapon)          // two thirds up the edge
            return middle - _edge;
        float near = 0;                                 // from the middle to the skin on this side
        foreach (Vector3 p in rival.Robot.Hull[bone])
            near = MathF.Max(near, Vector3.Dot(middle - Post.ToOwn(Vector3.Transform(p, rival.World[bone])), way));
        float length = strike.With == StrikeWith.Foot ? Robot.Sole : Knuckles(strike.Side);
        float far = (middle - root).Length() - MathF.Min(near, 0.5f) * 0.8f - length;
        return root + way * MathF.Max(far, Folded * Limb(strike));
    }

    /// <summary>How much the striking limb goes for its mark instead of its keyed path: all of it at the strike frame.</summary>
    float AimShare(Strike? strike, float dt)
    {
        if (strike == null || Rival == null)
            return 0;
        float frames = Frame - strike.Frame, t = 1 + frames / AimFrom;
        if (frames < 0.5f)
            _aim = Mark(strike, _bone[Root(strike)].Translation);
        if (frames < 0.01f)
            return _aimed = MathF.Min(1, t * t);
        _aimed = MathF.Max(0, _aimed - dt * 30 / LetGo);
        return _aimed * _aimed * (3 - 2 * _aimed);
    }

    /// <summary>Nobody leaps after a rival that is out of reach, or on its way in or out of the ring.</summary>
    void FindTarget()
    {
        _faced = Rival;
        _target = Rival is { } rival && (Movement.Staged || !rival.IsAway && Apart < Reaches(rival)) ? rival : null;
    }

    bool IsAway => Movement.Name.StartsWith("getin", StringComparison.Ordinal) || Movement.Name.StartsWith("getout", StringComparison.Ordinal);

    /// <summary>As far as the rules let the blow count, and always from where both stand at ease.</summary>
    float Reaches(Fighter rival) => Movement.Data is { HitDistance: > 0 } data ? MathF.Max(data.HitDistance + LongestReach, RoomFor(this, rival) + LongestReach) : float.MaxValue;

    /// <summary>What the last blow has led away from its place is free for the next one, or on its way back.</summary>
    void Lead(Strike? blow, float dt)
    {
        bool isOver = blow != _led;
        _led = blow;
        for (int side = 0; side < 2; side++)
        {
            Follow(ref _handWay[side]);
            Follow(ref _footWay[side]);
        }

        void Follow(ref Detour way)
        {
            if (isOver)
                way.LetGo();
            way.Step(dt);
        }
    }

    /// <summary>Follows a blow with the trunk, but never faster than a body can.</summary>
    void LeanIntoBlow(Strike? blow, float aim, float dt)
    {
        const float Fastest = 18;                       // metres a second
        Vector3 wanted = aim > 0 ? Lean(Root(blow!), _aim, aim, FarthestLean) : default, way = wanted - _lean;
        bool returns = Frame > blow?.Frame + 1;         // with the limb, which has a pace of its own
        _lean += way * (returns ? 1 : MathF.Min(1, Fastest * dt / MathF.Max(way.Length(), 0.001f)));
        ShiftTrunk(_lean);
    }

    /// <summary>How much nearer the trunk has to be when a limb is too short for its goal, because the rival moved or is small.</summary>
    Vector3 Lean(int limb, Vector3 goal, float share, float farthest)
    {
        Vector3 gap = goal - _bone[limb].Translation;
        float missing = gap.Length() - (limb == Rig.Thigh(0) || limb == Rig.Thigh(1) ? Robot.Leg : Robot.Arm) * 0.98f;
        if (missing <= 0)
            return default;
        Vector3 shift = Vector3.Normalize(gap) * (missing * 1.4f);
        return new Vector3(0, Math.Clamp(shift.Y, -MathF.Min(farthest / 2, TrunkHeight()), OnTiptoe), MathF.Min(shift.Z, farthest)) * share;
    }

    /// <summary>Only what is missing counts: from very near a fist ends deeper than its mark, or beside the own belly.</summary>
    void MeasureMiss(Strike strike)
    {
        if (With(strike) == StrikeWith.Weapon)
        {
            Miss = EdgeMiss(MarkedBone(strike));
            return;
        }
        Vector3 mark = strike.With == StrikeWith.Foot ? _aim : OutOfTrunk(_aim, Robot.Palm[strike.Side]);
        Vector3 off = mark - _bone[End(strike)].Translation, way = Vector3.Normalize(mark - _bone[Root(strike)].Translation);
        Miss = (off - way * MathF.Min(0, Vector3.Dot(off, way))).Length();
    }

    /// <summary>How far the weapon's edge is from the body that it cuts: anywhere on it will do.</summary>
    float EdgeMiss(int bone)
    {
        const int Points = 8;
        if (!Matrix4x4.Invert(Rival!.World[bone], out Matrix4x4 toBone))
            return 0;
        var (middle, half) = Rival.Robot.Box[bone];
        Matrix4x4 hand = _bone[Robot.Blade!.Bone];
        float least = float.MaxValue;
        for (int i = 0; i <= Points; i++)
        {
            Vector3 own = Vector3.Transform(Vector3.Lerp(Robot.Blade.From, Robot.Blade.To, i / (float)Points), hand);
            Vector3 off = Vector3.Abs(Vector3.Transform(Post.ToScene(own), toBone) - middle) - half;
            least = MathF.Min(least, Vector3.Max(off, default).Length());
        }
        return least;
    }

    void NoteStrike(Strike strike, float dt)
    {
        if (strike.With == StrikeWith.Prop)             // what the scene does, it does where the rival is
        {
            (_strikePoint, _strikeSpeed) = (Rival?.Joint(strike.TargetBone) ?? _strikePoint, default);
            return;
        }
        Matrix4x4 end = World[End(strike)];
        Vector3 now = With(strike) switch
        {
            StrikeWith.Fist => Vector3.Transform(new Vector3(0, -Knuckles(strike.Side), 0), end),
            StrikeWith.Foot => Vector3.Transform(new Vector3(0, -Robot.Sole, 0), end),
            _ => Vector3.Transform(EdgePoint, end),
        };
        if (dt > 0)
            _strikeSpeed = (now - _strikePoint) / dt;
        _strikePoint = now;
    }
}
