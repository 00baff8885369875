using System.Numerics;

namespace Clankdown.Art;

/// <summary>Hands that hold the rival, and a rival who is carried by them. While it stands, the hands go to its body;
/// as soon as its feet have left the floor, its body comes to the hands, too.</summary>
public sealed partial class Fighter
{
    const float GripFrames = 5;                         // until a hand has left its keyed path, and until it is back
    const float Stands = 0.06f, Hangs = 0.3f;             // metres between the floor and a body
    const float LeansAfter = 0.1f;                       // metres: the trunk helps arms that are too short
    const float Forgets = 3;                            // how fast a body is back at its keyed place when it is free again

    readonly (Vector3 Off, float Left)[] _wayBack = new (Vector3, float)[2];
    Vector3 _pull;                                      // from the held places to where the clip has the hands, in the ring
    float _pulls;                                       // how many hands do that
    Vector3 _carried, _away;                            // where a rival carries this fighter, and how far it is away from its keyed place now
    bool _isHeld;

    /// <summary>How far each holding hand is from the body that it holds, in metres.</summary>
    public readonly float[] GripMiss = new float[2];

    /// <summary>Such a blow is a jerk of hands that are there already.</summary>
    bool IsGrip(Strike strike) => strike.With == StrikeWith.Prop || Movement.Grips.Exists(g => g.Side == strike.Side && g.From <= strike.Frame && g.Until >= strike.Frame);

    void LeanToRival()
    {
        foreach (Grip grip in Movement.Grips)
            if (GripShare(grip) is > 0 and var share)
                ShiftTrunk(Lean(Rig.UpperArm(grip.Side), PlaceOnRival(grip), share * (1 - Rival!.Hanging()), LeansAfter));
    }

    /// <summary>The keyed place of a wrist, or the place on the rival's body that the clip tells it to hold. Afterwards the hand
    /// comes back from where it was; hit-stop does not count.</summary>
    Vector3 OnRival(int side, Vector3 keyed, float dt)
    {
        ref var back = ref _wayBack[side];
        back.Left = MathF.Max(0, back.Left - dt * 30 / GripFrames);
        Vector3 wrist = keyed + back.Off * Smooth(back.Left);
        foreach (Grip grip in Movement.Grips)
        {
            if (grip.Side != side || GripShare(grip) is not (> 0 and var share))
                continue;
            Vector3 place = PlaceOnRival(grip);
            wrist = Vector3.Lerp(wrist, place, share);
            if (share == 1)
                back = (wrist - keyed, 1);
            _pull += Vector3.TransformNormal(keyed - place, ToRing()) * share;
            _pulls += share;
        }
        return wrist;
    }

    static float Smooth(float t) => t * t * (3 - 2 * t);

    void CarryRival()
    {
        if (_pulls > 0)
            Rival!.Carry(OutOfChest(_pull / _pulls), MathF.Min(1, _pulls));
        (_pull, _pulls) = (default, 0);
        GripMiss[0] = GripMiss[1] = 0;
        foreach (Grip grip in Movement.Grips)
            if (GripShare(grip) == 1 && Matrix4x4.Invert(Rival!.World[grip.Bone], out Matrix4x4 toBone))
            {
                var (middle, half) = Rival.Robot.Bulk[grip.Bone];
                Vector3 hand = Vector3.Transform(_bone[Rig.Hand(grip.Side)].Translation, ToRing()), off = Vector3.Abs(Vector3.Transform(hand, toBone) - middle) - half;
                GripMiss[grip.Side] = MathF.Max(0, Vector3.Max(off, default).Length() - Robot.Fist[grip.Side]);
            }
    }

    /// <summary>Nobody is pulled closer than chest to chest.</summary>
    Vector3 OutOfChest(Vector3 way)
    {
        Vector3 off = Rival!.Joint(Rig.Chest) + way - Joint(Rig.Chest), room = Robot.Bulk[Rig.Chest].Half + Rival.Robot.Bulk[Rig.Chest].Half;
        float missing = room.Z - Vector3.Dot(off, Post.Forward);
        if (missing > 0 && MathF.Abs(off.Y) < room.Y)
            way += Post.Forward * missing;
        return way;
    }

    float GripShare(Grip grip) => Rival == null || Frame > grip.Until ? 0 : Smooth(Math.Clamp(1 - (grip.From - Frame) / GripFrames, 0, 1));

    /// <summary>In this fighter's own space. The palm lies on the skin, the wrist behind it.</summary>
    Vector3 PlaceOnRival(Grip grip)
    {
        var (middle, half) = Rival!.Robot.Bulk[grip.Bone];
        Vector3 place = grip.Place with { X = grip.Side == 0 ? grip.Place.X : -grip.Place.X };
        Vector3 skin = middle + place * half + Vector3.Normalize(place) * Robot.Palm[grip.Side];
        return Post.ToOwn(Vector3.Transform(skin, Rival.World[grip.Bone]));
    }

    /// <summary>Moves this fighter's whole body with the hands that hold it.</summary>
    void Carry(Vector3 way, float share)
    {
        _carried = Vector3.Lerp(_carried, _away + way, share * Hanging());
        _isHeld = true;
    }

    void HangInHands(float dt)
    {
        if (!_isHeld)
            _carried *= MathF.Exp(-Forgets * dt);
        _isHeld = false;
        if (_carried.Length() < 0.001f)
        {
            _carried = _away = default;
            return;
        }
        float lowest = _bone.Index().Min(b => Lowest(b.Index, out _));
        _away = _carried with { Y = MathF.Max(_carried.Y * Hanging(), -lowest) };      // what has landed lies on the floor
    }

    /// <summary>0 for a body that stands or lies, 1 for one that is well above the floor.</summary>
    float Hanging() => Math.Clamp((Lowest() - Stands) / (Hangs - Stands), 0, 1);

    float Lowest() => MathF.Min(MathF.Min(Lowest(Rig.Chest, out _), Lowest(Rig.Pelvis, out _)), MathF.Min(Lowest(Rig.Foot(0), out _), Lowest(Rig.Foot(1), out _)));
}
