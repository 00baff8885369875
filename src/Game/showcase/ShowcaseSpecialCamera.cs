namespace Clankdown.Game;

/// <summary>The camera flight around a robot when it appears in the showcase. A touch ends it early.</summary>
public sealed class ShowcaseSpecialCamera : Component
{
    const string Usual = "forty4";

    Camera? _camera;
    ClipPlayer? _player;
    string showCaseAnimation = "";

    /// <summary>The camera that is used after the flight.</summary>
    public Camera? ShowcaseNormalCam { get; set; }

    /// <summary>Called once when the flight ends.</summary>
    public Action? delegateShowcaseAnimationOver { get; set; }

    public bool bSPCamActive { get; private set; }

    public bool IsAnimationPlaying => _player?.IsPlaying(showCaseAnimation) == true;

    public void MakeCameraActive(eRobotCardName robotName)
    {
        LoadCameraAnimations($"{robotName}");
        PlaySPCam();
    }

    /// <summary>The normal camera comes back in the next step.</summary>
    public void StopAnimation() => _player?.Stop();

    protected override void OnCreate()
    {
        _camera = Node.All<Camera>(off: true).FirstOrDefault();
        _player = _camera?.Node.Get<ClipPlayer>();
    }

    protected override void OnStep()
    {
        if (!bSPCamActive)
            return;

        if (IsAnimationPlaying && App.Current.Input.Touch is { Phase: TouchPhase.Began })
            StopAnimation();
        else if (!IsAnimationPlaying)
        {
            DisableSPCam();
            Action? over = delegateShowcaseAnimationOver;
            delegateShowcaseAnimationOver = null;
            over?.Invoke();
        }
    }

    static Clip? FlightRound(string robot) => Content.Load<Clip>($"clips/spcam@{robot}_showcase");

    void LoadCameraAnimations(string robot)
    {
        if ((FlightRound(robot) ?? FlightRound(Usual)) is not { } clip)
            return;

        clip.Loops = false;
        showCaseAnimation = clip.Name;
        _player?.Add(clip);
        _player?.Play(showCaseAnimation);
    }

    void PlaySPCam() => Switch(true);

    void DisableSPCam()
    {
        _player?.Drop(showCaseAnimation);
        Switch(false);
    }

    void Switch(bool flies)
    {
        bSPCamActive = flies;
        ShowcaseNormalCam?.Enabled = !flies;
        _camera?.Enabled = flies;
    }
}
