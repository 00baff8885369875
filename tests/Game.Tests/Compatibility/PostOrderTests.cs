using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>What news, parcels, messages and tasks may ask of the game, well written or not.</summary>
public sealed class PostOrderTests : CardTest
{
    [Theory]
    [InlineData("""{"CLOSE":true}""", true, "CLOSE;;")]
    [InlineData("""{}""", false, null)]
    [InlineData("""{"url":"https://x.org"}""", false, null)]
    [InlineData("""{"URL":"https://x.org/a","REWARD":{"rwd":"GoldPoint","qty":"5"}}""", true, "URL;https://x.org/a;")]
    [InlineData("""{"URL":"file:///bin/sh"}""", false, null)]
    [InlineData("""{"URL":{"a":1}}""", false, null)]
    [InlineData("""{"NAV":{"screen":"shop_screen","sub_section":"buffCard"}}""", true, "NAV;shop_screen;buffCard")]
    [InlineData("""{"NAV":{"screen":"deck_screen","sub_section":"nonsense"}}""", true, "NAV;deck_screen;nonsense")]
    [InlineData("""{"NAV":{"screen":"landing_screen"}}""", false, null)]
    [InlineData("""{"NAV":{"screen":"news_feed_screen","sub_section":"first"}}""", true, "NAV;news_feed_screen;first")]
    [InlineData("""{"NAV":"shop_screen"}""", false, null)]
    [InlineData("""{"BUY":{"purchase_id":"a spoon"}}""", false, null)]
    [InlineData("""{"BUY":{}}""", false, null)]
    [InlineData("""{"UNLOCK":{"purchase_id":"a spoon"}}""", false, null)]
    [InlineData("""{"REWARD":{"rwd":"DigiPoint","qty":100}}""", true, "REWARD;DigiPoint;100", 100)]
    [InlineData("""{"REWARD":{"rwd":"3","qty":"7"}}""", true, "REWARD;DigiPoint;7", 7)]
    [InlineData("""{"REWARD":{"rwd":"DigiPoint","qty":"0"}}""", false, null)]
    [InlineData("""{"REWARD":{"rwd":"DigiPoint","qty":"-5"}}""", false, null)]
    [InlineData("""{"REWARD":{"rwd":"DigiPoint","qty":"lots"}}""", false, null)]
    [InlineData("""{"REWARD":{"rwd":"Gold","qty":"5"}}""", false, null)]
    [InlineData("""{"REWARD":{"rwd":"RobotCard","qty":"2","card":"tyrant"}}""", true, "REWARD;RobotCard;tyrant")]
    [InlineData("""{"REWARD":{"rwd":"RobotCard","qty":"2"}}""", false, null)]
    public void The_first_known_order_is_followed_or_nothing_happens(string orders, bool isDone, string? told, int? digiPoints = null)
    {
        int before = Saved.Wallet.DigiPoint, robots = Saved.Game.OwnedRobotCardNameList.Count, goods = Goods();
        OrderResult? done = PostOrders.Follow(QNJsonHelper.Deserialize<Dictionary<string, object?>>(orders));
        Assert.Equal((isDone, told), (done != null, done == null ? null : $"{done.Action};{done.Value};{done.Item}"));
        if (!isDone || digiPoints != null)
            Assert.Equal((before + (digiPoints ?? 0), robots), (Saved.Wallet.DigiPoint, Saved.Game.OwnedRobotCardNameList.Count));
        Assert.Equal(isDone && digiPoints == null && orders.StartsWith("""{"REWARD"""), Goods() > goods);

        static int Goods() => Saved.Game.m_robotCards.Sum(count => count) + Saved.Game.m_supportCards.Sum(count => count) + Saved.Game.m_buffCards.Sum(count => count);
    }

    /// <summary>Every screen that an order may open stands on its own, whatever the player has.</summary>
    [Fact]
    public void All_screens_that_can_be_ordered_open()
    {
        foreach (string screen in PostOrders.Pages.Keys)
        {
            Assert.True(PostOrders.Follow(new Dictionary<string, object?> { ["NAV"] = new Dictionary<string, object?> { ["screen"] = screen } }) != null, screen);
            Run(20);
            Assert.Equal(screen == "synergy_screen" ? "shop_screen" : screen, Menu.Page!.Node.Name);
        }
    }
}
