namespace Clankdown.Rules;

/// <summary>A fight was chosen: there is no way back.</summary>
public static class Entry
{
    /// <summary>Least battery for a challenge, whatever the fight costs.</summary>
    public const int LeastForChallenge = 2;

    static GameProgressionController Career => GameProgressionController.Instance;

    /// <summary>Every robot of the team has to pay.</summary>
    public static bool CanPay(int batteries) => Garage.Instance.Team.TrueForAll(robot => robot.Energy.Level >= batteries);

    /// <summary>The batteries of the team pay, but for an exhibition. In the career the tasks of its works are those that count from now on.</summary>
    public static void Begin()
    {
        using IDisposable one = Prefs.Together();
        if (Globals.CurrentGameMode == eGameModes.LADDER)
        {
            PlayerGameData game = PlayerGameData.Instance;
            QuestSystem.Instance.TurnTo(game.m_PlayingTier);
            if (game.IsPlayingLatestUnlockFight())
                Globals.NoOfAttemptsForSameFight++;
            EqualChances.Pay();
            Career.ConsumeEnergyForFight(Career.GetCurrentLaddetData().m_iEnergyCost);
        }
        else if (Globals.CurrentGameMode == eGameModes.CHALLENGES)
        {
            Career.ConsumeEnergyForFight(Categories.Instance.GetChallengeCurrentFightData()?.m_BatteryRequired ?? 0);
        }
    }
}
