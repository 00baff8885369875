using System.Collections.Concurrent;
using System.Text;

namespace Clankdown.Engine;

/// <summary>An index of all files in a content folder. It rules out path traversal: nothing outside can be reached, whatever a path says.</summary>
public sealed class ContentFolder
{
    const string AliasFile = "aliases.txt";

    static readonly string[] Homes = ["content", "Resources/content"];      // the second one in a Mac's application

    static readonly Lazy<ContentFolder> Found = new(() => new(Nearest()));
    static readonly AsyncLocal<ContentFolder?> Substitute = new();

    readonly Lazy<FileList> _files;         // read when first asked for: the window opens meanwhile
    readonly Lazy<Aliases> _aliases;
    readonly ConcurrentDictionary<(Type, string), object> _made = [];       // by Once

    public ContentFolder(string place)
    {
        Place = Path.GetFullPath(place);
        _files = new(() => new(Place, Edits.Keys));
        _aliases = new(() => new(this, AliasFile));
    }

    /// <summary>The folder "content" beside the program, else the nearest one above it, unless a test replaces it.</summary>
    public static ContentFolder Shipped => Substitute.Value ?? Found.Value;

    public string Place { get; }

    /// <summary>Receives the first mistake in each file, and reading goes on with the next line. Without a receiver, mistakes are thrown.</summary>
    public Action<string>? Flaws { get; set; }

    /// <summary>Texts that replace files on the disk or join them, so that a change can be tried out without saving it.</summary>
    public IReadOnlyDictionary<string, string> Edits { get; init; } = new Dictionary<string, string>();

    /// <summary>Assets that are made of its files once for the whole process, on whichever thread asks first. They must never change.</summary>
    public T Once<T>(Func<T> make) where T : class => Once("", make);

    /// <inheritdoc cref="Once{T}(Func{T})"/>
    public T Once<T>(string name, Func<T> make) where T : class
    {
        object made = _made.GetOrAdd((typeof(Lazy<T>), name), static (_, make) => new Lazy<T>(make), make);
        return ((Lazy<T>)made).Value;
    }

    /// <summary>Until disposed, this folder replaces the shipped one for this thread and all tasks that it starts, but for no other game.</summary>
    public IDisposable StandIn()
    {
        ContentFolder? before = Substitute.Value;
        Substitute.Value = this;
        return new Restoring(before);
    }

    sealed class Restoring(ContentFolder? before) : IDisposable
    {
        public void Dispose() => Substitute.Value = before;
    }

    /// <summary>Passes a mistake to <see cref="Flaws"/>, or throws it if there is none. Only the first one in a file is reported: it may have caused the others.</summary>
    public void Report(ContentError mistake)
    {
        if (Flaws == null)
            throw mistake;

        if (_made.TryAdd((typeof(ContentError), mistake.File), mistake))
            Flaws(mistake.Message);
    }

    /// <summary>Reads a part of a text. If it has a mistake, that is reported and the part is left out.</summary>
    public void Try(Action read)
    {
        try
        {
            read();
        }
        catch (ContentError mistake)
        {
            Report(mistake);
        }
    }

    /// <summary>A table whose first line names its columns. Mistakes found in it are reported or thrown, too.</summary>
    public DataFile Table(string file)
    {
        string? text = Text(file);
        if (text == null)
            Report(new($"content/{file}", "the file is missing"));
        else if (string.IsNullOrWhiteSpace(text))
            Report(new($"content/{file}:1", "the file is empty"));
        return new($"content/{file}", text ?? "", mistake => (Flaws ?? throw mistake)(mistake.Message));
    }

    /// <summary>Reads a file line by line. A line with a mistake is reported and left out.</summary>
    public void ReadLines(string file, Action<TextLine> read, string remark = "#")
    {
        foreach (TextLine line in TextLine.Read(this, file, remark))
            Try(() => line.ReadBy(read));
    }

    /// <summary>The file behind a path, given with or without its ending: one of these endings, if the path has none.</summary>
    public string? File(string path, Func<string, bool> reads)
    {
        if (_files.Value.Find(path, reads) is { } file)
            return file;
        return _aliases.Value.Place(path) is { } place ? _files.Value.Find(place, reads) : null;
    }

    public bool Has(string file) => File(file, _ => true) == file;

    public byte[]? Read(string file)
    {
        if (Edits.TryGetValue(file, out string? edited))
            return Encoding.UTF8.GetBytes(edited);

        return _files.Value.PlaceOf(file) is { } place ? System.IO.File.ReadAllBytes(place) : null;
    }

    public string? Text(string file) => Read(file) is { } bytes ? TextOf(bytes) : null;

    /// <summary>Decodes a text, without the byte order mark that some editors write.</summary>
    public static string TextOf(byte[] bytes) => Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');

    /// <summary>All names below a folder, without endings, in ordinal order.</summary>
    public IReadOnlyList<string> List(string folder)
    {
        string start = folder.TrimEnd('/') + "/";
        string other = _aliases.Value.Place(start + "*") is { } place ? place[..^1] : start;
        return [.. _files.Value.Names.Where(name => IsIn(name, start) || IsIn(name, other))];

        static bool IsIn(string name, string folder) => name.StartsWith(folder, StringComparison.OrdinalIgnoreCase);
    }

    static string Nearest()
    {
        for (string? above = AppContext.BaseDirectory; above != null; above = Path.GetDirectoryName(above))
            foreach (string home in Homes)
            {
                string place = Path.Combine(above, home);
                if (System.IO.File.Exists(Path.Combine(place, AliasFile)))
                    return place;
            }
        throw new DirectoryNotFoundException($"The folder \"content\" is missing: it belongs beside the program ({AppContext.BaseDirectory}).");
    }
}
