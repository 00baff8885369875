using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Keeps two robots from overlapping on the screen, because the rules treat all robots as equally large.</summary>
sealed class PersonalSpace(Actor me, Skeleton body)
{
    const float Yields = 0.75f;         // the share of both trunks' depth that has to stay free between the chests
    const float Presses = 0.03f, Strikes = 0.06f;       // metres that a trunk may go into the other one: always, and while it strikes

    readonly Body _own = new(me.Robot, bone => body[bone] * me.ToRing);     // in the frame that is being computed

    float _shyness;                     // how much the hands are kept away from the rival, 0 to 1
    float _keptOut;                     // metres that the body is moved back
    float _squeezed;                    // metres of that to make room for a hand or a shield between the two
    Vector3 _shieldOut;                 // how far the shield has been moved out of the rival
    Vector3 _shieldMoved;               // the same, with the detour around the shoulder

    bool AreFree => me.Rival is { } rival && IsFree(me.Movement) && IsFree(rival.Movement);

    /// <summary>Whether it keeps its hands out of the way of a rival that jumps into the ring.</summary>
    bool MakesWay => me.Rival is { Movement.IsEntrance: true } && IsFree(me.Movement) && me.Movement.Strikes.Count == 0;

    /// <param name="strikes">How far a limb has moved to the target of its blow, 0 to 1.</param>
    public void Step(float strikes, float dt)
    {
        Hesitate(dt);
        KeepOut(strikes, dt);
    }

    /// <summary>How far the fighter may go forward for its blow: chest to chest at most, with room for a leg between their hips.</summary>
    /// <param name="wanted">Metres.</param>
    public static float Allowed(Actor me, TrunkForecast then, float wanted)
    {
        float way = MathF.Min(wanted, Room(me, then));
        return way - then.Body.TrunksWayBack(me.Rival!.Body, -me.Post.Forward, Strikes, way);
    }

    /// <summary>How many metres will be free between the two: chest to chest, and for a leg between their hips.</summary>
    static float Room(Actor me, TrunkForecast then)
    {
        const float Thigh = 0.2f;       // metres
        Actor rival = me.Rival!;
        float apart = me.Post.ToOwn(rival.Joint(Rig.Pelvis)).Z - then.Joint(Rig.Pelvis).Z;
        float betweenHips = apart - me.Robot.Bulk[Rig.Pelvis].Half.Z - rival.Robot.Bulk[Rig.Pelvis].Half.Z - Thigh;
        return MathF.Min(BetweenTrunks(me, then.Joint(Rig.Chest)), betweenHips) + Presses;
    }

    static float BetweenTrunks(Actor me, Vector3 chest) =>
        me.Post.ToOwn(me.Rival!.Joint(Rig.Chest)).Z - chest.Z - (me.Front.Trunk + me.Rival.Front.Trunk) * Yields;

    /// <summary>Keeps a hand that neither strikes nor holds in front of the rival.</summary>
    /// <param name="wrist">In this fighter's own space.</param>
    public Vector3 HoldBack(int side, Vector3 wrist)
    {
        const float Skin = 0.05f, Least = 0.35f;        // metres: between hand and rival; how far a hand may always reach
        const float Deeper = 0.1f;                      // share of the excess that is left
        const float Startled = 0.25f;                   // seconds in which the hands of a struck robot adapt
        if (me.Rival is not { } rival)
            return wrist;

        float adapted = me.Movement.IsAnswer ? Math.Clamp(me.Time / Startled, 0, 1) : 1;
        wrist = Vector3.Lerp(wrist, Outside(side, wrist), adapted);
        if (_shyness == 0)
            return wrist;

        float stands = Math.Clamp(rival.Joint(Rig.Chest).Y * 2 - 1, 0, 1);
        float most = MathF.Max(Least, me.Apart - rival.Front.Trunk - me.Robot.Fist[side] - Skin);
        float over = MathF.Max(0, wrist.Z - most);
        return wrist with { Z = wrist.Z - over * (1 - Deeper) * stands * Ease.InOut(_shyness) };
    }

