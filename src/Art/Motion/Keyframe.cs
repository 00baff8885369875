namespace Clankdown.Art;

/// <summary>The value of one channel of a clip at one frame.</summary>
public sealed class Keyframe
{
    public float Frame;
    public Arrival Arrival;
    public float[] At = [];
}
