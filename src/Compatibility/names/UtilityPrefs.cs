/*
 * Gives code that reaches preferences through Utility a direct way to Prefs, while keeping the
 * names out of editor completion. Nothing is cached in between: each set or get goes to Prefs at
 * once, and flags are turned into 1 or 0 on the way.
 */
using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the plain preferences.</summary>
[EditorBrowsable(Never)]
public static class UtilityPrefs
{
    extension(Utility)
    {
        [EditorBrowsable(Never)] public static bool HasKey(string key) => Prefs.Has(key);
        [EditorBrowsable(Never)] public static void DeleteKey(string key) => Prefs.Delete(key);
        [EditorBrowsable(Never)] public static void DeleteAllKeys() => Prefs.DeleteAll();

        /// <summary>Does nothing: a preference has been written when it is set.</summary>
        [EditorBrowsable(Never)] public static void SavePlayerPrefs() { }

        [EditorBrowsable(Never)] public static void SetStringPlayerPrefs(string key, string value) => Prefs.Set(key, value);
        [EditorBrowsable(Never)] public static string GetStringPlayerPrefs(string key, string defaultValue = "") => Prefs.GetText(key, defaultValue);
        [EditorBrowsable(Never)] public static void SetIntPlayerPrefs(string key, int value) => Prefs.Set(key, value);
        [EditorBrowsable(Never)] public static int GetIntPlayerPrefs(string key, int defaultValue = 0) => Prefs.GetInt(key, defaultValue);
        [EditorBrowsable(Never)] public static void SetFloatPlayerPrefs(string key, float value) => Prefs.Set(key, value);
        [EditorBrowsable(Never)] public static float GetFloatPlayerPrefs(string key, float defaultValue = 0) => Prefs.GetFloat(key, defaultValue);
        // Must agree with GetBoolPlayerPrefs, which takes 1 as true and any other number as false.
        [EditorBrowsable(Never)] public static void SetBoolPlayerPrefs(string key, bool value) => Prefs.Set(key, value ? 1 : 0);
        // With nothing stored, a default of true goes in as 1 and comes back as true.
        [EditorBrowsable(Never)] public static bool GetBoolPlayerPrefs(string key, bool defaultValue = false) => Prefs.GetInt(key, defaultValue ? 1 : 0) == 1;

        [EditorBrowsable(Never)] public static string GetStringFromBool(bool flag) => flag ? "YES" : "NO";
        // Undoes GetStringFromBool. The match is exact, so "yes" or "true" gives false.
        [EditorBrowsable(Never)] public static bool GetBoolFromString(string text) => text == "YES";
    }
}
