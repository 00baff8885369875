using System.Numerics;

namespace Clankdown.Game;

/// <summary>The bar along the top of most menus: balances, the back button, and shortcuts.</summary>
public sealed class UserDataScreen : BaseScreen
{
    static readonly Vector4 Lit = Vector4.One, Dull = new(0.3f, 0.3f, 0.3f, 1);

    int _digiInCrate, _goldInCrate;         // already paid, but the balances do not show them yet

    Node AchievementButton => Node["button_achievement"];
    Node NewsButton => Node["button_news"];
    Node InboxRewardButton => Node["button_inbox"];
    Node BackButton => Node["button_back"];
    Node ShopStoreButton => Node["button_store"];
    Node CoinsStoreButton => Node["button_plus"];
    Node DeckButton => Node["button_deck"];
    Node StoreButtonCTA => ShopStoreButton["button_store_cta"];
    Node Corner => Node["corner"];
    Label DigiPointDisplay => Node.Find<Label>("DigiPoint");
    Label GoldPointDisplay => Node.Find<Label>("GoldPoint");
    RewardCounters Counters => field ??= new(Node["TopRight"]);

    protected override void OnCreate()
    {
        UpdateStoreBtnCTA(false);
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        ShowBalances();
        CountMedals();
        ShowBadge(NewsButton, News.Unread);
        ShowBadge(InboxRewardButton, Parcels.Waiting.Count);
        ShowBadge(DeckButton, Saved.Game.Robots.Values.Count(robot => robot.ExtraCards > 0));       // can be promoted
        Offer(MenuRules.MayGoAnywhere ? m_MainMenuController.Page!.Around : MenuParts.Nothing);
    }

    /// <summary>Does nothing: this bar is never the current screen.</summary>
    public override void BackButtonPressed() { }

    /// <summary>Shows the buttons that lead back, to other pages, and to more coins, or only some of them.</summary>
    public void Offer(MenuParts parts)
    {
        bool hasOptions = parts.HasFlag(MenuParts.Options), sellsCoins = parts.HasFlag(MenuParts.Coins);
        BackButton.On = parts.HasFlag(MenuParts.WayBack);
        Node["home"].On = !BackButton.On && hasOptions;        // in its place, so that pressing it once too often does not hit the next button
        Corner.On = false;
        foreach (Node option in (ReadOnlySpan<Node>)[NewsButton, InboxRewardButton, AchievementButton, ShopStoreButton, DeckButton])
            option.On = hasOptions;
        CoinsStoreButton.Own<Button>().Enabled = sellsCoins;
        CoinsStoreButton.Find<Sprite>("icon").Color = sellsCoins ? Lit : Dull;
    }

    /// <summary>Keeps the place of the shop's button free until the next screen, because the tutorial has its own button there.</summary>
    public void FreeCorner() => Corner.On = true;

    /// <summary>Lets digi points that were just paid fly to the balance, which then counts up.</summary>
    public void Collect(Node picture, int digiPoints)
    {
        Wallet wallet = Saved.Wallet;
        Counters.SetPoints(wallet.DigiPoint - digiPoints, wallet.GoldPoint);
        Node present = Node["Top/reward"];
        picture.Copy(present).Position = Vector3.Zero;
        Counters.Collect(present, picture.World, eRewardTypes.DigiPoint, digiPoints);
    }

    /// <summary>Leaves the points in a crate out of the balances until it is open.</summary>
    public void HidePointsOf(StructPackInfo crate)
    {
        _digiInCrate = Sum(eRewardTypes.DigiPoint);
        _goldInCrate = Sum(eRewardTypes.GoldPoint);
        ShowBalances();

        int Sum(eRewardTypes points) => crate.m_objPackContentsList.Where(gift => gift.Kind == points).Sum(gift => gift.Amount);
    }

    /// <summary>Called when the crate is open.</summary>
    public void ShowHiddenPoints()
    {
        bool hasDigi = _digiInCrate > 0;
        bool hasGold = _goldInCrate > 0;
        _digiInCrate = _goldInCrate = 0;
        if (hasDigi)
            ShowChange(DigiPointDisplay);
        if (hasGold)
            ShowChange(GoldPointDisplay);
    }

    public void UpdateStoreBtnCTA(bool val) => StoreButtonCTA.On = val;

    void CountMedals() => ShowBadge(AchievementButton, AchievementsController.GetNoOfUnclaimedReward());
    static void ShowBadge(Node button, int waiting) => button.Find<Label>("qty").ShowCount(waiting);

    protected override void OnEnable()
    {
        Hear(Wallet.Earned, OnMoney);
        Hear(Wallet.Spent, OnMoney);
        Hear(Texts.Changed, ShowBalances);
        Hear(Achievement.Accomplished, _ => CountMedals());
        Hear(Presents.Claimed, (_, _) => CountMedals());
    }

    void OnMoney(ePurchaseType currency, eProcessType process, int amount) =>
        ShowChange(currency == ePurchaseType.GOLD_POINTS ? GoldPointDisplay : DigiPointDisplay);

    void ShowChange(Label balance)
    {
        ShowBalances();
        balance.Node.Own<TweenScale>().Replay();
    }

    void ShowBalances()
    {
        Wallet wallet = Saved.Wallet;
        DigiPointDisplay.Text = Currency.DigiPoints(wallet.DigiPoint - _digiInCrate);
        GoldPointDisplay.Text = Currency.Gold(wallet.GoldPoint - _goldInCrate);
    }

    [Press("button_back")] void GoBack() => m_MainMenuController.BackButtonPressed();
    [Press("button_achievement")] void OpenAchievements() => MainMenuContoller.Open<AchievementScreen>();
    [Press("button_store")] void OpenShop() => MainMenuContoller.Open<ShopScreen>();
    [Press("button_plus")] void BuyCoins() => MainMenuContoller.Open<CoinsBuyScreen>();
    [Press("button_deck")] void OpenDeck() => MainMenuContoller.Open<DeckScreen>();
    [Press("button_news")] void OpenNews() => MainMenuContoller.Open<NewsFeedScreen>();
    [Press("button_inbox")] void OpenInbox() => MainMenuContoller.Open<InboxRewardScreen>();
}
