namespace Clankdown.Rules;

/// <content>Makes the next fight of a challenge.</content>
public sealed partial class GameProgressionController
{
    /// <summary>Makes the selected fight of the selected challenge the next one.</summary>
    public void UpdateCurrentChallengeData()
    {
        Categories catalogue = Categories.Instance;
        if (catalogue.GetChallengeCurrentFightData() is not { } fight)
            return;

        NextFight.Now = new(eGameModes.CHALLENGES, [fight.m_gameModifier])
        {
            Arena = fight.m_SArena,
            Info = fight.m_FightInfo,
            Teams = [.. catalogue.GetActiveChallengeData()!.m_fights.Skip(catalogue.m_iCurrentSelectedFight).Select(next => TeamOf(next.m_FightInfo))],
        };
    }
}
