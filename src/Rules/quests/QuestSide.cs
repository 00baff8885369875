/*
 * Decides whether one side's robots satisfy an objective's conditions, in two stages. Check runs
 * on the whole team at the start of a fight and stores whether synergy, support cards and boosts
 * are there; Fits then judges a single robot, using those stored answers. Fits therefore depends
 * on an earlier Check for the same fight. A condition that was not asked for counts as met in
 * both.
 */
using static Clankdown.Rules.QuestTarget.Properties;

namespace Clankdown.Rules;

/// <summary>The conditions of a task for one side's robots: a robot, a grade, and more.</summary>
sealed class QuestSide
{
    public eRobotCardName Robot = eRobotCardName.none;
    public eRobotCardTypes Grade = eRobotCardTypes.any;
    public QuestTarget.Properties Asked;

    // found when the fight begins
    bool _hasSynergy, _hasSupport, _hasBoost;

    /// <summary>Whether the team can meet them in this fight at all.</summary>
    public bool Check(List<RobotFightAnalysis> team, bool isPlayer, eLadders ladder)
    {
        // Cleared before the early return, so that no answer from the last fight survives into
        // Fits.
        _hasSynergy = false;
        _hasSupport = false;
        _hasBoost = false;
        // An empty team has to fail here: TrueForAll would accept it, and HaveBoosts reads
        // team[0]. Each condition is tested on its own, so without "all" one robot may have the
        // name and another the grade, while Fits wants both of the same robot.
        if (team.Count == 0 || !Have(team, IsNamed) || !Have(team, HasGrade))
            return false;

        _hasSynergy = Asks(synergy) && PassiveSkills.Instance.GetMatchingSkills(PassiveSkills.AppliedOn.Player_Team,
            [.. team.Select(robot => robot.Card.m_eRobotName)]).Count > 0;
        // One named robot with a card is enough for this flag, even when "all" is asked; the
        // stricter test is in the result below.
        _hasSupport = Asks(support_card) && team.Exists(robot => IsNamed(robot) && CountCards(robot, isPlayer) > 0);
        _hasBoost = Asks(boost) && team.Exists(robot => IsNamed(robot) && IsBoosted(robot, isPlayer, all: false));
        return (!Asks(rank_up) || Have(team, IsPromoted))
            && (!Asks(synergy) || _hasSynergy)
            && (!Asks(support_card) || Have(team, robot => CountCards(robot, isPlayer) > 0))
            && (!Asks(boost) || HaveBoosts(team, isPlayer))
            && (!Asks(ladderNo) || Career.Playing.Ladder == (int)ladder);
    }

    /// <summary>Whether the robot in the ring counts.</summary>
    public bool Fits(RobotFightAnalysis robot) =>
        IsNamed(robot) && HasGrade(robot)
        && (!Asks(rank_up) || IsPromoted(robot))
        && (!Asks(synergy) || _hasSynergy)
        && (!Asks(support_card) || _hasSupport)
        && (!Asks(boost) || _hasBoost)
        && (!Asks(first) || robot.Place == 0)
        && (!Asks(second) || robot.Place == 1)
        && (!Asks(third) || robot.Place == 2);

    bool Asks(QuestTarget.Properties what) => QuestTarget.IsBitOn(Asked, what);

    /// <summary>Whether all robots of a team meet a condition, or one of them if that is enough.</summary>
    bool Have(List<RobotFightAnalysis> team, Predicate<RobotFightAnalysis> what) => Asks(all) ? team.TrueForAll(what) : team.Exists(what);

    bool IsNamed(RobotFightAnalysis robot) => Robot == eRobotCardName.none || robot.Card.m_eRobotName == Robot;
    bool HasGrade(RobotFightAnalysis robot) => Grade == eRobotCardTypes.any || robot.Card.RobotCardType == Grade;
    static bool IsPromoted(RobotFightAnalysis robot) => robot.Card.m_eRobotRank > eRobotRanks.Normal;

    /// <summary>Ignores robots without support cards, unless it is the first one.</summary>
    bool HaveBoosts(List<RobotFightAnalysis> team, bool isPlayer) => Asks(all)
        ? CountCards(team[0], isPlayer) > 0 && team.TrueForAll(robot => CountCards(robot, isPlayer) == 0 || IsBoosted(robot, isPlayer, all: true))
        : team.Exists(robot => IsBoosted(robot, isPlayer, all: false));

    /// <summary>
    /// For a rival this counts entries, not single cards; callers only compare it with zero.
    /// </summary>
    static int CountCards(RobotFightAnalysis robot, bool isPlayer) =>
        isPlayer ? OwnCards(robot).Count : RivalCards(robot).Count;

    static bool IsBoosted(RobotFightAnalysis robot, bool isPlayer, bool all)
    {
        // Holds one answer per owned card for the player, but one per entry for a rival, where a
        // single boost card is enough.
        List<bool> cards = isPlayer
            ? OwnCards(robot).ConvertAll(card => Preparation.Instance.Boosts.Contains(card.m_eSupportCardId))
            : RivalCards(robot).ConvertAll(row => row.SupportCards.Any(IsBoost));
        // No cards means not boosted in either mode; TrueForAll alone would say yes to an empty
        // list.
        return all ? cards.Count > 0 && cards.TrueForAll(isBoosted => isBoosted) : cards.Contains(true);
    }

    static List<StructSupportCard> OwnCards(RobotFightAnalysis robot) => SupportCardInfo.Instance.GetOwnedSupportCardListForRobot(robot.Card.m_eRobotName) ?? [];

    /// <summary>The robot's entries in the fight that bring two support cards.</summary>
    static List<StructOpponenetRobotInfo> RivalCards(RobotFightAnalysis robot) =>
        NextFight.Now.Info?.m_ListOpponenetRobotInfo.FindAll(row => row.m_eRobotName == robot.Card.m_eRobotName && !row.SupportCards.Contains(eOpponentSupportCard.None)) ?? [];

    static bool IsBoost(eOpponentSupportCard card) => card is eOpponentSupportCard.HealthBoostCard or eOpponentSupportCard.DamageBoostCard;
}
