namespace Clankdown.Online;

/// <summary>The game's facade for the live services: data files and variables (remote config).</summary>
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

    /// <summary>A variable set by the services (remote config); null if they did not set it, or have not been asked yet.</summary>
    public static string? GetVariableValue(string name) => GameVariableAPI.GetVariableValue(name);

    /// <summary>Whether a game variable is switched on (a feature flag); false if it is missing.</summary>
    public static bool IsOn(string name) => GetVariableValue(name)?.Trim().Equals("Y", StringComparison.OrdinalIgnoreCase) == true;

    /// <summary>The text of a data file: the downloaded copy if there is one, else the shipped one; null if there is neither.</summary>
    public static string? GetFileData(string fileName, bool isLocalFileEncrypted = false) => GameVariableAPI.GetFileData(fileName, isLocalFileEncrypted);

    /// <summary>A text that ships with the game, by its path without an ending.</summary>
    public static string? GetPackagedText(string path) => Util.ReadFileFromResourceFolder("data/" + path);
}
