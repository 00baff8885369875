using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Measures one clip on one robot: feet, joints, balance, and parts below the floor.</summary>
sealed partial class MoveCheck
{
    const float StandsStill = 0.00001f;                 // metres: less means that the clip is stopped

    readonly Dictionary<string, float> _lasting = [];
    readonly Posture _written = new();
    readonly (int Frames, float Height)[] _inAir = new (int, float)[2];         // for feet that should stand but do not: how long, and the sum of their heights

    /// <summary>A moving average of a measurement, as only lasting faults are visible.</summary>
    float Lasting(string what, float now) => _lasting[what] = _lasting.GetValueOrDefault(what) * 0.9f + now * 0.1f;

    void Measure(Practice practice)
    {
        (Fighter f, Movement clip) = (practice.Me, practice.Movement);
        var last = f.World.ToArray();
        Span<float> slid = stackalloc float[2];
        float lastX = f.Post.Place.X;
        _lasting.Clear();
        Array.Clear(_inAir);
        int rest = clip.Name.StartsWith("getout") ? 0 : 20;    // includes the transition to the next clip, unless the robot has left the ring
        while (practice.Running || rest > 0)
        {
            if (!practice.Running)
                rest--;
            float before = f.Frame;
            practice.Step();
            bool isOver = f.Movement != clip;
            if (!isOver && before > f.Frame)
                break;
            float frame = isOver ? clip.Length : f.Frame;
            string on = practice.WithRival ? $" ({f.Robot.Name} against {practice.Rival.Robot.Name})" : $" ({f.Robot.Name})";
            if (!isOver && clip.Strikes.Exists(strike => before < strike.Frame - 0.01f && frame >= strike.Frame - 0.01f))
            {
                Report(clip, "miss", f.Miss * 100, Misses, frame, "the blow ends {0:0} cm from its mark" + on);
                float away = float.RadiansToDegrees(MathF.Asin(-Axis(f.World[Rig.Chest], 2).Z));
                if (!clip.Staged)               // specials have cameras of their own
                    Report(clip, "back", away, Back, frame, "turns its back to the people by {0:0} degrees when it strikes" + on);
            }
            for (int side = 0; side < 2 && !clip.Falls; side++)
                Foot(clip, f, side, last, lastX, ref slid[side], frame, on);
            Joints(clip, f, last, frame, on);
            for (int b = 0; b < f.Robot.Bones; b++)
                if (!f.Robot.Props.Exists(p => p.Bone == b && p.Parent == Prop.Ring))
                    Report(clip, "sinks", -Lowest(f, b) * 100, Sinks, frame, Name(f, b) + " {0:0} cm below the floor" + on);
            if (!clip.Falls)
                Report(clip, "balance", Lasting("balance", CentreOfMass.Off(f, last)) * 100, OffBalance, frame, "centre of mass {0:0} cm outside the feet" + on);
            f.World.CopyTo(last, 0);
            lastX = f.Post.Place.X;
        }
    }

    /// <summary>How far a joint has moved by the second frame. The player should see at once that a key has had an effect.</summary>
    void Begins(Movement clip, Practice blow, Practice standing)
    {
        blow.Step();
        standing.Step();
        float farthest = Enumerable.Range(0, Rig.Count).Max(Moved) * 100;
        Report(clip, "late", AtOnce - farthest, 0, 1, $"nothing has moved by more than {farthest:0} cm in the second picture after the key ({blow.Me.Robot.Name})");

        float Moved(int bone) => ((blow.Me.Joint(bone) - standing.Me.Joint(bone)) with { Z = 0 }).Length();
    }

    /// <summary>Adds up how far a foot slides while it stands. Sliding back after a blow is intended, and does not count.</summary>
    void Foot(Movement clip, Fighter f, int side, Matrix4x4[] last, float lastX, ref float slid, float frame, string on)
    {
        Vector3 now = Ball(f, f.World, side), old = Ball(f, last, side);
        Report(clip, "short", Lasting("short" + side, f.TooShort(side)) * 100, TooShort, frame, "a leg is {0:0} cm too short for its step" + on);
        bool hitStop = Vector3.Distance(f.Joint(Rig.Pelvis), last[Rig.Pelvis].Translation) < StandsStill;
        float moved = hitStop || clip.Walks ? 0 : new Vector2(now.X - f.Post.Place.X - old.X + lastX, now.Z - old.Z).Length();
        f.Movement.Sample(f.Frame / 30, _written);
        float height = Lowest(f, Rig.Foot(side));
        bool planted = _written.Foot(side).Lift < 0.005f;      // according to the clip's file
        if (height < 0.02f || !planted)
            _inAir[side] = default;
        else if (!hitStop)
            _inAir[side] = (_inAir[side].Frames + 1, _inAir[side].Height + height);
        if (_inAir[side].Frames > LongestStep)
            Report(clip, "hovers", _inAir[side].Height / _inAir[side].Frames * 100, Hovers, frame, "a planted foot hovers {0:0} cm above the floor" + on);
        if (now.Y > 0.012f || old.Y > 0.012f)
        {
            slid = 0;
            return;
        }
        slid += moved;
        Report(clip, "slides", slid * 100, Slides, frame, "a planted foot slides {0:0} cm" + on);
    }

