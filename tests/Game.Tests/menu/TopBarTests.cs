
/*
 * Checks the bar with balances, shortcuts and badge that accompanies the pages. Menu.Open changes
 * the page and the bar follows, showing the buttons that fit; wallet and medals are changed
 * directly, and the labels must follow.
 */
namespace Clankdown.Tests;

public sealed class TopBarTests : MenuTest
{
    /// <summary>
    /// Names as they remain once "button_" is removed, in the order in which the bar holds them.
    /// </summary>
    const string Shortcuts = "achievement news inbox deck store";

    [Theory]
    [InlineData(typeof(LandingScreen), Shortcuts, true)]
    [InlineData(typeof(TierSelectScreen), "back " + Shortcuts, true)]
    [InlineData(typeof(SettingScreen), "back " + Shortcuts, true)]
    [InlineData(typeof(DeckScreen), "back", true)]
    [InlineData(typeof(CoinsBuyScreen), "back", false)]
    [InlineData(typeof(TierUnlockScreen), "", false)]
    [InlineData(typeof(ShowCaseScreen), null, true)]
    public void It_offers_what_the_screen_has_use_for(Type screen, string? buttons, bool canBuyCoins)
    {
        // Puts another page before the tested one, so that there is a way back to offer.
        MainMenuContoller.Open<LadderScreen>();
        Menu.Open(screen);

        // Null means that the bar is hidden; an empty string means that it is shown without
        // buttons. The plus is left out of the list and checked by its Enabled.
        Assert.Equal(buttons != null, Bar.Active);
        if (buttons != null)
            Assert.Equal(buttons, string.Join(' ', Bar.All<Button>().Select(button => button.Node.Name.Replace("button_", "")).Except(["plus"])));
        Assert.Equal(canBuyCoins, Bar.Find<Button>("TopRight/button_plus").Enabled);
    }

    [Fact]
    public void Balances_follow_the_wallet()
    {
        Saved.Wallet.IncreaseCoinsByValue(1200, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
        Assert.Equal("$ [ffcc00]1200[-]", Bar.Find<Label>("TopRight/currency/GoldPoint").Text);
    }

    [Fact]
    public void A_badge_counts_the_medals_whose_reward_waits()
    {
        Achievement medal = AchievementsController.achievements[0];
        (medal.curlevel, medal.pendingReward) = (0, 0);
        MainMenuContoller.Open<SettingScreen>();
        Node badge = Bar["TopLeft/button_achievement/icon/badge"];
        Assert.Equal((true, "1"), (badge.On, badge.Find<Label>("qty").Text));

        // Claiming must reach the open page at once, without opening it again.
        Presents.ClaimAchievement(medal.Mission);
        Assert.False(badge.On);
    }

    Node Bar => Menu.Screen<UserDataScreen>().Node;
}
