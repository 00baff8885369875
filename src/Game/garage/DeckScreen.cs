/*
 * Shows the player's collection through one CardTab per DeckType, each built with the iterator
 * that creates its cards. ShowScreen opens a tab, whose callback leads to ShowShopSubScreen; that
 * remembers the tab, fills it if it is empty and updates the empty message. HideScreen clears the
 * tabs, so the next visit builds them from the current saved game. While the screen is enabled,
 * Checkout.Sold leads to TakeAway, which corrects the sell tab without refilling it.
 */
namespace Clankdown.Game;

/// <summary>All cards that the player owns, in five tabs. A tab is filled when it is first opened.</summary>
public sealed class DeckScreen : BaseScreen<DeckScreen.DeckType>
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

    /// <summary>
    /// Two, so that a sale leaves the player one copy. DeckCardMode and TakeAway share it and must
    /// agree on which cards belong in the sell tab.
    /// </summary>
    const int FewestToSell = 2;

    /// <summary>For each tab, its name in the statistics, and the text to show when it is empty.</summary>
    static readonly Dictionary<DeckType, (string Counted, string EmptyTerm)> Words = new()
    {
        [DeckType.deckRobots] = ("Robots", "no_own_robot_msg"),
        [DeckType.deckSupportCard] = ("Powercard", "no_own_support_card_msg"),
        [DeckType.deckSynergyTeam] = ("Synergy", "no_own_synergy_msg"),
        [DeckType.deckSellCard] = ("Sell", "no_sell_card_msg"),
        [DeckType.deckBuffCard] = ("Buffcard", "no_own_buff_card_msg"),
    };

    /// <summary>
    /// Needs an entry for each DeckType, since tabs are looked up by key without a check. The same
    /// holds for Words.
    /// </summary>
    readonly Dictionary<DeckType, CardTab> _tabs = [];

    /// <summary>
    /// The tab that ShowWhetherEmpty judges, so it has to be set before that is called.
    /// </summary>
    DeckType _currentSubScreen;

    Label EmptyText => Node.Find<Label>("no_item_msg");
    Node SynergyScrollBar => Node["synergy_scroll_bar"];

    /// <summary>
    /// &amp; binds tighter than |, so Options is taken out first and Quests added afterwards.
    /// </summary>
    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Options | MenuParts.Quests;

    protected override void OnCreate()
    {
        _tabs[DeckType.deckRobots] = new(Node, "DeckRobotsButton", "grid_robot", DeckRobotsMode);
        _tabs[DeckType.deckSupportCard] = new(Node, "DeckSupportCardsButton", "grid_support", DeckSupportCardMode);
        _tabs[DeckType.deckSynergyTeam] = new(Node, "DeckSynergyTeamButton", "grid_synergy", DeckSynergyPackMode, inSight: 3);
        _tabs[DeckType.deckSellCard] = new(Node, "DeckSellCardsButton", "grid_sell", DeckCardMode);
        _tabs[DeckType.deckBuffCard] = new(Node, "DeckBuffCardsButton", "grid_buff", DeckBuffCardMode);
        // The scroll bar needs the synergy tab's view, so that tab has to exist by now.
        SynergyScrollBar.Own<ScrollBar>().View = _tabs[DeckType.deckSynergyTeam].Scroll;
        // The loop variables are new on each pass, so each callback keeps its own tab type.
        foreach ((DeckType type, CardTab tab) in _tabs)
            tab.WhenOpened(() => ShowShopSubScreen(type));
    }

    protected override DeckType Usual => DeckType.deckRobots;

    /// <summary>On the way back, the robots are opened.</summary>
    public override void ShowScreen(DeckType tab)
    {
        base.ShowScreen(tab);
        _tabs[m_MainMenuController.IsBack ? DeckType.deckRobots : tab].Open();
    }

    public override void HideScreen()
    {
        // Cards may be won, sold or upgraded before the next visit. An emptied tab is filled
        // afresh by ShowShopSubScreen, while a full one would keep its old cards.
        foreach (CardTab tab in _tabs.Values)
            tab.Clear();
        base.HideScreen();
    }

    protected override void OnEnable() => Hear(Checkout.Sold, TakeAway);

    void ShowShopSubScreen(DeckType type)
    {
        _currentSubScreen = type;
        CardTab tab = _tabs[type];
        // Returning to a filled tab neither rebuilds it nor counts it again. A tab with nothing to
        // show is tried and counted at each opening.
        if (tab.IsEmpty)
        {
            Run(tab.Fill());
            Statistics.Note("Deck", Words[type].Counted);
        }
        ShowWhetherEmpty();
    }

    /// <summary>
    /// Called after a tab is opened and after a sold card disappears, the two moments when the
    /// answer can change.
    /// </summary>
    void ShowWhetherEmpty()
    {
        bool isEmpty = _tabs[_currentSubScreen].IsEmpty;
        EmptyText.Node.On = isEmpty;
        EmptyText.Term = Words[_currentSubScreen].EmptyTerm;
        SynergyScrollBar.On = _currentSubScreen == DeckType.deckSynergyTeam && !isEmpty;
    }


    // the contents of the tabs

    IEnumerable<Component?> DeckRobotsMode(Node grid)
    {
        foreach (eRobotCardName robot in ByName(Saved.Game.OwnedRobotCardNameList))
            yield return Add(CardMaker.RobotCard(RobotFace.Own(robot), grid), () => RobotCardSelect(robot));
        CardTab.LeaveRoom(grid);
    }

    IEnumerable<Component?> DeckSupportCardMode(Node grid)
    {
        foreach (eSupportCardID id in ByName(Saved.Game.OwnSupportCardNameList))
            yield return Add(CardMaker.SupportCard(id, grid),
                () => SupportCardDetails.Show(id.Info!));
        CardTab.LeaveRoom(grid);
    }

    IEnumerable<Component?> DeckSynergyPackMode(Node grid)
    {
        AchievementReports.TellSeen(Total.SynergiesSeen);
        foreach (ePassiveSkills synergy in ByName(Saved.Game.OwnedSynergyList))
        {
            // Synergies for which no pack can be made are left out.
            if (CardMaker.SynergyPack(synergy, grid, RobotFace.Own) is not { } pack)
                continue;
            foreach (RobotCardHandler card in pack.Node.All<RobotCardHandler>(off: true))
                card.Node.Get<Button>()?.Pressed = _ => RobotCardSelect(card.RobotName);
            yield return pack;
        }
    }

    /// <summary>Robots and support cards of which the player has spare copies.</summary>
    IEnumerable<Component?> DeckCardMode(Node grid)
    {
        // A robot with 1 copy is left out, one with 2 is offered.
        IEnumerable<eRobotCardName> robots = Saved.Game.OwnedRobotCardNameList.Where(robot => robot.Copies >= FewestToSell);
        foreach (eRobotCardName robot in ByName(robots))
            yield return Add(CardMaker.RobotCard(RobotFace.Spare(robot), grid), () => Sell(robot));
        IEnumerable<eSupportCardID> cards = Saved.Game.OwnSupportCardNameList.Where(id => id.Copies >= FewestToSell);
        foreach (eSupportCardID id in ByName(cards))
            yield return Add(CardMaker.SupportCard(id, grid, CardPrice.ToSell(ShopData.Find(id), id.Copies)), () => Sell(id));
        CardTab.LeaveRoom(grid);
    }

    /// <summary>Shows the buffs in their own order, not sorted by name.</summary>
    IEnumerable<Component?> DeckBuffCardMode(Node grid)
    {
        // Buffs without copies are skipped. The null action makes the cards unpressable, as there
        // is nothing to open for them.
        foreach (eBuffs buff in BuffSystem.Cards)
            if (buff.Copies > 0)
                yield return Add(CardMaker.BuffCard(buff, grid, hasCount: true), null);
    }

    /// <summary>
    /// Sorts by the enum member's name rather than its number, and ordinally, so the language
    /// setting has no influence.
    /// </summary>
    static IEnumerable<T> ByName<T>(IEnumerable<T> cards) where T : struct, Enum => cards.OrderBy(card => $"{card}", StringComparer.Ordinal);

    static Component? Add(Component? card, Action? pressed)
    {
        // Passes a missing card on as null, so whoever enumerates the fillers has to accept null
        // entries.
        if (card == null)
            return null;

        card.Node.Get<HitBox>()?.Enabled = pressed != null;
        card.Node.Get<Button>()?.Pressed = _ => pressed?.Invoke();
        return card;
    }

    static void RobotCardSelect(eRobotCardName robot) => UpgradeCardScreen.Open(robot);

    static void Sell(Enum card)
    {
        // A card without a shop entry has no price to offer, so the press does nothing.
        if (ShopData.Find(card) is { } item)
            InAppPurchase.ShowProductSellPopup(item);
    }

    void TakeAway(ShopData.ShopItemData item)
    {
        Grid grid = _tabs[DeckType.deckSellCard].Grid;
        // Relies on the card's node bearing the item's name. Nothing is found if the sell tab has
        // not been filled, and then there is nothing to correct.
        Node? card = grid.Node.Search(item.m_ItemName);
        if (card == null)
            return;

        int left = item.Gift.Kind == eRewardTypes.RobotCard ? item.Robot.Copies : item.SupportCard.Copies;
        // With 2 copies left the card stays and gets a new price for that number; with 1 left it
        // goes, just as a fresh fill would leave it out.
        if (left >= FewestToSell)
        {
            card.Own<PricedCard>().ShowPrice(CardPrice.ToSell(item, left));
            return;
        }
        card.Destroy();
        grid.Reposition();
        ShowWhetherEmpty();
    }
}
