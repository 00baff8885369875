/*
 * Fills and switches the shop's tabs, and sends a press on a card to the right purchase, showcase
 * or message. OnCreate ties each tab to an iterator that makes its cards. ShowScreen picks a tab,
 * and opening it leads to ShowShopSubScreen, which either fills it again or only refreshes the
 * ownership marks on the cards it has. The iterators pass most cards through Add, which sets the
 * press and marks the card at once. While the player may not go anywhere, the lesson replaces all
 * tabs and nothing is filled.
 */
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>The shop, with five tabs. A tab is filled when it is first opened, and keeps its cards until the menu is loaded again or the language changes.</summary>
public sealed class ShopScreen : BaseScreen<ShopScreen.ShopType>
{
    /// <summary>The shop's tabs.</summary>
    public enum ShopType
    {
        shopPacks,
        shopRobots,
        shopSupportCard,
        synergyPacks,
        buffCard,
        ftueShopRobot,          // no tab: see ShopLesson
    }

    /// <summary>
    /// AddPacks holds this pack back while the starter pack is promoted.
    /// </summary>
    const ePackCardID MostExpensive = ePackCardID.CUSTOM_PACK_3;

    /// <summary>
    /// Filled once in OnCreate. ftueShopRobot has no entry, so only the other five values may be
    /// used as an index.
    /// </summary>
    readonly Dictionary<ShopType, CardTab> _tabs = [];

    /// <summary>
    /// Set at each opening of a tab, and read by ShowScreen only on the way back.
    /// </summary>
    ShopType _lastTab;

    /// <summary>
    /// The language in which the present cards were made. ShowScreen compares it with the current
    /// one.
    /// </summary>
    string _language = Texts.Language;

    Label AboutTab => Node.Find<Label>("about_tab");

    /// <summary>In the lesson, Wren stands where notices come.</summary>
    public override MenuParts Around => MenuParts.Bar | MenuParts.WayBack | MenuParts.Coins | MenuParts.Quests | (MenuRules.MayGoAnywhere ? MenuParts.Notices : MenuParts.Nothing);

    protected override void OnCreate()
    {
        _tabs[ShopType.shopPacks] = new(Node, "PacksButton", "grid_pack", AddPacks);
        _tabs[ShopType.shopRobots] = new(Node, "RobotsButton", "grid_robot", AddRobots);
        _tabs[ShopType.shopSupportCard] = new(Node, "SupportCardsButton", "grid_support", AddSupportCards);
        _tabs[ShopType.synergyPacks] = new(Node, "SynergyPacksButton", "grid_synergy", AddSynergies, inSight: 3);
        _tabs[ShopType.buffCard] = new(Node, "BuffCardsButton", "grid_buff", AddBuffs);
        // The loop variables are new in each round, so each handler keeps its own type.
        foreach ((ShopType type, CardTab tab) in _tabs)
            tab.WhenOpened(() => ShowShopSubScreen(type));
    }

    public static void Open(ShopType tab) => MainMenuContoller.Open<ShopScreen, ShopType>(tab);

    protected override ShopType Usual => ShopType.shopPacks;

    /// <summary>On the way back, the last tab is opened.</summary>
    public override void ShowScreen(ShopType tab)
    {
        base.ShowScreen(tab);
        foreach (CardTab each in _tabs.Values)
        {
            each.Toggle.Node.On = MenuRules.MayGoAnywhere;
            // Only the list of the chosen tab may show, or the lists would lie over each other.
            each.Scroll.Node.On = MenuRules.MayGoAnywhere && each.Toggle.IsOn;
        }
        ShopLesson.Show(Node, !MenuRules.MayGoAnywhere);
        if (!MenuRules.MayGoAnywhere)
            return;

        // Cards keep the texts they were made with. Clearing makes a tab count as empty, so
        // ShowShopSubScreen fills it again when it is next opened. This has to come before a tab
        // is opened below.
        if (_language != Texts.Language)
            foreach (CardTab each in _tabs.Values)
                each.Clear();
        _language = Texts.Language;
        foreach (RobotCardHandler card in _tabs[ShopType.shopRobots].Grid.Node.All<RobotCardHandler>(off: true))
            card.SetCard(RobotFace.ForSale(card.RobotName));           // a secret robot may have been won meanwhile
        // On the way back the argument is ignored: a player who left from the synergies returns to
        // them, even if shopPacks is passed.
        _tabs[m_MainMenuController.IsBack ? _lastTab : tab].Open();
    }

