using System.Diagnostics.CodeAnalysis;

namespace Clankdown.Online;

/// <summary>A second store beside <see cref="Prefs"/>, for reels and parcels. Opened on first use and written on every change.</summary>
public static class QNPlayerPref
{
    const string PREF_FILE_NAME = "QNPlayerPref.bin";

    sealed class Store
    {
        public QNPref? Open;
    }

    internal static ref QNPref? Opened => ref App.State<Store>().Open;

    internal static QNPref Values
    {
        get
        {
            CreateInstance();
            return Opened!;
        }
    }

    public static void CreateInstance()
    {
        if (Opened != null)
            return;

        Opened = new(Util.CombinePersistancePath(PREF_FILE_NAME));
        Opened.Save();
    }

    public static void SetInt(string key, int value) => Values.SetInt(key, value);
    public static void SetString(string key, string? value) => Values.SetString(key, value);
    public static void SetBool(string key, bool value) => Values.SetBool(key, value);
    public static void SetFloat(string key, float value) => Values.SetFloat(key, value);
    public static void SetDouble(string key, double value) => Values.SetDouble(key, value);
    public static void SetLong(string key, long value) => Values.SetLong(key, value);
    public static int GetInt(string key, int defaultValue = 0) => Values.GetInt(key, defaultValue);
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? GetString(string key, string? defaultValue = "") => Values.GetString(key, defaultValue);
    public static bool GetBool(string key, bool defaultValue = false) => Values.GetBool(key, defaultValue);
    public static float GetFloat(string key, float defaultValue = 0) => Values.GetFloat(key, defaultValue);
    public static double GetDouble(string key, double defaultValue = 0) => Values.GetDouble(key, defaultValue);
    public static long GetLong(string key, long defaultValue = 0) => Values.GetLong(key, defaultValue);

    /// <summary>Whether the key exists. False before the store has been opened, when all of these do nothing.</summary>
    public static bool HasKey(string key) => Opened?.HasKey(key) == true;
    public static void DeleteKey(string key) => Opened?.DeleteKey(key);
    public static void DeleteAll() => Opened?.DeleteAll();
    public static void DeleteAllKeyIfContains(string key) => Opened?.DeleteAllKeyIfContains(key);

    internal static void Together(Action work) => Values.Together(work);
}
