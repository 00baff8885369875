namespace Clankdown.Compatibility;

/// <summary>
/// Loads a picture by its address: the shipped one, else the cached one, else from its server. Cached pictures that were not used
/// for some time are deleted.
/// </summary>
public sealed class QNImageUtil(string imageUrl)
{
    const string ShippedFolder = "CDNImages/";
    const int DaysWithoutUse = 15;

    static string Folder => Path.Combine(App.Current.Host.Folder, "GameImages");

    public string ImageName => imageUrl.Replace('\\', '/').Split('/')[^1];
    public bool IsImageExistInStreamingAsset => Util.IsFileExistInStreamingAssets(ShippedFolder + ImageName);
    public string DownloadedImagePath => PathOf(imageUrl);
    public bool IsImageDownloaded => File.Exists(DownloadedImagePath);
    public bool IsImageExistInLocalStorage => IsImageExistInStreamingAsset || IsImageDownloaded;

    /// <summary>Called once with the picture, or with null if it is not available.</summary>
    public Action<Texture?>? OnComplete { get; init; }
    public Action<string, string>? OnDownloadError { get; init; }

    public static void LoadFromUrl(string imageUrl, Action<Texture?> onComplete) =>
        new QNImageUtil(imageUrl) { OnComplete = onComplete }.DownloadImage(shouldLoadTexture: true);

    /// <summary>Loads a cached picture without asking its server.</summary>
    public static Texture? LoadFromUrlIfExist(string imageUrl) => new QNImageUtil(imageUrl).ReadImageFromLocalStorage();
    public static bool IsExist(string imageUrl) => new QNImageUtil(imageUrl).IsImageExistInLocalStorage;

    /// <summary>The addresses of all downloaded pictures, by the version that their server named.</summary>
    public static QNPref GetPrefInstance() => new(Util.CombinePersistancePath("ImageDownloadedCache.json"));

    /// <summary>Deletes only the cached copy; the one that ships with the game stays.</summary>
    public static void DeleteImage(string? url)
    {
        if (!string.IsNullOrEmpty(url) && File.Exists(PathOf(url)))
            Util.DeleteFile(PathOf(url));
    }

    public static void DownloadImageFromUrl(string imageUrl, Action? onDownloadComplete = null, Action<string, string>? onDownloadError = null) =>
        DownloadImagesFromUrl([imageUrl], onDownloadComplete, onDownloadError);
    public static void DownloadImagesFromUrl(IEnumerable<string> imagesUrlList, Action? onDownloadComplete = null, Action<string, string>? onDownloadError = null) =>
        QNEngineManager.StartRoutine(DownloadImages(imagesUrlList, onDownloadComplete, onDownloadError));

    /// <summary>Downloads pictures one after the other. Reports each failure, and once the end.</summary>
    public static IEnumerable<Wait> DownloadImages(IEnumerable<string> imageUrlList, Action? onDownloadComplete, Action<string, string>? onDownloadError)
    {
        foreach (string url in imageUrlList)
            yield return Wait.For(new QNImageUtil(url) { OnDownloadError = onDownloadError }.DownloadImage());
        onDownloadComplete?.Invoke();
    }

    public Routine DownloadImage(bool shouldLoadTexture = false) => QNEngineManager.StartRoutine(LoadOrDownload(shouldLoadTexture));

    public Texture? ReadImageFromLocalStorage() => Util.GetTexture(ReadImageDataFromLocalStorage());
    public byte[]? ReadImageDataFromLocalStorage() =>
        IsImageExistInStreamingAsset ? Util.ReadFileFromStreamingAssets(ShippedFolder + ImageName) : IsImageDownloaded ? ReadImageFromDownloadedFolder() : null;

    public byte[]? ReadImageFromDownloadedFolder()
    {
        Util.Try(() => File.SetLastAccessTimeUtc(DownloadedImagePath, Clock.Wall.GetUtcNow().UtcDateTime));
        return Util.ReadFile_Bytes(DownloadedImagePath);
    }

    IEnumerable<Wait> LoadOrDownload(bool shouldLoadTexture)
    {
        byte[]? image = null;
        if (IsImageExistInLocalStorage)
            image = shouldLoadTexture ? ReadImageDataFromLocalStorage() : null;
        else
        {
            Task<WebReply> reply = NetworkUtil.Get(imageUrl);
            yield return Wait.For(reply);
            if (reply.Result.Status == 200)
            {
                image = reply.Result.Body;
                DeleteOldImages();
                CacheFile.Write(DownloadedImagePath, image);
                GetPrefInstance().SetString(reply.Result.Headers.GetValueOrDefault("ETag") is { Length: > 0 } tag ? tag : $"{Util.GetLocalMilliSeconds()}", imageUrl);
            }
            else
                OnDownloadError?.Invoke(imageUrl, reply.Result.Error ?? "");
        }
        OnComplete?.Invoke(shouldLoadTexture ? Util.GetTexture(image) : null);
    }

    static string PathOf(string imageUrl) => Path.Combine(Folder, Util.GenerateMD5FromString(imageUrl)!);

    static void DeleteOldImages()
    {
        foreach (string file in Directory.Exists(Folder) ? Directory.GetFiles(Folder) : [])
            if ((Clock.Wall.GetUtcNow() - File.GetLastAccessTimeUtc(file)).Days > DaysWithoutUse)
                Util.DeleteFile(file);
    }
}
