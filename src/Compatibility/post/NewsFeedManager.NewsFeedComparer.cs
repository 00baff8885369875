namespace Clankdown.Compatibility;

public static partial class NewsFeedManager
{
    /// <summary>Compares cards by their id: two with the same id are the same card.</summary>
    public sealed class NewsFeedComparer : EqualityComparer<NewsFeed>
    {
        public override bool Equals(NewsFeed? card, NewsFeed? other) => card?.feedId == other?.feedId;

        public override int GetHashCode(NewsFeed card) => card.feedId;
    }
}
