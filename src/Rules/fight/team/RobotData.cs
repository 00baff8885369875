namespace Clankdown.Rules;

/// <summary>One member of a team, in the ring or on the bench: its card, its model, and its components.</summary>
public sealed class RobotData
{
    public RobotType type;

    /// <summary>The robot's place in the team.</summary>
    public int robotIndex;

    internal readonly TagTeam Team;

    public RobotCardInfo m_objRobotInfo;
    public RobotConfig m_objRobotConfig;
    public Node m_goRobot;
    public Capsule m_objCapsuleCollider;

    // made by the fight
    public AnimationController m_acRobot = null!;
    public ClipEvents ClipEvents = null!;

    /// <summary>Hides and shows the robot with its camera.</summary>
    public Node m_goParent = null!;

    // what the robot recovers in each second on the bench
    public float unit_spp;
    public float unit_health;

    internal RobotData(RobotCardInfo card, RobotType side, TagTeam team)
    {
        Team = team;
        type = side;
        robotIndex = team.Robots.Count;
        m_objRobotInfo = card;
        m_objRobotConfig = new RobotConfig(card, eGameAnimationCategoryMode.NORMAL_GAMEPLAY);
        m_goRobot = m_objRobotConfig.Torso ?? throw new InvalidOperationException($"{card.m_strRobotName} has no model");
        m_goRobot.Name = (IsOpponent ? "Opponent_" : "Player_") + m_goRobot.Name;
        m_goRobot.Layer = Footwork.RobotLayer;
        m_objCapsuleCollider = m_goRobot.Add<Capsule>();
        m_objCapsuleCollider.Radius = m_objRobotInfo.m_fInnerRadious;
    }

    /// <summary>The health that comes back in each second on the bench, unless rules or skills change it.</summary>
    internal static float UsualRepair => 1 / GameCalculation.Instance.Number("bench_repair");

    /// <summary>The same for points of the special meter.</summary>
    internal static float UsualCharge => (int)SpecialPowerMeter.SP_LEVEL.LEVEL_3 / GameCalculation.Instance.Number("meter_bench");

    internal bool IsAlive => m_acRobot.IsAlive;
    internal bool IsOut => m_acRobot.Phase == RobotPhase.Out;

    /// <summary>The share of its full health that it has left.</summary>
    internal float Health => m_acRobot.m_objHealthSystem.GetHealthProgress();

    /// <summary>Whether it is in the ring, or on its way out. Others do nothing.</summary>
    internal bool IsShown => m_goParent.On;

    bool IsOpponent => type == RobotType.OPPONENT;

    public void ResetSPPRegenUnit() => unit_spp = UsualCharge * m_acRobot.Fight.Terms.BenchCharging;

    public void ResetHealthRegenUnit() => unit_health = UsualRepair * m_acRobot.Fight.Terms.BenchHealing(isPlayers: !IsOpponent);
}
