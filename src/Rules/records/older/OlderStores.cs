using System.Globalization;
using System.Security.Cryptography;

namespace Clankdown.Rules;

/// <summary>
/// Save migration: older versions saved some values encrypted, and others in files of their own. They move to <see cref="Prefs"/> when the
/// game starts. All changes are written at once, so a game that is killed meanwhile starts over.
/// </summary>
public static class OlderStores
{
    const string AreFilesRead = "OlderFilesAreRead";

    /// <summary>Where older versions saved them.</summary>
    public static string Folder => App.Current.Host.Folder.Replace(Path.DirectorySeparatorChar, '/') + "/zembratoli";

    public static void MoveToPrefs()
    {
        using IDisposable one = Prefs.Together();
        Decrypt("PrefIntKeys", (key, text) => Prefs.Set(key, Strings.ToInt(text)));
        Decrypt("PrefFloatKeys", (key, text) => Prefs.Set(key, Strings.ToFloat(text)));
        Decrypt("PrefStringKeys", Prefs.Set);
        if (!Prefs.Has(AreFilesRead) && Directory.Exists(Folder))
        {
            ReadValues();
            ReadParcels();
            ReadNews();
            Prefs.Set(AreFilesRead, 1);
        }
        OlderRecords.Rename();
    }

    /// <summary>Keys and values were encrypted one by one. For each type, there is a list of its keys.</summary>
    static void Decrypt(string list, Action<string, string> set)
    {
        foreach (string key in Prefs.GetText(list).Split('~', StringSplitOptions.RemoveEmptyEntries))
        {
            string encryptedKey = CryptoUtil.EncryptData(key, CipherPair.Own.Key, CipherPair.Own.Iv, PaddingMode.Zeros)!;
            if (!Prefs.Has(encryptedKey))
                continue;

            if (CryptoUtil.DecryptData(Prefs.GetText(encryptedKey), CipherPair.Own.Key, CipherPair.Own.Iv, PaddingMode.Zeros) is { } text)
            {
                set(key, text);
                Prefs.Delete(encryptedKey);
            }
            else
                Log.Warning($"{key} cannot be decrypted and counts as missing");
        }
    }

    static void ReadValues()
    {
        foreach ((string key, object? value) in ObjectFile.Read<Dictionary<string, object?>>(Folder + "/QNPlayerPref.bin") ?? [])
            Set(key, value);
    }

    /// <summary>Parcels from the game itself that nobody has opened.</summary>
    static void ReadParcels()
    {
        if (ReadEncrypted<List<Inbox.Reward>>(Folder + "/InboxSystem/LocalDeveloperRelatedData.qn") is { } parcels)
            Inbox.Save(parcels);
    }

    /// <summary>News whose gifts are collected.</summary>
    static void ReadNews()
    {
        if (CacheFile.Read(Folder + "/NewsFeedData/LocalNewsFeedData.txt") is not { } cards)
            return;

        foreach (NewsCard card in QNJsonHelper.Deserialize<List<NewsCard>>(ContentFolder.TextOf(cards)) ?? [])
            if (!card.canShow)
                News.SaveAsCollected(card);
    }

    /// <summary>An encrypted file with JSON. If it is damaged, its backup is used.</summary>
    internal static T? ReadEncrypted<T>(string path) where T : class
    {
        T? found = null;
        SafeFile.Read(path, bytes =>
        {
            found = QNJsonHelper.Deserialize<T>(CryptoUtil.DecryptData(ContentFolder.TextOf(bytes)));
            return found != null;
        });
        return found;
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
