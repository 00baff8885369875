namespace Clankdown.Compatibility;

/// <summary>News that a server may send with the variables. The game's own news page does not show them.</summary>
public static class VariableNews
{
    static string LocalCopy => Util.CombinePersistancePath("updated_news_feed_data.txt");

    extension(JsonSchema it)
    {
        /// <summary>The news in order of position; null if the reply has none.</summary>
        public List<NewsFeed>? newsFeedList
        {
            get
            {
                if (Attached.Get<List<NewsFeed>?>(it, null) is { } known)
                    return known;

                List<NewsFeed>? read = ParseNewsFeeds(it.Reply);
                Attached.Set(it, read);
                return read;
            }
        }

        public bool newsFeedStatus => NetworkUtil.IsOk(Util.GetStringFromJson(it.Reply, "enabled", ""));

        /// <summary>Deletes the pictures and flags of cards that have changed since the last list, and saves the new list.</summary>
        public void UpdateLocalNewsFeedData(bool shouldDownloadNewsFeedImages)
        {
            if (it.newsFeedList is not { Count: > 0 } feeds)
            {
                GameBalancingPlugin.Log("UpdateLocalNewsFeedData->>Latest News Feed List is Empty");
                return;
            }

            List<NewsFeed> known = JsonSchema.GetLocalUpdatedNewsFeedList() ?? [];
            foreach (NewsFeed feed in feeds)
                if (known.Find(k => k.Id == feed.Id) is { } before && (before.Version != feed.Version || before.language != feed.language))
                {
                    GameBalancingPlugin.Log($"UpdateLocalNewsFeedData->>Updating new Images for News Feed:{feed.Name}, Language:{feed.language}");
                    feed.DeleteImages();
                    feed.DeleteStoredIsNewFlagValue();
                    feed.Reset_CanShowFlag();
                }

            Util.WriteFile(LocalCopy, QNJsonHelper.Serialize(feeds.Select(feed => feed.serverNewsFeedData))!);
            if (shouldDownloadNewsFeedImages)
                it.DownloadNewsFeedImages(false);
        }

        public void DownloadNewsFeedImages(bool loadInMemory) => it.newsFeedList?.ForEach(feed => feed.DownloadImages(loadInMemory));

        public void DestroyNewsFeedListImages() => it.newsFeedList?.ForEach(feed => feed.DestroyImages());

        /// <summary>The last list that was saved; null if there is none.</summary>
        public static List<NewsFeed>? GetLocalUpdatedNewsFeedList() =>
            Util.ReadFile(LocalCopy) is { Length: > 0 } text ? [.. Read(QNJsonHelper.Deserialize<List<object?>>(text) ?? [])] : null;
    }

    extension(GameVariableAPI)
    {
        public static void DestroyNewsFeedListImages() => GameVariableAPI.jsonSchema?.DestroyNewsFeedListImages();
    }

    extension(GameBalancingPlugin)
    {
        /// <summary>Asks for the variables, and saves the news among them.</summary>
        /// <param name="isNewsFeedsEnabled">Has no effect: the services decide whether they send news.</param>
        public static void Initialize(string language, bool shouldDownloadNewsFeedImages, Action? callback, bool isNewsFeedsEnabled) =>
            GameBalancingPlugin.Initialize(language, () =>
            {
                GameVariableAPI.jsonSchema?.UpdateLocalNewsFeedData(shouldDownloadNewsFeedImages);
                callback?.Invoke();
            });
    }

    static List<NewsFeed>? ParseNewsFeeds(IReadOnlyDictionary<string, object?> reply)
    {
        if (Util.GetObjectFromJson(reply, "newsFeeds", null) is not List<object?> cards)
        {
            GameBalancingPlugin.Log("ParseNewsFeedsFromJSON->>No News Feed Present In Json Data");
            return null;
        }

        List<NewsFeed> feeds = [.. Read(cards).OrderBy(feed => feed.Position)];
        if (feeds.Count == cards.Count && feeds.DistinctBy(feed => feed.Position).Count() == feeds.Count)
            return feeds;

        GameBalancingPlugin.Log("ParseNewsFeedsFromJSON->>Exception: two cards with one position, or a card that is none");
        return null;
    }

    static IEnumerable<NewsFeed> Read(List<object?> cards) => cards.OfType<Dictionary<string, object?>>().Select(card => new NewsFeed(card));
}

