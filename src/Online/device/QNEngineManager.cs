namespace Clankdown.Online;

/// <summary>Where the live services' side of the game keeps its files and runs its coroutines.</summary>
public static class QNEngineManager
{
    const string FolderName = "/zembratoli";
    const string HostName = "QNPluginManager";

    public static string GetQNPluginsDataFolderPath() => GetStoragePathForPluginData() + FolderName;

    /// <summary>The storage folder, with "/" as separator on every system.</summary>
    public static string GetStoragePathForPluginData() => App.Current.Host.Folder.Replace(Path.DirectorySeparatorChar, '/');

    /// <summary>Requests and downloads continue through all changes of scene.</summary>
    public static Routine StartRoutine(IEnumerable<Wait> steps) => Component.One<RoutineHost>(HostName, survives: true).Start(steps);
}
