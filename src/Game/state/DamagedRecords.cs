namespace Clankdown.Game;

/// <summary>Records that could not be read. Their texts stay under the key with "_damaged" behind it; the menu tells the player once.</summary>
public static class DamagedRecords
{
    const string Suffix = "_damaged";
    const string File = "settings.txt";

    /// <summary>Keys found damaged since the start and not told yet, or the name of the file that holds them all.</summary>
    public static List<string> Untold => App.State<Data>().Untold;

    public static void Keep(string key, string text, string mistake)
    {
        Prefs.Set(key + Suffix, text);
        Untold.Add(key);
        Log.Error($"{key}: {mistake}; the saved text is kept as {key}{Suffix}");
    }

    /// <summary>What the player should hear; null when all is well or has been told.</summary>
    public static string? TakeMessage()
    {
        if (Untold.Count == 0)
            return null;

        bool isFile = Untold.Contains(File);
        Untold.Clear();
        return !isFile ? Texts.Of("ui_damaged_save") : Prefs.IsLost ? Texts.Say($"ui_save_unreadable|{File}.damaged") : Texts.Of("ui_save_backup");
    }

    sealed class Data
    {
        public readonly List<string> Untold = Prefs.IsLost || Prefs.IsOlder ? [File] : [];
    }
}
