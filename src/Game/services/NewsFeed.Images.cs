namespace Clankdown.Game;

/// <content>Its three pictures, in a folder of its own.</content>
public sealed partial class NewsFeed
{
    static readonly string[] KnownEndings = ["jpg", "jpeg", "png"];

    public Texture? textureBanner { get; private set; }
    public Texture? textureThumbnail { get; private set; }
    public Texture? texturePreview { get; private set; }

    string Folder => Util.CombinePersistancePath($"{ImagesFolder}/{id}");

    public bool IsBannerImageDownloaded() => File.Exists(PathOf(urlBanner, "banner"));
    public bool IsThumbnailImageDownloaded() => File.Exists(PathOf(urlThumbnail, "thumbnail"));
    public bool IsPreviewImageDownloaded() => File.Exists(PathOf(urlPreview, "preview"));

    public Texture? GetBannerImage() => Util.LoadTextureFromFile(PathOf(urlBanner, "banner"));
    public Texture? GetThumbnailImage() => Util.LoadTextureFromFile(PathOf(urlThumbnail, "thumbnail"));
    public Texture? GetPreviewImage() => Util.LoadTextureFromFile(PathOf(urlPreview, "preview"));

    public void DownloadImages(bool loadInMemory)
    {
        QNEngineManager.StartRoutine(DownloadImage(urlBanner, "banner", loadInMemory));
        QNEngineManager.StartRoutine(DownloadImage(urlThumbnail, "thumbnail", loadInMemory));
        QNEngineManager.StartRoutine(DownloadImage(urlPreview, "preview", loadInMemory));
    }

    /// <summary>Fetches a picture unless it is there, and ends with it or without.</summary>
    public IEnumerable<Wait> DownloadImage(string url, string imageName, bool loadInMemory)
    {
        string path = PathOf(url, imageName);
        Texture? texture = null;
        if (File.Exists(path))
            texture = loadInMemory ? Util.LoadTextureFromFile(path) : null;
        else
        {
            yield return Wait.For(QNEngineManager.StartRoutine(NetworkUtil.DownloadImage(url, (image, _) => texture = image, "NewsFeed.DownloadImage()->>")));
            if (texture != null)
                Util.WriteFile(path, texture.Data);
        }

        if (!loadInMemory || texture == null)
            yield break;
        if (url == urlThumbnail)
            textureThumbnail = texture;
        else if (url == urlBanner)
            textureBanner = texture;
        else
            texturePreview = texture;
    }

    public void DestroyImages() => textureBanner = textureThumbnail = texturePreview = null;

    internal void DeleteImages()
    {
        if (Directory.Exists(Folder))
            Util.DeleteDirectory(Folder, true);
    }

    string PathOf(string url, string imageName)
    {
        string ending = url[(url.LastIndexOf('.') + 1)..];
        string file = $"{imageName}.{(KnownEndings.Contains(ending) ? ending : "jpg")}";
        return Util.PathBelow(Folder, $"{language}/{file}") ?? Path.Combine(Folder, file);
    }
}
