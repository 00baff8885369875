namespace Clankdown.Engine;

/// <summary>The saved game (one: there are no save slots): values kept from one launch to the next, each under one key. A value read as another type counts as missing.</summary>
public static class Prefs
{
    static PrefsFile Kept => Stage.State<PrefsFile>();

    /// <summary>The name under which damaged values were put aside, if they could not be read at all. The player has to be told.</summary>
    public static string? Lost => Kept.Lost;

    /// <summary>Whether the last values were damaged, so that those of the save before are used.</summary>
    public static bool IsOlder => Kept.IsOlder;

    public static int GetInt(string key, int fallback = 0) => Kept.Get(key, fallback);

    public static long GetLong(string key, long fallback = 0) => Kept.Get(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => Kept.Get(key, fallback);

    public static string GetText(string key, string fallback = "") => Kept.Get(key, fallback);

    public static bool Has(string key) => Kept.Has(key);

    /// <summary>Returns when the value is written, unless writes are collected by <see cref="Together"/>.</summary>
    public static void Set(string key, int value) => Kept.Set(key, value);

    public static void Set(string key, long value) => Kept.Set(key, value);

    public static void Set(string key, float value) => Kept.Set(key, value);

    public static void Set(string key, string value) => Kept.Set(key, value);

    public static void Delete(string key) => Kept.Delete(key);

    public static void DeleteAll() => Kept.DeleteAllBut([]);

    public static void DeleteAllBut(IReadOnlyCollection<string> keys) => Kept.DeleteAllBut(keys);

    /// <summary>Retries what could not be written; false while the disk still refuses it.</summary>
    public static bool CatchUp() => Kept.CatchUp();

    /// <summary>A transaction: collects changes and writes them at once when it is disposed.</summary>
    public static IDisposable Together() => Kept.Hold();

    /// <summary>Completes when everything that a worker has been given is written.</summary>
    internal static Task Written => Kept.Written;

    /// <summary>Until disposed, changes are written a moment later by a worker: pictures and fights must not wait for the disk.</summary>
    public static IDisposable Behind() => Kept.Behind();
}
