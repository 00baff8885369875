namespace Clankdown.Rules;

/// <summary>The price of a fight, paid when it begins.</summary>
public static class Entry
{
    /// <summary>The minimum battery for a challenge, whatever the fight costs.</summary>
    public const int LeastForChallenge = 2;

    static GameProgressionController Career => GameProgressionController.Instance;

    /// <summary>Every robot of the team has to pay.</summary>
    public static bool CanPay(int batteries) => Garage.Instance.Team.TrueForAll(robot => robot.Energy.Level >= batteries);

    /// <summary>Drains the team's batteries, except for an exhibition. In the career, the tasks of the fight's tier become the active ones.</summary>
    public static void Begin()
    {
        using IDisposable one = Prefs.Together();
        if (NextFight.Now.Mode == eGameModes.LADDER)
        {
            PlayerGameData game = PlayerGameData.Instance;
            QuestSystem.Instance.TurnTo(game.m_PlayingTier);
            if (game.IsPlayingLatestUnlockFight())
                Handicap.Tries++;
            EqualChances.Pay();
            Career.ConsumeEnergyForFight(Career.GetCurrentLaddetData().m_iEnergyCost);
        }
        else if (NextFight.Now.Mode == eGameModes.CHALLENGES)
        {
            Career.ConsumeEnergyForFight(Categories.Instance.GetChallengeCurrentFightData()?.m_BatteryRequired ?? 0);
        }
    }
}
