using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class VariableNewsTests : EngineTest
{
    [Theory]
    [InlineData("""[{"feedId":1,"position":3},{"feedId":2,"position":1}]""", "2 1")]
    [InlineData("""[{"feedId":1,"position":3},{"feedId":2,"position":3}]""", null)]
    [InlineData("""[{"feedId":1,"position":3},7]""", null)]
    public void Cards_stand_by_position_and_one_mistake_drops_them_all(string cards, string? ids)
    {
        List<NewsFeed>? feeds = Read(cards).newsFeedList;
        Assert.Equal(ids, feeds == null ? null : string.Join(' ', feeds.Select(feed => feed.Id)));
    }

    [Theory]
    [InlineData("""{"feedId":1,"feedName":"lake","feedVersion":1}""", false)]
    [InlineData("""{"feedId":1,"feedName":"lake","feedVersion":2}""", true)]
    [InlineData("""{"feedId":1,"feedName":"lake","feedVersion":1,"language":"de"}""", true)]
    public void A_changed_card_shows_again(string card, bool showsAgain)
    {
        Read("""[{"feedId":1,"feedName":"lake","feedVersion":1}]""").UpdateLocalNewsFeedData(false);
        QNPlayerPref.SetString("lake_canShow", "no");
        JsonSchema next = Read($"[{card}]");
        next.UpdateLocalNewsFeedData(false);
        Assert.Equal(showsAgain, next.newsFeedList![0].CanShow);
    }

    static JsonSchema Read(string cards) => new(QNJsonHelper.Deserialize<Dictionary<string, object?>>($$"""{"newsFeeds":{{cards}}}""")!);
}
