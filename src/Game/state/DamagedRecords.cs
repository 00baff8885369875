namespace Clankdown.Game;

/// <summary>Records that could not be read. Their texts stay under the key with "_damaged" behind it; the menu tells the player once.</summary>
public static class DamagedRecords
{
    const string Suffix = "_damaged";

    /// <summary>Keys found damaged since the start and not told yet.</summary>
    public static List<string> Untold => App.State<Data>().Untold;

    public static void Keep(string key, string text, string mistake)
    {
        Prefs.Set(key + Suffix, text);
        Untold.Add(key);
        Log.Error($"{key}: {mistake}; the saved text is kept as {key}{Suffix}");
    }

    sealed class Data
    {
        public readonly List<string> Untold = [];
    }
}
