/*
 * Shows the player's cards in tabs, with one toggle and one grid for each. GetAllHandler builds
 * the tabs and must run before ShowScreen. Whether a tab is opened by ShowScreen or by a press,
 * the way leads through ShowShopSubScreen, which fills an empty grid and then updates the message
 * and the scroll bar. HideScreen empties the grids, so the next visit builds the cards anew.
 */
namespace Clankdown.Game;

/// <summary>All cards that the player owns, in five tabs. A tab is filled when it is first looked at.</summary>
public sealed partial class DeckScreen : BaseScreen, IScreen
{
    const string Counted = "Deck";

    readonly Dictionary<DeckType, Tab> _tabs = [];

    Label no_item_msg = null!;
    Node synergy_scroll_bar = null!;
    DeckType m_CurrentSubScreen;

    static PlayerGameData Saved => PlayerGameData.Instance;

    public override void GetAllHandler()
    {
        no_item_msg = Node.Find<Label>("Center/no_item_msg");
        // A Tab looks up its toggle and grid at once, so the bottom and centre of the screen must
        // be there already.
        _tabs[DeckType.deckRobots] = new(this, "DeckRobotsButton", "grid_robot", "Robots", "no_own_robot_msg", DeckRobotsMode);
        _tabs[DeckType.deckSupportCard] = new(this, "DeckSupportCardsButton", "grid_support", "Powercard", "no_own_support_card_msg", DeckSupportCardMode);
        _tabs[DeckType.deckSynergyTeam] = new(this, "DeckSynergyTeamButton", "grid_synergy", "Synergy", "no_own_synergy_msg", DeckSynergyPackMode);
        _tabs[DeckType.deckSellCard] = new(this, "DeckSellCardsButton", "grid_sell", "Sell", "no_sell_card_msg", DeckCardMode);
        _tabs[DeckType.deckBuffCard] = new(this, "DeckBuffCardsButton", "grid_buff", "Buffcard", "no_own_buff_card_msg", DeckBuffCardMode);
        synergy_scroll_bar = m_Center!.Search("synergy_scroll_bar")!;
        // Needs the synergy tab's grid, so it comes after the tabs are made.
        synergy_scroll_bar.Get<ScrollBar>()!.View = _tabs[DeckType.deckSynergyTeam].Grid.Node.Above<ScrollView>();
        foreach ((DeckType type, Tab tab) in _tabs)
            tab.Toggle.Changed = toggle =>
            {
                // The toggle that goes off reports a change as well; only the one that goes on
                // opens a page.
                if (toggle.IsOn)
                    ShowShopSubScreen(type);
            };
    }

    /// <param name="obj">The tab; who comes back finds the robots.</param>
    public override void ShowScreen(object? obj, int index, int subIndex)
    {
        base.ShowScreen(obj, index, subIndex);
        DeckType type = obj is DeckType asked && m_MainMenuController?.ScreenAppearedThrough == ScreenAppear.THROUGH_PUSH ? asked : DeckType.deckRobots;
        // Setting a toggle that is already on would change nothing and so might open no page; in
        // that case the page is opened directly.
        if (_tabs[type].Toggle.IsOn)
            ShowShopSubScreen(type);
        else
            _tabs[type].Toggle.IsOn = true;
    }

    public override void HideScreen()
    {
        // An empty grid is the sign that a tab has yet to be filled, so clearing makes the next
        // look fill it from scratch.
        foreach (Tab tab in _tabs.Values)
            tab.Grid.Node.Clear();
        base.HideScreen();
    }

    public override void BackButtonPressed() => m_MainMenuController?.PopScreen();

    protected override void OnEnable() => InAppPurchase.sellSuccessfull += sellSuccessfull;
    /// <summary>
    /// The event is static and would otherwise go on calling a screen that is switched off.
    /// </summary>
    protected override void OnDisable() => InAppPurchase.sellSuccessfull -= sellSuccessfull;

    void ShowShopSubScreen(DeckType type)
    {
        PlayTap();
        m_CurrentSubScreen = type;
        Tab tab = _tabs[type];
        // A tab for which the player owns nothing stays empty, so it is filled and counted again
        // whenever it is opened.
        if (tab.IsEmpty)
        {
            tab.Fill();
            QNPluginsManager.SendAnalyticsEvent(Counted, tab.Counted);
        }
        // Comes after filling, because it judges by the cards now in the grid.
        ShowWhetherEmpty();
    }

    void ShowWhetherEmpty()
    {
        Tab tab = _tabs[m_CurrentSubScreen];
        no_item_msg.Node.On = tab.IsEmpty;
        no_item_msg.Term = tab.EmptyTerm;
        synergy_scroll_bar.On = m_CurrentSubScreen == DeckType.deckSynergyTeam && !tab.IsEmpty;
    }

    /// <summary>One page of the collection.</summary>
    sealed class Tab(DeckScreen screen, string button, string grid, string counted, string emptyTerm, Action<Node> add)
    {
        public Toggle Toggle { get; } = screen.m_Bottom.Part<Toggle>(button)!;

        public Grid Grid { get; } = screen.m_Center.Part<Grid>(grid)!;

        public string Counted => counted;

        public string EmptyTerm => emptyTerm;

        /// <summary>
        /// Filler nodes don't count as cards: a grid with three fillers and nothing else is empty,
        /// and so is one without children.
        /// </summary>
        public bool IsEmpty => Grid.Node.Children.All(card => card.Name == Filler);

        public void Fill()
        {
            // Removes fillers left by an earlier try before new cards are added.
            Grid.Node.Clear();
            add(Grid.Node);
            // The cards are laid out before the view goes back to its start.
            Grid.Reposition();
            Grid.Node.Above<ScrollView>()?.ResetPosition();
        }
    }
}
