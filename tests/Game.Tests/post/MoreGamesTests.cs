namespace Clankdown.Tests;

public sealed class MoreGamesTests : MenuTest
{
    static QNMoreGameManger Games => QNMoreGameManger.Instance;

    static Node Button => App.Current.Top["MoreGameBtn"];

    [Fact]
    public void Other_games_are_offered_in_turn_where_there_are_any()
    {
        Offer();
        Open();
        Run(20);
        Assert.False(Button.On);
        Offer("Teapot", "Bicycle", "Lighthouse");
        Open();
        Run(20);
        Assert.True(Button.On);

        Press(Button);
        Run(30);
        Press("right");
        Run(60);
        Press("download");
        Assert.Equal("https://example.org/Bicycle", Assert.Single(Host.Pages).AbsoluteUri);
        Key(Engine.Key.Escape);
        Assert.False(Games.bIsMoreGamePopupOn || PopUpController.IsOpen);
        Assert.Equal(2, Games.CurrentMoreGameIndex);

        Press(Button);
        Run(30);
        Assert.All(App.Top["pages"].All<NewsPicture>(off: true), banner => Assert.True(banner.Node["sketch"].On));
    }

    [Fact]
    public void Who_has_no_browser_hears_why_a_button_opens_no_page()
    {
        Host.HasBrowser = false;
        Offer("Teapot");
        Run(20);
        Games.ShowMoreGames();
        Run(30);
        Press("download");
        Run(30);
        Assert.True(PopUpController.IsOpen);
        Assert.Contains(App.Top.All<Label>(), label => label.Text == Texts.Of("no_browser_msg"));
    }

    static void Offer(params string[] names)
    {
        Games.Cards.Clear();
        Texture picture = Texture.Read("picture 40 40\nart news"u8.ToArray())!;
        Games.Cards.AddRange(names.Select(name => new NewsCard { Picture = picture, callOfAction = $$"""{"URL":"https://example.org/{{name}}"}""" }));
    }

    /// <summary>Of several pages, that in the middle.</summary>
    new void Press(string name) =>
        Press(App.Top.All<HitBox>().Single(box => box.Node.Name == name && Math.Abs(box.Shown.Low.X + box.Shown.High.X) < 1300).Node);
}
