namespace Clankdown.Compatibility;

/// <summary>A flight round the arena that a touch ends. No arena has one yet.</summary>
public sealed class ArenaSpecialCamera : Component
{
    static readonly string[] ArenaAnimation = ["panaromic_centre_tutorial_intro_3", "panaromic_centre_tutorial_intro_2"];

    public eSpCameraState spcam_state;
    public bool bSPCamActive;
    public int SpCamAnimIndex;
    public FadeInOut? m_objCameraFade;
    public float m_fIntroFadeDuration = 0.5f;

    /// <summary>Called once, when the flight is over.</summary>
    public Action? delegateArenaAnimationOver;

    public Camera MySpCam => field ??= Node.Children[0].Own<Camera>();
    public FadeInOut? FadeHandle { get => m_objCameraFade; set => m_objCameraFade = value; }

    public eSpCameraState SPCamState
    {
        get => spcam_state;
        set
        {
            spcam_state = value;
            SpCamAnimIndex = 0;
            Show(value != eSpCameraState.None);
        }
    }

    ClipPlayer Player => field ??= Node.GetOrAdd<ClipPlayer>();

    public void LoadCameraAnimations()
    {
        foreach (string flight in ArenaAnimation)
            if (Content.Load<Clip>("arena_spanimation/spcam@" + flight) is { } clip)
                Player.Add(clip);
    }

    public void AddFadeEventsToIntro()
    {
        string seconds = m_fIntroFadeDuration.ToString();
        Player[ArenaAnimation[0]]?.Events.Add(new ClipEvent(nameof(FadeInIntroStart), 0, seconds));
        if (Player[ArenaAnimation[^1]] is { } last)
            last.Events.Add(last.Length > m_fIntroFadeDuration
                ? new ClipEvent(nameof(FadeOutIntroEnd), last.Length - m_fIntroFadeDuration, seconds)
                : new ClipEvent(nameof(FadeOutIntroEnd), 0, last.Length.ToString()));
    }

    [ClipEvent]
    public void FadeInIntroStart(float seconds) => m_objCameraFade?.FadeIn(seconds);

    [ClipEvent]
    public void FadeOutIntroEnd(float seconds) => m_objCameraFade?.FadeOut(seconds);

    public bool SkipIntro() =>
        Player.Current is { IsPlaying: true } && (App.Current.Input.Touches is [{ Phase: TouchPhase.Began }, ..] || App.Current.Input.Released(Key.Escape));

    protected override void OnCreate() => Show(false);

    protected override void OnStep()
    {
        if (!bSPCamActive)
            return;

        bool isSkipped = SkipIntro();
        if (!isSkipped && Player.Current is { IsPlaying: true })
            return;

        if (!isSkipped && ++SpCamAnimIndex < ArenaAnimation.Length)
        {
            Player.Play(ArenaAnimation[SpCamAnimIndex]);
            return;
        }

        Show(false);
        Action? over = delegateArenaAnimationOver;
        delegateArenaAnimationOver = null;
        over?.Invoke();
    }

    void Show(bool own)
    {
        bSPCamActive = MySpCam.Enabled = own;
        if (!own)
            Player.Stop();
        if (GameCamera.InScene is not { } fight)
            return;

        fight.Enabled = fight.Node.Own<Camera>().Enabled = !own;
        if (!own)
            fight.Snap();
    }
}
