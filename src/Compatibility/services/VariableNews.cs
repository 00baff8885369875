namespace Clankdown.Compatibility;

/// <summary>News that a server may send with the variables. The game's own news page does not show them.</summary>
public static class VariableNews
{
    static string LocalCopy => Util.CombinePersistancePath("updated_news_feed_data.txt");

    extension(JsonSchema it)
    {
        /// <summary>The news in order of position; null if the reply has none, or a mistake in one.</summary>
        public List<NewsFeed>? newsFeedList
        {
            get
            {
                if (Attached.Get<List<NewsFeed>?>(it) is { } known)
                    return known;

                if (Util.GetObjectFromJson(it.Reply, "newsFeeds", null) is not List<object?> cards)
                    return null;

                List<NewsFeed> feeds = [.. Read(cards).OrderBy(feed => feed.Position)];
                if (feeds.DistinctBy(feed => feed.Position).Count() != cards.Count)
                    return null;

                Attached.Set(it, feeds);
                return feeds;
            }
        }

        public bool newsFeedStatus => NetworkUtil.IsOk(Util.GetStringFromJson(it.Reply, "enabled", ""));

        /// <summary>Deletes the pictures and flags of cards that have changed since the last list, and saves the new list.</summary>
        public void UpdateLocalNewsFeedData(bool shouldDownloadNewsFeedImages)
        {
            if (it.newsFeedList is not { Count: > 0 } feeds)
                return;

            List<NewsFeed> known = JsonSchema.GetLocalUpdatedNewsFeedList() ?? [];
            foreach (NewsFeed feed in feeds)
                if (known.Find(k => k.Id == feed.Id) is { } before && (before.Version, before.language) != (feed.Version, feed.language))
                    feed.Renew();
            Util.WriteFile(LocalCopy, QNJsonHelper.Serialize(feeds.Select(feed => feed.serverNewsFeedData))!);
            if (shouldDownloadNewsFeedImages)
                it.DownloadNewsFeedImages(false);
        }

        public void DownloadNewsFeedImages(bool loadInMemory) => it.newsFeedList?.ForEach(feed => feed.DownloadImages(loadInMemory));
        public void DestroyNewsFeedListImages() => it.newsFeedList?.ForEach(feed => feed.DestroyImages());

        /// <summary>The last list that was saved; null if there is none.</summary>
        public static List<NewsFeed>? GetLocalUpdatedNewsFeedList() => QNJsonHelper.Deserialize<List<object?>>(Util.ReadFile(LocalCopy)) is { } cards ? Read(cards) : null;
    }

    extension(GameVariableAPI)
    {
        public static void DownloadNewsFeedImages(bool loadInMemory) => GameVariableAPI.jsonSchema?.DownloadNewsFeedImages(loadInMemory);
        public static void DestroyNewsFeedListImages() => GameVariableAPI.jsonSchema?.DestroyNewsFeedListImages();

        /// <summary>Calls back once with all cards, after their pictures were fetched, and whether there are any.</summary>
        public static void GetNewsFeedList(Action<List<NewsFeed>?, bool> callback, bool loadInMemory)
        {
            List<NewsFeed>? feeds = GameVariableAPI.jsonSchema?.newsFeedList;
            QNEngineManager.StartRoutine(Prepare());

            IEnumerable<Wait> Prepare()
            {
                foreach (NewsFeed feed in feeds ?? [])
                    yield return Wait.For(feed.DownloadImages(loadInMemory));
                callback(feeds, feeds is { Count: > 0 });
            }
        }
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

    static List<NewsFeed> Read(List<object?> cards) => [.. cards.OfType<Dictionary<string, object?>>().Select(card => new NewsFeed(card))];
}

/// <summary>A card of these news. Those of the game's news page come from NewsFeedManager, in src/Rules/post.</summary>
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

    string Text(string key, string otherwise = "") => Util.GetStringFromJson(card, key, otherwise).Trim();

    string PathOf(string imageName) => Util.PathBelow(Folder, $"{language}/{imageName}") ?? Path.Combine(Folder, imageName);
}
