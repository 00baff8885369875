namespace Clankdown.Game;

/// <content>The news that the menu may show: this screen's cards, and the banner of the first page.</content>
public sealed partial class NewsFeedScreen
{
    /// <summary>Cards to show.</summary>
    public static int NewsCount => newsFeedList?.Count(card => card.canShow) ?? 0;

    public static int NewNewsCount => newsFeedList?.Count(card => card.isNew) ?? 0;

    public static bool IsNewNewsFeedPresent => NewNewsCount > 0;

    public static List<NewsFeedManager.NewsFeed>? NewsFeeds => newsFeedList;

    static ref List<NewsFeedManager.NewsFeed>? newsFeedList => ref App.State<Known>().Cards;

    /// <summary>Cards that advertise other games stand elsewhere.</summary>
    public static void SetNewsFeeds(List<NewsFeedManager.NewsFeed> newsFeeds) =>
        newsFeedList = [.. newsFeeds.Where(card => card.canShow && !QNMoreGameManger.IsGame(card))];

    public static NewsFeedManager.NewsFeed? GetNewsFeed(int index) => newsFeedList != null && index >= 0 && index < newsFeedList.Count ? newsFeedList[index] : null;

    /// <summary>A fight needs the room.</summary>
    public static void ReleaseImages() => newsFeedList = null;

    sealed class Known
    {
        public List<NewsFeedManager.NewsFeed>? Cards;
    }
}
