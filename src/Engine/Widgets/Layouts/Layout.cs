namespace Clankdown.Engine;

/// <summary>Screen layouts as files. <see cref="LayoutBuilder"/> explains how they are written.</summary>
public static class Layout
{
    sealed class Options
    {
        public bool ShowsSamples;
    }

    /// <summary>Whether screens show the sample values in their files instead of what the game would put there.</summary>
    public static bool ShowsSamples
    {
        get => App.State<Options>().ShowsSamples;
        set => App.State<Options>().ShowsSamples = value;
    }

    /// <summary>Registers the readers for everything that screens are made of.</summary>
    public static void Register()
    {
        Content.Reads<LayoutFile>(".xml", (_, bytes) => new(Content.Xml(bytes).Root!), shared: true);
        Content.Reads<Action<Node>>(".xml", path => node => new LayoutBuilder(node).Build(path));
        Content.Reads<Theme>(".theme", path => Shared(path, static (content, path) => new Theme(content, $"{path}.theme")));
        Content.Reads<Typeface>(".typeface", path => Shared(path, static (content, path) => new Typeface(content, $"{path}.typeface")));
        Content.Reads<TextTable>(".csv", (path, bytes) => new TextTable(new DataFile($"content/{path}.csv", Text(bytes))), shared: true);
    }

    internal static LayoutFile Load(string path) => Content.Load<LayoutFile>(path) ?? throw new FormatException($"there is no layout \"{path}\"");

    /// <summary>Read once for all games.</summary>
    static T Shared<T>(string path, Func<ContentFolder, string, T> read) where T : class
    {
        ContentFolder content = Content.Folder;
        return content.Once(path, () => read(content, path));
    }

    static string Text(byte[] bytes) => ContentFolder.TextOf(bytes).Replace("\r", "");
}
