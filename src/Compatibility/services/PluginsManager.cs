namespace Clankdown.Compatibility;

/// <summary>The facade for a server's data files and variables.</summary>
public abstract partial class PluginsManager : Component
{
    internal sealed class Data
    {
        public PluginsManager? Instance;
        public bool IsBuildVersionChanged;
        public Action? BuildVersionChanged;
    }

    internal static Data All => App.State<Data>();

    /// <summary>Null before the start.</summary>
    public static PluginsManager? instance => All.Instance is { Alive: true } manager ? manager : null;

    /// <summary>Raised at the start if the game's version has changed since the last launch.</summary>
    public static ref Action? onBuildVersionChanged => ref All.BuildVersionChanged;

    public static string? GetVariableValue(string name) => GameVariables.Get(name);

    /// <summary>The text of a data file: the downloaded copy if there is one, else the shipped one; null if there is neither.</summary>
    public static string? GetFileData(string fileName, bool isLocalFileEncrypted = false) => GameVariableAPI.GetFileData(fileName, isLocalFileEncrypted);

    /// <summary>A text that ships with the game, by its path without an ending.</summary>
    public static string? GetPackagedText(string path) => Util.ReadFileFromResourceFolder("data/" + path);
}
