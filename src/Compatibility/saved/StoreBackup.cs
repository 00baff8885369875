using System.Text.Json;
using System.Text.Json.Nodes;

namespace Clankdown.Compatibility;

/// <summary>The whole enciphered store at once: taken in, taken out, deleted. Nobody does that at present.</summary>
public static class StoreBackup
{
    const string MigratedKey = "EncryptApply";

    extension(CustomPlayerPref)
    {
        /// <summary>Enciphers, once, what an older version kept in the clear.</summary>
        public static void LoadAllGameData()
        {
            if (CustomPlayerPref.HasKey("DID"))
            {
                Prefs.Set(MigratedKey, 1);
                Prefs.Delete(CustomPlayerPref.NameOf("DID"));
            }
            if (!Prefs.Has(MigratedKey))
                CustomPlayerPref.EncryptAllPrefDataOnce();
        }

        public static void EncryptAllPrefDataOnce()
        {
            (CustomPlayerPref.KeyList ints, CustomPlayerPref.KeyList floats, CustomPlayerPref.KeyList texts) = CustomPlayerPref.Keys;
            foreach (string key in Plain(ints))
                CustomPlayerPref.SetInt(key, Prefs.GetInt(key));
            foreach (string key in Plain(floats))
                CustomPlayerPref.SetFloat(key, Prefs.GetFloat(key));
            foreach (string key in Plain(texts))
                CustomPlayerPref.SetString(key, Prefs.GetText(key));
            foreach (CustomPlayerPref.KeyList list in Lists)
                foreach (string key in Plain(list))
                    Prefs.Delete(key);
            Prefs.Set(MigratedKey, 1);
        }

        public static void DeleteAllGameData()
        {
            foreach (CustomPlayerPref.KeyList list in Lists)
            {
                foreach (string key in list.Names)
                    Prefs.Delete(CustomPlayerPref.NameOf(key));
                list.Clear();
            }
        }

        public static string GetPlayerPrefJSON(string gameId, string facebookId, int progressionLevel)
        {
            (CustomPlayerPref.KeyList ints, CustomPlayerPref.KeyList floats, CustomPlayerPref.KeyList texts) = CustomPlayerPref.Keys;
            string[] head =
            [
                $"\"GameId\":{Json(gameId)}",
                $"\"FacebookId\":{Json(facebookId)}",
                $"\"DeviceName\":{Json(Environment.MachineName)}",
                $"\"ProgressionLevel\":{progressionLevel}",
                $"\"AppMajorVersion\":{Utility.GetAPKVersion().Split('.')[0]}",
                $"\"int\":{Entries(ints, key => Json(CustomPlayerPref.GetInt(key)))}",
            ];
            string rest = $"\"float\":{Entries(floats, key => Json(CustomPlayerPref.GetFloat(key)))},\"string\":{Entries(texts, key => Json(CustomPlayerPref.GetString(key)))}";
            return $"{{{string.Join(", ", head)},{rest}}}";          // no blanks in the rest: the format of old backups
        }

        /// <summary>Replaces everything, or nothing when the text cannot be read.</summary>
        public static bool LoadPlayerPrefFromJSON(string json)
        {
            List<Action> entries = [];
            try
            {
                JsonNode all = JsonNode.Parse(json)!;
                Take(all["int"], (key, value) => CustomPlayerPref.SetInt(key, value.GetValue<int>()));
                Take(all["float"], (key, value) => CustomPlayerPref.SetFloat(key, value.GetValue<float>()));
                Take(all["string"], (key, value) => CustomPlayerPref.SetString(key, value.GetValue<string>()));
            }
            catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException or NullReferenceException)
            {
                Log.Error($"The saved preferences cannot be read: {e.Message}");
                return false;
            }

            using IDisposable one = Prefs.Together();
            CustomPlayerPref.DeleteAllGameData();
            entries.ForEach(set => set());
            CustomPlayerPref.ChangeCount = 0;
            return true;

            void Take(JsonNode? list, Action<string, JsonNode> set)
            {
                foreach (JsonNode? entry in list as JsonArray ?? [])
                    if (entry != null)
                    {
                        (string key, JsonNode value) = (entry["Key"]!.GetValue<string>(), entry["Value"]!);
                        entries.Add(() => set(key, value));
                    }
            }
        }
    }

    static CustomPlayerPref.KeyList[] Lists => CustomPlayerPref.Keys is var (ints, floats, texts) ? [ints, floats, texts] : [];
    static string[] Plain(CustomPlayerPref.KeyList list) => [.. list.Names.Where(Prefs.Has)];
    static string Entries(CustomPlayerPref.KeyList list, Func<string, string> value) =>
        $"[{string.Join(",", list.Names.Select(key => $"{{\"Key\":{Json(key)}, \"Value\":{value(key)}}}"))}]";
    static string Json<T>(T value) => JsonSerializer.Serialize(value);
}
