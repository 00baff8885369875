using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Tests;

public sealed class TopBarTests : MenuTest
{
    const string Shortcuts = "achievement news inbox deck store";

    [Theory]
    [InlineData(LANDING_SCREEN, Shortcuts, true)]
    [InlineData(TIER_SELECTION_SCREEN, "back " + Shortcuts, true)]
    [InlineData(SETTING_SCREEN, "back " + Shortcuts, true)]
    [InlineData(DECK_SCREEN, "back", true)]
    [InlineData(COINS_BUY_SCREEN, "back", false)]
    [InlineData(TIER_UNLOCK_SCREEN, "", false)]
    [InlineData(SHOWCASE_SCREEN, null, true)]
    public void It_offers_what_the_screen_has_use_for(string screen, string? buttons, bool canBuyCoins)
    {
        Explained.IsInboxNew = false;
        Menu.PushScreen(LADDER_SELECTION_SCREEN);
        Menu.PushScreen(screen);

        Assert.Equal(buttons != null, Bar.Active);
        if (buttons != null)
            Assert.Equal(buttons, string.Join(' ', Bar.All<Button>().Select(button => button.Node.Name.Replace("button_", "")).Except(["plus"])));
        Assert.Equal(canBuyCoins, Bar.Find<Button>("TopRight/button_plus").Enabled);
    }

    [Fact]
    public void Balances_follow_the_wallet()
    {
        PlayerGameData.Instance.m_Wallet.IncreaseCoinsByValue(1200, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
        Assert.Equal("$ [ffcc00]1200[-]", Bar.Find<Label>("TopRight/currency/GoldPoint").Text);
    }

    [Fact]
    public void A_badge_counts_the_medals_whose_reward_waits()
    {
        Achievement medal = AchievementsController.achievements[0];
        (medal.curlevel, medal.pendingReward) = (0, 0);
        Menu.PushScreen(SETTING_SCREEN);
        Node badge = Bar["TopLeft/button_achievement/icon/badge"];
        Assert.Equal((true, "1"), (badge.On, badge.Find<Label>("qty").Text));

        Presents.ClaimAchievement((ACHIEVEMENTS)medal.missionId);
        Assert.False(badge.On);
    }

    Node Bar => Menu.Screen<UserDataScreen>().Node;
}
