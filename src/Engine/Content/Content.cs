using System.Xml;
using System.Xml.Linq;

namespace Clankdown.Engine;

/// <summary>The assets that the game reads: found by path, loaded when first asked for (lazy loading) by the reader for their kind, and cached for the whole scene.</summary>
public static class Content
{
    sealed class Cache
    {
        public readonly Dictionary<(Type, string Ending), Func<string, string, object>> Readers = [];
        public readonly Dictionary<(ContentFolder, Type, string Path), object?> Loaded = [];

        public Cache()
        {
            Readers[(typeof(byte[]), AnyEnding)] = (_, file) => Folder.Read(file)!;
            Readers[(typeof(string), AnyEnding)] = (_, file) => Folder.Text(file)!;
            Readers[(typeof(DataFile), AnyEnding)] = (_, file) => new DataFile("content/" + file, Folder.Text(file)!, mistake => Log.Error(mistake.Message));
            Readers[(typeof(SceneFile), ".xml")] = (_, file) => new SceneFile(file, Xml(Folder.Read(file)!));
            Readers[(typeof(Layout), ".xml")] = (_, file) => Layout.Read(file);
            Readers[(typeof(Action<Node>), ".xml")] = (path, _) => (Action<Node>)(node => new LayoutBuilder(node).Build(path));
            Readers[(typeof(TextTable), ".csv")] = (_, file) => Folder.Once(file, () => new TextTable(Folder.Table(file)));
        }
    }

    internal const string Screens = "screens/", ScreenParts = Screens + "parts/";

    const string AnyEnding = "*";

    static Cache All => App.State<Cache>();
    static ContentFolder Folder => ContentFolder.Shipped;

    /// <summary>Registers the reader for a kind of asset in files with this ending. It gets the path that was asked for, and the file behind it.</summary>
    public static void Reads<T>(string ending, Func<string, string, T> reader) where T : class => All.Readers[(typeof(T), ending)] = reader;

    /// <summary>The asset at a path, the same object until the scene changes. Null, with a line in the log, if it is missing or cannot be read.</summary>
    public static T? Load<T>(string path) where T : class
    {
        if (!All.Loaded.TryGetValue((Folder, typeof(T), path), out object? loaded))
            All.Loaded[(Folder, typeof(T), path)] = loaded = Read(typeof(T), path);
        return (T?)loaded;
    }

    /// <summary>Whether an asset of this kind exists.</summary>
    public static bool Has<T>(string path) where T : class => Folder.File(path, ending => ReaderOf(typeof(T), ending) != null) != null;

    /// <summary>The file behind a path, as people know it ("robots/ronin.txt"), or null.</summary>
    public static string? File(string path) => Folder.File(path, _ => true);

    /// <summary>Instantiates the template at this path as a new node, named after the path.</summary>
    public static Node? Make(string path, Node? parent = null)
    {
        if (Load<Action<Node>>(path) is not { } build)
            return null;

        Node made = new(path[(path.LastIndexOf('/') + 1)..], parent) { Source = File(path) };
        try
        {
            App.Current.Creation.Build(() => build(made));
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

    /// <summary>Clears the cache, so that the next scene gets every asset as it was written.</summary>
    internal static void Forget() => All.Loaded.Clear();

    static object? Read(Type kind, string path)
    {
        string? file = Folder.File(path, ending => ReaderOf(kind, ending) != null);
        if (file == null)
        {
            Log.Warning($"content/ has no {Name(kind)} \"{path}\"");
            return null;
        }
        try
        {
            return ReaderOf(kind, Path.GetExtension(file))!(path, file);
        }
        catch (Exception e)
        {
            Log.Error(Mistake(file, e));
            return null;
        }
    }

    static Func<string, string, object>? ReaderOf(Type kind, string ending) =>
        All.Readers.GetValueOrDefault((kind, ending)) ?? All.Readers.GetValueOrDefault((kind, AnyEnding));

    static string Mistake(string? file, Exception e) => e switch
    {
        ContentError recipe => recipe.Message,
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
