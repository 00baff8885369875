namespace Clankdown.Compatibility;

/// <summary>A news card that a server may send with the variables. The game does not show it: the cards of its news page come from NewsFeedManager, in src/Rules/post.</summary>
public sealed class NewsFeed(IReadOnlyDictionary<string, object?> card)
{
    const string Yes = "yes", No = "no";

    public IReadOnlyDictionary<string, object?> serverNewsFeedData => card;
    public int Id => Util.ConvertStringToInt(Text("feedId"), 0);
    public int Position => Util.ConvertStringToInt(Text("position"), 0);
    public float Version => (float)Util.ConvertStringToDouble(Text("feedVersion"), 0);
    public string Name => Text("feedName");
    public string UrlThumbnail => Text("urlThumbnail");
    public string UrlBanner => Text("urlBanner");
    public string UrlPreview => Text("urlPreview");
    public string language => Text("language", "en");
    public bool IsExternalUrl => Text("isExternalURL").Equals(Yes, StringComparison.OrdinalIgnoreCase);

    /// <summary>JSON that says what opening the card does.</summary>
    public string CallOfAction => Text("callOfAction");

    public bool IsNewsFeedNew => QNPlayerPref.GetString($"{Name}_isNew", Text("isNew")) is { } flag && flag.Equals(Yes, StringComparison.OrdinalIgnoreCase);

    /// <summary>Whether the card is shown: it is while nothing is stored under its name.</summary>
    public bool CanShow => !QNPlayerPref.HasKey($"{Name}_canShow");

    public Texture? TextureBanner { get; private set; }
    public Texture? TextureThumbnail { get; private set; }
    public Texture? TexturePreview { get; private set; }

    string Folder => Util.CombinePersistancePath($"News_Feeds_Images/{Id}");

    public void SetIsNewFlag(bool value) => QNPlayerPref.SetString($"{Name}_isNew", value ? Yes : No);
    public void ManageIsNewFlag() => SetIsNewFlag(IsNewsFeedNew);
    public void DeleteStoredIsNewFlagValue() => QNPlayerPref.DeleteKey($"{Name}_isNew");
    public void Reset_CanShowFlag() => QNPlayerPref.DeleteKey($"{Name}_canShow");

    public void SetCanShowFlag(bool value)
    {
        if (value)
            Reset_CanShowFlag();
        else
            QNPlayerPref.SetString($"{Name}_canShow", No);
    }

    public bool IsBannerImageDownloaded() => File.Exists(PathOf("banner"));
    public bool IsThumbnailImageDownloaded() => File.Exists(PathOf("thumbnail"));
    public bool IsPreviewImageDownloaded() => File.Exists(PathOf("preview"));
    public Texture? GetBannerImage() => Util.LoadTextureFromFile(PathOf("banner"));
    public Texture? GetThumbnailImage() => Util.LoadTextureFromFile(PathOf("thumbnail"));
    public Texture? GetPreviewImage() => Util.LoadTextureFromFile(PathOf("preview"));

    public Routine DownloadImages(bool loadInMemory) => QNEngineManager.StartRoutine(DownloadImage(UrlBanner, "banner", loadInMemory)
        .Concat(DownloadImage(UrlThumbnail, "thumbnail", loadInMemory)).Concat(DownloadImage(UrlPreview, "preview", loadInMemory)));

    /// <summary>Downloads a picture unless it is there already. If that fails, the card has none.</summary>
    public IEnumerable<Wait> DownloadImage(string url, string imageName, bool loadInMemory)
    {
        if (!File.Exists(PathOf(imageName)))
            yield return Wait.For(QNEngineManager.StartRoutine(NetworkUtil.DownloadImage(url, (image, _) => Util.WriteFile(PathOf(imageName), image?.Data), "NewsFeed.DownloadImage()->>")));
        if (loadInMemory)
            (TextureBanner, TextureThumbnail, TexturePreview) = (GetBannerImage(), GetThumbnailImage(), GetPreviewImage());
    }

    public void DestroyImages() => TextureBanner = TextureThumbnail = TexturePreview = null;

    public override string ToString() => QNJsonHelper.Serialize(card)!;

    /// <summary>The card has changed: it is shown again, with new pictures.</summary>
    internal void Renew()
    {
        Util.DeleteFolder(Folder);
        DeleteStoredIsNewFlagValue();
        Reset_CanShowFlag();
    }

    internal static string LocalCopy => Util.CombinePersistancePath("updated_news_feed_data.txt");

    /// <summary>In order of position; null if there are none, or two with one position.</summary>
    internal static List<NewsFeed>? ReadAll(IReadOnlyDictionary<string, object?> reply)
    {
        List<object?> cards = Util.GetObjectFromJson(reply, "newsFeeds", null) as List<object?> ?? [];
        List<NewsFeed> feeds = [.. cards.OfType<Dictionary<string, object?>>().Select(card => new NewsFeed(card)).DistinctBy(feed => feed.Position).OrderBy(feed => feed.Position)];
        return feeds.Count > 0 && feeds.Count == cards.Count ? feeds : null;
    }

    string Text(string key, string otherwise = "") => Util.GetStringFromJson(card, key, otherwise).Trim();

    string PathOf(string imageName) => Util.PathBelow(Folder, $"{language}/{imageName}") ?? Path.Combine(Folder, imageName);
}
