
namespace Clankdown.Tests;

/// <summary>The page of the news, with buttons of the test's own.</summary>
public sealed class NewsTests : CardTest
{
    static Node Feed => Menu.Screen<NewsFeedScreen>().Node;

    static string Title => Feed.Find<Label>("title_text").Text;

    [Fact]
    public void The_new_card_comes_first_and_a_gift_is_collected_once()
    {
        Print("""{"CLOSE":""}""", """{"REWARD":{"rwd":"DigiPoint","qty":"250"}}""");
        News.Cards[1].isNew = true;
        int before = Saved.Wallet.DigiPoint;
        Open(typeof(NewsFeedScreen));
        Assert.Contains("2/2", Title);

        Press("call_to_action");
        Run(60);
        Assert.Equal((typeof(LandingScreen), before + 250), (Page, Saved.Wallet.DigiPoint));
        Open(typeof(NewsFeedScreen));
        Assert.Contains("1/1", Title);
    }

    [Fact]
    public void Who_comes_back_from_a_card_s_page_finds_the_same_card()
    {
        Print("""{"CLOSE":""}""", """{"NAV":{"screen":"showcase_screen","sub_section":"zerog"}}""", """{"CLOSE":""}""");
        Open(typeof(NewsFeedScreen));
        Press("thumbnail_1");
        Press("call_to_action");
        Run(60);
        Assert.Equal(typeof(ShowCaseScreen), Page);
        Key(Engine.Key.Escape);
        Run(60);
        Assert.Equal(typeof(NewsFeedScreen), Page);
        Assert.Contains("2/3", Title);
    }

    /// <summary>So many cards, whose buttons do this.</summary>
    static void Print(params string[] actions)
    {
        foreach (NewsCard card in News.Cards.Skip(actions.Length).ToArray())
            News.Remove(card);
        foreach ((NewsCard card, string action) in News.Cards.Zip(actions))
            (card.callOfAction, card.isNew) = (action, false);
    }
}
