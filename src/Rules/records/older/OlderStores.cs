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

    /// <summary>JSON with a checksum behind it. Numbers other than int name their type: {"long":"5"}.</summary>
    static void ReadValues() => SafeFile.Read(Folder + "/QNPlayerPref.bin", bytes =>
    {
        if (JsonValues.Decode(ContentFolder.TextOf(bytes).Split("\nSHA256 ")[0]) is not { } values)
            return false;

        foreach ((string key, object? value) in values)
            if (value is long whole)
                Prefs.Set(key, (int)whole);
            else if (value is not IReadOnlyDictionary<string, object?> number)
                Prefs.Set(key, $"{value}");
            else if (long.TryParse(number.TextOf("long"), out long large))
                Prefs.Set(key, large);
            else if (number.ContainsKey("float"))
                Prefs.Set(key, Strings.ToFloat(number.TextOf("float")));
            else
                Prefs.Set(key, number.TextOf("double"));
        return true;
    });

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
}
