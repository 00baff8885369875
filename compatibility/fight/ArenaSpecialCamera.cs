namespace Clankdown.Compatibility;

/// <summary>What a robot's camera films.</summary>
public enum eSpCameraState { None, Win, SP1, SP2, SP3 }

/// <summary>A flight round the arena that a touch ends. No arena has one yet.</summary>
public sealed class ArenaSpecialCamera : Component
{
    static readonly string[] ArenaAnimation = ["panaromic_centre_tutorial_intro_3", "panaromic_centre_tutorial_intro_2"];

    public int SpCamAnimIndex;
    public float m_fIntroFadeDuration = 0.5f;
    public FadeInOut? m_objCameraFade;

    /// <summary>Called once, when the flight is over.</summary>
    public Action? delegateArenaAnimationOver;

    public FadeInOut? FadeHandle { get => m_objCameraFade; set => m_objCameraFade = value; }
    public Camera MySpCam => Node.Children[0].Own<Camera>();
    public bool bSPCamActive => MySpCam.Enabled;

    public eSpCameraState spcam_state;
    public eSpCameraState SPCamState
    {
        get => spcam_state;
        set
        {
            (spcam_state, SpCamAnimIndex) = (value, 0);
            Show(value != eSpCameraState.None);
        }
    }

    ClipPlayer Player => Node.GetOrAdd<ClipPlayer>();

    public void LoadCameraAnimations()
    {
        foreach (string flight in ArenaAnimation)
            if (Content.Load<Clip>("arena_spanimation/spcam@" + flight) is { } clip)
                Player.Add(clip);
    }

    public void AddFadeEventsToIntro()
    {
        Player[ArenaAnimation[0]]?.Events.Add(new ClipEvent(nameof(FadeInIntroStart), 0, $"{m_fIntroFadeDuration}"));
        if (Player[ArenaAnimation[^1]] is { } last)
            last.Events.Add(new ClipEvent(nameof(FadeOutIntroEnd), MathF.Max(0, last.Length - m_fIntroFadeDuration), $"{m_fIntroFadeDuration}"));
    }

    [ClipEvent] public void FadeInIntroStart(float seconds) => m_objCameraFade?.FadeIn(seconds);
    [ClipEvent] public void FadeOutIntroEnd(float seconds) => m_objCameraFade?.FadeOut(seconds);

    public bool SkipIntro() => App.Current.Input.Touch is { Phase: TouchPhase.Began } || App.Current.Input.Released(Key.Escape);

    protected override void OnCreate() => Show(false);

    protected override void OnStep()
    {
        bool isSkipped = SkipIntro();
        if (!bSPCamActive || !isSkipped && Player.Current is { IsPlaying: true })
            return;

        if (!isSkipped && ++SpCamAnimIndex < ArenaAnimation.Length)
        {
            Player.Play(ArenaAnimation[SpCamAnimIndex]);
            return;
        }
        Show(false);
        delegateArenaAnimationOver?.Invoke();
        delegateArenaAnimationOver = null;
    }

    /// <summary>Takes the view from the fight's camera, or gives it back.</summary>
    void Show(bool own)
    {
        MySpCam.Enabled = own;
        if (GameCamera.InScene is { } fight)
            fight.Enabled = fight.Node.Own<Camera>().Enabled = !own;
    }
}
