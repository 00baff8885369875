using System.Numerics;

namespace Clankdown.Art;

/// <summary>Position, target and field of view of a camera. Angles in degrees.</summary>
/// <param name="Tilt">Roll to the right.</param>
public readonly record struct Viewpoint(Vector3 Eye, Vector3 Target, float Fov, float Tilt = 0)
{
    /// <summary>The fight's camera: low, in front of the ring.</summary>
    public static readonly Viewpoint Fight = new(new(0, 0.82f, 6.1f), new(0, 1.05f, 0), 30);

    public View View(float aspect, float roll = 0) => new(this, aspect, roll);

    /// <param name="share">0: the first one, 1: the second.</param>
    public static Viewpoint Mix(Viewpoint one, Viewpoint other, float share) => new(
        Vector3.Lerp(one.Eye, other.Eye, share),
        Vector3.Lerp(one.Target, other.Target, share),
        float.Lerp(one.Fov, other.Fov, share),
        float.Lerp(one.Tilt, other.Tilt, share));

    /// <summary>Screen shake: the same camera, jolted by a blow or a special; "shake" goes from 1 to 0.</summary>
    public View Shaken(float aspect, float shake, float time)
    {
        float s = shake * shake;
        var off = new Vector3(MathF.Sin(time * 71), MathF.Sin(time * 83 + 1), 0) * 0.06f * s;
        Viewpoint jolted = this with { Eye = Eye + off, Target = Target + off * 0.4f, Fov = Fov - s * 1.2f };
        return jolted.View(aspect, s * 0.02f * MathF.Sin(time * 60));
    }
}
