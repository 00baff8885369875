using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>Films one robot's specials and its victory, with camera moves made for that robot. Its node moves; the camera hangs below it.</summary>
public sealed class SpecialCamera : Component
{
    // While a special is filmed.
    const float Richer = 1.15f, ChangeSpeed = 5;
    static readonly Vector4 Cooler = new(0.92f, 0.96f, 1.06f, 1);

    public RobotConfig? MyRobotConfiguration;

    /// <summary>The camera moves of each scene, played one after the other.</summary>
    public Dictionary<eSpCameraState, List<string>> SpCamAnimTable = [];

    public eSpCameraState spcam_state;

    /// <summary>Whether a camera move is running; after a victory the view stays at its end.</summary>
    public bool bSPCamActive;

    public List<string>? SpCamAnimList;
    public int SpCamAnimIndex;

    public Camera MySpCam => field ??= Node.Children[0].Own<Camera>();

    /// <summary>The speed of the camera move.</summary>
    public float CameraSpeed
    {
        get => Player.Current?.Speed ?? 1;
        set => Player.Current?.Speed = value;
    }

    /// <summary>The scene that it is filming. If there is none, the fight's camera takes over.</summary>
    public eSpCameraState SPCamState
    {
        get => spcam_state;
        set
        {
            HandBack();
            spcam_state = value;
            if (SpCamAnimTable.GetValueOrDefault(value) is { Count: > 0 } flights)
                Film(flights);
        }
    }

    ClipPlayer Player => field ??= Node.Own<ClipPlayer>();
    static GameCamera? FightCamera => GameCamera.InScene;

    /// <summary>The root of its nodes gets the name.</summary>
    public static SpecialCamera Make(string name)
    {
        Node rig = new("rig", new Node(name)), lens = new("camera", rig);
        lens.Add<Camera>().FieldOfView = CameraClip.Lens;
        lens.Own<Camera>().Enabled = false;
        lens.Add<PostProcessing>();
        SceneColorController colors = lens.Add<SceneColorController>();
        colors.m_fSceneSaturation = Richer;
        colors.m_fSceneGamma = 1;
        colors.m_cSceneColor = Cooler;
        colors.m_fTransitionSpeed = ChangeSpeed;
        rig.Add<ClipPlayer>();
        return rig.Add<SpecialCamera>();
    }

    /// <summary>Every robot has a camera move for its victory, and one for each special.</summary>
    public void LoadCameraAnimations(RobotConfig robot)
    {
        MyRobotConfiguration = robot;
        string name = robot.m_objRobotInfo.m_strRobotName;
        Load(eSpCameraState.Win, [$"{name}_spotlight"]);
        Load(eSpCameraState.SP1, [$"{name}_sp1"]);
        Load(eSpCameraState.SP2, [$"{name}_sp2"]);
        Load(eSpCameraState.SP3, [$"{name}_sp3"]);
    }

    /// <summary>Films a scene with these camera moves of the robot, leaving out those that do not exist.</summary>
    internal void Load(eSpCameraState scene, IEnumerable<string> flights) => SpCamAnimTable[scene] = [.. flights.Where(Load)];

    /// <summary>Camera moves begin where the robot stands; heights count from the floor.</summary>
    public void ResetPositionAndRotation()
    {
        if (MyRobotConfiguration?.Torso is not { } robot)
            return;

        Node.Parent!.World = robot.World with { Y = 0 };
        Node.Parent.WorldRotation = robot.WorldRotation;
    }

    protected override void OnStep()
    {
        if (!bSPCamActive || Player.Current is { IsPlaying: true })
            return;

        if (++SpCamAnimIndex < SpCamAnimList!.Count)
            Player.Play(SpCamAnimList[SpCamAnimIndex]);
        else if (spcam_state == eSpCameraState.Win)
            bSPCamActive = false;
        else
            HandBack();
    }

    void Film(List<string> flights)
    {
        Switch(own: true);
        bSPCamActive = true;
        SpCamAnimList = flights;
        SpCamAnimIndex = 0;
        MySpCam.Node.Own<PostProcessing>().CopyValuesFromGameCam();
        if (spcam_state == eSpCameraState.Win)
            MySpCam.Node.Own<SceneColorController>().m_cSceneColor = Vector4.One;
        ResetPositionAndRotation();
        Player.Play(flights[0]);
        After(0, ResetPositionAndRotation);
    }

    void HandBack()
    {
        Player.Stop();
        bSPCamActive = false;
        SpCamAnimList = null;
        SpCamAnimIndex = 0;
        if (!MySpCam.Enabled)
            return;

        Switch(own: false);
        FightCamera?.Snap();
    }

    void Switch(bool own)
    {
        MySpCam.Enabled = own;
        if (FightCamera is { } other)
            other.Enabled = other.Node.Own<Camera>().Enabled = !own;
    }

    /// <summary>A robot on the right has its own camera moves.</summary>
    bool Load(string flight)
    {
        bool isOnRight = MyRobotConfiguration!.Torso?.Get<AnimationController>() is { Side: RobotType.OPPONENT };
        string asset = (isOnRight ? "spcam_opp@" : "spcam@") + flight;
        if (Content.Load<Clip>("clips/" + asset) is { } clip)
        {
            Player.Add(clip);
            return true;
        }
        Log.Error("Missing MyClipName : " + asset);
        return false;
    }
}
