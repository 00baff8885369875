namespace Clankdown.Compatibility;

/// <summary>The image cache: a file for each downloaded picture, named after its address, and a list of their versions.</summary>
static class ImageCache
{
    const string Folder = "GameImages";
    const string ListFile = "ImageDownloadedCache.json";
    const int DaysWithoutUse = 15;

    sealed class Data
    {
        public QNPref? List;
    }

    static string FolderPath => Path.Combine(App.Current.Host.Folder, Folder);

    public static string PathOf(string imageUrl) => Path.Combine(FolderPath, Util.GenerateMD5FromString(imageUrl)!);

    public static byte[]? ReadImageFromDownloadedFolder(string imageUrl)
    {
        string path = PathOf(imageUrl);
        MarkAsUsed(path);
        return Util.ReadFile_Bytes(path);
    }

    public static void SaveImageToDisk(string imageUrl, WebReply reply)
    {
        string path = PathOf(imageUrl);
        CacheFile.Write(path, reply.Body);
        if (!File.Exists(path))
            return;

        MarkAsUsed(path);
        UpdateFileInfoInPref(imageUrl, reply);
    }

    /// <summary>Stores the server's tag for it, or the time if there is none.</summary>
    public static void UpdateFileInfoInPref(string imageUrl, WebReply reply) =>
        GetPrefInstance().SetString(reply.Headers.GetValueOrDefault("ETag") is { Length: > 0 } tag ? tag : $"{Util.GetLocalMilliSeconds()}", imageUrl);

    static void MarkAsUsed(string path) => Util.Try(() => File.SetLastAccessTimeUtc(path, Clock.Wall.GetUtcNow().UtcDateTime));

    /// <summary>Opened once for each launch, when images that were not used for long are deleted.</summary>
    static QNPref GetPrefInstance()
    {
        ref QNPref? list = ref App.State<Data>().List;
        if (list == null)
        {
            list = new(Util.CombinePersistancePath(ListFile));
            DeleteOldImages(list);
        }
        return list;
    }

    static void DeleteOldImages(QNPref list)
    {
        DateTime now = Clock.Wall.GetUtcNow().UtcDateTime;
        foreach (string file in Directory.GetFiles(FolderPath).Where(file => (now - File.GetLastAccessTimeUtc(file)).Days > DaysWithoutUse))
        {
            if (!Util.DeleteFile(file))
                continue;
            string[] tags = [.. list.GetDictionary.Where(image => image.Value is string url && PathOf(url) == file).Select(image => image.Key)];
            foreach (string tag in tags)
                list.DeleteKeyWithoutSave(tag);
        }
        list.Save();
    }
}
