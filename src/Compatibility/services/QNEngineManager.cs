namespace Clankdown.Compatibility;

/// <summary>The folder and the coroutines of everything that talks to the live services.</summary>
public static class QNEngineManager
{
    const string HostName = "QNPluginManager";

    public static string GetQNPluginsDataFolderPath() => Util.DataFolder;

    /// <summary>The storage folder, with "/" as separator on every system.</summary>
    public static string GetStoragePathForPluginData() => App.Current.Host.Folder.Replace(Path.DirectorySeparatorChar, '/');

    /// <summary>Starts a coroutine that continues when the scene changes.</summary>
    public static Routine StartRoutine(IEnumerable<Wait> steps) => Component.One<RoutineHost>(HostName, survives: true).Start(steps);
}
