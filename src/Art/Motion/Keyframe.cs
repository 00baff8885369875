namespace Clankdown.Art;

/// <summary>What one channel of a clip is at one frame.</summary>
public sealed class Keyframe
{
    public float Frame;
    public string Ease = "";
    public float[] At = [];
}
