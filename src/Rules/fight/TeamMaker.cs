namespace Clankdown.Game;

/// <content>Makes the robots of both teams: a body that can fight, skills, and a mind for each rival.</content>
public sealed partial class TagTeamController
{
    void Build(List<TagRobotInfo> slots, TagTeam team, Node parent)
    {
        foreach (TagRobotInfo slot in slots)
        {
            RobotData robot = Make(slot, team);
            robot.m_goParent = new Node(slot.index.ToString(Globals.ci), parent);
            robot.m_goRobot.MoveTo(robot.m_goParent);
            team.Robots.Add(robot);
            AddSkills(PassiveSkills.AppliedOn.Player, [slot.robotInfo.m_eRobotName], [robot]);
        }
        if (team.Robots.Count > 0)
            AddSkills(PassiveSkills.AppliedOn.Player_Team, [.. team.Robots.Select(robot => robot.m_objRobotInfo.m_eRobotName)], team.Robots);
    }

    RobotData Make(TagRobotInfo slot, TagTeam team)
    {
        RobotData robot = new(slot, team, GetAnimationSpeed(slot.type, slot.robotInfo.m_eRobotName));
        Node node = robot.m_goRobot;
        AnimationController body = robot.m_acRobot = node.Add<AnimationController>();
        (body.Fight, body.robotConfiguration) = (this, robot.m_objRobotConfig);
        robot.ClipOrders = node.Add<ClipOrders>();
        View.Add(robot);
        body.m_objHealthSystem = node.Add<RobotHealthSystem>();
        body.m_objHealthSystem.Tag_Setup(body);
        body.specialMeter = node.Add<SpecialPowerMeter>();
        robot.m_objCc = body.Blows;
        if (robot.type == RobotType.OPPONENT)
            AddMind(robot, team);
        node.Add<RootMotionComputer>();
        return robot;
    }

    static void AddMind(RobotData robot, TagTeam team)
    {
        NewAIController mind = robot.m_goRobot.Add<NewAIController>();
        mind.settingsArray.Add(NewAISettings.Load($"AIConfig/{Difficulty()}Fight.txt"));
        mind.settingsArray.Add(NewAISettings.Load("AIConfig/Practice.txt"));
        mind.RivalsHabits = team.RivalsHabits;
        mind.m_eRobotBehavior = robot.m_objRobotInfo.m_eRobotBehavior;
        mind.SetDiffculty(Globals.m_IsFirstFight ? 1 : 0);
    }

    /// <summary>Whose way of fighting it has: that of the career's tier, unless the fight says otherwise.</summary>
    static eTiers Difficulty()
    {
        GameProgressionController career = GameProgressionController.Instance;
        if (Globals.CurrentGameMode == eGameModes.EXHIBITION && DailyExhibitionSystem.instance.currentExhibition is { } exhibition)
            return exhibition.difficulty;

        int other = (int)MathF.Floor(GameModifier.InForce(eGameModifiers.OPPONENT_TEAM_DIFFICULTY)?.param ?? -1);
        return (eTiers)((uint)other < Globals.MAX_TIERS ? other : career.CurrentTierNumber);
    }

    /// <summary>A team's synergy runs once for each of its robots.</summary>
    static void AddSkills(PassiveSkills.AppliedOn kind, List<eRobotCardName> names, List<RobotData> owners)
    {
        if (Globals.m_IsFirstFight)
            return;

        ePassiveSkills[] found = [.. PassiveSkills.Instance.GetMatchingSkills(kind, names)];
        foreach (RobotData owner in owners)
            foreach (ePassiveSkills id in found)
                if (PassiveSkills.Instance.GetSkillInfo(id) is { } info)
                    owner.AddPassiveSkill(new PassiveSkill(info, owner));
    }
}
