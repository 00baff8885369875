using System.Numerics;

namespace Clankdown.Game;

/// <summary>The handlers for animation events of a robot's clips: sparks, sounds, lamps. They only show something, or pass a request to the rules.</summary>
public sealed partial class AnimationEvents : Component
{
    public GameCamera? gc;

    public Node? Head, Neck, MiddleBody;
    public Node? LeftKnee, RightKnee;
    public Node? LeftHand, RightHand;
    public Node? LeftFoot, RightFoot;

    internal AnimationController Robot => field ??= Node.Own<AnimationController>();

    /// <summary>Called once a fight, when the robot is built.</summary>
    public void Tag_Setup()
    {
        InitSparkingEffectPartsOfReactant();
        RobotConfig body = Robot.robotConfiguration;
        LeftHand = body.L_Arm?.Search("Robot L Hand");
        RightHand = body.R_Arm?.Search("Robot R Hand");
        LeftFoot = body.L_Leg?.Search("Robot L Toe0");
        RightFoot = body.R_Leg?.Search("Robot R Toe0");
    }

    public void InitSparkingEffectPartsOfReactant()
    {
        RobotConfig body = Robot.robotConfiguration;
        Neck = body.Neck;
        Head = body.Neck?.Search("Robot Head");
        MiddleBody = body.Torso?.Search("Robot Spine2");
        LeftKnee = body.L_Leg?.Search("Robot L Calf");
        RightKnee = body.R_Leg?.Search("Robot R Calf");
    }

    /// <summary>The bone of a body part; none for a weapon, or for no part at all.</summary>
    public Node? GetTransformForSparkEffect(SparkingPartReactant part) => part switch
    {
        SparkingPartReactant.Head => Head,
        SparkingPartReactant.Neck => Neck,
        SparkingPartReactant.MiddleBody => MiddleBody,
        SparkingPartReactant.LeftKnee => LeftKnee,
        SparkingPartReactant.RightKnee => RightKnee,
        SparkingPartReactant.LeftHand => LeftHand,
        SparkingPartReactant.RightHand => RightHand,
        SparkingPartReactant.LeftFoot => LeftFoot,
        SparkingPartReactant.RightFoot => RightFoot,
        _ => null,
    };

    public Vector3 GetSpartEffectPos(SparkingPartReactant part) => GetTransformForSparkEffect(part)?.World ?? Vector3.Zero;

    protected override void OnStart() => gc = GameCamera.InScene;
}
