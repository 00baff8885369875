namespace Clankdown.Rules;

/// <summary>A robot's model: its parts, materials and clips.</summary>
public abstract partial class RobotConfig
{
    public RobotCardInfo m_objRobotInfo;

    /// <summary>The model's root, which plays all clips.</summary>
    public Node? Torso;

    public Node? Pelvis;
    public Node? Neck;
    public Node? L_Arm, R_Arm;
    public Node? L_Leg, R_Leg;
    public Node? m_UpperSpine;
    public Node? L_Hand, R_Hand;
    public Node? L_Foot, R_Foot;

    protected RobotConfig(RobotCardInfo card, StructAnimationSpeed? speeds)
    {
        m_objRobotInfo = card;
        m_objRobotAnimationSpeedData = speeds;
    }

    /// <summary>The robot's name, with which its paths and clips begin.</summary>
    protected string Robot => m_objRobotInfo.m_strRobotName;

    /// <summary>Cached: after each tag the rival asks for it.</summary>
    internal TableRow[] FrameTable => field ??= FrameData.Open(Robot);

    /// <summary>Plays the robot's clips.</summary>
    internal ClipPlayer? Player => Torso?.Get<ClipPlayer>();
}
