using System.Xml;
using System.Xml.Linq;

namespace Clankdown.Engine;

/// <summary>The assets that the game reads: found by path, loaded when first asked for (lazy loading) by the reader for their kind, and cached for the whole scene.</summary>
public static class Content
{
    /// <param name="Read">Loads the asset at a path. It opens the file only if it has to.</param>
    sealed record Reader(Func<string, Func<byte[]>, object> Read, bool Shared);

    sealed class Cache
    {
        public ContentFolder Folder = ContentFolder.Shipped;
        public readonly Dictionary<(Type, string Ending), Reader> Readers = [];
        public readonly Dictionary<(Type, string Path), object?> Loaded = [];

        public Cache()
        {
            Readers[(typeof(byte[]), AnyEnding)] = new((_, open) => open(), false);
            Readers[(typeof(string), AnyEnding)] = new((_, open) => ContentFolder.TextOf(open()), false);
            Readers[(typeof(DataFile), AnyEnding)] = new((path, open) => new DataFile("content/" + File(path), ContentFolder.TextOf(open()), Log.Error), false);
            Readers[(typeof(XDocument), AnyEnding)] = new((_, open) => Xml(open()), false);
            Readers[(typeof(SceneFile), ".xml")] = new((path, open) => new SceneFile(File(path)!, Xml(open())), false);
        }
    }

    internal const string Screens = "screens/", ScreenParts = Screens + "parts/";

    const string AnyEnding = "*";

    static Cache All => App.State<Cache>();

    /// <summary>The folder that this game reads: the shipped one, unless a test sets another.</summary>
    public static ContentFolder Folder
    {
        get => All.Folder;
        set
        {
            All.Folder = value;
            Forget();
        }
    }

    /// <summary>
    /// Registers the reader for a kind of asset and the file endings that it understands. It gets the path that was asked for.
    /// Shared assets never change and are read once for all games, so their reader must not touch the running one.
    /// </summary>
    public static void Reads<T>(string ending, Func<string, byte[], T> reader, bool shared = false) where T : class =>
        All.Readers[(typeof(T), ending)] = new((path, open) => reader(path, open()), shared);

    /// <summary>Registers a reader that only needs the path, because the asset is built from other files, or from several.</summary>
    public static void Reads<T>(string ending, Func<string, T> reader) where T : class =>
        All.Readers[(typeof(T), ending)] = new((path, _) => reader(path), false);

    /// <summary>The asset at a path, the same object until the scene changes. Null, with a line in the log, if it is missing or cannot be read.</summary>
    public static T? Load<T>(string path) where T : class
    {
        if (!All.Loaded.TryGetValue((typeof(T), path), out object? loaded))
            All.Loaded[(typeof(T), path)] = loaded = Read(typeof(T), path);
        return (T?)loaded;
    }

    /// <summary>Whether an asset of this kind exists.</summary>
    public static bool Has<T>(string path) where T : class => All.Folder.File(path, ending => ReaderOf(typeof(T), ending) != null) != null;

    /// <summary>The file behind a path, as people know it ("robots/ronin.txt"), or null.</summary>
    public static string? File(string path) => All.Folder.File(path, _ => true);

    /// <summary>All paths below a folder, without endings, in order.</summary>
    public static IReadOnlyList<string> List(string folder) => All.Folder.List(folder);

    /// <summary>Instantiates the template at this path as a new node, named after the path.</summary>
    public static Node? Make(string path, Node? parent = null)
    {
        if (Load<Action<Node>>(path) is not { } build)
            return null;

        Node made = new(path[(path.LastIndexOf('/') + 1)..], parent) { Source = File(path) };
        try
        {
            App.Current.Births.Build(() => build(made));
            return made;
        }
        catch (Exception e)
        {
            Log.Error(Mistake(File(path), e));
            made.Destroy();
            return null;
        }
    }

    /// <summary>The same for a part that its screen needs: throws if it cannot be made.</summary>
    public static Node MakePart(string path, Node? parent = null) => Make(path, parent) ?? throw new KeyNotFoundException($"{path} cannot be made");

    /// <summary>Preloads the shared assets at these paths on a worker thread.</summary>
    internal static Task Prepare(IEnumerable<string> paths)
    {
        ContentFolder folder = All.Folder;
        List<(Type Kind, string Path, string File, Reader Reader)> work = [];
        foreach (string path in paths)
            foreach (var ((kind, ending), reader) in All.Readers)
                if (reader.Shared && folder.File(path, e => e == ending) is { } file)
                    work.Add((kind, path, file, reader));
        return Task.Run(() =>
        {
            foreach (var (kind, path, file, reader) in work)
                folder.Shared.GetOrAdd((kind, path), _ => reader.Read(path, () => folder.Read(file)!));
        });
    }

    /// <summary>Clears the cache, so that the next scene gets every asset as it was written.</summary>
    internal static void Forget() => All.Loaded.Clear();

    static object? Read(Type kind, string path)
    {
        ContentFolder folder = All.Folder;
        string? file = folder.File(path, ending => ReaderOf(kind, ending) != null);
        if (file == null)
        {
            Log.Warning($"content/ has no {Name(kind)} \"{path}\"");
            return null;
        }
        Reader reader = ReaderOf(kind, Path.GetExtension(file))!;
        try
        {
            return reader.Shared ? folder.Shared.GetOrAdd((kind, path), _ => Load()) : Load();
        }
        catch (Exception e)
        {
            Log.Error(Mistake(file, e));
            return null;
        }

        object Load() => reader.Read(path, () => folder.Read(file)!);
    }

    static Reader? ReaderOf(Type kind, string ending) =>
        All.Readers.GetValueOrDefault((kind, ending)) ?? All.Readers.GetValueOrDefault((kind, AnyEnding));

    static string Mistake(string? file, Exception e) => e switch
    {
        RecipeError recipe => recipe.Message,
        XmlException { LineNumber: > 0 } xml => $"content/{file}:{xml.LineNumber}: {xml.Message}",
        _ => $"content/{file}: {e.Message}",
    };

    static string Name(Type kind) => kind == typeof(Action<Node>) ? "template" : kind.Name;

    /// <summary>Reads XML without entities, which could name the player's own files or never end.</summary>
    internal static XDocument Xml(byte[] bytes)
    {
        using XmlReader reader = XmlReader.Create(new MemoryStream(bytes), new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null });
        return XDocument.Load(reader, LoadOptions.SetLineInfo);
    }
}
