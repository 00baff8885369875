namespace Clankdown.Game;

/// <content>What news, parcels and messages ask the game to do.</content>
public partial class NewsFeedScreen
{
    /// <summary>Cards to show, and those among them that are new.</summary>
    public static int NewsCount => 0;
    public static int NewNewsCount => 0;

    public static NewsFeedManager.NewsFeed? GetNewsFeed(int index) => null;

    /// <summary>The news that the menu may show.</summary>
    public static void SetNewsFeeds(List<NewsFeedManager.NewsFeed> newsFeeds) { }

    public static void ReleaseImages() { }

    /// <summary>False: nothing was done.</summary>
    public static bool ProcessData(IReadOnlyDictionary<string, object?>? data) => false;

    public static bool IsRewardBased(IReadOnlyDictionary<string, object?> data) => data.ContainsKey("UNLOCK") || data.ContainsKey("REWARD");

    /// <summary>What was done last: action, value and item with ";" between them.</summary>
    public static string? GetData() => null;
}
