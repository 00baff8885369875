/*
 * Carries the challenge selected in the catalogue over to the career controller, as extension
 * methods on it. One method loads the rival teams and the modifier, another sets up the selected
 * fight, and the rest answer questions about its rivals. Without an active challenge the answers
 * are empty.
 */
namespace Clankdown.Rules;

/// <summary>The next fight, if it belongs to a challenge.</summary>
public static class ChallengeRivals
{
    static Categories Catalogue => Categories.Instance;

    extension(GameProgressionController career)
    {
        /// <summary>Makes the selected challenge the current one.</summary>
        public void UpdateCurrentChallengeData()
        {
            // The teams keep the order of m_fights. Without an active challenge, an empty list
            // replaces the previous teams.
            career.m_objCurrentLadderOpponentTeamList = [.. (Catalogue.GetActiveChallengeData()?.m_fights ?? [])
                .Select(fight => GameProgressionController.TeamOf(fight.m_FightInfo))];
            career.SetModifiers(Catalogue.GetChallengeCurrentFightData() is { } current ? [current.m_gameModifier] : []);
        }

        public void SetupChallengePlayerAndOppontRobotcardInfo()
        {
            // Without a current fight, the career keeps the one it has.
            if (Catalogue.GetChallengeCurrentFightData() is { } fight)
                career.SetFight(fight.m_FightInfo, Catalogue.m_iCurrentSelectedFight);
        }

        // An index outside the challenge gives an empty team. The two methods below use its robot
        // list without a null check.
        public StructOpponentTeam GetChallengeOpponentList(int fight) =>
            Catalogue.GetActiveChallengeData()?.m_fights.ElementAtOrDefault(fight) is { } found
                ? GameProgressionController.TeamOf(found.m_FightInfo) : new StructOpponentTeam();

        public RobotCardInfo? GetChallengeOpponentCardInfo(eRobotCardName robot) =>
            career.GetChallengeOpponentList(Catalogue.m_iCurrentSelectedFight).m_objOpponentRobotTeamList.Find(card => card.m_eRobotName == robot);

        public ePassiveSkills GetChallengeCurrentOpponentSynergy() =>
            GameProgressionController.SynergyOf(career.GetChallengeOpponentList(Catalogue.m_iCurrentSelectedFight).m_objOpponentRobotTeamList);
    }
}
