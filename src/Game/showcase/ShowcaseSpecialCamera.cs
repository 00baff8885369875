namespace Clankdown.Game;

/// <summary>The camera flight around a robot when it appears in the showcase. A touch ends it early.</summary>
public sealed class ShowcaseSpecialCamera : Component
{
    const string Usual = "forty4";

    string _flight = "";            // the name of its clip

    Camera Flying => Node.Find<Camera>("specialcamera");
    ClipPlayer Player => Flying.Node.Own<ClipPlayer>();

    /// <summary>The camera that is used after the flight.</summary>
    public Camera? ShowcaseNormalCam { get; set; }

    public bool bSPCamActive { get; private set; }

    public bool IsAnimationPlaying => Player.IsPlaying(_flight);

    public void MakeCameraActive(eRobotCardName robotName)
    {
        if ((FlightRound($"{robotName}") ?? FlightRound(Usual)) is { } clip)
        {
            clip.Loops = false;
            _flight = clip.Name;
            Player.Add(clip);
            Player.Play(_flight);
        }
        Switch(flies: true);
    }

    /// <summary>The normal camera comes back in the next step.</summary>
    public void StopAnimation() => Player.Stop();

    protected override void OnStep()
    {
        if (!bSPCamActive)
            return;

        if (!IsAnimationPlaying)
        {
            Player.Drop(_flight);
            Switch(flies: false);
        }
        else if (App.Current.Input.Touch is { Phase: TouchPhase.Began })
        {
            StopAnimation();
        }
    }

    static Clip? FlightRound(string robot) => Content.Load<Clip>($"clips/spcam@{robot}_showcase");

    void Switch(bool flies)
    {
        bSPCamActive = flies;
        ShowcaseNormalCam?.Enabled = !flies;
        Flying.Enabled = flies;
    }
}
