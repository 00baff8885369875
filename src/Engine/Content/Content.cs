namespace Clankdown.Engine;

public static class Content
{
    sealed class Store { public int Generation; public Dictionary<string, object?> Loaded = []; public Dictionary<string, (string Ending, byte[] Bytes)> Files = []; public Dictionary<(Type, string), Func<string, byte[], object>> Readers = []; }
    static Store S => App.State<Store>();
    public static void Put(string path, string ending, byte[] bytes) => S.Files[path] = (ending, bytes);          // proof: in place of the folder
    public static void Reads<T>(string ending, Func<string, byte[], T> reader) where T : class => S.Readers[(typeof(T), ending)] = reader;
    public static T? Load<T>(string path) where T : class
    {
        if (S.Generation != App.Current.Generation) { S.Loaded.Clear(); S.Generation = App.Current.Generation; }
        if (S.Loaded.TryGetValue(path, out object? had)) return had as T;
        if (!S.Files.TryGetValue(path, out var file) || !S.Readers.TryGetValue((typeof(T), file.Ending), out var reader)) { Log.Warning($"no {typeof(T).Name} at {path}"); return null; }
        return (T)(S.Loaded[path] = reader(path, file.Bytes));
    }
    /// <summary>A template is whatever builds itself below a node: a layout, a robot's recipe.</summary>
    public static Node? Make(string path, Node? parent = null)
    {
        if (Load<Action<Node>>(path) is not { } build) return null;
        Node? made = null;
        App.Current.Build(() => build(made = new Node(path[(path.LastIndexOf('/') + 1)..], parent)));
        return made;
    }
    public static IReadOnlyList<string> List(string folder) => [.. S.Files.Keys.Where(k => k.StartsWith(folder + "/")).Order(StringComparer.Ordinal)];
}
