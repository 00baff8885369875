using System.Diagnostics.CodeAnalysis;

namespace Clankdown.Compatibility;

/// <summary>The older record of a robot in a team. The robot itself has all of this now.</summary>
public sealed record RobotData(AnimationController m_acRobot)
{
    public RobotType type => m_acRobot.Side;
    public int robotIndex => m_acRobot.robotIndex;
    public RobotCardInfo m_objRobotInfo => m_acRobot.Card;
    public string m_strRobotFBX => m_acRobot.Card.m_strRobotName;
    public RobotConfig m_objRobotConfig => m_acRobot.robotConfiguration;
    public Node m_goRobot => m_acRobot.Node;
    public Node m_goParent => m_acRobot.Node.Parent!;
    public Capsule m_objCapsuleCollider => m_acRobot.Node.Own<Capsule>();
    public ref float unit_spp => ref m_acRobot.specialMeter.unit_spp;
    public ref float unit_health => ref m_acRobot.m_objHealthSystem.unit_health;
    public ref float SPPRegenUnit => ref m_acRobot.specialMeter.unit_spp;
    public ref float HealthRegenUnit => ref m_acRobot.m_objHealthSystem.unit_health;
    public bool bIsDead => m_acRobot.Phase == RobotPhase.Out;
    public void ResetSPPRegenUnit() => m_acRobot.specialMeter.ResetSPPRegenUnit();
    public void ResetHealthRegenUnit() => m_acRobot.m_objHealthSystem.ResetHealthRegenUnit();

    [return: NotNullIfNotNull(nameof(robot))]
    public static implicit operator RobotData?(AnimationController? robot) => robot == null ? null : new(robot);
    public static implicit operator AnimationController(RobotData robot) => robot.m_acRobot;
}
