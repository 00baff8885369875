namespace Clankdown.Engine;

/// <summary>The saved game: values by key that are kept from one launch to the next. There are no save slots. A value read as another type counts as missing.</summary>
public static class Prefs
{
    static PrefsFile Kept => App.State<PrefsFile>();

    /// <summary>The new name of the save file, if neither it nor its backup could be read. The player has to be told.</summary>
    public static string? Lost => Kept.Lost;

    /// <summary>Whether the save file was damaged or missing, and its backup was read instead.</summary>
    public static bool IsOlder => Kept.IsOlder;

    public static int GetInt(string key, int fallback = 0) => Find(key) is int value ? value : fallback;

    /// <summary>A flag. It is saved as 1 or 0.</summary>
    public static bool GetBool(string key, bool fallback = false) => GetInt(key, fallback ? 1 : 0) != 0;

    public static long GetLong(string key, long fallback = 0) => Find(key) is long value ? value : fallback;

    public static float GetFloat(string key, float fallback = 0) => Find(key) is float value ? value : fallback;

    public static string GetText(string key, string fallback = "") => Find(key) as string ?? fallback;

    public static IReadOnlyCollection<string> Keys => Kept.Values.Keys;

    public static bool Has(string key) => Find(key) != null;

    /// <summary>The value, whatever its type is; null if there is none.</summary>
    public static object? Find(string key) => Kept.Values.GetValueOrDefault(key);

    public static void Set(string key, int value) => Put(key, value);

    public static void Set(string key, bool value) => Put(key, value ? 1 : 0);

    public static void Set(string key, long value) => Put(key, value);

    public static void Set(string key, float value) => Put(key, value);

    public static void Set(string key, string value) => Put(key, value);

    public static void Delete(string key) => Kept.IsChanged |= Kept.Values.Remove(key);

    public static void DeleteAllBut(IReadOnlyCollection<string> keys)
    {
        foreach (string key in Keys.Except(keys).ToArray())
            Delete(key);
    }

    /// <summary>Autosave, at the end of each step: a worker writes all that has changed, so either the whole step is saved or nothing of it.</summary>
    internal static void Save() => Kept.Save();

    /// <summary>Waits until everything is written; false if the disk refuses it.</summary>
    public static bool CatchUp() => Kept.CatchUp();

    static void Put(string key, object value)
    {
        if (value.Equals(Find(key)))
            return;

        Kept.Values[key] = value;
        Kept.IsChanged = true;
    }
}
