namespace Clankdown.Rules;

/// <summary>
/// The career: how far the player has come, and which fight comes next. Both are in the saved game, and only change here:
/// when the player wins a fight (<see cref="MoveOn"/>) or chooses another one (<see cref="Choose"/>).
/// </summary>
public static class Career
{
    public const int WorksCount = (int)eTiers.MAX_TIERS;

    /// <summary>No works has more.</summary>
    public const int MaxLadders = (int)eLadders.MAX_LADDERS;

    /// <summary>All works, with their ladders and the fights on those.</summary>
    public static List<StructTierInfo> AllWorks => App.State<Tables>().Works;

    /// <summary>The newest fight: the first one that the player has not won. Once the career is won, it is the first fight of the last ladder.</summary>
    public static CareerPlace Reached { get => Saved.Game.Reached; internal set => Saved.Game.Reached = value; }

    /// <summary>The fight that the player plays next: the newest or an older one. A win moves this on at once, while <see cref="CareerFight.Place"/> stays.</summary>
    public static CareerPlace Playing { get => Saved.Game.Playing; internal set => Saved.Game.Playing = value; }

    /// <summary>
    /// Dynamic difficulty between fights (rubber banding): how much more health and power than usual the rivals of the newest fight have, in per cent.
    /// Below 0, they have less. Each win adds a little, each defeat takes away much.
    /// </summary>
    public static int Handicap { get => Prefs.GetInt("Handicap"); set => Prefs.Set("Handicap", value); }

    /// <summary>How often the player has begun the newest fight without winning it.</summary>
    public static int Tries { get => Prefs.GetInt("NoOfAttemptsForSameFight"); set => Prefs.Set("NoOfAttemptsForSameFight", value); }

    /// <summary>Whether the last foreman is beaten.</summary>
    public static bool IsComplete => IsWorksWon(WorksCount - 1);

    /// <summary>Whether the foreman of a works is beaten.</summary>
    public static bool IsWorksWon(int works) => works <= Saved.Game.LastWorksWon;

    public static bool IsFightWon(CareerPlace fight) => fight < Reached || IsWorksWon(fight.Works);

    public static bool IsLadderWon(CareerPlace ladder) => ladder.LadderStart < Reached.LadderStart || IsWorksWon(ladder.Works);

    /// <summary>A fight as the player can enter it now.</summary>
    public static CareerFight FightAt(CareerPlace place)
    {
        bool isBonusPaid = Prefs.GetBool(BonusKey(place));
        return Course.IsActive
            ? new LessonFight(place, Saved.Game.Team, Reached, Handicap, isBonusPaid)
            : new CareerFight(place, Saved.Game.Team, Reached, Handicap, isBonusPaid);
    }

    /// <summary>The player plays this fight next.</summary>
    public static void Choose(CareerPlace fight)
    {
        Playing = fight;
        Saved.Game.SaveToPrefs();
    }

    /// <summary>The player goes to a ladder. One that was left half way starts again.</summary>
    public static void ChooseLadder(CareerPlace ladder) => Choose(ladder.LadderStart == Playing.LadderStart ? Playing : ladder.LadderStart);

    /// <summary>Continues the career of the saved game. If its ladder has fewer fights than in an older version of the game, the last of them is next.</summary>
    public static void Resume() => Playing = Playing with { Fight = Math.Clamp(Playing.Fight, 0, Math.Max(0, Playing.LadderInfo.m_iNoOfFights - 1)) };

    /// <summary>The newest fight has ended.</summary>
    internal static void ChangeHandicap(bool isWon)
    {
        int change = isWon ? Balance.HandicapWin : -Balance.HandicapDefeat;
        Handicap = Math.Clamp(Handicap + change, -Balance.HandicapWeakest, Balance.HandicapToughest);
    }

    /// <summary>The player has won a fight, and goes on to the next one.</summary>
    public static void MoveOn(CareerFight won)
    {
        if (won.IsNewest)
        {
            Tries = 0;
            if (!IsComplete)
                Saved.Stats[Total.FightsWon]++;
        }
        if (won.Place.EndsLadder)
            Prefs.Set(BonusKey(won.Place), true);

        Playing = won.Place.Next;
        OpenNext(won.Place);
        Saved.Game.SaveToPrefs();
    }

    /// <summary>A fight that was won for the first time opens the next one. Behind the last one nothing opens.</summary>
    static void OpenNext(CareerPlace won)
    {
        if (won.EndsCareer)
            (Reached, Saved.Game.LastWorksWon) = (won.LadderStart, won.Works);
        else if (won.Next > Reached && !IsComplete)
            (Reached, Saved.Game.LastWorksWon) = (won.Next, won.Next.Works - 1);
    }

    /// <summary>Set once a ladder has paid its bonus.</summary>
    static string BonusKey(CareerPlace ladder) => $"completedTier{ladder.Works}_Ladder_{ladder.Ladder}";

    sealed class Tables
    {
        public readonly List<StructTierInfo> Works = [.. Table.Rows("tiers").Select(StructTierInfo.Read)];
    }
}
