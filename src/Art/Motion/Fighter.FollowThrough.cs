using System.Numerics;

namespace Clankdown.Art;

/// <summary>What a body adds to its clip by itself: breathing, and joints that come late and swing on.</summary>
public sealed partial class Fighter
{
    /// <summary>Joints on springs. Lag: share of a keyed turn that comes late. Inertia: answer to the body's jerks.
    /// Head, Chest: share of a blow on that part.</summary>
    static readonly (int Bone, float Lag, float Hertz, float Damp, float Inertia, float Head, float Chest)[] Follow =
    [
        (Rig.Spine, 0.10f, 7, 0.6f, 0.10f, 0.05f, 0.35f), (Rig.Belly, 0.15f, 6.5f, 0.5f, 0.20f, 0.10f, 0.45f), (Rig.Chest, 0.20f, 6, 0.45f, 0.30f, 0.25f, 0.45f),
        (Rig.Neck, 0.35f, 5.5f, 0.4f, 0.5f, 0.6f, 0.35f), (Rig.Head, 0.50f, 5, 0.35f, 0.9f, 1f, 0.5f),
        (Rig.Clavicle(0), 0.30f, 6, 0.35f, 0.5f, 0.2f, 0.4f), (Rig.Clavicle(1), 0.30f, 6, 0.35f, 0.5f, 0.2f, 0.4f),
    ];
    readonly (Vector3 Off, Vector3 Speed, Vector3 Last)[] _follow = new (Vector3, Vector3, Vector3)[Follow.Length];
    Vector3 _hips, _hipSpeed;

    void FollowThrough(Posture pose, float dt)
    {
        Breathe(pose);
        ref HipGoal goal = ref pose.Hips;
        Vector3 hips = new Vector3(goal.Side, goal.Up, goal.Forward) * Robot.Leg, speed = dt > 0 ? (hips - _hips) / dt : default;
        Vector3 jerk = Vector3.Clamp(speed - _hipSpeed, new(-1.2f), new(1.2f));
        (_hips, _hipSpeed) = (hips, speed);
        Vector3 look = LookAround();
        for (int i = 0; i < Follow.Length; i++)
        {
            var f = Follow[i];
            ref var s = ref _follow[i];
            ref Vector3 turn = ref pose.Turn(f.Bone);
            s.Off = Vector3.Clamp(s.Off - (turn - s.Last) * f.Lag, new(-32), new(32));
            s.Last = turn;
            s.Speed += new Vector3(jerk.Y * 0.6f - jerk.Z, 0, jerk.X) * (f.Inertia * 90);
            Spring(ref s.Off, ref s.Speed, f.Bone == Rig.Head ? look : default, f.Hertz * MathF.Tau, f.Damp, dt);
            turn += s.Off;
        }
    }

    static void Spring(ref Vector3 at, ref Vector3 speed, Vector3 rest, float w, float damp, float dt)
    {
        for (int half = 0; half < 2; half++)            // two half steps stay stable at 30 pictures a second
        {
            speed += (rest - at) * (w * w * dt / 2);
            speed /= 1 + 2 * damp * w * dt / 2;
            at += speed * (dt / 2);
        }
    }

    /// <summary>Strongest when nothing else happens.</summary>
    float Calm => Movement.Loop || Movement.Holds ? 1 : 0.35f;

    void Breathe(Posture p)
    {
        float breath = MathF.Sin(_life * 2.1f) * Calm;
        p.Turn(Rig.Spine).X += 0.7f * breath;
        p.Turn(Rig.Chest).X -= 1.6f * breath;
        p.Turn(Rig.Neck).X += 0.9f * breath;
        p.Turn(Rig.Clavicle(0)).Z += 2.2f * breath;
        p.Turn(Rig.Clavicle(1)).Z -= 2.2f * breath;
        p.Hand(0).Up += 0.010f * breath;
        p.Hand(1).Up += 0.013f * MathF.Sin(_life * 2.1f - 0.5f) * Calm;
    }

    /// <summary>Now and then the servos of the head find a new place.</summary>
    Vector3 LookAround()
    {
        int tick = (int)(_life * 1.1f) * 7 + (Post.IsMirrored ? 1000 : 0);
        return new Vector3(Noise(tick) * 2, Noise(tick + 1) * 4, Noise(tick + 2) * 2) * Calm;
    }

    static float Noise(int n)
    {
        uint h = (uint)n * 0x9E3779B1u;
        h = (h ^ (h >> 15)) * 0x85EBCA77u;
        return (h ^ (h >> 13)) / (float)uint.MaxValue * 2 - 1;
    }
}
