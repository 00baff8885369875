namespace Clankdown.Game;

/// <summary>A fight was chosen: there is no way back.</summary>
public static class Entry
{
    static GameProgressionController Career => GameProgressionController.Instance;

    /// <summary>The batteries of the team pay, but for an exhibition. In the career the tasks of its works are those that count from now on.</summary>
    public static void Begin()
    {
        if (Globals.CurrentGameMode == eGameModes.LADDER)
        {
            PlayerGameData game = PlayerGameData.Instance;
            QuestSystem.Instance.ActivateSection(game.m_PlayingTier, true);
            if (game.IsPlayingLatestUnlockFight())
                Globals.NoOfAttemptsForSameFight++;
            Career.ConsumeEnergyForFight(Career.GetCurrentLaddetData().m_iEnergyCost);
        }
        else if (Globals.CurrentGameMode == eGameModes.CHALLENGES)
        {
            Career.ConsumeEnergyForFight(Categories.Instance.GetChallengeCurrentFightData()?.m_BatteryRequired ?? 0);
        }
    }
}
