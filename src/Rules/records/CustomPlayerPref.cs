using System.Globalization;
using System.Security.Cryptography;

namespace Clankdown.Rules;

/// <summary>Encrypted preferences: names and values are encrypted one by one, so that nobody reads them at a glance. This is obfuscation, no anti-cheat.</summary>
public static class CustomPlayerPref
{
    /// <summary>How many values have changed since the start.</summary>
    public static ref int ChangeCount => ref Store.ChangeCount;

    public static int GetInt(string key) => int.TryParse(Read(key), CultureInfo.InvariantCulture, out int value) ? value : 0;
    public static float GetFloat(string key) => float.TryParse(Read(key), CultureInfo.InvariantCulture, out float value) ? value : 0;
    public static string GetString(string key) => Read(key) ?? "";
    public static bool HasKey(string key) => Prefs.Has(NameOf(key));

    public static void SetInt(string key, int value)
    {
        Store.Ints.Remember(key);
        if (GetInt(key) != value)
            Write(key, value.ToString(CultureInfo.InvariantCulture));
    }

    public static void SetFloat(string key, float value)
    {
        Store.Floats.Remember(key);
        if (GetFloat(key) != value)
            Write(key, value.ToString(CultureInfo.InvariantCulture));
    }

    public static void SetString(string key, string value)
    {
        Store.Texts.Remember(key);
        if (GetString(key) != value)
            Write(key, value);
    }

    static void Write(string key, string value)
    {
        Prefs.Set(NameOf(key), Encipher(value));
        ChangeCount++;
    }

    static string? Read(string key)
    {
        string stored = Prefs.GetText(NameOf(key));
        try
        {
            return stored.Length == 0 ? null : Utility.Decrypt_Aes(stored, Store.Key, Store.Vector);
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            Log.Warning($"{key} cannot be deciphered and counts as missing: {e.Message}");
            return null;
        }
    }

    /// <summary>The names of all values, by type.</summary>
    internal static (KeyList Ints, KeyList Floats, KeyList Texts) Keys => (Store.Ints, Store.Floats, Store.Texts);

    /// <summary>The key under which a value is stored.</summary>
    internal static string NameOf(string key)
    {
        if (!Store.Names.TryGetValue(key, out string? name))
        {
            name = Encipher(key);
            Store.Names[key] = name;
        }
        return name;
    }

    static string Encipher(string text) => Utility.Encrypt_Aes(text, Store.Key, Store.Vector);

    static Data Store => App.State<Data>();

    sealed class Data
    {
        public readonly byte[] Key = CryptoUtil.DefaultKey;
        public readonly byte[] Vector = CryptoUtil.DefaultVector;
        public readonly Dictionary<string, string> Names = [];      // enciphered, by the plain ones
        public readonly KeyList Ints = new("PrefIntKeys");
        public readonly KeyList Floats = new("PrefFloatKeys");
        public readonly KeyList Texts = new("PrefStringKeys");
        public int ChangeCount;
    }

    /// <summary>The names of all values of one kind, kept in the plain preferences so that they can be listed.</summary>
    internal sealed class KeyList(string preference)
    {
        const char Separator = '~';

        readonly List<string> _names = [.. Prefs.GetText(preference).Split(Separator, StringSplitOptions.RemoveEmptyEntries)];

        public IReadOnlyList<string> Names => _names;

        public void Remember(string name)
        {
            if (_names.Contains(name))
                return;

            _names.Add(name);
            Prefs.Set(preference, string.Join(Separator, _names));
        }

        public void Clear()
        {
            _names.Clear();
            Prefs.Set(preference, "");
        }
    }
}
