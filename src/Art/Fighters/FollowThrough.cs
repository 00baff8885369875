using System.Numerics;

namespace Clankdown.Art;

/// <summary>Follow-through (secondary motion): joints on springs that lag behind, swing on, and give way to blows. Additive: it bends the pose of whatever clip is playing.</summary>
sealed class FollowThrough
{
    const float Farthest = 32;          // degrees away from the clip

    static readonly Joint[] Joints =
    [
        new(Rig.Spine, Lag: 0.10f, Hertz: 7, Damp: 0.60f, Head: 0.05f, Chest: 0.35f),
        new(Rig.Belly, Lag: 0.15f, Hertz: 6.5f, Damp: 0.50f, Head: 0.10f, Chest: 0.45f),
        new(Rig.Chest, Lag: 0.20f, Hertz: 6, Damp: 0.45f, Head: 0.25f, Chest: 0.45f),
        new(Rig.Neck, Lag: 0.35f, Hertz: 5.5f, Damp: 0.40f, Head: 0.60f, Chest: 0.35f),
        new(Rig.Head, Lag: 0.50f, Hertz: 5, Damp: 0.35f, Head: 1, Chest: 0.50f),
        new(Rig.Clavicle(0), Lag: 0.30f, Hertz: 6, Damp: 0.35f, Head: 0.20f, Chest: 0.40f),
        new(Rig.Clavicle(1), Lag: 0.30f, Hertz: 6, Damp: 0.35f, Head: 0.20f, Chest: 0.40f),
    ];

    readonly Spring[] _off = new Spring[Joints.Length];         // degrees
    readonly Vector3[] _keyed = new Vector3[Joints.Length];     // rotations of the clip in the last frame

    /// <param name="Lag">The share of a keyed rotation that lags behind.</param>
    /// <param name="Head">The share of a blow that moves the head.</param>
    /// <param name="Chest">The share of a blow that moves the trunk.</param>
    readonly record struct Joint(int Bone, float Lag, float Hertz, float Damp, float Head, float Chest);

    /// <param name="way">Of the blow, in the fighter's own space.</param>
    public void Yield(Strike strike, Vector3 way)
    {
        float power = strike.StopFrames * 0.17f;
        for (int i = 0; i < Joints.Length; i++)
        {
            float share = strike.TargetBone == Rig.Head ? Joints[i].Head : Joints[i].Chest;
            _off[i].Speed += new Vector3(way.Z - way.Y * 0.6f, way.X * 1.4f, -way.X) * (power * share * 900);
        }
    }

    public void Swing(Posture pose, float dt)
    {
        for (int i = 0; i < Joints.Length; i++)
        {
            Joint joint = Joints[i];
            ref Spring off = ref _off[i];
            ref Vector3 turn = ref pose.Turn(joint.Bone);
            off.At = Vector3.Clamp(off.At - (turn - _keyed[i]) * joint.Lag, new(-Farthest), new(Farthest));
            _keyed[i] = turn;
            off.Step(default, joint.Hertz * MathF.Tau, joint.Damp, dt);
            turn += off.At;
        }
    }
}
