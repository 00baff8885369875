using System.Numerics;

namespace Clankdown.Game;

/// <summary>A camera that trembles, less with every step.</summary>
struct CameraShake
{
    public const float UsualNear = 0.5f;

    const float LeastNear = 0.1f;

    public Vector3 originPosition;
    public float shake_intensity;
    public float shake_decay;
    public bool startsheak;

    Random? _chance;

    /// <summary>What is nearer than this is not drawn; less when the camera comes very close to what it looks at.</summary>
    public static float NearFor(float distance) => distance < 1 ? Math.Max(distance - UsualNear, LeastNear) : UsualNear;

    public void Start(Vector3 place, float intensity, float decay) =>
        (originPosition, shake_intensity, shake_decay, startsheak) = (place, intensity, decay, true);

    /// <summary>The place in this step; once more the place where it began when it has ended.</summary>
    public Vector3? Step()
    {
        if (!startsheak)
            return null;

        startsheak = shake_intensity > 0;
        if (!startsheak)
            return originPosition;

        _chance ??= new(App.Current.Seed);        // not the fight's: what is seen must not change how it goes
        Vector3 place = originPosition + _chance.InSphere() * shake_intensity;
        shake_intensity -= shake_decay;
        return place;
    }
}
