namespace Clankdown.Game;

/// <summary>All cards that the player owns, in five tabs. A tab is filled when it is first opened.</summary>
public sealed partial class DeckScreen : BaseScreen
{
    /// <summary>The tabs of the collection.</summary>
    public enum DeckType
    {
        deckRobots,
        deckSupportCard,
        deckSynergyTeam,
        deckSellCard,
        deckBuffCard,
    }

    const string Counted = "Deck";

    /// <summary>For each tab, its name for the analytics, and the text to show when it is empty.</summary>
    static readonly Dictionary<DeckType, (string Counted, string EmptyTerm)> Words = new()
    {
        [DeckType.deckRobots] = ("Robots", "no_own_robot_msg"),
        [DeckType.deckSupportCard] = ("Powercard", "no_own_support_card_msg"),
        [DeckType.deckSynergyTeam] = ("Synergy", "no_own_synergy_msg"),
        [DeckType.deckSellCard] = ("Sell", "no_sell_card_msg"),
        [DeckType.deckBuffCard] = ("Buffcard", "no_own_buff_card_msg"),
    };

    readonly Dictionary<DeckType, CardTab> _tabs = [];

    Label no_item_msg = null!;
    Node synergy_scroll_bar = null!;
    DeckType _currentSubScreen;

    static PlayerGameData Saved => PlayerGameData.Instance;

    public override Around Around => Around.Usual & ~Around.Options | Around.Quests;

    public override void GetAllHandler()
    {
        no_item_msg = Node.Find<Label>("Center/no_item_msg");
        _tabs[DeckType.deckRobots] = new(Node, "DeckRobotsButton", "grid_robot", DeckRobotsMode);
        _tabs[DeckType.deckSupportCard] = new(Node, "DeckSupportCardsButton", "grid_support", DeckSupportCardMode);
        _tabs[DeckType.deckSynergyTeam] = new(Node, "DeckSynergyTeamButton", "grid_synergy", DeckSynergyPackMode, inSight: 3);
        _tabs[DeckType.deckSellCard] = new(Node, "DeckSellCardsButton", "grid_sell", DeckCardMode);
        _tabs[DeckType.deckBuffCard] = new(Node, "DeckBuffCardsButton", "grid_buff", DeckBuffCardMode);
        synergy_scroll_bar = m_Center["synergy_scroll_bar"];
        synergy_scroll_bar.Own<ScrollBar>().View = _tabs[DeckType.deckSynergyTeam].Scroll;
        foreach ((DeckType type, CardTab tab) in _tabs)
            tab.WhenOpened(() => ShowShopSubScreen(type));
    }

    public static void Open(DeckType tab) => MainMenuContoller.Instance?.PushScreen(MenuScreenNames.DECK_SCREEN, tab);

    /// <param name="obj">The tab to open. On the way back the robots are opened.</param>
    public override void ShowScreen(object? obj)
    {
        base.ShowScreen(obj);
        DeckType type = obj is DeckType asked && m_MainMenuController.ScreenAppearedThrough == ScreenAppear.THROUGH_PUSH ? asked : DeckType.deckRobots;
        _tabs[type].Open();
    }

    public override void HideScreen()
    {
        foreach (CardTab tab in _tabs.Values)
            tab.Clear();
        base.HideScreen();
    }

    public override void BackButtonPressed() => m_MainMenuController.PopScreen();

    protected override void OnEnable() => Hear(() => ref Checkout.Sold, TakeAway);

    void ShowShopSubScreen(DeckType type)
    {
        _currentSubScreen = type;
        CardTab tab = _tabs[type];
        if (tab.IsEmpty)
        {
            Run(tab.Fill());
            Analytics.Send(Counted, Words[type].Counted);
        }
        ShowWhetherEmpty();
    }

    void ShowWhetherEmpty()
    {
        bool isEmpty = _tabs[_currentSubScreen].IsEmpty;
        no_item_msg.Node.On = isEmpty;
        no_item_msg.Term = Words[_currentSubScreen].EmptyTerm;
        synergy_scroll_bar.On = _currentSubScreen == DeckType.deckSynergyTeam && !isEmpty;
    }
}
