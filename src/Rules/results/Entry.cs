namespace Clankdown.Game;

/// <summary>What a fight costs before it begins.</summary>
public static class Entry
{
    static GameProgressionController Career => GameProgressionController.Instance;

    /// <summary>The batteries of the team pay for the fight that was chosen. An exhibition costs none.</summary>
    public static void Pay()
    {
        if (Globals.CurrentGameMode == eGameModes.LADDER)
            Career.ConsumeEnergyForFight(Career.GetCurrentLaddetData().m_iEnergyCost);
        else if (Globals.CurrentGameMode == eGameModes.CHALLENGES)
            Career.ConsumeEnergyForFight(Categories.Instance.GetChallengeCurrentFightData()?.m_BatteryRequired ?? 0);
    }
}
