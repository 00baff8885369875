using System.Numerics;
using System.Runtime.InteropServices;

namespace Clankdown.Art;

/// <summary>One moment of a body: a turn per bone and the goals of hips, feet and hands. Underneath lie plain floats, so poses can be mixed.</summary>
public sealed class Posture
{
    public const int Width = 8, HipChannel = Rig.Count, FootChannel = HipChannel + 1, HandChannel = FootChannel + 2, Channels = HandChannel + 2;
    public readonly float[] Value = new float[Channels * Width];

    public Span<float> this[int channel] => Value.AsSpan(channel * Width, Width);
    public ref Vector3 Turn(int bone) => ref View<Vector3>(bone);            // degrees
    public ref HipGoal Hips => ref View<HipGoal>(HipChannel);
    public ref FootGoal Foot(int side) => ref View<FootGoal>(FootChannel + side);
    public ref HandGoal Hand(int side) => ref View<HandGoal>(HandChannel + side);

    ref T View<T>(int channel) where T : struct => ref MemoryMarshal.AsRef<T>(MemoryMarshal.AsBytes(this[channel]));
}
