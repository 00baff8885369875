/*
 * Adds members to CustomPlayerPref that treat its three key lists as one. The export writes them
 * as JSON arrays of Key and Value beside some details of the game and device; the import reads
 * only the arrays, through Backup and Entry, whose property names have to match the exported text.
 */
namespace Clankdown.Compatibility;

/// <summary>Exports, imports and deletes all values of an older store at once.</summary>
public static class StoreBackup
{
    extension(CustomPlayerPref)
    {
        // nothing is encrypted any more
        public static void LoadAllGameData() { }
        public static void EncryptAllPrefDataOnce() { }

        public static void DeleteAllGameData() => Array.ForEach([CustomPlayerPref.Ints, CustomPlayerPref.Floats, CustomPlayerPref.Texts], list => list.Delete());

        public static string GetPlayerPrefJSON(string gameId, string facebookId, int progressionLevel) =>
            $"{{\"GameId\":{Json(gameId)}, \"FacebookId\":{Json(facebookId)}, \"DeviceName\":{Json(Environment.MachineName)}, "
                + $"\"ProgressionLevel\":{progressionLevel}, \"AppMajorVersion\":{Utility.GetAPKVersion().Split('.')[0]}, "
                + $"\"int\":{Entries(CustomPlayerPref.Ints, key => CustomPlayerPref.GetInt(key))},\"float\":{Entries(CustomPlayerPref.Floats, key => CustomPlayerPref.GetFloat(key))},"
                + $"\"string\":{Entries(CustomPlayerPref.Texts, key => CustomPlayerPref.GetString(key))}}}";

        /// <summary>Replaces everything, or nothing when the text cannot be read.</summary>
        public static bool LoadPlayerPrefFromJSON(string json)
        {
            // All three lists must be present, though they may be empty. This is checked before
            // anything is deleted.
            if (QNJsonHelper.Deserialize<Backup>(json) is not { @int: { } ints, @float: { } floats, @string: { } texts })
            {
                Log.Error("The saved preferences cannot be read");
                return false;
            }

            // Deleting first also removes values that the backup lacks.
            CustomPlayerPref.DeleteAllGameData();
            ints.ForEach(entry => CustomPlayerPref.SetInt(entry.Key, entry.Value));
            floats.ForEach(entry => CustomPlayerPref.SetFloat(entry.Key, entry.Value));
            texts.ForEach(entry => CustomPlayerPref.SetString(entry.Key, entry.Value));
            // Comes last, so that the count is 0 whatever the entries above did to it.
            CustomPlayerPref.ChangeCount = 0;
            return true;
        }
    }

    static string Entries<T>(KeyList list, Func<string, T> value) =>
        $"[{string.Join(",", list.Keys.Select(key => $"{{\"Key\":{Json(key)}, \"Value\":{Json(value(key))}}}"))}]";

    /// <summary>
    /// Quotes and escapes texts, turns null into a bare null, and writes 0.5 with a point under
    /// every system language.
    /// </summary>
    static string Json<T>(T value) => JsonSerializer.Serialize(value);

    sealed record Backup(List<Entry<int>>? @int, List<Entry<float>>? @float, List<Entry<string>>? @string);

    sealed record Entry<T>(string Key, T Value);
}
