/*
 * Opens the shop page in a running menu and reads back which cards, tabs and marks it shows. The
 * tests first arrange what the page depends on, such as the current deal, the owned robots or the
 * items for sale, then open the page and compare the names of the nodes in its grids. Some go on
 * to let time pass, change the tab or send a purchase signal, to see that an open page keeps up.
 */
using static Clankdown.Game.ShopScreen;
using static Clankdown.Rules.PromotionalDeals;

namespace Clankdown.Tests;

public sealed class ShopScreenTests : ShopTest
{
    static DateTime InAnHour => Clock.Wall.GetLocalNow().DateTime.AddHours(1);

    [Theory]
    [InlineData(ePROMO_MODE.SHOW_MODE, -1, "GACHA_PACK_1 CUSTOM_PACK_1")]                     // the starter pack
    [InlineData(ePROMO_MODE.SHOW_MODE, 0, "GACHA_PACK_1 CUSTOM_PACK_4 CUSTOM_PACK_3")]
    [InlineData(ePROMO_MODE.WAIT_MODE, 0, "GACHA_PACK_1 CUSTOM_PACK_3")]
    public void Offers_come_and_go_among_the_crates(ePROMO_MODE mode, int offer, string packs)
    {
        // With the other crates gone, the expected string holds only GACHA_PACK_1 and the deals.
        // An offer of -1 brings CUSTOM_PACK_1 alone; an offer of 0 brings CUSTOM_PACK_4 while it
        // is shown, and CUSTOM_PACK_3 even while the next one is awaited.
        SellOneCrate();
        (Instance.eCurrentMode, Instance.CurrentOffer, Instance.m_showDateTime) = (mode, offer, InAnHour);
        Open(typeof(ShopScreen));
        Assert.Equal(packs, Cards("grid_pack"));
    }

    [Fact]
    public void An_offer_that_ends_leaves_the_shelf()
    {
        SellOneCrate();
        (Instance.eCurrentMode, Instance.CurrentOffer, Instance.m_showDateTime) = (ePROMO_MODE.SHOW_MODE, -1, InAnHour);
        Open(typeof(ShopScreen));
        // Two hours go past the end set by InAnHour, and the page is not opened again: the steps
        // that follow must be enough for it to drop the card.
        Clock.Real.Advance(2 * 60 * 60);
        Run(2);
        Assert.Equal("GACHA_PACK_1", Cards("grid_pack"));
    }

    [Fact]
    public void Coming_back_leads_to_the_tab_that_was_left()
    {
        Open(typeof(ShopScreen), ShopType.buffCard);
        Assert.True(Shown("grid_buff").Active);
        Press("RobotsButton");
        Press("bubbles");
        Assert.Equal(typeof(ShowCaseScreen), Page);
        Menu.PopScreen();
        Run(2);
        Assert.True(Shown("grid_robot").Active);
        // Only a page that is returned to keeps its tab. Once it has been popped, opening the shop
        // without a tab starts at the packs.
        Menu.PopScreen();
        Open(typeof(ShopScreen));
        Assert.True(Shown("grid_pack").Active);
    }

    [Fact]
    public void Synergies_are_known_to_whoever_has_seen_them_on_the_shelf()
    {
        Open(typeof(ShopScreen), ShopType.synergyPacks);
        Assert.Equal(1, Saved.Stats[Total.SynergiesSeen]);
    }

    [Fact]
    public void Only_the_tab_that_needs_it_is_explained()
    {
        Open(typeof(ShopScreen), ShopType.synergyPacks);
        Assert.NotNull(Node.Named("about_tab"));
        Press("RobotsButton");
        Assert.Null(Node.Named("about_tab"));
    }

    /// <summary>Cards for the player's own robots come first; nobody hears of the king's before it is beaten.</summary>
    [Fact]
    public void Support_cards_follow_the_player_s_robots()
    {
        Own(eRobotCardName.ronin);
        Open(typeof(ShopScreen), ShopType.shopSupportCard);
        string[] cards = Cards("grid_support").Split(' ');
        // A card's name begins with its robot, as in ronin_HealthCard, so the part before the
        // underscore tells whether the player owns that robot.
        bool[] areMine = [.. cards.Select(card => Strings.FindMember<eRobotCardName>(card.Split('_')[0])?.IsOwned == true)];
        // Descending order puts true before false, so the two are equal only if no card of a robot
        // the player lacks stands before one of their own.
        Assert.Equal(areMine.OrderDescending(), areMine);
        Assert.Contains(cards, card => card.StartsWith("ronin_"));
        Assert.DoesNotContain(cards, card => card.Contains("tyrant"));

        Own(eRobotCardName.tyrant);
        Menu.PopScreen();
        Open(typeof(ShopScreen), ShopType.shopSupportCard);
        Assert.False(PopUpController.IsOpen);
        Assert.Contains("tyrant", Cards("grid_support"));
    }

    [Fact]
    public void What_the_player_has_is_ticked_as_soon_as_it_is_bought()
    {
        Own(eRobotCardName.ronin);
        Open(typeof(ShopScreen), ShopType.shopRobots);
        Assert.Equal((true, false), (IsTicked("ronin"), IsTicked("razor")));

        Own(eRobotCardName.razor);
        // Ownership changes before the signal goes out, so that the open page finds razor among
        // the player's robots when it hears of the purchase.
        Checkout.Bought.Send(Item("razor"), ePurchaseType.DIGI_POINTS);
        Assert.True(IsTicked("razor"));

        static bool IsTicked(string robot) => Shown("grid_robot").Children.Single(card => card.Name == robot)["owned_mark"].On;
    }

    /// <summary>Beside the deals and the bundle that waits until the starter pack is gone.</summary>
    static void SellOneCrate()
    {
        foreach (ePackCardID crate in (ePackCardID[])[ePackCardID.GACHA_PACK_2, ePackCardID.GACHA_PACK_3, ePackCardID.GACHA_PACK_4])
            ShopData.Instance.Items.Remove(Item($"{crate}"));
    }

    /// <summary>
    /// Names are joined in the order of the shelf, so a comparison checks the order too. Empty
    /// places are left out.
    /// </summary>
    static string Cards(string grid) =>
        string.Join(' ', Shown(grid).Children.Select(card => card.Name).Where(name => !name.Contains("Empty")));
}
