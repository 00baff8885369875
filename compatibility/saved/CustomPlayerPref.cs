namespace Clankdown.Compatibility;

/// <summary>An older store, which was encrypted. Its values are in <see cref="Prefs"/> now.</summary>
public static class CustomPlayerPref
{
    /// <summary>How many values have changed since the start.</summary>
    public static ref int ChangeCount => ref Attached.Value<int>();

    internal static KeyList Ints { get; } = new("PrefIntKeys");
    internal static KeyList Floats { get; } = new("PrefFloatKeys");
    internal static KeyList Texts { get; } = new("PrefStringKeys");

    public static int GetInt(string key) => int.TryParse(GetString(key), CultureInfo.InvariantCulture, out int value) ? value : 0;
    public static float GetFloat(string key) => float.TryParse(GetString(key), CultureInfo.InvariantCulture, out float value) ? value : 0;
    public static string GetString(string key) => Convert.ToString(Prefs.Find(key), CultureInfo.InvariantCulture) ?? "";
    public static bool HasKey(string key) => Prefs.Has(key);

    public static void SetInt(string key, int value) => Set(Ints, key, GetInt(key) != value, () => Prefs.Set(key, value));
    public static void SetFloat(string key, float value) => Set(Floats, key, GetFloat(key) != value, () => Prefs.Set(key, value));
    public static void SetString(string key, string value) => Set(Texts, key, GetString(key) != value, () => Prefs.Set(key, value));

    static void Set(KeyList list, string key, bool isNew, Action set)
    {
        list.Remember(key);
        if (!isNew)
            return;

        set();
        ChangeCount++;
    }
}

/// <summary>The keys of all values that were saved through an older store, so that these can be listed and deleted. It is saved itself.</summary>
/// <param name="name">Its own key.</param>
sealed class KeyList(string name)
{
    const char Separator = '~';

    public string[] Keys => Prefs.GetText(name).Split(Separator, StringSplitOptions.RemoveEmptyEntries);

    public void Remember(string key)
    {
        if (!Keys.Contains(key))
            Prefs.Set(name, string.Join(Separator, [.. Keys, key]));
    }

    /// <summary>Deletes all values whose keys contain the text.</summary>
    public void Delete(string part = "")
    {
        foreach (string key in Keys.Where(key => key.Contains(part, StringComparison.Ordinal)))
            Prefs.Delete(key);
        Prefs.Set(name, string.Join(Separator, Keys.Where(Prefs.Has)));
    }
}
