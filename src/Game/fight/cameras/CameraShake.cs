using System.Numerics;

namespace Clankdown.Game;

/// <summary>Camera shake that clips and scripts can ask for; it fades with every step. That of blows and specials is added to the picture: Viewpoint.Shaken.</summary>
struct CameraShake
{
    public const float UsualNear = 0.5f;

    const float LeastNear = 0.1f;

    public Vector3 originPosition;
    public float shake_intensity;
    public float shake_decay;
    public bool startsheak;

    Random? _chance;

    /// <summary>The near clipping plane; closer when the camera comes very close to its subject.</summary>
    public static float NearFor(float distance) => distance < 1 ? Math.Max(distance - UsualNear, LeastNear) : UsualNear;

    public void Start(Vector3 place, float intensity, float decay)
    {
        originPosition = place;
        shake_intensity = intensity;
        shake_decay = decay;
        startsheak = true;
    }

    /// <summary>The position in this step; in the last step, the position before the shake. Null if there is none.</summary>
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
