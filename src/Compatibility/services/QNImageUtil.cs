namespace Clankdown.Compatibility;

/// <summary>
/// Loads a picture by its address: the shipped one, else the cached one, else from its server. Cached pictures that were not used
/// for some time are deleted.
/// </summary>
public sealed class QNImageUtil(string imageUrl)
{
    const string ShippedFolder = "CDNImages/";

    public string ImageName => imageUrl.Replace('\\', '/').Split('/')[^1];
    public bool IsImageExistInStreamingAsset => Util.IsFileExistInStreamingAssets(ShippedFolder + ImageName);
    public string DownloadedImagePath => ImageCache.PathOf(imageUrl);
    public bool IsImageDownloaded => Util.IsFileExist(DownloadedImagePath);
    public bool IsImageExistInLocalStorage => IsImageExistInStreamingAsset || IsImageDownloaded;

    /// <summary>Called once with the picture, or with null if it is not available.</summary>
    public Action<Texture?>? OnComplete { get; init; }
    public Action<string, string>? OnDownloadError { get; init; }

    public static void LoadFromUrl(string imageUrl, Action<Texture?> onComplete) =>
        new QNImageUtil(imageUrl) { OnComplete = onComplete }.DownloadImage(shouldLoadTexture: true);

    /// <summary>Deletes only the cached copy; the one that ships with the game stays.</summary>
    public static void DeleteImage(string? url)
    {
        if (string.IsNullOrEmpty(url) || !Util.IsFileExist(ImageCache.PathOf(url)))
            return;

        bool isDeleted = Util.DeleteFile(ImageCache.PathOf(url));
        Debug.Log($"QNImageUtil.DeleteImage->>IsFileDeleted for url: {NetworkUtil.WithoutQuery(url)}, result: {isDeleted}");
    }

    public Routine DownloadImage(bool shouldLoadTexture = false) => QNEngineManager.StartRoutine(LoadOrDownload(shouldLoadTexture));

    public byte[]? ReadImageDataFromLocalStorage()
    {
        if (IsImageExistInStreamingAsset)
            return Util.ReadFileFromStreamingAssets(ShippedFolder + ImageName);

        return IsImageDownloaded ? ImageCache.ReadImageFromDownloadedFolder(imageUrl) : null;
    }

    IEnumerable<Wait> LoadOrDownload(bool shouldLoadTexture)
    {
        byte[]? image = null;
        if (IsImageExistInLocalStorage)
            image = shouldLoadTexture ? ReadImageDataFromLocalStorage() : null;
        else
        {
            Debug.Log($"Not in the cache, will be downloaded: {NetworkUtil.WithoutQuery(imageUrl)}");
            Task<WebReply> reply = NetworkUtil.Get(imageUrl);
            yield return Wait.For(reply);
            if (reply.Result.Status == 200)
            {
                image = reply.Result.Body;
                ImageCache.SaveImageToDisk(imageUrl, reply.Result);
            }
            else
            {
                Debug.Log($"{NetworkUtil.WithoutQuery(imageUrl)}: {reply.Result.Error}");
                OnDownloadError?.Invoke(imageUrl, reply.Result.Error ?? "");
            }
        }
        OnComplete?.Invoke(shouldLoadTexture ? Util.GetTexture(image) : null);
    }
}
