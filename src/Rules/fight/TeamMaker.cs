namespace Clankdown.Rules;

/// <summary>Creates the robots of a fight: body, skills, and a mind (AI) for each rival. Once both teams are there, it prepares them for each other.</summary>
sealed class TeamMaker(TagTeamController fight)
{
    readonly PlayerModel _player = new();

    public void Build(RobotType side, IEnumerable<RobotCardInfo> cards, Node parent)
    {
        TagTeam team = fight.Team(side);
        foreach (RobotCardInfo card in cards)
        {
            RobotData robot = new(card, side, team);
            AddComponents(robot);
            robot.m_goParent = new Node(robot.robotIndex.ToString(), parent);
            robot.m_goRobot.MoveTo(robot.m_goParent);
            team.Robots.Add(robot);
            AddSkills(PassiveSkills.Instance.SkillsOf(card.m_eRobotName), robot);
        }
        List<SkillInfo> synergies = PassiveSkills.Instance.SynergiesOf([.. cards.Select(card => card.m_eRobotName)]);
        foreach (RobotData robot in team.Robots)
            AddSkills(synergies, robot);
    }

    /// <summary>Loads a robot's moves, and sets its strength and its place. How it takes the specials of a rival is loaded when they meet.</summary>
    /// <param name="home">Where it stands when the fight begins.</param>
    public void Prepare(RobotData robot, Node home)
    {
        AnimationController controller = robot.m_acRobot;
        controller.m_objHealthSystem.InitHealthSystemSpecs(robot.m_objRobotInfo);
        controller.specialMeter.SetMaxSpp(fight.Terms.HasAllSpecials ? eSpecialPowerType.SP_3 : robot.m_objRobotInfo.m_objSpecialPower.MaxSPUnlockLevel);
        controller.AnimationInfoLoader();
        fight.View.Prepare(robot);
        controller.Tag_Setup();
        robot.m_goRobot.World = controller.Marks.Home = home.World;
        robot.m_goRobot.WorldRotation = controller.Marks.HomeTurn = home.WorldRotation;
    }

    void AddComponents(RobotData robot)
    {
        Node node = robot.m_goRobot;
        AnimationController body = robot.m_acRobot = node.Add<AnimationController>();
        body.Fight = fight;
        body.Side = robot.type;
        robot.ResetSPPRegenUnit();
        robot.ResetHealthRegenUnit();
        body.robotConfiguration = robot.m_objRobotConfig;
        robot.ClipEvents = node.Add<ClipEvents>();
        fight.View.Add(robot);
        body.m_objHealthSystem = node.Add<RobotHealthSystem>();
        body.specialMeter = node.Add<SpecialPowerMeter>();
        if (robot.type == RobotType.OPPONENT)
            AddMind(robot);
    }

    void AddMind(RobotData robot)
    {
        NewAIController mind = fight.Terms.Mind == FightTerms.MindOfFirst ? robot.m_goRobot.Add<PracticeMind>() : robot.m_goRobot.Add<NewAIController>();
        mind.settings = NewAISettings.Load(fight.Terms.Mind);
        mind.PlayerModel = _player;
    }

    /// <summary>Gives a robot skills, or its team's synergies, except for those that its strength already includes.</summary>
    void AddSkills(List<SkillInfo> skills, RobotData owner)
    {
        if (fight.Terms.HasSkills)
            fight.Skills.All.AddRange(skills.Where(info => !info.IsInStrength).Select(info => new PassiveSkill(info, owner)));
    }
}
