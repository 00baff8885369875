/*
 * Keeps the calls of an older store working on top of Prefs. The setters all go through PutValue,
 * which notes the key in Own and picks the Prefs overload for the value's type. Most getters fetch
 * the raw value and let QNPref.Read convert it. The bulk deletions go through Own, so they reach
 * only keys noted there.
 */
using System.Diagnostics.CodeAnalysis;

namespace Clankdown.Compatibility;

/// <summary>An older store, which had a file of its own. Its values are in <see cref="Prefs"/> now.</summary>
public static class QNPlayerPref
{
    static KeyList Own { get; } = new("QNPlayerPrefKeys");

    // Prefs are always open, and save themselves
    public static void CreateInstance() { }
    public static void Load() { }
    public static void Save() { }

    public static void SetInt(string key, int value) => PutValue(key, value);
    public static void SetLong(string key, long value) => PutValue(key, value);
    public static void SetFloat(string key, float value) => PutValue(key, value);
    public static void SetDouble(string key, double value) => PutValue(key, value);
    public static void SetString(string key, string? value) => PutValue(key, value);
    public static void SetBool(string key, bool value) => PutValue(key, value);

    public static void PutValue(string key, object? value)
    {
        if (string.IsNullOrEmpty(key))
            return;

        // Noted before the value is written: a listed key without a value is dropped by the next
        // bulk deletion, but a value without a listed key would escape it.
        Own.Remember(key);
        if (value is int whole)
            Prefs.Set(key, whole);
        else if (value is long large)
            Prefs.Set(key, large);
        else if (value is float number)
            Prefs.Set(key, number);
        else
            Prefs.Set(key, Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");        // True, 0.25
    }

    public static object? GetValue(string key) => Prefs.Find(key);
    /// <summary>
    /// A stored text "12" gives 12; "True" cannot be converted and gives the default.
    /// </summary>
    public static int GetInt(string key, int defaultValue = 0) => QNPref.Read(GetValue(key), defaultValue, Convert.ToInt32);
    /// <summary>
    /// The result can be null only if the caller passes null as the default.
    /// </summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? GetString(string key, string? defaultValue = "") => QNPref.Read(GetValue(key), defaultValue, Convert.ToString);
    public static bool GetBool(string key, bool defaultValue = false) => QNPref.Read(GetValue(key), defaultValue, Convert.ToBoolean);
    public static double GetDouble(string key, double defaultValue = 0) => QNPref.Read(GetValue(key), defaultValue, Convert.ToDouble);
    public static float GetFloat(string key, float defaultValue = 0) => Prefs.GetFloat(key, defaultValue);
    public static long GetLong(string key, long defaultValue = 0) => Prefs.GetLong(key, defaultValue);

    public static bool HasKey(string key) => Prefs.Has(key);
    /// <summary>
    /// The key stays in Own until a bulk deletion, which keeps only keys that Prefs still has.
    /// </summary>
    public static void DeleteKey(string key) => Prefs.Delete(key);

    // both only delete what was saved through this class: the player's progress stays
    public static void DeleteAll() => Own.Delete();
    /// <summary>
    /// Case matters, and an empty text matches every key, just as in DeleteAll.
    /// </summary>
    public static void DeleteAllKeyIfContains(string key) => Own.Delete(key);
}
