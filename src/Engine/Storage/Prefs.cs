namespace Clankdown.Engine;

public sealed class Prefs
{
    readonly Dictionary<string, object> _values = [];
    static Prefs S => App.State<Prefs>();
    public int Writes;
    int _held;
    public static int GetInt(string key, int fallback = 0) => S._values.GetValueOrDefault(key) is int v ? v : fallback;
    public static float GetFloat(string key, float fallback = 0) => S._values.GetValueOrDefault(key) is float v ? v : fallback;
    public static string GetText(string key, string fallback = "") => S._values.GetValueOrDefault(key) is string v ? v : fallback;
    public static void Set(string key, int value) => Put(key, value);
    public static void Set(string key, float value) => Put(key, value);
    public static void Set(string key, string value) => Put(key, value);
    public static void Set(string key, long value) => Put(key, value);
    public static long GetLong(string key, long fallback = 0) => S._values.GetValueOrDefault(key) is long v ? v : fallback;
    public static void DeleteAll() { S._values.Clear(); S.Write(); }
    public static bool Has(string key) => S._values.ContainsKey(key);
    public static void Delete(string key) { S._values.Remove(key); S.Write(); }
    public static IDisposable Together() { S._held++; return new Hold(S); }
    sealed class Hold(Prefs s) : IDisposable { public void Dispose() { s._held--; s.Write(); } }
    static void Put(string key, object value) { S._values[key] = value; S.Write(); }
    void Write() { if (_held == 0) Writes++; }
    public static int Count => S.Writes;
}