    static float Lowest(Fighter f, int bone) => f.Robot.Hull[bone].Select(p => Vector3.Transform(p, f.World[bone]).Y).DefaultIfEmpty(0).Min();

    static Vector3 Ball(Fighter f, Matrix4x4[] bones, int side) => Vector3.Transform(new Vector3(0, -f.Robot.Sole, f.Robot.Ball[side]), bones[Rig.Foot(side)]);

    void Joints(Movement clip, Fighter f, Matrix4x4[] last, float frame, string on)
    {
        for (int b = 0; b < Rig.Count; b++)
        {
            if (b != f.Robot.Blade?.Bone)                // a blade may turn over when it touches the floor
                Report(clip, "jumps", Turn(f.World[b], last[b]), Jumps, frame, Name(b) + " jumps {0:0} degrees from one picture to the next" + on);
            float most = b == Rig.Head ? HeadTurn : SpineTurn;
            if (b is Rig.Spine or Rig.Belly or Rig.Chest or Rig.Head)
                Report(clip, "twisted" + b, Turn(f.World[b], f.World[Rig.Parent[b]]), most, frame, Name(b) + " turned {0:0} degrees" + on);
        }
        for (int side = 0; side < 2; side++)
        {
            string which = side == 0 ? "the left" : "the right";
            Vector3 inward = Axis(f.World[Rig.Chest], 0) * (side == 0 ? -1 : 1), up = Axis(f.World[Rig.Chest], 1);
            Vector3 elbow = Bend(f, Rig.UpperArm(side)), knee = Bend(f, Rig.Thigh(side));
            bool low = f.Joint(Rig.Chest).Y < 1;      // on the floor, the joints may bend differently
            float wrong = MathF.Max(Vector3.Dot(elbow, inward), Vector3.Dot(elbow, up));
            if (!low)
                Report(clip, "elbow", Lasting("elbow" + side, wrong), 0.75f, frame, which + " elbow bends the wrong way" + on);
            float forward = MathF.Max(Vector3.Dot(knee, Axis(f.World[Rig.Pelvis], 2)), Vector3.Dot(knee, Axis(f.World[Rig.Foot(side)], 2)));
            if (knee != default)
                Report(clip, "knee", -forward, 0.3f, frame, which + " knee bends the wrong way" + on);
            Report(clip, "inside", InsideTrunk(f, side) * 100, InsideChest, frame, "an arm is {0:0} cm inside the own trunk" + on);
        }
    }

    static string Name(int bone) => Rig.Names[bone];

    static string Name(Fighter f, int bone)
    {
        if (bone < Rig.Count)
            return Name(bone);
        return f.Robot.LooseParts.Exists(part => part.Bone == bone) ? "a loose part" : "a piston";
    }

    /// <summary>The direction in which a knee or elbow points; zero while the limb is nearly straight.</summary>
    static Vector3 Bend(Fighter f, int first)
    {
        Vector3 start = f.Joint(first), joint = f.Joint(first + 1) - start;
        Vector3 way = Vector3.Normalize(f.Joint(first + 2) - start);
        Vector3 off = joint - way * Vector3.Dot(joint, way);
        return off.Length() > 0.12f ? Vector3.Normalize(off) : default;
    }

    static Vector3 Axis(Matrix4x4 m, int i) => i switch
    {
        0 => new(m.M11, m.M12, m.M13),
        1 => new(m.M21, m.M22, m.M23),
        _ => new(m.M31, m.M32, m.M33),
    };

    /// <summary>How deep wrist, fist and the middle of the forearm are in the ellipsoids of chest and belly.</summary>
    static float InsideTrunk(Fighter f, int side)
    {
        Vector3 wrist = f.Joint(Rig.Hand(side)), elbow = f.Joint(Rig.Forearm(side));
        Vector3 fist = Vector3.Transform(new Vector3(0, -f.Robot.Fist[side] * 0.5f, 0), f.World[Rig.Hand(side)]);
        float deepest = 0;
        foreach (int bone in new[] { Rig.Chest, Rig.Belly })
        {
            var (middle, half) = f.Robot.Box[bone];
            if (half.X < 0.01f || !Matrix4x4.Invert(f.World[bone], out Matrix4x4 toBone))
                continue;
            foreach (Vector3 p in new[] { wrist, fist, (wrist + elbow) / 2 })
            {
                Vector3 inside = (Vector3.Transform(p, toBone) - middle) / half;      // its length is 1 on the surface
                deepest = MathF.Max(deepest, (1 - inside.Length()) * MathF.Min(half.X, half.Z));
            }
        }
        return deepest;
    }

    static float Turn(Matrix4x4 a, Matrix4x4 b)
    {
        float trace = Vector3.Dot(Axis(a, 0), Axis(b, 0)) + Vector3.Dot(Axis(a, 1), Axis(b, 1)) + Vector3.Dot(Axis(a, 2), Axis(b, 2));
        return float.RadiansToDegrees(MathF.Acos(Math.Clamp((trace - 1) / 2, -1, 1)));
    }
}