    /// <summary>How far forward a weapon may point, in metres: it may reach the rival only while striking.</summary>
    public float WeaponsReach()
    {
        const float Over = 0.3f, Longest = 2;           // metres that it may reach over the rival's trunk: always, and while striking
        return me.Rival is { } rival ? me.Apart - rival.Front.Trunk + Over + Longest * (1 - Ease.InOut(_shyness)) : float.MaxValue;
    }

    /// <summary>Moves a point of the weapon out of its owner, and out of the rival unless it strikes.</summary>
    /// <param name="point">In this fighter's own space.</param>
    public Vector3 WeaponsSurface(Vector3 point)
    {
        point = me.Post.ToOwn(_own.Surface(me.Post.ToScene(point)));
        if (!AreFree || me.Movement.Strikes.Count > 0)
            return point;
        return me.Post.ToOwn(me.Rival!.Body.Surface(me.Post.ToScene(point)));
    }

    /// <summary>Moves a hand out of the rival's body, to its surface.</summary>
    /// <param name="wrist">In this fighter's own space.</param>
    /// <param name="deep">Metres that it may go in.</param>
    public Vector3 Outside(int side, Vector3 wrist, float deep = 0)
    {
        const float Bows = 0.2f;        // metres that the head of a landing robot still comes nearer
        body[Rig.Hand(side)].Translation = wrist;       // its rotation is still that of the last frame
        if (!AreFree && !MakesWay)
            return wrist;

        return wrist + me.Post.ToOwnWay(_own.HandsWayOut(side, me.Rival!.Body, MakesWay ? -Bows : deep));
    }

    /// <summary>Moves the body back while a hand or a shield has no room between the two.</summary>
    public void MakeRoom(float dt)
    {
        const float Soft = 0.1f;                        // metres that a hand may go into the rival
        const float Farthest = 0.4f;                    // metres that the body moves back
        const float Fastest = 6, Returns = 1;           // metres a second
        const float Dents = 0.3f, Thick = 0.2f;         // how deep a shield may be in a part, as a share of it; metres of a whole part
        float tight = float.MinValue;
        if (AreFree)
        {
            Body rival = me.Rival!.Body;
            float shield = MathF.Max(_own.GearInTrunk(rival, withBlade: false), rival.GearInTrunk(_own, withBlade: false));
            tight = MathF.Max(_own.HandsInTrunk(rival) - Soft, (shield - Dents) * Thick);
        }
        _squeezed = Math.Clamp(_squeezed + Math.Clamp(tight, -Returns * dt, Fastest * dt), 0, Farthest);
    }

    /// <summary>Moves a shield out of the rival, as fast as an arm can turn.</summary>
    /// <param name="wrist">In this fighter's own space.</param>
    public Vector3 ShieldOutside(int side, Vector3 wrist, float dt)
    {
        const float FastestTurn = 35, Shoulder = 0.5f;  // radians a second, round the shoulder; metres
        if (!me.Robot.HasScreen(side))
            return wrist;

        Vector3 last = Vector3.Transform(me.Robot.Offset[Rig.Hand(side)], body[Rig.Forearm(side)]);
        Vector3 way = default;
        if (AreFree)
        {
            Vector3 moved = Vector3.TransformNormal(wrist - last, me.ToRing);
            way = me.Post.ToOwnWay(_own.ShieldsWayOut(me.Robot.Screen!.Value, moved, me.Rival!.Body, -me.Post.Forward));
        }
        way -= _shieldOut;
        float fastest = FastestTurn * Vector3.Distance(wrist + _shieldOut, body.Joint(Rig.UpperArm(side)));
        _shieldOut += way * MathF.Min(1, fastest * dt / MathF.Max(way.Length(), 0.001f));
        Vector3 free = wrist + _shieldOut;              // then around the shoulder, low and outside
        float near = MathF.Max(0, 1 - Vector3.Distance(free, body.Joint(Rig.UpperArm(side))) / Shoulder) * _shieldOut.Length();
        free += new Vector3(side == 0 ? near : -near, -near, 0);
        _shieldMoved = free - wrist;
        return free;
    }

