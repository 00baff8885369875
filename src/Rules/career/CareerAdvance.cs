namespace Clankdown.Rules;

/// <summary>Moves the career on after a won fight: to the next fight, ladder or works.</summary>
public static class CareerAdvance
{
    const int BossesInGroup = 3;

    static PlayerGameData Saved => PlayerGameData.Instance;

    internal static void AfterWin(CareerFight fight)
    {
        StatsData stats = StatsData.Instance;
        if (fight.IsNewest && !Career.IsComplete)
            stats[Total.FightsWon]++;

        CareerPlace won = fight.Place;
        Career.Playing = won.Next;
        OpenNext(won);
        stats[Total.FirstForemen] = BeatenFrom(0);
        stats[Total.MiddleForemen] = BeatenFrom(BossesInGroup);
        stats[Total.LastForemen] = BeatenFrom(2 * BossesInGroup);
        Saved.SaveToPrefs();
    }

    /// <summary>Beaten foremen count in three groups of three works.</summary>
    static int BeatenFrom(int works) => Math.Clamp(Saved.LastWorksWon + 1 - works, 0, BossesInGroup);

    /// <summary>A fight that was won for the first time opens the next one. Behind the last one nothing opens.</summary>
    static void OpenNext(CareerPlace won)
    {
        if (won.EndsCareer)
            Career.Reached = won.LadderStart;
        else if (won.Next > Career.Reached && !Career.IsComplete)
            Career.Reached = won.Next;

        int lastWon = won.EndsCareer ? won.Works : Career.Reached.Works - 1;
        if (lastWon > Saved.LastWorksWon || won.EndsCareer)
            Saved.LastWorksWon = lastWon;
    }
}
