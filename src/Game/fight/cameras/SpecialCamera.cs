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

    /// <summary>The camera move of each scene.</summary>
    internal readonly Dictionary<eSpCameraState, string> Moves = [];

    /// <summary>Whether a camera move is running; after a victory the view stays at its end.</summary>
    public bool bSPCamActive;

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
        get;
        set
        {
            HandBack();
            field = value;
            if (Moves.TryGetValue(value, out string? move))
                Film(move);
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
        Load(eSpCameraState.Win, $"{name}_spotlight");
        Load(eSpCameraState.SP1, $"{name}_sp1");
        Load(eSpCameraState.SP2, $"{name}_sp2");
        Load(eSpCameraState.SP3, $"{name}_sp3");
    }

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

        if (SPCamState == eSpCameraState.Win)
            bSPCamActive = false;
        else
            HandBack();
    }

    void Film(string move)
    {
        Switch(own: true);
        bSPCamActive = true;
        MySpCam.Node.Own<PostProcessing>().CopyValuesFromGameCam();
        if (SPCamState == eSpCameraState.Win)
            MySpCam.Node.Own<SceneColorController>().m_cSceneColor = Vector4.One;
        ResetPositionAndRotation();
        Player.Play(move);
        After(0, ResetPositionAndRotation);
    }

    void HandBack()
    {
        Player.Stop();
        bSPCamActive = false;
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
    internal void Load(eSpCameraState scene, string move)
    {
        bool isOnRight = MyRobotConfiguration!.Torso?.Get<AnimationController>() is { Side: RobotType.OPPONENT };
        string asset = (isOnRight ? "spcam_opp@" : "spcam@") + move;
        if (Content.Load<Clip>("clips/" + asset) is { } clip)
        {
            Player.Add(clip);
            Moves[scene] = move;
        }
        else
        {
            Log.Error("Missing MyClipName : " + asset);
        }
    }
}
