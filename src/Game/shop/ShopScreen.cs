using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>The shop, with five tabs. A tab is filled when it is first opened, and keeps its cards until the menu is loaded again or the language changes.</summary>
public sealed partial class ShopScreen : BaseScreen
{
    /// <summary>The shop's tabs.</summary>
    public enum ShopType
    {
        shopPacks,
        shopRobots,
        shopSupportCard,
        synergyPacks,
        buffCard,
        ftueShopRobot,
    }

    const string Counted = "Shop", FreeBuff = "buff7_free_buff";

    readonly Dictionary<ShopType, CardTab> _tabs = [];

    /// <summary>The tab to show next, and the one shown last.</summary>
    ShopType s_Type, _currentSubScreen;

    string _language = Texts.Language;

    static PlayerGameData Saved => PlayerGameData.Instance;

    /// <summary>In the lesson, Wren stands where notices come.</summary>
    public override Around Around => Around.Bar | Around.WayBack | Around.Coins | Around.Quests | (ThisMenu.MayGoAnywhere ? Around.Notices : Around.Nothing);

    public override void GetAllHandler()
    {
        _tabs[ShopType.shopPacks] = new(Node, "PacksButton", "grid_pack", AddPacks);
        _tabs[ShopType.shopRobots] = new(Node, "RobotsButton", "grid_robot", AddRobots);
        _tabs[ShopType.shopSupportCard] = new(Node, "SupportCardsButton", "grid_support", AddSupportCards);
        _tabs[ShopType.synergyPacks] = new(Node, "SynergyPacksButton", "grid_synergy", AddSynergies, inSight: 3);
        _tabs[ShopType.buffCard] = new(Node, "BuffCardsButton", "grid_buff", AddBuffs);
        foreach ((ShopType type, CardTab tab) in _tabs)
            tab.WhenOpened(() => ShowShopSubScreen(type));
    }

    public static void Open(ShopType tab) => MainMenuContoller.Instance?.PushScreen(MenuScreenNames.SHOP_SCREEN, tab);

    /// <param name="obj">The tab to open. Coming back reopens the last one.</param>
    public override void ShowScreen(object? obj)
    {
        s_Type = m_MainMenuController.ScreenAppearedThrough switch
        {
            ScreenAppear.THROUGH_POP => _currentSubScreen,
            ScreenAppear.THROUGH_PUSH => obj is ShopType asked ? asked : ShopType.shopPacks,
            _ => s_Type,
        };
        base.ShowScreen(obj);
        if (ShowLesson())
            return;

        if (_language != Texts.Language)
            foreach (CardTab tab in _tabs.Values)
                tab.Clear();
        _language = Texts.Language;
        RefreshGifts();
        _tabs[s_Type].Open();
    }

    public override void BackButtonPressed() => m_MainMenuController.PopScreen();

    public void ShowShopSubScreen(ShopType type)
    {
        _currentSubScreen = type;
        if (type == ShopType.synergyPacks)
            SynergyList.Introduce();

        CardTab tab = _tabs[type];
        bool isNew = tab.IsEmpty || type == ShopType.shopSupportCard && PlayerGameData.Instance.HasNewRobot;
        if (isNew)
            Run(tab.Fill());
        else
            MarkOwned(tab.Grid.Node);

        switch (type)
        {
            case ShopType.shopPacks:
                Count("Packs");
                break;
            case ShopType.shopRobots when isNew:
                Count("Robots");
                break;
            case ShopType.shopSupportCard:
                PlayerGameData.Instance.HasNewRobot = false;
                if (Explained.SecretToSupportCardShown == 0)
                {
                    Explained.SecretToSupportCardShown = 1;
                    PopUpController.Instance.Tell("SecretPowerCard_heading", Texts.Of("SecretPowerCard"));
                }
                Count("Powercard");
                break;
            case ShopType.synergyPacks:
                StatsData.Instance.ExploredSynergies();
                Count("Synergy");
                break;
        }
    }

    protected override void OnEnable() => Hear(() => ref Checkout.Bought, MarkBought);

    void MarkBought(ShopItemData item, ePurchaseType way) => MarkOwned(Node);

    static void MarkOwned(Node cards)
    {
        foreach (PricedCard card in cards.All<PricedCard>(off: true))
            card.MarkIfOwned();
    }

    static void Count(string tab) => Analytics.Send(Counted, tab);

    static void Buy(ShopItemData item) => InAppPurchase.Instance.ShowProductPurchasePopup(item.m_ProductID);

    /// <summary>A robot is shown in the showcase first.</summary>
    void ShowRobot(ShopItemData item)
    {
        eRobotCardName robot = Strings.ParseEnum(eRobotCardName.none, item.m_ItemName);
        if (RobotVisiblityHandler.IsSecret(robot))
            PopUpController.Instance.Tell("locked_text", Texts.Of($"{robot}_lock_msg"));
        else
            ShowCaseScreen.Open(robot);
    }

    static void BuyBuff(ShopItemData item)
    {
        if (!Buffs.IsForSale(Strings.ParseEnum(eBuffs.NONE, item.m_ItemName)))
            PopUpController.Instance.TellWithGuide("thug_ways_buy_popup_heading", Texts.Of("thug_ways_buy_popup_description"));
        else if (item.ShortId != FreeBuff)
            Buy(item);
        else if (Reels.AreOffered(Reels.Energy))
            Reels.Play(Reels.Energy, FreeEnergyScreen.TakeEnergy);
        else
            PopUpController.Instance.Note("no_video_text", Texts.Of("no_video_availiable_text"));
    }
}
