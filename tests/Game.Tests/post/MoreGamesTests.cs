/*
 * Follows the offer of other games from the button in the menu to the page a browser would open,
 * and checks what happens without a browser. Host.Pages records the opened pages.
 */
namespace Clankdown.Tests;

public sealed class MoreGamesTests : MenuTest
{
    static string Offered => App.Current.Top["MoreGameBtn"].Find<Sprite>("art").Name;

    [Fact]
    public void Other_games_are_offered_in_turn()
    {
        Open();
        Run(20);
        Assert.Equal("game-1", Offered);

        Press(App.Current.Top["MoreGameBtn"]);
        Run(30);
        // Goes through the Press at the end of this class: pages side by side have boxes of the
        // same name, and it takes the only one whose middle lies within 650 of x = 0.
        Press("right");
        Run(60);
        Press("download");
        Assert.Single(Host.Pages);
        Key(Engine.Key.Escape);
        Assert.Null(MoreGameScreen.Now);
        Assert.False(PopUpController.IsOpen);
        Assert.Equal("game-3", Offered);
    }

    [Fact]
    public void Who_has_no_browser_hears_why_a_button_opens_no_page()
    {
        Host.HasBrowser = false;
        MoreGameScreen.Open();
        Run(30);
        Press("download");
        Run(30);
        Assert.True(PopUpController.IsOpen);
        Assert.Contains(App.Top.All<Label>(), label => label.Text == Texts.Of("no_browser_msg"));
    }

    /// <summary>Of several pages, that in the middle.</summary>
    new void Press(string name) =>
        Press(App.Top.All<HitBox>().Single(box => box.Node.Name == name && Math.Abs(box.Shown.Low.X + box.Shown.High.X) < 1300).Node);
}
