namespace Clankdown.Engine;

/// <summary>Values kept from one launch to the next, each under one key. Read as another kind a value counts as absent.</summary>
public static class Prefs
{
    static PrefsFile Kept => Stage.State<PrefsFile>();

    /// <summary>The player had values, but they are damaged beyond reading: to be said, not passed over. They are kept in the file of this name.</summary>
    public static string? Lost => Kept.Lost;

    /// <summary>The last values were damaged; those from before the last change hold.</summary>
    public static bool IsOlder => Kept.IsOlder;

    public static int GetInt(string key, int fallback = 0) => Kept.Get(key, fallback);

    public static long GetLong(string key, long fallback = 0) => Kept.Get(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => Kept.Get(key, fallback);

    public static string GetText(string key, string fallback = "") => Kept.Get(key, fallback);

    public static bool Has(string key) => Kept.Has(key);

    /// <summary>Has written when it returns, unless writes are held <see cref="Together"/>.</summary>
    public static void Set(string key, int value) => Kept.Set(key, value);

    public static void Set(string key, long value) => Kept.Set(key, value);

    public static void Set(string key, float value) => Kept.Set(key, value);

    public static void Set(string key, string value) => Kept.Set(key, value);

    public static void Delete(string key) => Kept.Delete(key);

    public static void DeleteAll() => Kept.DeleteAllBut([]);

    public static void DeleteAllBut(IReadOnlyCollection<string> keys) => Kept.DeleteAllBut(keys);

    /// <summary>Writes what the disk has refused before; false while it still does.</summary>
    public static bool CatchUp() => Kept.CatchUp();

    /// <summary>Writes all values twice, so that they outlive damage to the last file; false while the disk refuses them.</summary>
    public static bool Secure() => Kept.Secure();

    /// <summary>Collects changes and writes them as one when it is disposed.</summary>
    public static IDisposable Together() => Kept.Hold();

    /// <summary>Done when everything is written that a worker was given so far.</summary>
    internal static Task Written => Kept.Written;

    /// <summary>Lets a worker write the changes a moment later until it is disposed: pictures and fights must not wait for the disk.</summary>
    public static IDisposable Behind() => Kept.Behind();
}
