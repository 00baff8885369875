namespace Clankdown.Game;

/// <content>Where the bar's buttons lead.</content>
public sealed partial class UserDataScreen
{
    [Press("button_back"), Press("button_close")]
    void GoBack() => m_MainMenuController.BackButtonPressed();

    [Press("button_achievement")]
    void OpenAchievements() => m_MainMenuController.PushScreen(MenuScreenNames.ACHIEVEMENT_SCREEN);

    [Press("button_store")]
    void OpenShop() => m_MainMenuController.PushScreen(MenuScreenNames.SHOP_SCREEN);

    [Press("button_plus")]
    void BuyCoins() => m_MainMenuController.PushScreen(MenuScreenNames.COINS_BUY_SCREEN);

    [Press("button_deck")]
    void OpenDeck() => m_MainMenuController.PushScreen(MenuScreenNames.DECK_SCREEN);

    [Press("button_news")]
    void OpenNews()
    {
        if (Utility.CheckInternetConnection())
            m_MainMenuController.PushScreen(MenuScreenNames.NEWS_FEED_SYSTEM_SCREEN);
        else
            PopUpController.TellNoNetwork();
    }

    [Press("button_inbox")]
    void OpenInbox() => m_MainMenuController.ShowInboxRewardScreen();
}
