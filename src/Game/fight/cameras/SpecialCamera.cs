using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>Films one robot's specials and its victory, with camera moves made for that robot. Its node moves; the camera hangs below it.</summary>
public sealed class SpecialCamera : Component
{
    // While a special is filmed.
    const float Richer = 1.15f, ChangeSpeed = 5;
    static readonly Vector4 Cooler = new(0.92f, 0.96f, 1.06f, 1);

    public RobotConfig MyRobotConfiguration = null!;

    /// <summary>The camera move of the victory and of each special.</summary>
    public readonly Dictionary<eCharacterState, string> Moves = [];

    /// <summary>Whether a camera move is running; after a victory the view stays at its end.</summary>
    public bool bSPCamActive;

    public Camera MySpCam => Node.Children[0].Own<Camera>();

    /// <summary>The speed of the camera move.</summary>
    public float CameraSpeed
    {
        get => Player.Current?.Speed ?? 1;
        set => Player.Current?.Speed = value;
    }

    /// <summary>What it films or has filmed last: the victory or a special.</summary>
    public eCharacterState Scene { get; private set; }

    ClipPlayer Player => Node.Own<ClipPlayer>();
    static GameCamera? FightCamera => GameCamera.InScene;

    /// <summary>Every robot has a camera move for its victory, and one for each special.</summary>
    public static SpecialCamera Make(AnimationController robot)
    {
        string name = robot.Card.m_strRobotName;
        Node rig = new("rig", new Node($"{(robot.IsPlayers ? "Player" : "Opponent")}SPCam_{name}", robot.Node.Parent)), lens = new("camera", rig);
        lens.Add<Camera>().FieldOfView = CameraClip.Lens;
        lens.Own<Camera>().Enabled = false;
        lens.Add<PostProcessing>();
        SceneColorController colors = lens.Add<SceneColorController>();
        colors.m_fSceneSaturation = Richer;
        colors.m_fSceneGamma = 1;
        colors.m_cSceneColor = Cooler;
        colors.m_fTransitionSpeed = ChangeSpeed;
        rig.Add<ClipPlayer>();
        SpecialCamera camera = rig.Add<SpecialCamera>();
        camera.MyRobotConfiguration = robot.robotConfiguration;
        camera.Load(eCharacterState.Win, $"{name}_spotlight");
        foreach (eCharacterState special in StateGroups.Specials)
            camera.Load(special, $"{name}_{special.Word()}");
        return camera;
    }

    /// <summary>Films the victory or a special.</summary>
    public void Film(eCharacterState scene)
    {
        HandBack();
        Scene = scene;
        if (!Moves.TryGetValue(scene, out string? move))
            return;

        Switch(own: true);
        bSPCamActive = true;
        if (scene == eCharacterState.Win)
            MySpCam.Node.Own<SceneColorController>().m_cSceneColor = Vector4.One;
        ResetPositionAndRotation();
        Player.Play(move);
        After(0, ResetPositionAndRotation);
    }

    /// <summary>The fight's camera takes over.</summary>
    public void HandBack()
    {
        Player.Stop();
        bSPCamActive = false;
        if (!MySpCam.Enabled)
            return;

        Switch(own: false);
        FightCamera?.Snap();
    }

    /// <summary>Camera moves begin where the robot stands; heights count from the floor.</summary>
    public void ResetPositionAndRotation()
    {
        if (MyRobotConfiguration.Torso is not { } robot)
            return;

        Node.Parent!.World = robot.World with { Y = 0 };
        Node.Parent.WorldRotation = robot.WorldRotation;
    }

    protected override void OnStep()
    {
        if (!bSPCamActive || Player.Current is { IsPlaying: true })
            return;

        if (Scene == eCharacterState.Win)
            bSPCamActive = false;
        else
            HandBack();
    }

    void Switch(bool own)
    {
        MySpCam.Enabled = own;
        if (FightCamera is { } other)
            other.Enabled = other.Node.Own<Camera>().Enabled = !own;
    }

    /// <summary>A robot on the right has its own camera moves.</summary>
    public void Load(eCharacterState scene, string move)
    {
        bool isOnRight = MyRobotConfiguration.Torso?.Get<AnimationController>() is { Side: RobotType.OPPONENT };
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
