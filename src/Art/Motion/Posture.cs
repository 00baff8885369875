using System.Numerics;
using System.Runtime.InteropServices;

namespace Clankdown.Art;

/// <summary>A pose: a rotation per bone and the goals of hips, feet and hands. It is stored as plain floats, so that poses can be blended.</summary>
public sealed class Posture
{
    public const int Width = 8, HipChannel = Rig.Count, FootChannel = HipChannel + 1, HandChannel = FootChannel + 2, Channels = HandChannel + 2;
    public readonly float[] Value = new float[Channels * Width];

    public Span<float> this[int channel] => Value.AsSpan(channel * Width, Width);
    public ref Vector3 Turn(int bone) => ref As<Vector3>(this[bone]);            // degrees
    public ref HipGoal Hips => ref As<HipGoal>(this[HipChannel]);
    public ref FootGoal Foot(int side) => ref As<FootGoal>(this[FootChannel + side]);
    public ref HandGoal Hand(int side) => ref As<HandGoal>(this[HandChannel + side]);

    /// <summary>Scales the difference to another pose by this factor; for neck and head by 1 at most.</summary>
    public void Stretch(Posture from, float times)
    {
        for (int i = 0; i < Value.Length; i++)
        {
            float factor = i / Width is Rig.Neck or Rig.Head ? MathF.Min(times, 1) : times;
            Value[i] = from.Value[i] + (Value[i] - from.Value[i]) * factor;
        }
    }

    /// <summary>Views the numbers of a channel as this struct.</summary>
    internal static ref T As<T>(Span<float> channel) where T : struct => ref MemoryMarshal.AsRef<T>(MemoryMarshal.AsBytes(channel));

    /// <summary>Moves hips and feet on the floor.</summary>
    /// <param name="way">In legs: X to the left, Z forward.</param>
    public void Shift(Vector3 way)
    {
        Hips.Side += way.X;
        Hips.Forward += way.Z;
        for (int side = 0; side < 2; side++)
        {
            ref FootGoal foot = ref Foot(side);
            foot.Side += side == 0 ? way.X : -way.X;
            foot.Forward += way.Z;
        }
    }
}

/// <summary>The position of the hips, in legs. Lie: 0 the robot stands, 1 its trunk rests LieHeight above the floor.</summary>
public struct HipGoal { public float Side, Up, Forward, Lie, LieHeight; }

/// <summary>Position and rotation of the ball of a foot. Lengths in legs, so that a clip fits robots of any size (retargeting); angles in degrees.</summary>
public struct FootGoal { public float Side, Forward, ToeOut, Lift, HeelUp, Drag; }

/// <summary>
/// The position of a wrist relative to its shoulder, in arm lengths. Elbow: 0 down, 1 out to the side. Reach: the distance from the
/// shoulder. The other fields are switches, blended between 0 and 1.
/// </summary>
public struct HandGoal { public float Side, Up, Forward, Elbow, Aimed, WithChest, OnFloor, Reach; }
