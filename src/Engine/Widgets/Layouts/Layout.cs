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

    /// <summary>Reads those of these paths that are layouts on a worker thread, so that they are ready when they are built.</summary>
    internal static Task Prepare(IEnumerable<string> paths)
    {
        ContentFolder folder = ContentFolder.Shipped;
        return Task.Run(() =>
        {
            foreach (string path in paths)
                if (folder.File(path, ending => ending == ".xml") is { } file)
                    Read(folder, file);
        });
    }

    internal static LayoutFile Load(string path) => Content.Load<LayoutFile>(path) ?? throw new FormatException($"there is no layout \"{path}\"");

    /// <summary>Layouts never change, so they are read once for all games.</summary>
    internal static LayoutFile Read(ContentFolder folder, string file) => folder.Once(file, () => new LayoutFile(Content.Xml(folder.Read(file)!).Root!));
}
