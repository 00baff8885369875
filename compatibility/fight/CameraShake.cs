namespace Clankdown.Compatibility;

/// <summary>Lets clips shake a fight's camera and fade its picture. Blows and specials shake only the picture: Viewpoint.Shaken.</summary>
public sealed class CameraShake : Component
{
    public Vector3 originPosition;
    public float shake_intensity, shake_decay;
    public bool startsheak;
    public FadeInOut? m_objCameraFade;

    Random? _chance;

    SpecialCamera? Special => Node.Get<SpecialCamera>();
    Node Lens => Special?.MySpCam.Node ?? Node;

    [ClipEvent]
    public void ShakeArena()
    {
        (shake_intensity, shake_decay) = Special == null ? (0.3f, 0.004f) : (0.25f, 0.008f);
        (originPosition, startsheak) = (Lens.Position, true);
    }

    [ClipEvent] public void FadeInIntroStart(float seconds) => m_objCameraFade?.FadeIn(seconds);
    [ClipEvent] public void FadeOutIntroEnd(float seconds) => m_objCameraFade?.FadeOut(seconds);

    protected override void OnStep()
    {
        if (!startsheak)
            return;

        startsheak = shake_intensity > 0;
        _chance ??= new(App.Current.Seed);        // not the fight's: what is seen must not change how it goes
        Lens.Position = startsheak ? originPosition + InSphere(_chance) * shake_intensity : originPosition;
        shake_intensity -= shake_decay;
    }

    /// <summary>A random point in the sphere of radius 1, evenly distributed.</summary>
    static Vector3 InSphere(Random random)
    {
        while (true)
        {
            Vector3 point = new Vector3(random.Unit(), random.Unit(), random.Unit()) * 2 - Vector3.One;
            if (point.LengthSquared() <= 1)
                return point;
        }
    }
}
