namespace Clankdown.Rules;

/// <content>The next fight, if it belongs to a challenge.</content>
public sealed partial class GameProgressionController
{
    static Categories Catalogue => Categories.Instance;

    /// <summary>Makes the selected challenge the current one.</summary>
    public void UpdateCurrentChallengeData()
    {
        m_objCurrentLadderOpponentTeamList = [.. (Catalogue.GetActiveChallengeData()?.m_fights ?? [])
            .Select(fight => TeamOf(fight.m_FightInfo))];
        SetModifiers(Catalogue.GetChallengeCurrentFightData() is { } current ? [current.m_gameModifier] : []);
    }

    public void SetupChallengePlayerAndOppontRobotcardInfo()
    {
        if (Catalogue.GetChallengeCurrentFightData() is { } fight)
            SetFight(fight.m_FightInfo, Catalogue.m_iCurrentSelectedFight);
    }

    public StructOpponentTeam GetChallengeOpponentList(int fight) =>
        Catalogue.GetActiveChallengeData()?.m_fights.ElementAtOrDefault(fight) is { } found
            ? TeamOf(found.m_FightInfo) : new StructOpponentTeam();

    public RobotCardInfo? GetChallengeOpponentCardInfo(eRobotCardName robot) =>
        GetChallengeOpponentList(Catalogue.m_iCurrentSelectedFight).m_objOpponentRobotTeamList.Find(card => card.m_eRobotName == robot);

    public ePassiveSkills GetChallengeCurrentOpponentSynergy() =>
        SynergyOf(GetChallengeOpponentList(Catalogue.m_iCurrentSelectedFight).m_objOpponentRobotTeamList);
}
