namespace Clankdown.Game;

/// <summary>Keeps the news of the live services.</summary>
public static partial class NewsFeedManager
{
    /// <summary>Answers once, with null when there is nothing.</summary>
    public static void GetUpdatedNewsFeedList(Action<List<NewsFeed>?> callback) => callback(null);

    /// <summary>A card of the news.</summary>
    public sealed partial class NewsFeed
    {
        public Texture? GetBannerImage(bool highQuality, bool compress) => null;
    }
}
