namespace Clankdown.Game;

/// <summary>Where the game gets its data files and the variables of the live services.</summary>
public static partial class PluginsManager
{
    /// <summary>The text of a data file; null when there is none.</summary>
    public static string? GetFileData(string name, bool isLocalFileEncrypted = false) => name.Contains('.') ? Read(name) : null;

    /// <summary>A text that ships with the game, by its path without an ending.</summary>
    public static string? GetPackagedText(string path) => Read(path + ".txt");

    /// <summary>Null when the services have not set it.</summary>
    public static string? GetVariableValue(string name) => null;

    static string? Read(string name)
    {
        string root = Path.Combine(ContentFolder, "data");
        string path = Path.GetFullPath(Path.Combine(root, name));
        return path.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal) && File.Exists(path) ? File.ReadAllText(path).Trim() : null;
    }

    static string ContentFolder => App.State<Place>().Content;

    sealed class Place
    {
        public readonly string Content = Find();

        static string Find()
        {
            for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
                if (Directory.Exists(Path.Combine(folder.FullName, "content")))
                    return Path.Combine(folder.FullName, "content");
            return AppContext.BaseDirectory;
        }
    }
}
