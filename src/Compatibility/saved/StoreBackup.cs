using System.Text.Json;

namespace Clankdown.Compatibility;

/// <summary>The whole enciphered store at once: taken in, taken out, deleted. Nobody does that at present.</summary>
public static class StoreBackup
{
    extension(CustomPlayerPref)
    {
        /// <summary>Enciphers, once, what an older version kept in the clear.</summary>
        public static void LoadAllGameData()
        {
            if (!CustomPlayerPref.HasKey("DID") && !Prefs.Has("EncryptApply"))
                CustomPlayerPref.EncryptAllPrefDataOnce();
            Prefs.Delete(CustomPlayerPref.NameOf("DID"));
            Prefs.Set("EncryptApply", 1);
        }

        public static void EncryptAllPrefDataOnce()
        {
            var (ints, floats, texts) = CustomPlayerPref.Keys;
            string[] plain = [.. ints.Names.Concat(floats.Names).Concat(texts.Names).Where(Prefs.Has)];
            foreach (string key in plain.Intersect(ints.Names))
                CustomPlayerPref.SetInt(key, Prefs.GetInt(key));
            foreach (string key in plain.Intersect(floats.Names))
                CustomPlayerPref.SetFloat(key, Prefs.GetFloat(key));
            foreach (string key in plain.Intersect(texts.Names))
                CustomPlayerPref.SetString(key, Prefs.GetText(key));
            Array.ForEach(plain, Prefs.Delete);
        }

        public static void DeleteAllGameData()
        {
            var (ints, floats, texts) = CustomPlayerPref.Keys;
            foreach (CustomPlayerPref.KeyList list in (CustomPlayerPref.KeyList[])[ints, floats, texts])
            {
                foreach (string key in list.Names)
                    Prefs.Delete(CustomPlayerPref.NameOf(key));
                list.Clear();
            }
        }

        public static string GetPlayerPrefJSON(string gameId, string facebookId, int progressionLevel)
        {
            var (ints, floats, texts) = CustomPlayerPref.Keys;
            return $"{{\"GameId\":{Json(gameId)}, \"FacebookId\":{Json(facebookId)}, \"DeviceName\":{Json(Environment.MachineName)}, "
                + $"\"ProgressionLevel\":{progressionLevel}, \"AppMajorVersion\":{Utility.GetAPKVersion().Split('.')[0]}, "
                + $"\"int\":{Entries(ints, key => CustomPlayerPref.GetInt(key))},\"float\":{Entries(floats, key => CustomPlayerPref.GetFloat(key))},"
                + $"\"string\":{Entries(texts, key => CustomPlayerPref.GetString(key))}}}";
        }

        /// <summary>Replaces everything, or nothing when the text cannot be read.</summary>
        public static bool LoadPlayerPrefFromJSON(string json)
        {
            if (QNJsonHelper.Deserialize<Backup>(json) is not { @int: { } ints, @float: { } floats, @string: { } texts })
            {
                Log.Error("The saved preferences cannot be read");
                return false;
            }

            using IDisposable one = Prefs.Together();
            CustomPlayerPref.DeleteAllGameData();
            ints.ForEach(entry => CustomPlayerPref.SetInt(entry.Key, entry.Value));
            floats.ForEach(entry => CustomPlayerPref.SetFloat(entry.Key, entry.Value));
            texts.ForEach(entry => CustomPlayerPref.SetString(entry.Key, entry.Value));
            CustomPlayerPref.ChangeCount = 0;
            return true;
        }
    }

    static string Entries<T>(CustomPlayerPref.KeyList list, Func<string, T> value) =>
        $"[{string.Join(",", list.Names.Select(key => $"{{\"Key\":{Json(key)}, \"Value\":{Json(value(key))}}}"))}]";

    static string Json<T>(T value) => JsonSerializer.Serialize(value);

    sealed record Backup(List<Entry<int>>? @int, List<Entry<float>>? @float, List<Entry<string>>? @string);

    sealed record Entry<T>(string Key, T Value);
}
