using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>A grapple: hands that hold the rival. While the rival stands, the hands follow its body; once its feet have left the floor, its body follows the hands.</summary>
sealed class Grasp(Actor me, Skeleton body)
{
    const float Frames = 5;             // in which a hand blends from its keyed path to the hold, and back
    const float Farthest = 0.1f;        // metres that the trunk leans for arms that are too short

    readonly (Vector3 Off, float Left)[] _wayBack = new (Vector3, float)[2];
    readonly float[] _miss = new float[2];
    Vector3 _pull;                      // the sum of the ways from the held places to the hands' keyed places, in the ring
    float _pulls;                       // how many hands are in that sum

    /// <summary>How far a holding hand is from the body that it holds, in metres.</summary>
    public float Miss(int side) => _miss[side];

    /// <summary>Leans the trunk towards the held places.</summary>
    public void Lean()
    {
        foreach (Grip grip in me.Movement.Grips)
        {
            float share = Share(grip);
            if (share == 0)
                continue;
            float leans = share * (1 - me.Rival!.Held.Hangs);
            body.Trunk.Shift(body.Trunk.Lean(Rig.UpperArm(grip.Side), PlaceOf(grip), leans, Farthest));
        }
    }

    /// <summary>
    /// The keyed place of a wrist, or the place on the rival's body that the clip tells it to hold. Afterwards the hand blends back
    /// to its keyed place.
    /// </summary>
    public Vector3 Lead(int side, Vector3 keyed, float dt)
    {
        ref var back = ref _wayBack[side];
        back.Left = MathF.Max(0, back.Left - dt * Movement.FramesPerSecond / Frames);
        Vector3 wrist = keyed + back.Off * Ease.InOut(back.Left);
        foreach (Grip grip in me.Movement.Grips)
        {
            float share = grip.Side == side ? Share(grip) : 0;
            if (share == 0)
                continue;
            Vector3 place = PlaceOf(grip);
            wrist = Vector3.Lerp(wrist, place, share);
            if (share == 1)
                back = (wrist - keyed, 1);
            _pull += Vector3.TransformNormal(keyed - place, me.ToRing) * share;
            _pulls += share;
        }
        return wrist;
    }

    /// <summary>Whether a hand holds the rival, or is about to.</summary>
    public bool Holds(int side)
    {
        foreach (Grip grip in me.Movement.Grips)
            if (grip.Side == side && Share(grip) > 0)
                return true;
        return false;
    }

    /// <summary>Moves the rival along with both hands once they have their places.</summary>
    public void Carry()
    {
        if (_pulls > 0)
            me.Rival!.Held.Pull(OutOfChest(_pull / _pulls), MathF.Min(1, _pulls));
        _pull = default;
        _pulls = 0;
        Array.Clear(_miss);
        foreach (Grip grip in me.Movement.Grips)
            if (Share(grip) == 1 && Matrix4x4.Invert(me.Rival!.World[grip.Bone], out Matrix4x4 toBone))
            {
                var (middle, half) = me.Rival.Robot.Bulk[grip.Bone];
                Vector3 hand = Vector3.Transform(body.Joint(Rig.Hand(grip.Side)), me.ToRing);
                Vector3 off = Vector3.Abs(Vector3.Transform(hand, toBone) - middle) - half;
                _miss[grip.Side] = MathF.Max(0, Vector3.Max(off, default).Length() - me.Robot.Fist[grip.Side]);
            }
    }

    /// <summary>Keeps the rival from being pulled closer than chest to chest.</summary>
    Vector3 OutOfChest(Vector3 way)
    {
        Actor rival = me.Rival!;
        Vector3 off = rival.Joint(Rig.Chest) + way - me.Joint(Rig.Chest);
        Vector3 room = me.Robot.Bulk[Rig.Chest].Half + rival.Robot.Bulk[Rig.Chest].Half;
        float missing = room.Z - Vector3.Dot(off, me.Post.Forward);
        if (missing > 0 && MathF.Abs(off.Y) < room.Y)
            way += me.Post.Forward * missing;
        return way;
    }

    /// <summary>How far a hand has moved from its keyed place to the hold, 0 to 1.</summary>
    float Share(Grip grip)
    {
        if (me.Rival == null || me.Frame > grip.Until)
            return 0;
        return Ease.InOut(Math.Clamp(1 - (grip.From - me.Frame) / Frames, 0, 1));
    }

    /// <summary>Place of the holding hand in this fighter's own space. The palm lies on the skin, the wrist behind it.</summary>
    Vector3 PlaceOf(Grip grip)
    {
        var (middle, half) = me.Rival!.Robot.Bulk[grip.Bone];
        Vector3 place = grip.Place with { X = grip.Side == 0 ? grip.Place.X : -grip.Place.X };
        Vector3 skin = middle + place * half + Vector3.Normalize(place) * me.Robot.Palm[grip.Side];
        return me.Post.ToOwn(Vector3.Transform(skin, me.Rival.World[grip.Bone]));
    }
}
