
/*
 * Exercises the landing page by pressing its pictures and reading which page, lock or pop-up
 * results. Career progress is set directly through Career.Reached and Career.Playing before a
 * press, because the page takes its decisions from them. The scene itself is opened by the
 * MenuTest constructor, so each test starts on the landing page.
 */
namespace Clankdown.Tests;

public sealed class LandingTests : MenuTest
{
    static Node Tiles => Shown("mode_grid_robot");

    [Fact]
    public void Every_visit_finds_four_fresh_tiles()
    {
        // Copied before the visit, so that the children found afterwards can be compared with
        // these very nodes.
        Node[] first = [.. Tiles.Children];
        MainMenuContoller.Open<SettingScreen>();
        Menu.PopScreen();

        Assert.Equal(["mode_0", "mode_1", "mode_3", "mode_2"], Tiles.Children.Select(tile => tile.Name));
        Assert.Equal(4, Tiles.All<Grid>().Single().Node.Children.Except(first).Count());
    }

    /// <summary>Back, it leads through all pages of the career.</summary>
    [Theory]
    [InlineData(0, typeof(LadderScreen))]
    [InlineData(1, typeof(PreFightScreen))]
    public void The_career_begins_as_near_to_the_next_fight_as_possible(int fight, Type first)
    {
        Career.Playing = Career.Reached = new(1, 2, fight);
        Press("career_img");
        Assert.Equal(first, Page);
        // Fight 1 opens one page further in than fight 0, so one more step back is needed to stand
        // on the ladder.
        if (fight > 0)
            Menu.BackButtonPressed();
        Assert.Equal((typeof(LadderScreen), 1), (Page, Menu.Screen<LadderScreen>().Works));
        Menu.BackButtonPressed();
        Assert.Equal(typeof(TierSelectScreen), Page);
        Menu.BackButtonPressed();
        Assert.Equal(typeof(LandingScreen), Page);
    }

    [Fact]
    public void Challenges_open_with_the_career_and_stay_open()
    {
        Assert.True(Tiles["mode_1/lock"].On);
        Press("challenge_img");
        Assert.Contains("2", Message);
        PopUpController.Instance.ForceClose();

        Career.Reached = new(1, 1);
        Assert.True(Menu.Screen<LandingScreen>().IsChallengeModeUnlock());
        // Moves the opening point to (8, 1), beyond the reached (1, 1); a mode once unlocked must
        // not lock again.
        Categories.Instance.OpensAt = new(8, 1);
        Assert.True(Menu.Screen<LandingScreen>().IsChallengeModeUnlock());
    }

    [Fact]
    public void The_scoreboards_open_at_once()
    {
        Press("gamecenterbtn");
        Assert.True(Shown("scores_root").Active);
        Key(Engine.Key.Escape);
        Assert.Equal((typeof(LandingScreen), false), (Page, PopUpController.IsOpen));
    }

    static string Message => PopUpController.Instance.Node.Find<Label>("Center/MsgPopUp/Pop1TopMsg").Text;
}