    public void ShowShopSubScreen(ShopType type)
    {
        // Remembered for the way back, whether the tab was opened by a press or by ShowScreen.
        _lastTab = type;
        // Tabs without a term get null, which hides the label below.
        AboutTab.Term = type switch
        {
            ShopType.shopSupportCard => "SecretPowerCard",
            ShopType.synergyPacks => "SecretSynergy",
            _ => null,
        };
        AboutTab.Node.On = AboutTab.Term != null;
        CardTab tab = _tabs[type];
        // Packs are filled at every opening, because promotions and owned bundles change what is
        // listed. Support cards are also filled again after a new robot, since the player's own
        // robots come first. Other tabs are filled only when empty. This must be read before the
        // switch below resets HasNewRobot.
        bool isNew = tab.IsEmpty || type == ShopType.shopPacks || type == ShopType.shopSupportCard && Saved.Game.HasNewRobot;
        if (isNew)
            Run(tab.Fill());
        else
            MarkOwned(tab.Grid.Node);

        // Robots are noted only when their tab has just been filled, but packs, support cards and
        // synergies at every opening. Buffs are not noted.
        switch (type)
        {
            case ShopType.shopPacks:
                Statistics.Note("Shop", "Packs");
                break;
            case ShopType.shopRobots when isNew:
                Statistics.Note("Shop", "Robots");
                break;
            case ShopType.shopSupportCard:
                // The tab has just been filled for the new robot, so the next opening can keep its
                // cards.
                Saved.Game.HasNewRobot = false;
                Statistics.Note("Shop", "Powercard");
                break;
            case ShopType.synergyPacks:
                AchievementReports.TellSeen(Total.SynergiesSeen);
                Statistics.Note("Shop", "Synergy");
                break;
        }
    }

    protected override void OnEnable() => Hear(Checkout.Bought, MarkBought);

    /// <summary>
    /// Marks cards in all tabs, not just the open one. Marking can't take a card away, so a bundle
    /// whose robot is now owned needs the packs filled again, and AddPacks then leaves it out. A
    /// pack without a bundle doesn't match the pattern.
    /// </summary>
    void MarkBought(ShopItemData item, ePurchaseType way)
    {
        MarkOwned(Node);
        if (GachaSystem.Instance.Bundles.GetValueOrDefault(item.Pack) is { HasOwnedRobot: true })
            Run(_tabs[ShopType.shopPacks].Fill());
    }

    /// <summary>Ticks what the player has. A synergy then only costs what the other robots cost.</summary>
    static void MarkOwned(Node cards)
    {
        // Includes cards that are switched off, so hidden tabs are up to date when they are
        // opened.
        foreach (PricedCard card in cards.All<PricedCard>(off: true))
            card.MarkIfOwned();
        foreach (SynergyPackHandler pack in cards.All<SynergyPackHandler>(off: true))
            pack.Refresh();
    }

    static void Buy(ShopItemData item) => InAppPurchase.ShowProductPurchasePopup(item);

    /// <summary>A robot is shown in the showcase first.</summary>
    void ShowRobot(ShopItemData item)
    {
        // A secret robot can't be opened in the showcase from here; its own lock message is shown
        // instead.
        if (RobotVisibility.IsSecret(item.Robot))
            PopUpController.Tell("locked_text", Texts.Of($"{item.Robot}_lock_msg"));
        else
            ShowCaseScreen.Open(item.Robot);
    }

    /// <summary>
    /// Whether the buff is for sale is checked first, even for the free one. The free buff is paid
    /// for by watching a reel, whose amount is handed over as energy cards; without a reel there is
    /// only a note.
    /// </summary>
    static void BuyBuff(ShopItemData item)
    {
        if (!BuffSystem.IsForSale(item.Buff))
            PopUpController.TellWithGuide("thug_ways_buy_popup_heading", Texts.Of("thug_ways_buy_popup_description"));
        else if (item.Buff != eBuffs.FREE_BUFF)
            Buy(item);
        else if (Reels.AreOffered(Reels.Energy))
            Reels.Play(Reels.Energy, amount => FreeOffersScreen.PayForReel(eRewardTypes.EnergyCard, amount));
        else
            PopUpController.Note("no_video_text", Texts.Of("no_video_availiable_text"));
    }


    // the contents of the tabs

    static ShopData Catalogue => ShopData.Instance;

