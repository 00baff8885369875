using static Clankdown.Rules.QuestTarget.Properties;

namespace Clankdown.Rules;

/// <summary>The conditions of a task for one side's robots: a robot, a grade, and more.</summary>
public sealed class SideConditions
{
    readonly bool _isPlayer;
    readonly eRobotCardName _robot = eRobotCardName.none;
    readonly eRobotCardTypes _grade = eRobotCardTypes.any;
    readonly QuestTarget.Properties _asked;

    /// <param name="words">Each is the name of one of these. Unknown words ask for nothing.</param>
    public SideConditions(string[] words, bool isPlayer)
    {
        _isPlayer = isPlayer;
        foreach (string word in words)
            if (Strings.FindMember<eRobotCardName>(word) is { } robot)
                _robot = robot;
            else if (Strings.FindMember<eRobotCardTypes>(word) is { } grade)
                _grade = grade;
            else if (Strings.FindMember<QuestTarget.Properties>(word) is { } property)
                _asked |= property;
    }

    /// <summary>Whether the team can meet them in this fight at all.</summary>
    public bool CanBeMet(FightAnalysisData fight)
    {
        List<RobotFightAnalysis> team = _isPlayer ? fight.Players : fight.Opponents;
        return team.Count > 0 && Have(team, IsNamed) && Have(team, HasGrade)
            && (!Asks(rank_up) || Have(team, IsPromoted))
            && (!Asks(synergy) || team.Select(robot => robot.Card).Synergy != ePassiveSkills.None)
            && (!Asks(support_card) || Have(team, robot => IsNamed(robot) && BoostsOf(robot).Count > 0))
            && (!Asks(boost) || HaveBoosts(team));
    }

    /// <summary>Whether the robot in the ring counts.</summary>
    public bool Fits(RobotFightAnalysis robot) =>
        IsNamed(robot) && HasGrade(robot)
        && (!Asks(rank_up) || IsPromoted(robot))
        && (!Asks(first) || robot.Place == 0)
        && (!Asks(second) || robot.Place == 1)
        && (!Asks(third) || robot.Place == 2);

    bool Asks(QuestTarget.Properties what) => (_asked & what) != 0;

    /// <summary>Whether all robots of a team meet a condition, or one of them if that is enough.</summary>
    bool Have(List<RobotFightAnalysis> team, Predicate<RobotFightAnalysis> what) => Asks(all) ? team.TrueForAll(what) : team.Exists(what);

    bool IsNamed(RobotFightAnalysis robot) => _robot == eRobotCardName.none || robot.Card.m_eRobotName == _robot;
    bool HasGrade(RobotFightAnalysis robot) => _grade == eRobotCardTypes.any || robot.Card.RobotCardType == _grade;
    static bool IsPromoted(RobotFightAnalysis robot) => robot.Card.RobotRank > eRobotRanks.Normal;

    /// <summary>Ignores robots without support cards, unless it is the first one.</summary>
    bool HaveBoosts(List<RobotFightAnalysis> team) => Asks(all)
        ? BoostsOf(team[0]).Count > 0 && team.TrueForAll(robot => BoostsOf(robot).TrueForAll(isBoosted => isBoosted))
        : team.Exists(robot => IsNamed(robot) && BoostsOf(robot).Contains(true));

    /// <summary>For each support card of a robot, whether it is boosted. The two cards of a rival count as one, a single card does not count.</summary>
    static List<bool> BoostsOf(RobotFightAnalysis robot) => robot.Card switch
    {
        RivalRobotCardInfo { SupportCards: { Count: > 1 } cards } => [cards.Exists(card => card is eOpponentSupportCard.HealthBoostCard or eOpponentSupportCard.DamageBoostCard)],
        PlayerRobotCardInfo own => [.. own.SupportCards.Where(card => card.IsOwned).Select(card => card.IsOverclocked)],
        _ => [],
    };
}
