namespace Clankdown.Engine;

/// <summary>The saved game: values by key that are kept from one launch to the next. There are no save slots. A value read as another type counts as missing.</summary>
public static class Prefs
{
    static PrefsFile Kept => App.State<PrefsFile>();

    /// <summary>The new name of the save file, if neither it nor its backup could be read. The player has to be told.</summary>
    public static string? Lost => Kept.Lost;

    /// <summary>Whether the save file was damaged or missing, and its backup was read instead.</summary>
    public static bool IsOlder => Kept.IsOlder;

    public static int GetInt(string key, int fallback = 0) => Kept.Get(key, fallback);

    public static long GetLong(string key, long fallback = 0) => Kept.Get(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => Kept.Get(key, fallback);

    public static string GetText(string key, string fallback = "") => Kept.Get(key, fallback);

    public static IReadOnlyCollection<string> Keys => Kept.Keys;

    public static bool Has(string key) => Kept.Has(key);

    /// <summary>The value, whatever its type is; null if there is none.</summary>
    public static object? Find(string key) => Kept.Get<object?>(key, null);

    public static void Set(string key, int value) => Kept.Set(key, value);

    public static void Set(string key, long value) => Kept.Set(key, value);

    public static void Set(string key, float value) => Kept.Set(key, value);

    public static void Set(string key, string value) => Kept.Set(key, value);

    public static void Delete(string key) => Kept.Delete(key);

    public static void DeleteAllBut(IReadOnlyCollection<string> keys) => Kept.DeleteAllBut(keys);

    /// <summary>Autosave, at the end of each step: a worker writes all that has changed, so either the whole step is saved or nothing of it.</summary>
    internal static void Save() => Kept.Save();

    /// <summary>Waits until everything is written; false if the disk refuses it.</summary>
    public static bool CatchUp() => Kept.CatchUp();
}
