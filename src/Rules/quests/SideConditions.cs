using static Clankdown.Rules.QuestTarget.Properties;

namespace Clankdown.Rules;

/// <summary>The conditions of a task for one side's robots: a robot, a grade, and more.</summary>
public sealed class SideConditions
{
    readonly eRobotCardName _robot = eRobotCardName.none;
    readonly eRobotCardTypes _grade = eRobotCardTypes.any;
    readonly QuestTarget.Properties _asked;

    /// <param name="words">Each is the name of one of these. Unknown words ask for nothing.</param>
    public SideConditions(string[] words)
    {
        foreach (string word in words)
            if (Strings.FindMember<eRobotCardName>(word) is { } robot)
                _robot = robot;
            else if (Strings.FindMember<eRobotCardTypes>(word) is { } grade)
                _grade = grade;
            else if (Strings.FindMember<QuestTarget.Properties>(word) is { } property)
                _asked |= property;
    }

    /// <summary>Whether the team can meet them in this fight at all. One such robot is enough, unless all are asked for.</summary>
    public bool CanBeMet(List<RobotFightAnalysis> team) =>
        (Asks(all) ? team.TrueForAll(IsWithCards) : team.Exists(IsWithCards))
        && (!Asks(synergy) || team.Select(robot => robot.Card).Synergy != ePassiveSkills.None);

    /// <summary>Whether the robot in the ring counts. Support cards do not matter here: another robot of the team may have them.</summary>
    public bool Fits(RobotFightAnalysis robot) =>
        IsAskedFor(robot.Card)
        && (!Asks(first) || robot.Place == 0)
        && (!Asks(second) || robot.Place == 1)
        && (!Asks(third) || robot.Place == 2);

    bool IsAskedFor(RobotCardInfo card) =>
        (_robot == eRobotCardName.none || card.m_eRobotName == _robot)
        && (_grade == eRobotCardTypes.any || card.RobotCardType == _grade)
        && (!Asks(rank_up) || card.RobotRank > eRobotRanks.Normal);

    bool IsWithCards(RobotFightAnalysis robot) =>
        IsAskedFor(robot.Card)
        && (!Asks(support_card) || robot.Card.HasSupport)
        && (!Asks(boost) || robot.Card.IsOverclocked);

    bool Asks(QuestTarget.Properties what) => (_asked & what) != 0;
}
