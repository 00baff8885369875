using System.Numerics;

namespace Clankdown.Art;

/// <summary>From a pose to bones: trunk, then legs, then arms, then loose parts. The trunk is here, the others have files of their own.
/// The fighter's own space: X to its left, Y up, Z towards the rival. Lengths in the pose count in the robot's own limbs.</summary>
public sealed partial class Fighter
{
    public readonly Matrix4x4[] World;                  // bones in the ring
    public readonly Vector4[] Palette;                  // the same for the shader, squashed by blows
    readonly Matrix4x4[] _bone;                         // bones in the fighter's own space
    const float Deg = MathF.PI / 180;

    static readonly int[] TrunkBones = [Rig.Pelvis, Rig.Spine, Rig.Belly, Rig.Chest, Rig.Neck, Rig.Head, Rig.Clavicle(0), Rig.Clavicle(1)];
    static readonly int[] LiesOn = [Rig.Pelvis, Rig.Spine, Rig.Belly, Rig.Chest, Rig.Clavicle(0), Rig.Clavicle(1)];
    static readonly int[] LimbRoots = [Rig.UpperArm(0), Rig.UpperArm(1), Rig.Thigh(0), Rig.Thigh(1)];

    void Solve(Posture pose, float dt)
    {
        Strike? blow = _target != null && Blow is { } strike && !IsGrip(strike) ? strike : null;       // what is in the hand already needs no aim
        PlaceTrunk(pose);
        Lead(blow, dt);
        float aim = AimShare(blow, dt);
        LeanIntoBlow(blow, aim, dt);
        KeepOut(dt);
        LeanToRival();
        PlaceLegs(pose, blow, aim);
        if (aim > 0)
            aim = AimShare(blow, 0);              // the legs may have lowered the shoulders
        Strike? punch = blow is { With: not StrikeWith.Foot } && aim > 0 ? blow : null;
        int first = punch?.Side ?? 0;                      // in a blow with both hands the other one follows
        PlaceArm(pose, first, punch, aim, dt);
        PlaceArm(pose, 1 - first, punch, aim, dt);
        CarryRival();
        if (aim > 0)
            MeasureMiss(blow!);
        else
            Miss = 0;
        if (_bone[Rig.Head].M42 < 1)
        {
            TurnOutOfFloor(Rig.Neck, Rig.Neck, Rig.Head);
            TurnOutOfFloor(Rig.Neck, Rig.Head, Rig.Head);
        }
        PlaceLooseParts(dt);
        PlacePistons();
        PlaceProps();
        HangInHands(dt);
        Place();
        if (Blow is { } now)
            NoteStrike(now, dt);
    }

    static Matrix4x4 Turned(Vector3 degrees) => Matrix4x4.CreateFromYawPitchRoll(degrees.Y * Deg, degrees.X * Deg, degrees.Z * Deg);

    /// <summary>Pelvis to head and shoulders. The trunk never sinks into the floor, and lies on it when the pose says so.</summary>
    void PlaceTrunk(Posture pose)
    {
        for (int side = 0; side < 2; side++)            // the shoulder goes along with the arm
        {
            HandGoal hand = pose.Hand(side);
            ref Vector3 shoulder = ref pose.Turn(Rig.Clavicle(side));
            float outward = side == 0 ? 1 : -1;
            if (hand.Reach <= 0.01f)
                continue;
            shoulder.Y -= outward * 16 * hand.Forward * (1 - hand.WithChest);
            shoulder.Z += outward * 14 * MathF.Max(-0.3f, hand.Up);
        }
        HipGoal hips = pose.Hips;
        float lie = Math.Clamp(hips.Lie, 0, 1), flat = MathF.Sin(pose.Turn(Rig.Pelvis).X * Deg);
        pose.Turn(Rig.Pelvis).X -= lie * flat * MathF.Abs(flat) * (flat < 0 ? Robot.FlatBack : Robot.FlatChest);    // a backpack lifts the chest, not the hips
        foreach (int i in TrunkBones)
        {
            Matrix4x4 m = Turned(pose.Turn(i));
            m.Translation = i == Rig.Pelvis ? default : Robot.Offset[i];
            _bone[i] = i == Rig.Pelvis ? m : m * _bone[Rig.Parent[i]];
        }
        float leg = Robot.Leg, standing = (1 + hips.Up) * leg + Robot.Sole - Robot.Offset[Rig.Thigh(0)].Y, resting = -TrunkHeight();
        float lying = resting + MathF.Max(0, hips.LieHeight) * leg;
        var at = new Vector3(hips.Side * leg, MathF.Max(resting, standing + (lying - standing) * lie), hips.Forward * leg);
        foreach (int i in TrunkBones)
            _bone[i].Translation += at;
        foreach (int i in LimbRoots)
            _bone[i].Translation = Vector3.Transform(Robot.Offset[i], _bone[Rig.Parent[i]]);
    }

    /// <summary>Of its lowest point above the floor.</summary>
    float TrunkHeight()
    {
        float lowest = 9;
        foreach (int i in LiesOn)
            lowest = MathF.Min(lowest, Lowest(i, out _));
        return lowest;
    }

    void LiftTrunk(float by) => ShiftTrunk(new(0, by, 0));

    void ShiftTrunk(Vector3 by)
    {
        foreach (int i in TrunkBones)
            _bone[i].Translation += by;
        foreach (int i in LimbRoots)
            _bone[i].Translation += by;
    }

    /// <summary>From the fighter's own space into the ring, also while it hangs in its rival's hands.</summary>
    Matrix4x4 ToRing()
    {
        Matrix4x4 place = Post.Matrix;
        place.Translation += _away;
        return place;
    }

    void Place()
    {
        Matrix4x4 place = ToRing();
        float q = _squash * 0.07f;
        Matrix4x4 squashed = q > 0.001f ? Matrix4x4.CreateScale(1 + q, 1 + q * 0.4f, 1 - q * 1.4f) * place * Matrix4x4.CreateTranslation(Post.Forward * _shake) : place;
        for (int i = 0; i < _bone.Length; i++)
        {
            World[i] = _bone[i] * place;
            BonePalette.Write(Palette, i, q > 0.001f ? _bone[i] * squashed : World[i]);
        }
    }
}
