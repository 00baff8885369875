namespace Clankdown.Game;

/// <content>Where the bar's buttons lead.</content>
public sealed partial class UserDataScreen
{
    [Press("button_back"), Press("button_close")]
    void GoBack()
    {
        PlayTap();
        m_MainMenuController.BackButtonPressed();
    }

    [Press("button_achievement")]
    void OpenAchievements() => Open(MenuScreenNames.ACHIEVEMENT_SCREEN, "Achievement");

    [Press("button_store")]
    void OpenShop() => Open(MenuScreenNames.SHOP_SCREEN, "Shop", SaleWord("store_badge"));

    [Press("button_plus")]
    void BuyCoins() => Open(MenuScreenNames.COINS_BUY_SCREEN, "Store", SaleWord("coin_badge"));

    [Press("button_deck")]
    void OpenDeck() => Open(MenuScreenNames.DECK_SCREEN, "Deck");

    [Press("button_news")]
    void OpenNews()
    {
        if (Utility.CheckInternetConnection())
        {
            Open(MenuScreenNames.NEWS_FEED_SYSTEM_SCREEN, "News");
            return;
        }
        PlayTap();
        PopUpController.TellNoNetwork();
    }

    [Press("button_inbox")]
    void OpenInbox()
    {
        PlayTap();
        string from = m_MainMenuController.GetPreviousScreen;
        if (m_MainMenuController.ShowInboxRewardScreen())
            QNPluginsManager.SendAnalyticsEvent("Inbox", from);
    }

    static bool IsOnSale(string variable) => PluginsManager.IsOn(variable);

    static string SaleWord(string variable) => IsOnSale(variable) ? ";Sale_On" : ";Sale_Off";

    void Open(string screen, string counted, string detail = "")
    {
        PlayTap();
        QNPluginsManager.SendAnalyticsEvent(counted, m_MainMenuController.CurrentScreenName + detail);
        m_MainMenuController.PushScreen(screen);
    }
}
