namespace Clankdown.Rules;

/// <summary>The player's best scores. They are stored on this machine and never leave it.</summary>
public static class GameProfile
{
    /// <summary>The only board where less is better: the seconds of the shortest fight.</summary>
    public const string FightTime = "fight_time";

    const string Key = "GameProfile_";

    /// <summary>All scoreboards.</summary>
    public static IEnumerable<string> Boards => Table.Rows("scoreboards").Select(row => row["board"]);

    /// <summary>Keeps the best score.</summary>
    public static void Score(string board, long score)
    {
        if (BestOf(board) is not { } best || (board == FightTime ? score < best : score > best))
            Prefs.Set(Key + board, score);
    }

    /// <summary>Null as long as there is none.</summary>
    public static long? BestOf(string board) => Prefs.Has(Key + board) ? Prefs.GetLong(Key + board) : null;
}
