/*
 * Replaces the shipped news by a test's own cards, opens the feed and reads from its title which
 * card is shown. Both tests go through Print first, because News.All is shared and the counts in
 * the title depend on it.
 */
namespace Clankdown.Tests;

/// <summary>The page of the news, with cards of the test's own.</summary>
public sealed class NewsTests : CardTest
{
    static readonly Poster Picture = new("news", "#3E9A4A", "", "");

    static Node Feed => Menu.Screen<NewsFeedScreen>().Node;

    static string Title => Feed.Find<Label>("title_text").Text;

    [Fact]
    public void The_new_card_comes_first_and_a_gift_is_collected_once()
    {
        Print(new("101", Picture), new("102", Picture, Gift: new(eRewardTypes.DigiPoint, Amount: 250)));
        int before = Saved.Wallet.DigiPoint;
        Open(typeof(NewsFeedScreen));
        Assert.Contains("2/2", Title);

        // The card on show is 102, the last one printed, so this press collects its gift and leads
        // back to the landing page.
        Press("call_to_action");
        Run(60);
        Assert.Equal((typeof(LandingScreen), before + 250), (Page, Saved.Wallet.DigiPoint));
        Open(typeof(NewsFeedScreen));
        Assert.Contains("1/1", Title);
        // The collected card has left the feed but is still in the list, and must refuse to pay
        // again.
        Assert.False(News.All[1].Collect());
    }

    [Fact]
    public void Who_comes_back_from_a_card_s_page_finds_the_same_card()
    {
        Print(new("101", Picture), new("102", Picture, "showcase_screen", "zerog"), new("103", Picture));
        Open(typeof(NewsFeedScreen));
        Press("thumbnail_1");
        Press("call_to_action");
        Run(60);
        Assert.Equal(typeof(ShowCaseScreen), Page);
        Key(Engine.Key.Escape);
        Run(60);
        Assert.Equal(typeof(NewsFeedScreen), Page);
        // A feed opened afresh would begin with the newest card, 3/3.
        Assert.Contains("2/3", Title);
    }

    static void Print(params NewsCard[] cards)
    {
        News.All.Clear();
        News.All.AddRange(cards);
    }
}
