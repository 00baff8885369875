using System.Security.Cryptography;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Clankdown.Rules;

/// <summary>
/// Save migration: older versions saved some values encrypted, and others in files of their own. They move to <see cref="Prefs"/> when the
/// game starts. All changes are written at once, so a game that is killed meanwhile starts over.
/// </summary>
public static class OlderStores
{
    const string AreFilesRead = "OlderFilesAreRead", OwnParcels = "Parcels";

    /// <summary>Where older versions saved them.</summary>
    public static string Folder => App.Current.Host.Folder.Replace(Path.DirectorySeparatorChar, '/') + "/zembratoli";

    public static void MoveToPrefs()
    {
        Decrypt("PrefIntKeys", (key, text) => Prefs.Set(key, Strings.ToInt(text)));
        Decrypt("PrefFloatKeys", (key, text) => Prefs.Set(key, Strings.ToFloat(text)));
        Decrypt("PrefStringKeys", Prefs.Set);
        if (!Prefs.GetBool(AreFilesRead) && Directory.Exists(Folder))
        {
            ReadValues();
            ReadParcels();
            ReadNews();
            Prefs.Set(AreFilesRead, true);
        }
        RenameWelcomeParcel();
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
        try
        {
            using JsonDocument values = JsonDocument.Parse(ContentFolder.TextOf(bytes).Split("\nSHA256 ")[0]);
            foreach (JsonProperty value in values.RootElement.EnumerateObject())
                if (value.Value.ValueKind == JsonValueKind.Number)
                    Prefs.Set(value.Name, value.Value.GetInt32());
                else if (value.Value.ValueKind != JsonValueKind.Object)
                    Prefs.Set(value.Name, $"{value.Value}");
                else if (value.Value.TryGetProperty("long", out JsonElement whole))
                    Prefs.Set(value.Name, long.Parse($"{whole}"));
                else if (value.Value.TryGetProperty("float", out JsonElement number))
                    Prefs.Set(value.Name, Strings.ToFloat($"{number}"));
                else
                    Prefs.Set(value.Name, $"{value.Value.GetProperty("double")}");
            return true;
        }
        catch (Exception e) when (e is JsonException or FormatException or KeyNotFoundException)
        {
            return false;
        }
    });

    /// <summary>Parcels from the game itself.</summary>
    static void ReadParcels()
    {
        if (ReadEncrypted(Folder + "/InboxSystem/LocalDeveloperRelatedData.qn") is { } parcels)
            Prefs.Set(OwnParcels, parcels);
    }

    /// <summary>The only one was that for new players. It had a number in place of a name.</summary>
    static void RenameWelcomeParcel()
    {
        if (Prefs.GetText(OwnParcels) is not { Length: > 0 } parcels || Prefs.Has(Parcels.Welcome.Key))
            return;

        bool isOpened = Regex.Matches(parcels, """
            "rwd_id":(\d+)
            """).All(id => Prefs.GetText(id.Groups[1] + "_isCollected") == Parcel.Yes);
        Prefs.Set(Parcels.Welcome.Key, isOpened ? Parcel.Yes : "no");
    }

    /// <summary>News whose gifts are collected.</summary>
    static void ReadNews()
    {
        if (CacheFile.Read(Folder + "/NewsFeedData/LocalNewsFeedData.txt") is not { } cards)
            return;

        foreach (string card in ContentFolder.TextOf(cards).Split("\"feedId\":").Skip(1))
            if (card.Contains("\"canShow\":false"))
                Prefs.Set($"NewsCard_{card.Split(',')[0]}_1", true);
    }

    /// <summary>An encrypted file with JSON. If it is damaged, its backup is used.</summary>
    static string? ReadEncrypted(string path)
    {
        string? found = null;
        SafeFile.Read(path, bytes =>
        {
            found = CryptoUtil.DecryptData(ContentFolder.TextOf(bytes));
            return found is ['{' or '[', ..];
        });
        return found;
    }
}
