namespace Clankdown.Game;

/// <content>News that come with the variables.</content>
public static partial class GameVariableAPI
{
    /// <summary>Calls back once with all cards, after their missing pictures were fetched one by one, and whether there are any.</summary>
    public static void GetNewsFeedList(Action<List<NewsFeed>?, bool> callback, bool loadInMemory) =>
        QNEngineManager.StartRoutine(PrepareNewsFeedList(callback, loadInMemory));

    public static void DestroyNewsFeedListImages() => jsonSchema?.DestroyNewsFeedListImages();

    static IEnumerable<Wait> PrepareNewsFeedList(Action<List<NewsFeed>?, bool> callback, bool loadInMemory)
    {
        if (jsonSchema == null)
        {
            GameBalancingPlugin.Log("PrepareNewsFeedList->>Game Variable API has been not Initialized");
            callback(null, false);
            yield break;
        }

        List<NewsFeed> feeds = [.. jsonSchema.newsFeedList ?? []];
        foreach (NewsFeed feed in feeds)
        {
            if (!Util.IsNetworkAvailable)
                break;
            if (!feed.IsBannerImageDownloaded())
                yield return Fetch(feed, feed.UrlBanner, "banner");
            if (!feed.IsThumbnailImageDownloaded())
                yield return Fetch(feed, feed.UrlThumbnail, "thumbnail");
            if (!feed.IsPreviewImageDownloaded())
                yield return Fetch(feed, feed.UrlPreview, "preview");
        }
        GameBalancingPlugin.Log($"PrepareNewsFeedList->>Returning News Feed Count: {feeds.Count}");
        callback(feeds, feeds.Count > 0);

        Wait Fetch(NewsFeed feed, string url, string image) => Wait.For(QNEngineManager.StartRoutine(feed.DownloadImage(url, image, loadInMemory)));
    }
}