    /// <summary>
    /// All packs that are on sale, and the one that is promoted now. Beside the starter pack, the most expensive one is not shown yet.
    /// A bundle with a robot that the player has is not offered.
    /// </summary>
    IEnumerable<Component?> AddPacks(Node grid)
    {
        ShopItemData? promoted = PromotionalDeals.Instance.Pack;
        // A promoted pack is listed even if it is not on sale. Without a promotion, promoted is
        // null, and only packs on sale remain.
        foreach (ShopItemData item in Catalogue.Of(eProductCategory.PACK_DATA).Where(item => item.IsOnSale || item == promoted))
            if (!(item.Pack == MostExpensive && promoted?.Pack == PromotionalDeals.Starter)
                && GachaSystem.Instance.Bundles.GetValueOrDefault(item.Pack) is not { HasOwnedRobot: true })
                yield return Add(CardMaker.PackCard(item.Pack, grid, CardPrice.ToBuy(item), isPromotional: item == promoted), item, Buy);
    }

    IEnumerable<Component?> AddRobots(Node grid)
    {
        IEnumerable<ShopItemData> shown = Catalogue.Of(eProductCategory.ROBOT_CARD).Where(item => RobotVisibility.IsShown(item.Robot));
        foreach (ShopItemData item in shown)
            yield return Add(CardMaker.RobotCard(RobotFace.ForSale(item.Robot), grid), item, ShowRobot);
        CardTab.LeaveRoom(grid);
    }

    /// <summary>Lists cards for the player's own robots first, even if they are not for sale to others. Those for the same robot stand together.</summary>
    IEnumerable<Component?> AddSupportCards(Node grid)
    {
        // The first round takes cards of owned robots, the second those of the others.
        foreach (bool isMine in (bool[])[true, false])
            foreach (ShopItemData item in Catalogue.Of(eProductCategory.SUPPORT_CARD).OrderBy(item => item.SupportCard))
            {
                // A support card without info has no robot to check, so it is left out.
                if (item.SupportCard.Info is not { } card)
                    continue;
                if (card.Robot.IsOwned != isMine || RobotVisibility.IsSecret(card.Robot))
                    continue;

                // Reached in the first round by owned robots' cards, which need not be on sale; in
                // the second round they must be.
                if (item.IsOnSale || isMine)
                    yield return Add(CardMaker.SupportCard(item.SupportCard, grid, CardPrice.ToBuy(item)), item, Buy);
            }
        CardTab.LeaveRoom(grid);
    }

    /// <summary>Lists the synergies, except those with a robot that has to be won.</summary>
    IEnumerable<Component?> AddSynergies(Node grid)
    {
        foreach (ShopItemData item in Catalogue.Of(eProductCategory.SYNERGY_PACK).Where(item => item.IsOnSale))
        {
            // The order matters: SynergyPack puts its card into the grid, so it may only run once
            // the synergy is known to be sold.
            if (!IsSold(item.Synergy) || CardMaker.SynergyPack(item.Synergy, grid, RobotFace.Partner, isForSale: true) is not { } pack)
                continue;
            // A pack has two buy buttons of its own, so it doesn't go through Add. Both buy the
            // same item.
            foreach (Node button in (ReadOnlySpan<Node>)[pack.buy_pack_btn, pack.digi_buy_pack_btn])
                button.Get<Button>()?.Pressed = _ => Buy(item);
            yield return pack;
        }
    }

    /// <summary>
    /// The count is checked because TrueForAll is true for an empty list, which would put a synergy
    /// without robots on sale.
    /// </summary>
    static bool IsSold(ePassiveSkills synergy) =>
        synergy.Info?.robotList is { Count: > 0 } robots && robots.TrueForAll(RobotVisibility.IsSold);

    IEnumerable<Component?> AddBuffs(Node grid)
    {
        foreach (ShopItemData item in Catalogue.Of(eProductCategory.BUFF).Where(item => item.IsOnSale))
            yield return Add(CardMaker.BuffCard(item.Buff, grid, CardPrice.ToBuy(item.Buff)), item, BuyBuff);
    }

    /// <summary>
    /// Passes a missing card on as null. A new card is marked here, because ShowShopSubScreen marks
    /// only tabs that it doesn't fill.
    /// </summary>
    Component? Add(Component? card, ShopItemData item, Action<ShopItemData> pressed)
    {
        if (card == null)
            return null;

        card.Node.Get<Button>()?.Pressed = _ => pressed(item);
        MarkOwned(card.Node);
        return card;
    }
}
