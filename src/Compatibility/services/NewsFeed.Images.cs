namespace Clankdown.Compatibility;

/// <content>The three pictures of a card, in a folder of its own.</content>
public sealed partial class NewsFeed
{
    static readonly string[] KnownEndings = ["jpg", "jpeg", "png"];

    public Texture? TextureBanner { get; private set; }
    public Texture? TextureThumbnail { get; private set; }
    public Texture? TexturePreview { get; private set; }

    string Folder => Util.CombinePersistancePath($"{ImagesFolder}/{Id}");

    public void DownloadImages(bool loadInMemory)
    {
        QNEngineManager.StartRoutine(DownloadImage(UrlBanner, "banner", loadInMemory));
        QNEngineManager.StartRoutine(DownloadImage(UrlThumbnail, "thumbnail", loadInMemory));
        QNEngineManager.StartRoutine(DownloadImage(UrlPreview, "preview", loadInMemory));
    }

    /// <summary>Downloads a picture unless it is there already. If that fails, the card has none.</summary>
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

        if (url == UrlThumbnail)
            TextureThumbnail = texture;
        else if (url == UrlBanner)
            TextureBanner = texture;
        else
            TexturePreview = texture;
    }

    public void DestroyImages() => TextureBanner = TextureThumbnail = TexturePreview = null;

    internal void DeleteImages()
    {
        if (Directory.Exists(Folder))
            Util.DeleteFolder(Folder);
    }

    internal string PathOf(string url, string imageName)
    {
        string ending = url[(url.LastIndexOf('.') + 1)..];
        string file = $"{imageName}.{(KnownEndings.Contains(ending) ? ending : "jpg")}";
        return Util.PathBelow(Folder, $"{language}/{file}") ?? Path.Combine(Folder, file);
    }
}
