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
