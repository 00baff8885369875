namespace Clankdown.Rules;

/// <summary>
/// Dynamic difficulty (rubber banding): each win makes the career's next rivals a little tougher, each defeat makes them much weaker.
/// The four numbers stand in content/tables/balance.csv. Between the limits, everybody wins the same share of fights in the long run: defeat / (win + defeat).
/// </summary>
public static class Handicap
{
    const float Whole = 100;

    /// <summary>What the last fights have made of it.</summary>
    public static int Percent { get => Prefs.GetInt("Handicap"); set => Prefs.Set("Handicap", value); }

    /// <summary>How often the player has begun the newest fight of the career without winning it.</summary>
    public static int Tries { get => Prefs.GetInt("NoOfAttemptsForSameFight"); set => Prefs.Set("NoOfAttemptsForSameFight", value); }

    /// <summary>How much more health than usual the rivals of a fight have, as a share; their power grows by half of it. Below 0 they have less. In fights that were won before, they are as usual.</summary>
    internal static float ShareAt(CareerPlace fight) => fight >= Career.Reached ? Limited(Percent, fight) / Whole : 0;

    /// <summary>Whether the player has lost to these rivals, and finds them weaker than usual now.</summary>
    public static bool HasWeakened(ChosenFight fight) => fight.Handicap < 0 && Tries > 0;

    /// <summary>A fight has ended.</summary>
    internal static void Remember(ChosenFight fight, bool isWon)
    {
        if (isWon)
            Tries = 0;
        if (!fight.IsNewest)
            return;

        int change = isWon ? Number("handicap_win") : -Number("handicap_defeat");
        Percent = Limited(Percent + change, fight.Place);
    }

    static int Limited(int percent, CareerPlace fight) => Math.Clamp(percent, -Number("handicap_weakest"), Number("handicap_toughest") * fight.Works);

    static int Number(string name) => (int)GameCalculation.Instance.Number(name);
}
