namespace Clankdown.Engine;

/// <summary>An index of all files below a folder, made once. It ignores case.</summary>
sealed class FileList
{
    readonly Dictionary<string, string> _places = new(StringComparer.OrdinalIgnoreCase);         // on the disk
    readonly SortedSet<string> _names = new(StringComparer.Ordinal);
    readonly Dictionary<string, List<string>> _endings = new(StringComparer.OrdinalIgnoreCase);  // of all files of one name

    /// <param name="others">Paths of files that are not on the disk.</param>
    public FileList(string folder, IEnumerable<string> others)
    {
        IEnumerable<string> files = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'));
        foreach (string path in files.Union(others).Order(StringComparer.Ordinal))
        {
            string ending = Path.GetExtension(path);
            string name = path[..^ending.Length];
            _places.TryAdd(path, Path.Combine(folder, path));
            _names.Add(name);
            if (!_endings.TryGetValue(name, out List<string>? endings))
                _endings[name] = endings = [];
            endings.Add(ending);
        }
    }

    /// <summary>Without their endings, in ordinal order.</summary>
    public IEnumerable<string> Names => _names;

    public string? PlaceOf(string path) => _places.GetValueOrDefault(path);

    /// <summary>The file of this path, given with or without its ending: one of these endings, if the path has none.</summary>
    public string? Find(string path, Func<string, bool> reads)
    {
        if (_places.ContainsKey(path) && reads(Path.GetExtension(path)))
            return path;

        string? ending = _endings.GetValueOrDefault(path)?.Find(e => reads(e));
        return ending == null ? null : path + ending;
    }
}
