namespace Clankdown.Rules;

/// <summary>
/// Dynamic difficulty between fights (rubber banding): each win makes the career's next rivals a little tougher, each defeat makes them much weaker.
/// The numbers are the rows Handicap… of balance.csv.
/// </summary>
public static class Handicap
{
    /// <summary>How much more health and power than usual the next rivals have, in per cent. Below 0, they have less.</summary>
    public static int ExtraStrength { get => Prefs.GetInt("Handicap"); set => Prefs.Set("Handicap", value); }

    /// <summary>How often the player has begun the newest fight of the career without winning it.</summary>
    public static int Tries { get => Prefs.GetInt("NoOfAttemptsForSameFight"); set => Prefs.Set("NoOfAttemptsForSameFight", value); }

    /// <summary>Whether the player has lost to these rivals, and finds them weaker than usual now.</summary>
    public static bool HasWeakened(ChosenFight fight) => fight.ExtraStrength < 0 && Tries > 0;

    /// <summary>A fight has ended.</summary>
    internal static void Remember(CareerFight fight, bool isWon)
    {
        if (!fight.IsNewest)
            return;

        if (isWon)
            Tries = 0;
        int change = isWon ? Balance.HandicapWin : -Balance.HandicapDefeat;
        ExtraStrength = Math.Clamp(ExtraStrength + change, -Balance.HandicapWeakest, Balance.HandicapToughest);
    }
}
