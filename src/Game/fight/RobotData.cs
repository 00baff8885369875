namespace Clankdown.Game;

/// <summary>One member of a team, in the ring or on the bench.</summary>
public sealed class RobotData
{
    const string RobotLayer = "CharacterCapsule";

    public RobotType type;
    public int robotIndex;
    public RobotCardInfo m_objRobotInfo;
    public string m_strRobotFBX;
    public NormalRobotConfig m_objRobotConfig;
    public Node m_transRobot;
    public Node m_goRobot;
    public AnimationController m_acRobot = null!;
    public AnimationEvents m_animevent = null!;
    public CollisionController m_objCc = null!;

    /// <summary>Hides and shows the robot with its camera.</summary>
    public Node m_goParent = null!;

    public Capsule m_objCapsuleCollider;

    public RobotData(TagRobotInfo slot)
    {
        (type, robotIndex, m_objRobotInfo) = (slot.type, slot.index, slot.robotInfo);
        m_strRobotFBX = m_objRobotInfo.m_strRobotName;
        m_objRobotConfig = new NormalRobotConfig(m_objRobotInfo, Globals.NextLeveltoLoad, eGameAnimationCategoryMode.NORMAL_GAMEPLAY, (ePlayerType)type);
        m_goRobot = m_transRobot = m_objRobotConfig.Torso ?? throw new InvalidOperationException($"{m_strRobotFBX} has no model");
        m_goRobot.Name = (type == RobotType.OPPONENT ? "Opponent_" : "Player_") + m_goRobot.Name;
        m_goRobot.Layer = RobotLayer;
        m_objCapsuleCollider = m_goRobot.Add<Capsule>();
        m_objCapsuleCollider.Height = m_objRobotInfo.m_fRobotHeight;
        m_objCapsuleCollider.Radius = m_objRobotInfo.m_fInnerRadious;
    }

    public void AddComponents()
    {
        m_acRobot = m_goRobot.Add<AnimationController>();
        m_acRobot.robotConfiguration = m_objRobotConfig;
        m_animevent = m_goRobot.Add<AnimationEvents>();
        m_acRobot.m_objHealthSystem = m_goRobot.Add<RobotHealthSystem>();
        m_acRobot.m_objHealthSystem.Tag_Setup(m_acRobot);
        m_acRobot.specialMeter = m_goRobot.Add<SpecialPowerMeter>();
        m_objCc = m_goRobot.Add<CollisionController>();
        m_goRobot.Add<RootMotionComputer>();
    }

    public float GetHealthPercentage() => m_acRobot.m_objHealthSystem!.m_fCurrentHealth * 100 / m_objRobotInfo.CurrentAPS.Armor;
}
