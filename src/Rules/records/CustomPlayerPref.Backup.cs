/*
 * Handles the stored preferences as a whole, with the three key lists in Store as the directory of
 * what exists. LoadAllGameData enciphers values that still lie under plain names, and a mark in
 * Prefs keeps that from running again. GetPlayerPrefJSON writes the listed values as one JSON
 * text; LoadPlayerPrefFromJSON takes such a text, deletes the listed values and sets those it
 * names. A value whose name is in no list is neither exported nor deleted.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Clankdown.Game;

/// <content>The whole store at once: taken in, taken out, deleted.</content>
public static partial class CustomPlayerPref
{
    const string MigratedKey = "EncryptApply";

    /// <summary>Enciphers, once, what an older version kept in the clear.</summary>
    public static void LoadAllGameData()
    {
        // HasKey looks for the enciphered name, so a hit shows that this store is enciphered
        // already and only lacks the mark.
        if (HasKey("DID"))
        {
            Prefs.Set(MigratedKey, 1);
            Prefs.Delete(NameOf("DID"));
        }
        if (!Prefs.Has(MigratedKey))
            EncryptAllPrefDataOnce();
    }

    public static void EncryptAllPrefDataOnce()
    {
        foreach (string key in Plain(Store.Ints))
            SetInt(key, Prefs.GetInt(key));
        foreach (string key in Plain(Store.Floats))
            SetFloat(key, Prefs.GetFloat(key));
        foreach (string key in Plain(Store.Texts))
            SetString(key, Prefs.GetText(key));
        // Plain entries go only after all three loops, because a key listed under two types has to
        // be readable for both.
        foreach (KeyList list in Lists)
            foreach (string key in Plain(list))
                Prefs.Delete(key);
        // Set last, so that a run broken off earlier is repeated for the names that are still
        // plain.
        Prefs.Set(MigratedKey, 1);
    }

    public static void DeleteAllGameData()
    {
        foreach (KeyList list in Lists)
        {
            foreach (string key in list.Names)
                Prefs.Delete(NameOf(key));
            // Clear empties the very list that the loop above walks, so it has to follow it.
            list.Clear();
        }
    }

    public static string GetPlayerPrefJSON(string gameId, string facebookId, int progressionLevel)
    {
        string[] head =
        [
            $"\"GameId\":{Json(gameId)}",
            $"\"FacebookId\":{Json(facebookId)}",
            $"\"DeviceName\":{Json(Environment.MachineName)}",
            $"\"ProgressionLevel\":{progressionLevel}",
            $"\"AppMajorVersion\":{Utility.GetAPKVersion().Split('.')[0]}",
            $"\"int\":{Entries(Store.Ints, key => Json(GetInt(key)))}",
        ];
        string floats = Entries(Store.Floats, key => Json(GetFloat(key))), texts = Entries(Store.Texts, key => Json(GetString(key)));
        return $"{{{string.Join(", ", head)},\"float\":{floats},\"string\":{texts}}}";          // no blanks here: the format of old backups
    }

    /// <summary>Replaces everything, or nothing when the text cannot be read.</summary>
    public static bool LoadPlayerPrefFromJSON(string json)
    {
        List<Action> entries = [];
        try
        {
            JsonNode all = JsonNode.Parse(json)!;
            Take(all["int"], (key, value) => SetInt(key, value.GetValue<int>()));
            Take(all["float"], (key, value) => SetFloat(key, value.GetValue<float>()));
            Take(all["string"], (key, value) => SetString(key, value.GetValue<string>()));
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException or NullReferenceException)
        {
            Log.Error($"The saved preferences cannot be read: {e.Message}");
            return false;
        }

        using IDisposable one = Prefs.Together();
        // Also removes keys that the text lacks, which the setters alone would leave behind.
        DeleteAllGameData();
        entries.ForEach(set => set());
        // The setters have raised the count with each write, but loaded values are not to count as
        // changes.
        ChangeCount = 0;
        return true;

        void Take(JsonNode? list, Action<string, JsonNode> set)
        {
            // A section that is missing or no array counts as empty, while an entry without a Key
            // throws and makes the load return false.
            foreach (JsonNode? entry in list as JsonArray ?? [])
                if (entry != null)
                {
                    (string key, JsonNode value) = (entry["Key"]!.GetValue<string>(), entry["Value"]!);
                    entries.Add(() => set(key, value));
                }
        }
    }

    static KeyList[] Lists => [Store.Ints, Store.Floats, Store.Texts];

    /// <summary>
    /// Lists hold plain names, so one found directly in Prefs has a value not yet enciphered.
    /// </summary>
    static string[] Plain(KeyList list) => [.. list.Names.Where(Prefs.Has)];

    /// <summary>
    /// The value function returns finished JSON: 5 stays bare, a text brings its own quotes.
    /// </summary>
    static string Entries(KeyList list, Func<string, string> value) =>
        $"[{string.Join(",", list.Names.Select(key => $"{{\"Key\":{Json(key)}, \"Value\":{value(key)}}}"))}]";

    static string Json<T>(T value) => JsonSerializer.Serialize(value);
}
