namespace Clankdown.Rules;

/// <summary>One member of a team, in the ring or on the bench. Its constructor builds the robot.</summary>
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

    /// <summary>Hides and shows the robot with its camera.</summary>
    public Node m_goParent;

    /// <summary>The fighter: what it does now, and what it has left.</summary>
    public AnimationController m_acRobot;

    // what the robot recovers in each second on the bench
    public float unit_spp;
    public float unit_health;

    /// <summary>Builds the robot. Only how it takes the specials of a rival is loaded later, when they meet.</summary>
    /// <param name="bench">The node of its team.</param>
    /// <param name="home">Where it stands when the fight begins.</param>
    internal RobotData(TagTeamController fight, TagTeam team, RobotCardInfo card, Node bench, Node home)
    {
        Team = team;
        type = team.Side;
        robotIndex = team.Robots.Count;
        m_objRobotInfo = card;

        // the model
        m_objRobotConfig = new RobotConfig(card, eGameAnimationCategoryMode.NORMAL_GAMEPLAY);
        m_goRobot = m_objRobotConfig.Torso ?? throw new InvalidOperationException($"{card.m_strRobotName} has no model");
        m_goRobot.Name = (IsOpponent ? "Opponent_" : "Player_") + m_goRobot.Name;
        m_goRobot.Layer = Footwork.RobotLayer;
        m_objCapsuleCollider = m_goRobot.Add<Capsule>();
        m_objCapsuleCollider.Radius = card.m_fInnerRadious;
        m_goParent = new Node($"{robotIndex}", bench);
        m_goRobot.MoveTo(m_goParent);

        // the fighter, and its mind (AI) if it is a rival
        m_acRobot = m_goRobot.Add(new AnimationController(fight, type, m_objRobotConfig));
        m_goRobot.Add(m_acRobot.m_objHealthSystem).InitHealthSystemSpecs(card);
        m_goRobot.Add(m_acRobot.specialMeter).SetMaxSpp(fight.Terms.HasAllSpecials ? eSpecialPowerType.SP_3 : card.m_objSpecialPower.MaxSPUnlockLevel);
        m_goRobot.Add(new ClipEvents(m_acRobot));
        if (IsOpponent)
            m_goRobot.Add(fight.Terms.Mind == FightTerms.MindOfFirst ? new PracticeMind(m_acRobot) : new NewAIController(m_acRobot));
        ResetSPPRegenUnit();
        ResetHealthRegenUnit();

        // its moves and its place
        m_acRobot.AnimationInfoLoader();
        m_acRobot.Footwork.Measure();
        m_goRobot.World = m_acRobot.Marks.Home = home.World;
        m_goRobot.WorldRotation = m_acRobot.Marks.HomeTurn = home.WorldRotation;

        fight.View.Add(this);
        m_goParent.On = false;
    }

    /// <summary>The health that comes back in each second on the bench, unless rules or skills change it.</summary>
    internal static float UsualRepair => 1 / Balance.BenchRepair;

    /// <summary>The same for points of the special meter.</summary>
    internal static float UsualCharge => (int)SpecialPowerMeter.SP_LEVEL.LEVEL_3 / Balance.MeterBench;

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