/// <summary>
/// A news card that a server may send with the variables. The game does not show it: the cards of its news page come from
/// NewsFeedManager, in src/Rules/post.
/// </summary>
public sealed class NewsFeed
{
    const string ImagesFolder = "News_Feeds_Images";
    const string UsualLanguage = "en";
    internal const string Yes = "yes", No = "no";

    public NewsFeed(IReadOnlyDictionary<string, object?> card)
    {
        serverNewsFeedData = card;
        Id = Util.ConvertStringToInt(Text("feedId", "-1"), 0);
        Position = Util.ConvertStringToInt(Text("position", "-1"), 0);
        Version = (float)Util.ConvertStringToDouble(Text("feedVersion", "-1"), 0);
        Name = Text("feedName");
        UrlThumbnail = Text("urlThumbnail");
        UrlBanner = Text("urlBanner");
        UrlPreview = Text("urlPreview");
        CallOfAction = Text("callOfAction");
        language = Text("language", UsualLanguage);
        IsExternalUrl = IsYes("isExternalURL");
        IsNewsFeedNew = IsYes("isNew");
        CanShow = !QNPlayerPref.HasKey(CanShowKey);
    }

    public IReadOnlyDictionary<string, object?> serverNewsFeedData { get; }
    public int Id { get; }
    public int Position { get; }
    public float Version { get; }
    public string Name { get; }
    public string UrlThumbnail { get; }
    public string UrlBanner { get; }
    public string UrlPreview { get; }

    /// <summary>JSON that says what opening the card does.</summary>
    public string CallOfAction { get; }
    public string language { get; }
    public bool IsExternalUrl { get; }
    public bool IsNewsFeedNew { get; internal set; }
    public bool CanShow { get; internal set; }

    internal string IsNewKey => Name + "_isNew";
    internal string CanShowKey => Name + "_canShow";

    public void DeleteStoredIsNewFlagValue() => QNPlayerPref.DeleteKey(IsNewKey);

    /// <summary>Lets the card be shown again, now and after a restart.</summary>
    public void Reset_CanShowFlag()
    {
        QNPlayerPref.DeleteKey(CanShowKey);
        CanShow = true;
    }

    public override string ToString() => $"""
        News Feed: 
        Id: {Id}
        Version: {Version}
        Name: {Name}
        Position: {Position}
        UrlThumbnail: {UrlThumbnail}
        UrlBanner: {UrlBanner}
        UrlPreview: {UrlPreview}
        isExternalUrl: {IsExternalUrl}
        CallOfAction: {CallOfAction}
        isNew: {IsNewsFeedNew}
        CanShow: {CanShow}
        Language: {language}
        """;

    string Text(string key, string otherwise = "") => Util.GetStringFromJson(serverNewsFeedData, key, otherwise);

    bool IsYes(string key) => Text(key).Trim().Equals("yes", StringComparison.OrdinalIgnoreCase);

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

    public bool IsBannerImageDownloaded() => File.Exists(PathOf(UrlBanner, "banner"));
    public bool IsThumbnailImageDownloaded() => File.Exists(PathOf(UrlThumbnail, "thumbnail"));
    public bool IsPreviewImageDownloaded() => File.Exists(PathOf(UrlPreview, "preview"));
    public Texture? GetBannerImage() => Util.LoadTextureFromFile(PathOf(UrlBanner, "banner"));
    public Texture? GetThumbnailImage() => Util.LoadTextureFromFile(PathOf(UrlThumbnail, "thumbnail"));
    public Texture? GetPreviewImage() => Util.LoadTextureFromFile(PathOf(UrlPreview, "preview"));

    /// <summary>Stores whether the card is shown: it is while nothing is stored under its name.</summary>
    public void SetCanShowFlag(bool value)
    {
        if (value)
        {
            Reset_CanShowFlag();
            return;
        }
        QNPlayerPref.SetString(CanShowKey, No);
        CanShow = false;
        DestroyImages();
    }

    public void SetIsNewFlag(bool value)
    {
        QNPlayerPref.SetString(IsNewKey, value ? Yes : No);
        IsNewsFeedNew = value;
    }

    /// <summary>Follows the stored flag, once there is one.</summary>
    public void ManageIsNewFlag()
    {
        if (IsNewsFeedNew && !QNPlayerPref.HasKey(IsNewKey))
            SetIsNewFlag(true);
        else
            IsNewsFeedNew = QNPlayerPref.GetString(IsNewKey, No) == Yes;
    }
}
