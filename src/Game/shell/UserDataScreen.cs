namespace Clankdown.Game;

/// <summary>The bar along the top of most menus: balances, the way back, and short ways to everything.</summary>
public sealed partial class UserDataScreen : BaseScreen, IScreen
{
    Node _back = null!, _storeCall = null!;
    Label _digiPoints = null!, _goldPoints = null!;

    public override void GetAllHandler()
    {
        _back = Node.Find("TopLeft/button_back")!;
        _storeCall = Node.Find("TopRight/button_store/button_store_cta")!;
        _digiPoints = Node.Find<Label>("TopRight/currency/DigiPoint");
        _goldPoints = Node.Find<Label>("TopRight/currency/GoldPoint");
        UpdateStoreBtnCTA(false);
    }

    public override void ShowScreen(object? obj, int index, int subIndex)
    {
        Node.On = true;
        _back.On = MainMenuContoller.Instance?.CurrentScreenName != MenuScreenNames.LANDING_SCREEN;
        ShowDigiPoints();
        ShowGoldPoints();
    }

    public override void BackButtonPressed() { }

    public void UpdateStoreBtnCTA(bool val) => _storeCall.On = val;

    [Press("button_back")]
    void GoBack() => MainMenuContoller.Instance?.BackButtonPressed();

    [Press("button_achievement")]
    void OpenAchievements() => MainMenuContoller.Instance?.PushScreen(MenuScreenNames.ACHIEVEMENT_SCREEN);

    [Press("button_news")]
    void OpenNews() => MainMenuContoller.Instance?.PushScreen(MenuScreenNames.NEWS_FEED_SYSTEM_SCREEN);

    [Press("button_inbox")]
    void OpenInbox() => MainMenuContoller.Instance?.ShowInboxRewardScreen();

    [Press("button_store")]
    void OpenShop() => MainMenuContoller.Instance?.PushScreen(MenuScreenNames.SHOP_SCREEN);

    [Press("button_plus")]
    void BuyCoins() => MainMenuContoller.Instance?.PushScreen(MenuScreenNames.COINS_BUY_SCREEN);

    [Press("button_deck")]
    void OpenDeck() => MainMenuContoller.Instance?.PushScreen(MenuScreenNames.DECK_SCREEN);

    void ShowDigiPoints() => _digiPoints.Text = Globals.sym_silver_coin + Globals.silver_color + PlayerGameData.Instance.m_Wallet.m_DigiPoints + "[-]";

    void ShowGoldPoints() => _goldPoints.Text = Globals.sym_gold_coin + Globals.gold_color + PlayerGameData.Instance.m_Wallet.m_GoldPoints + "[-]";
}