    /// <summary>The same during a hit-stop: moves the shield from where it is now.</summary>
    /// <returns>The wrist's new place; null if it stays.</returns>
    public Vector3? ShieldGivesWay(int side, float dt)
    {
        const float Touches = 0.2f;     // how deep it may be in a part of the rival, as a share of that
        return AreFree && _own.GearInTrunk(me.Rival!.Body, withBlade: true) > Touches
            ? ShieldOutside(side, body.Joint(Rig.Hand(side)) - _shieldMoved, dt) : null;
    }

    /// <summary>How many metres a struck robot moves back during the hit-stop, because a fast blow may have ended inside of it.</summary>
    public float Recoil(float dt)
    {
        const float Leg = 0.15f, Head = 0.05f;          // metres that they may be inside the other robot
        const float Gear = 0.3f, Thick = 0.2f;          // how deep weapons may be in a part, as a share of it; metres of a whole part
        const float Fastest = 2;                        // metres a second, slow enough to see the hit for some frames
        if (!AreFree)
            return 0;

        Body rival = me.Rival!.Body;
        float bodies = _own.Overlap(rival) - Leg;
        float heads = MathF.Max(_own.HeadIn(rival), rival.HeadIn(_own)) - Head;
        float gear = MathF.Max(_own.GearInTrunk(rival, withBlade: true), rival.GearInTrunk(_own, withBlade: false));
        float deepest = MathF.Max(MathF.Max(bodies, heads), (gear - Gear) * Thick);
        return Math.Clamp(deepest, 0, Fastest * dt);
    }

    /// <summary>The level way for a leg to where it stands beside the rival's legs.</summary>
    /// <param name="room">Metres between the two.</param>
    public Vector3 LegsWayOut(int side, float room) => AreFree ? me.Post.ToOwnWay(_own.LegsWayOut(side, me.Rival!.Body, room)) with { Y = 0 } : default;

    /// <summary>Fades in that hands are kept away from the rival, except while striking and in scenes of both.</summary>
    void Hesitate(float dt)
    {
        const float Changes = 6;        // a second
        bool isShy = me.Rival != null && !me.Movement.Staged && !me.Rival.Movement.Staged && me.Movement.Strikes.Count == 0;
        _shyness = Math.Clamp(_shyness + (isShy ? Changes : -Changes) * dt, 0, 1);
    }

    /// <summary>Moves the body back out of the rival's, for example when both leap at each other.</summary>
    void KeepOut(float strikes, float dt)
    {
        const float Fastest = 12, Grazes = 0.1f;        // metres a second; metres that a trunk may be in a leg
        const float Lies = 0.5f, Crouches = 0.7f, Stands = 1;       // height of the chest in metres; a robot that lies on the floor is in nobody's way
        float deep = 0;
        if (AreFree)
        {
            Actor rival = me.Rival!;
            Vector3 own = body.Joint(Rig.Chest);
            float upright = float.Lerp(Crouches, Stands, strikes);            // a low blow may come nearer
            float stand = Math.Clamp((MathF.Min(own.Y, rival.Joint(Rig.Chest).Y) - Lies) / (upright - Lies), 0, 1);
            float wayBack = _own.TrunksWayBack(rival.Body, -me.Post.Forward, MathF.Max(Presses, Strikes * strikes));
            float legs = _own.TrunkInLegs(rival.Body) - Grazes;
            deep = MathF.Max(MathF.Max(wayBack, legs), -BetweenTrunks(me, own)) * stand + _squeezed;
        }
        _keptOut += Math.Clamp(deep - _keptOut, -Fastest * dt, Fastest * dt);
        body.Trunk.Shift(new(0, 0, -_keptOut));
    }

    /// <summary>Whether the movement neither holds the rival, nor is a scene of both, nor leads into the ring or out of it.</summary>
    static bool IsFree(Movement movement) => !movement.Staged && !movement.EntersOrLeaves && movement.Grips.Count == 0;
}
