namespace Clankdown.Compatibility;

public static partial class NewsFeedManager
{
    /// <summary>The changes: cards that are new or different, and the ids of those that are gone.</summary>
    public sealed class ServerResponse
    {
        public bool isError { get; set; }
        public int errorCode { get; set; }
        public string status { get; set; } = "";
        public string errorMsg { get; set; } = "";
        public List<NewsFeed>? newsFeeds { get; set; }
        public List<int>? deletedNewsFeed { get; set; }

        public override string ToString() => QNJsonHelper.Serialize(this)!;
    }
}
