namespace Clankdown.Rules;

/// <summary>
/// Dynamic difficulty (rubber banding): each win makes the career's next rivals a little tougher, each defeat makes them much weaker.
/// The four numbers stand in content/tables/balance.csv. Between the limits, everybody wins the same share of fights in the long run: defeat / (win + defeat).
/// </summary>
public static class Handicap
{
    const float Percent = 100, WeakEnoughForBlows = -0.5f;

    static PlayerGameData Saved => PlayerGameData.Instance;

    /// <summary>How much more health than usual the rivals have, as a share; their power grows by half of it. Below 0 they have less.</summary>
    public static float Share => Saved.IsPlayingLatestUnlockFight() ? Limited(Globals.HandicapPercent) / Percent : 0;

    /// <summary>Whether the player has lost to these rivals, and finds them weaker than usual now.</summary>
    public static bool HasWeakenedRivals => Share < 0 && Globals.NoOfAttemptsForSameFight > 0;

    /// <summary>Whether blows hurt even where a ladder's rule lets only specials hurt: less health alone would not help a player who rarely uses specials. Never in a challenge.</summary>
    public static bool LetsBlowsHurt => Globals.CurrentGameMode == eGameModes.LADDER && Share <= WeakEnoughForBlows;

    /// <summary>A fight has ended.</summary>
    internal static void Remember(bool isWon)
    {
        if (Saved.IsPlayingLatestUnlockFight())
            Globals.HandicapPercent = Limited(Globals.HandicapPercent + (isWon ? Number("win") : -Number("defeat")));
    }

    static int Limited(int percent) => Math.Clamp(percent, -Number("weakest"), Number("toughest") * Saved.m_PlayingTier);

    static int Number(string name) => GameCalculation.Instance.handicap.GetValueOrDefault(name);
}
