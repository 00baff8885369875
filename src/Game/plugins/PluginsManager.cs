namespace Clankdown.Game;

/// <summary>Where the game gets its data files and the variables of the live services.</summary>
public static partial class PluginsManager
{
    const string Folder = "data/";

    /// <summary>The text of a data file; null when there is none.</summary>
    public static string? GetFileData(string name, bool isLocalFileEncrypted = false) => name.Contains('.') ? Read(name) : null;

    /// <summary>A text that ships with the game, by its path without an ending.</summary>
    public static string? GetPackagedText(string path) => Read(path);

    /// <summary>Null when the services have not set it.</summary>
    public static string? GetVariableValue(string name) => null;

    static string? Read(string name) => Content.Has<string>(Folder + name) ? Content.Load<string>(Folder + name)?.Trim() : null;
}
