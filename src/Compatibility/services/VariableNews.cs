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
