namespace Clankdown.Game;

/// <content>The news that the menu may show: this screen's cards, and the banner of the first page.</content>
public sealed partial class NewsFeedScreen
{
    /// <summary>Cards to show.</summary>
    public static int NewsCount => newsFeedList?.Count(card => card.canShow) ?? 0;

    internal static ref List<NewsFeedManager.NewsFeed>? newsFeedList => ref News.Cards;

    public static void SetNewsFeeds(List<NewsFeedManager.NewsFeed> newsFeeds) => News.Take(newsFeeds);

    public static NewsFeedManager.NewsFeed? GetNewsFeed(int index) =>
        newsFeedList != null && index >= 0 && index < newsFeedList.Count ? newsFeedList[index] : null;
}
