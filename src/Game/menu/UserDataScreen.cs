using System.Numerics;

namespace Clankdown.Game;

/// <summary>The bar along the top of most menus: balances, the back button, and shortcuts.</summary>
public sealed class UserDataScreen : BaseScreen
{
    /// <summary>The button by which the top bar leads back.</summary>
    public enum NavigationState
    {
        HIDE,
        BACK,
        CLOSE,
    }

    const string Badge = "icon/badge/qty";
    static readonly Vector4 Lit = Vector4.One, Dull = new(0.3f, 0.3f, 0.3f, 1);

    Node _achievementButton = null!, _newsButton = null!, _inboxRewardButton = null!, _backButton = null!, _closeButton = null!;
    Node _shopStoreButton = null!, _coinsStoreButton = null!, _deckButton = null!;
    Node store_sale_tag = null!, coin_sale_tag = null!, _storeButtonCTA = null!, _corner = null!;
    Label _achievementBadgeText = null!, _newsFeedBadgeText = null!, _inboxBadgeText = null!;
    Label _digiPointDisplay = null!, _goldPointDisplay = null!;
    RewardCounters _counters = null!;
    int _digiToCome, _goldToCome;           // already paid, but not shown yet

    public override void GetAllHandler()
    {
        Node left = m_Topleft, right = m_TopRight;
        _backButton = left["button_back"];
        _closeButton = left["button_close"];
        _achievementButton = left["button_achievement"];
        _newsButton = left["button_news"];
        _inboxRewardButton = left["button_inbox"];
        _shopStoreButton = right["button_store"];
        _coinsStoreButton = right["button_plus"];
        _deckButton = right["button_deck"];
        store_sale_tag = _shopStoreButton["sale_tag"];
        coin_sale_tag = _coinsStoreButton["sale_tag"];
        _storeButtonCTA = _shopStoreButton["button_store_cta"];
        _corner = right["corner"];
        _achievementBadgeText = _achievementButton.Find<Label>(Badge);
        _newsFeedBadgeText = _newsButton.Find<Label>(Badge);
        _inboxBadgeText = _inboxRewardButton.Find<Label>(Badge);
        _digiPointDisplay = right.Find<Label>("currency/DigiPoint");
        _goldPointDisplay = right.Find<Label>("currency/GoldPoint");
        _counters = new(right);
        _coinsStoreButton["offer_tag"].On = false;
        UpdateStoreBtnCTA(false);
    }

    public override void ShowScreen()
    {
        Node.On = true;
        ShowBalances();
        UpdateAchievementBadge();
        UpdateNewsFeedBadge();
        UpdateInboxFeedBadge();
        Around offered = ThisMenu.MayGoAnywhere ? m_MainMenuController.Page!.Around : Around.Nothing;
        SetUserDataBar(offered.HasFlag(Around.WayBack) ? NavigationState.BACK : NavigationState.HIDE, offered.HasFlag(Around.Options), offered.HasFlag(Around.Coins));
    }

    /// <summary>Does nothing: this bar is never the current screen.</summary>
    public override void BackButtonPressed() { }

    /// <summary>Chooses what the bar offers.</summary>
    public void SetUserDataBar(NavigationState navState, bool enableOptions, bool enableAddCoin)
    {
        _backButton.On = navState == NavigationState.BACK;
        _closeButton.On = navState == NavigationState.CLOSE;
        m_Topleft["home"].On = navState == NavigationState.HIDE && enableOptions;       // in place of the back button, so that pressing it once too often does not hit the next button
        _corner.On = false;
        foreach (Node option in (ReadOnlySpan<Node>)[_newsButton, _achievementButton, _shopStoreButton, _deckButton])
            option.On = enableOptions;
        _inboxRewardButton.On = enableOptions && !Explained.IsInboxNew;
        store_sale_tag.On = enableOptions && GameVariables.IsOn("store_badge");
        coin_sale_tag.On = enableOptions && GameVariables.IsOn("coin_badge");
        _coinsStoreButton.Own<Button>().Enabled = enableAddCoin;
        _coinsStoreButton.Find<Sprite>("icon").Color = enableAddCoin ? Lit : Dull;
    }

    /// <summary>Keeps the place of the shop's button free until the next screen, because the tutorial has its own button there.</summary>
    public void FreeCorner() => _corner.On = true;

    /// <summary>Lets digi points that were just paid fly to the balance, which then counts up.</summary>
    public void Collect(Node picture, int digiPoints)
    {
        Wallet wallet = PlayerGameData.Instance.m_Wallet;
        _counters.SetPoints(wallet.DigiPoint - digiPoints, wallet.GoldPoint);
        Node present = m_Top["reward"];
        picture.Copy(present).Position = Vector3.Zero;
        _counters.Collect(present, picture.World, eRewardTypes.DigiPoint, digiPoints);
    }

    /// <summary>Does not count the points in a crate until it is open.</summary>
    public void LeaveOut(StructPackInfo crate)
    {
        _digiToCome = Sum(eProductCategory.DIGI_POINTS);
        _goldToCome = Sum(eProductCategory.GOLD_POINTS);
        ShowBalances();

        int Sum(eProductCategory points) => crate.m_objPackContentsList.Where(item => item.categoryName == points).Sum(item => item.quantity);
    }

    /// <summary>Called when the crate is open.</summary>
    public void CountAll()
    {
        int digiPoints = _digiToCome;
        int goldPoints = _goldToCome;
        _digiToCome = 0;
        _goldToCome = 0;
        if (digiPoints > 0)
            ShowChange(_digiPointDisplay);
        if (goldPoints > 0)
            ShowChange(_goldPointDisplay);
    }

    public void UpdateStoreBtnCTA(bool val) => _storeButtonCTA.On = val;

    public void UpdateAchievementBadge() => ShowBadge(_achievementBadgeText, AchievementsController.GetNoOfUnclaimedReward());
    public void UpdateNewsFeedBadge() => ShowBadge(_newsFeedBadgeText, News.Unread);
    public void UpdateInboxFeedBadge() => ShowBadge(_inboxBadgeText, Inbox.Parcels.Count);

    protected override void OnEnable()
    {
        Hear(() => ref Wallet.Earned, OnMoney);
        Hear(() => ref Wallet.Spent, OnMoney);
        Hear(() => ref Texts.Changed, ShowBalances);
        Hear(() => ref Achievement.missionAccomplished, OnAchievement);
    }

    static void ShowBadge(Label number, int count)
    {
        number.Text = $"{count}";
        number.Node.Parent!.On = count > 0;
    }

    void OnAchievement(ACHIEVEMENTS achievement) => UpdateAchievementBadge();

    void OnMoney(ePurchaseType currency, eProcessType process, int amount) =>
        ShowChange(currency == ePurchaseType.GOLD_POINTS ? _goldPointDisplay : _digiPointDisplay);

    void ShowChange(Label balance)
    {
        ShowBalances();
        balance.Node.Own<TweenScale>().Replay();
    }

    void ShowBalances()
    {
        Wallet wallet = PlayerGameData.Instance.m_Wallet;
        _digiPointDisplay.Text = Currency.DigiPoints(wallet.DigiPoint - _digiToCome);
        _goldPointDisplay.Text = Currency.Gold(wallet.GoldPoint - _goldToCome);
    }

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
    void OpenNews() => m_MainMenuController.PushScreen(MenuScreenNames.NEWS_FEED_SYSTEM_SCREEN);

    [Press("button_inbox")]
    void OpenInbox() => m_MainMenuController.PushScreen(MenuScreenNames.INBOX_REWARD_SCREEN);
}
