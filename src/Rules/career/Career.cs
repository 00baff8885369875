namespace Clankdown.Rules;

/// <summary>The career: how far the player has come, and which fight comes next. Both are in the saved game.</summary>
public static class Career
{
    public const int WorksCount = (int)eTiers.MAX_TIERS;

    /// <summary>No works has more.</summary>
    public const int MaxLadders = 8;

    /// <summary>All works, with their ladders and the fights on those.</summary>
    public static List<StructTierInfo> AllWorks => App.State<Tables>().Works;

    static PlayerGameData Saved => PlayerGameData.Instance;

    /// <summary>The newest fight: the first one that the player has not won. Once the career is won, it is the first fight of the last ladder.</summary>
    public static ref CareerPlace Reached => ref Saved.Reached;

    /// <summary>The fight that the player plays next: the newest or an older one. A win moves this on at once, while <see cref="CareerFight.Place"/> stays.</summary>
    public static ref CareerPlace Playing => ref Saved.Playing;

    /// <summary>Whether the last foreman is beaten.</summary>
    public static bool IsComplete => IsWorksWon(WorksCount - 1);

    /// <summary>Whether the foreman of a works is beaten.</summary>
    public static bool IsWorksWon(int works) => works <= Saved.LastWorksWon;

    public static bool IsFightWon(CareerPlace fight) => fight < Reached || IsWorksWon(fight.Works);

    public static bool IsLadderWon(CareerPlace ladder) => ladder.LadderStart < Reached.LadderStart || IsWorksWon(ladder.Works);

    /// <summary>A fight as the player can enter it now.</summary>
    public static CareerFight FightAt(CareerPlace place) => new(place, Saved.Team, Reached, Handicap.Percent, isLesson: Course.IsActive);

    /// <summary>The player chooses a ladder. One that was left half way starts again.</summary>
    public static void ChooseLadder(CareerPlace ladder)
    {
        if (ladder.LadderStart != Playing.LadderStart)
            Playing = ladder.LadderStart;
        Saved.SaveToPrefs();
    }

    /// <summary>Continues the career of the saved game. If its ladder has fewer fights than in an older version of the game, the last of them is next.</summary>
    public static void Resume() => Playing = Playing with { Fight = Math.Clamp(Playing.Fight, 0, Math.Max(0, Playing.LadderInfo.m_iNoOfFights - 1)) };

    sealed class Tables
    {
        public readonly List<StructTierInfo> Works = [.. Table.Rows("tiers").Select(StructTierInfo.Read)];
    }
}
