namespace Clankdown.Compatibility;

/// <summary>Shipped assets, by their path without an ending. No asset bundle is left: they are plain files.</summary>
public static class AssetBundles
{
    public static T? LoadResource<T>(string path) where T : class => Content.Load<T>(path);

    public static string? LoadText(string path) => Utility.GetFile(path);

    /// <summary>The clip that an animated object opens with.</summary>
    public static Clip? LoadAnimClipFromAssetBunddle(string path, string clipName)
    {
        if (Content.Load<Clip>(path) is { } clip)
            return clip;

        Log.Error($"=====clip is nullobj name :  {path} clipname {clipName}");
        return null;
    }
}

/// <summary>Files in the player's data folder. A name that leads out of it is refused.</summary>
static class LocalFile
{
    /// <summary>Null if there is none, or it cannot be read.</summary>
    public static string? Read(string folder, string name) =>
        PathOf(folder, name) is { } path && CacheFile.Read(path) is { } bytes ? ContentFolder.TextOf(bytes) : null;

    /// <summary>False if the disk is full.</summary>
    public static bool Write(string folder, string name, string text) => PathOf(folder, name) is { } path && Util.WriteFile(path, text);

    static string? PathOf(string folder, string name)
    {
        string root = Path.GetFullPath(Path.Combine(App.Current.Host.Folder, folder)) + Path.DirectorySeparatorChar;
        string path = Path.GetFullPath(Path.Combine(root, name));
        if (path.StartsWith(root, StringComparison.Ordinal))
            return path;

        Log.Error($"\"{name}\" leads out of {folder}");
        return null;
    }
}
