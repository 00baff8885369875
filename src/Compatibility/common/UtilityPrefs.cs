namespace Clankdown.Compatibility;

/// <summary>The plain preferences under the names that older code uses.</summary>
public static class UtilityPrefs
{
    extension(Utility)
    {
        public static bool HasKey(string key) => Prefs.Has(key);
        public static void DeleteKey(string key) => Prefs.Delete(key);
        public static void DeleteAllKeys() => Prefs.DeleteAll();

        /// <summary>Does nothing: a preference has been written when it is set.</summary>
        public static void SavePlayerPrefs() { }

        public static void SetStringPlayerPrefs(string key, string value) => Prefs.Set(key, value);
        public static string GetStringPlayerPrefs(string key, string defaultValue = "") => Prefs.GetText(key, defaultValue);
        public static void SetIntPlayerPrefs(string key, int value) => Prefs.Set(key, value);
        public static int GetIntPlayerPrefs(string key, int defaultValue = 0) => Prefs.GetInt(key, defaultValue);
        public static void SetFloatPlayerPrefs(string key, float value) => Prefs.Set(key, value);
        public static float GetFloatPlayerPrefs(string key, float defaultValue = 0) => Prefs.GetFloat(key, defaultValue);
        public static void SetBoolPlayerPrefs(string key, bool value) => Prefs.Set(key, value ? 1 : 0);
        public static bool GetBoolPlayerPrefs(string key, bool defaultValue = false) => Prefs.GetInt(key, defaultValue ? 1 : 0) == 1;

        public static string GetStringFromBool(bool flag) => flag ? "YES" : "NO";
        public static bool GetBoolFromString(string text) => text == "YES";
    }
}
