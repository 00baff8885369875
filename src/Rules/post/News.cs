namespace Clankdown.Rules;

/// <summary>The news for the menu: on a page of its own, and as a banner on the first one.</summary>
public static class News
{
    const string OtherGame = "MR_";

    /// <summary>The news; null until the services have answered.</summary>
    public static ref List<NewsFeedManager.NewsFeed>? Cards => ref App.State<Known>().Cards;

    /// <summary>Raised when the news have arrived, perhaps long after the page opened.</summary>
    public static ref Action? Came => ref App.State<Known>().Came;

    public static int Unread => Cards?.Count(card => card.isNew) ?? 0;

    /// <summary>Cards that advertise the makers' other games are shown elsewhere.</summary>
    public static bool IsOtherGame(NewsFeedManager.NewsFeed card) => card.feedName?.StartsWith(OtherGame, StringComparison.Ordinal) == true;

    public static void Take(IEnumerable<NewsFeedManager.NewsFeed> news) => Cards = [.. news.Where(card => card.canShow && !IsOtherGame(card))];

    /// <summary>Requests the news; they arrive later.</summary>
    public static void Ask() => NewsFeedManager.GetUpdatedNewsFeedList(OnNewsFeedDownload);

    /// <summary>Frees the memory for a fight.</summary>
    public static void Release() => Cards = null;

    static void OnNewsFeedDownload(List<NewsFeedManager.NewsFeed>? news)
    {
        if (news is not { Count: > 0 })
            return;

        Take(news);
        Came?.Invoke();
    }

    sealed class Known
    {
        public List<NewsFeedManager.NewsFeed>? Cards;
        public Action? Came;
    }
}
