namespace Clankdown.Rules;

/// <summary>The player's achievements and best scores. They are stored on this machine and never leave it.</summary>
public static class GameProfile
{
    /// <summary>The only leaderboard where less is better: the seconds of the shortest fight.</summary>
    public const string FightTime = "fight_time";

    const string Key = "GameProfile_";
    const int Revealed = 1, Earned = 2;

    public static bool IsSignedIn => App.State<Data>().IsSignedIn;

    public static void SignIn() => App.State<Data>().IsSignedIn = true;

    /// <summary>True for the first time.</summary>
    public static bool Earn(string achievement)
    {
        if (!IsSignedIn || IsEarned(achievement))
            return false;

        Prefs.Set(Key + achievement, Earned);
        return true;
    }

    public static void Reveal(string achievement)
    {
        if (IsSignedIn && !IsRevealed(achievement))
            Prefs.Set(Key + achievement, Revealed);
    }

    public static bool IsEarned(string achievement) => Prefs.GetInt(Key + achievement) == Earned;

    public static bool IsRevealed(string achievement) => Prefs.GetInt(Key + achievement) >= Revealed;

    /// <summary>Keeps the best score.</summary>
    public static void Score(string board, long score)
    {
        if (IsSignedIn && (BestOf(board) is not { } best || (board == FightTime ? score < best : score > best)))
            Prefs.Set(Key + board, score);
    }

    /// <summary>Null as long as there is none.</summary>
    public static long? BestOf(string board) => Prefs.Has(Key + board) ? Prefs.GetLong(Key + board) : null;

    sealed class Data
    {
        public bool IsSignedIn;
    }
}
