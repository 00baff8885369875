namespace Clankdown.Compatibility;

/// <summary>Helpers that packages of data once needed. Their preferences and text forms are those of <see cref="Utility"/>.</summary>
public static class ABUtility
{
    public static bool isInternetAvailable => Util.IsNetworkAvailable;
    public static bool isNetworkAvailable => Util.IsNetworkAvailable;
    public static bool isWifiInternetAvailable => Util.IsNetworkAvailable;

    public static string GetLocalABDirPath => Path.Combine(App.Current.Host.Folder, "AB");

    public static float GetPercentage(float value, float total) => value / total * 100;

    /// <summary>The member that is 0 when the text names none.</summary>
    public static T GetEnumFromString<T>(string text) where T : struct, Enum
    {
        if (Enum.TryParse(text, ignoreCase: true, out T value))
            return value;

        Log.Error($"Cannot find {text} in {typeof(T).Name} enum : Returning 0 index value");
        return default;
    }

    public static string GetDirectoryPath(string path) => path.EndsWith('/') ? "" : path[..Math.Max(0, path.LastIndexOf('/'))];

    /// <summary>A path without its protocol, and without the timestamp at its end.</summary>
    public static string GetFilepathWithoutProtocol(string path)
    {
        string? protocol = Array.Find((string[])["file:///", "file://", "http://"], path.StartsWith);
        return (protocol == null ? path : path.Replace(protocol, "")).Split("?t=")[0];
    }

    /// <summary>All in a folder; the folder itself stays.</summary>
    public static void RecursiveDelete(string folder)
    {
        foreach (string below in Util.IsDirectoryExist(folder) ? Directory.GetDirectories(folder) : [])
            Util.DeleteFolder(below);
        Util.DeleteFolderContent(folder);
    }

    public static void ShowAllLoadedTextures()
    {
        foreach (string picture in App.Current.Top.All<Model>().SelectMany(model => model.Materials)
            .SelectMany(material => material.Pictures.Values).Distinct())
            Log.Debug($"Texture Name : {picture}");
    }

    /// <summary>Surfaces find their shaders by themselves, and packages leave no cache behind.</summary>
    public static void ApplyShadersToMaterials() { }
    public static void DeleteStreamedScenes(string scenes) { }
    public static void DeleteCorruptedData() { }
}
