namespace Clankdown.Online;

/// <content>News that comes with the variables.</content>
public sealed partial class JsonSchema
{
    /// <summary>The news in order of position; null if the reply has none.</summary>
    public List<NewsFeed>? newsFeedList { get; }

    static string newsFeedLocalJsonDataPath => Util.CombinePersistancePath("updated_news_feed_data.txt");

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

    /// <summary>Deletes the pictures and flags of cards that have changed since the last list, and saves the new list.</summary>
    public void UpdateLocalNewsFeedData(bool shouldDownloadNewsFeedImages)
    {
        if (newsFeedList.IsNullOrEmpty())
        {
            GameBalancingPlugin.Log("UpdateLocalNewsFeedData->>Latest News Feed List is Empty");
            return;
        }

        List<NewsFeed> known = GetLocalUpdatedNewsFeedList() ?? [];
        foreach (NewsFeed feed in newsFeedList)
            if (known.Find(k => k.Id == feed.Id) is { } before && (before.Version != feed.Version || before.language != feed.language))
            {
                GameBalancingPlugin.Log($"UpdateLocalNewsFeedData->>Updating new Images for News Feed:{feed.Name}, Language:{feed.language}");
                feed.DeleteImages();
                feed.DeleteStoredIsNewFlagValue();
                feed.Reset_CanShowFlag();
            }

        Util.WriteFile(newsFeedLocalJsonDataPath, QNJsonHelper.Serialize(newsFeedList.Select(feed => feed.serverNewsFeedData))!);
        if (shouldDownloadNewsFeedImages)
            DownloadNewsFeedImages(false);
    }

    public void DownloadNewsFeedImages(bool loadInMemory) => newsFeedList?.ForEach(feed => feed.DownloadImages(loadInMemory));

    public void DestroyNewsFeedListImages() => newsFeedList?.ForEach(feed => feed.DestroyImages());

    /// <summary>The last list that was saved; null if there is none.</summary>
    public static List<NewsFeed>? GetLocalUpdatedNewsFeedList() =>
        Util.ReadFile(newsFeedLocalJsonDataPath) is { Length: > 0 } text ? [.. Read(QNJsonHelper.Deserialize<List<object?>>(text) ?? [])] : null;

    static IEnumerable<NewsFeed> Read(List<object?> cards) => cards.OfType<Dictionary<string, object?>>().Select(card => new NewsFeed(card));
}
