
namespace Clankdown.Tests;

public sealed class LandingTests : MenuTest
{
    static Node Tiles => Shown("mode_grid_robot");

    [Fact]
    public void Every_visit_finds_four_fresh_tiles()
    {
        Node[] first = [.. Tiles.Children];
        Menu.Open<SettingScreen>();
        Menu.PopScreen();

        Assert.Equal(["mode_0", "mode_1", "mode_3", "mode_2"], Tiles.Children.Select(tile => tile.Name));
        Assert.Equal(4, Tiles.All<Grid>().Single().Node.Children.Except(first).Count());
    }

    [Theory]
    [InlineData("career_img", typeof(TierSelectScreen))]
    [InlineData("settingbtn", typeof(SettingScreen))]
    public void A_button_leads_to_its_screen_and_back(string button, Type screen)
    {
        Press(button);
        Assert.Equal(screen, Page);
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
        Categories.Instance.m_ModeUnlockTier = eTiers.Tier9;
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
