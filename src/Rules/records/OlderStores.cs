using System.Globalization;
using System.Security.Cryptography;

namespace Clankdown.Rules;

/// <summary>
/// Save migration: older versions had two more stores, one of them encrypted. Their values move to <see cref="Prefs"/> when the game starts,
/// and keep their keys. All changes are written at once, so a game that is killed meanwhile starts over.
/// </summary>
static class OlderStores
{
    const string FileName = "QNPlayerPref.bin";
    const string FileIsRead = "QNPlayerPrefIsRead";

    public static void MoveToPrefs()
    {
        using IDisposable one = Prefs.Together();
        Decrypt("PrefIntKeys", (key, text) => Prefs.Set(key, Strings.ToInt(text)));
        Decrypt("PrefFloatKeys", (key, text) => Prefs.Set(key, Strings.ToFloat(text)));
        Decrypt("PrefStringKeys", Prefs.Set);
        ReadFile();
    }

    /// <summary>In this store, keys and values were encrypted one by one. For each type, there is a list of its keys.</summary>
    static void Decrypt(string list, Action<string, string> set)
    {
        foreach (string key in Prefs.GetText(list).Split('~', StringSplitOptions.RemoveEmptyEntries))
        {
            string encryptedKey = CryptoUtil.EncryptData(key, CipherPair.Own.Key, CipherPair.Own.Iv, PaddingMode.Zeros)!;
            if (!Prefs.Has(encryptedKey))
                continue;

            if (CryptoUtil.DecryptData(Prefs.GetText(encryptedKey), CipherPair.Own.Key, CipherPair.Own.Iv, PaddingMode.Zeros) is { } text)
                set(key, text);
            else
                Log.Warning($"{key} cannot be decrypted and counts as missing");
            Prefs.Delete(encryptedKey);
        }
    }

    /// <summary>The other store was a file of its own. It stays where it is, and is read once.</summary>
    static void ReadFile()
    {
        if (Prefs.Has(FileIsRead) || Util.ReadObjectFromStorage<Dictionary<string, object?>>(Util.CombinePersistancePath(FileName)) is not { } values)
            return;

        foreach ((string key, object? value) in values)
            Set(key, value);
        Prefs.Set(FileIsRead, 1);
    }

    /// <summary>Types that <see cref="Prefs"/> does not have become texts: True, 0.25.</summary>
    internal static void Set(string key, object? value)
    {
        if (value is int whole)
            Prefs.Set(key, whole);
        else if (value is long large)
            Prefs.Set(key, large);
        else if (value is float number)
            Prefs.Set(key, number);
        else
            Prefs.Set(key, Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
    }
}
