namespace Clankdown.Engine;

/// <summary>Screens as files: how they are read is written at the head of <see cref="LayoutBuilder"/>.</summary>
public static class Layout
{
    sealed class Options
    {
        public bool ShowsSamples;
    }

    /// <summary>Whether screens are filled with the sample values that stand in their files, in place of what the game would put there.</summary>
    public static bool ShowsSamples
    {
        get => Stage.State<Options>().ShowsSamples;
        set => Stage.State<Options>().ShowsSamples = value;
    }

    /// <summary>Names the readers of everything that screens are made of.</summary>
    public static void Register()
    {
        Content.Reads<LayoutFile>(".xml", (_, bytes) => new(Content.Xml(bytes).Root!), shared: true);
        Content.Reads<Action<Node>>(".xml", path => node => new LayoutBuilder(node).Build(path));
        Content.Reads<Theme>(".theme", (path, bytes) => new Theme(Lines($"{path}.theme", bytes)), shared: true);
        Content.Reads<Typeface>(".typeface", (path, bytes) => new Typeface(Lines($"{path}.typeface", bytes)), shared: true);
        Content.Reads<TextTable>(".csv", (path, bytes) => new TextTable(new DataFile($"content/{path}.csv", Text(bytes))), shared: true);
    }

    internal static LayoutFile Load(string path) => Content.Load<LayoutFile>(path) ?? throw new FormatException($"there is no layout \"{path}\"");

    static IEnumerable<TextLine> Lines(string file, byte[] bytes) => TextLine.Read(file, Text(bytes), remark: "//");

    static string Text(byte[] bytes) => ContentFolder.TextOf(bytes).Replace("\r", "");
}
