namespace Clankdown.Engine;

public static class Sounds
{
    internal sealed class Table { public Dictionary<(string, string), (string Path, float Volume)> All = []; public List<Voice> Voices = []; public Dictionary<string, Bus> Buses = []; public Func<string, float> Length = _ => 1; }
    static Table S => App.State<Table>();
    public static IReadOnlyList<Voice> Voices => S.Voices;
    public static void Add(string group, string name, string path, float volume = 1) => S.All[(group, name)] = (path, volume);
    public static void Play(string group, string name) { Clean(); if (S.All.TryGetValue((group, name), out var v)) S.Voices.Add(new(group, v.Path, v.Volume, Clock.Real.Now, S.Length(v.Path))); }
    public static void Stop(string group) => S.Voices.RemoveAll(v => v.Group == group);
    public static bool IsPlaying(string group) { Clean(); return S.Voices.Exists(v => v.Group == group); }
    public static Music Music => App.State<Music>();
    public static Bus Bus(string name) { if (!S.Buses.TryGetValue(name, out Bus? b)) S.Buses[name] = b = new(); return b; }
    static void Clean() => S.Voices.RemoveAll(v => Clock.Real.Since(v.Began) >= v.Length);
}
