
/*
 * Opens the screens with free offers, presses one, and compares the pages opened through Host and
 * the purse with what the offer promises. The first two checks then close and reopen the screen,
 * where a used offer must be ticked and no longer take a press.
 */
namespace Clankdown.Tests;

public sealed class FreeOfferTests : ShopTest
{
    const string Noticeboard = "free_energy_qn_forum";

    [Fact]
    public void A_page_pays_once_for_being_opened()
    {
        int before = Purse.EnergyUnits;
        Open(typeof(FreeEnergyScreen));
        Press(Box(Noticeboard).Node);
        Assert.Equal((1, before + Item("free_energy_qn_forum").m_iQuantity), (Host.Pages.Count, Purse.EnergyUnits));

        Menu.PopScreen();
        Open(typeof(FreeEnergyScreen));
        Assert.True(Shown(Noticeboard)["complete_tick"].On);
        Assert.False(Box(Noticeboard).Enabled);
    }

    /// <summary>The robot that comes with the first signature is the same whichever screen asks for it.</summary>
    [Fact]
    public void Liking_a_page_asks_for_the_visitors_book_first_and_pays_once()
    {
        Open(typeof(FreeCoinsScreen));
        Press(Box("free_coin_x5_fb_like").Node);
        Run(30);
        // The first press brings the robot but no gold; that comes only with the second button.
        Assert.Equal((Rich, 1), (Purse.GoldPoint, eRobotCardName.duhh.Copies));
        Press("Center_Btn");
        Assert.Equal((1, Rich + Item("free_coin_x5_fb_like").m_iQuantity), (Host.Pages.Count, Purse.GoldPoint));

        Menu.PopScreen();
        Open(typeof(FreeCoinsScreen));
        Assert.Equal((true, false), (Shown("free_coin_x5_fb_like")["complete_tick"].On, Box("free_coin_x5_fb_like").Enabled));

        // Signing again gives no second robot.
        VisitorsBook.Sign();
        Assert.Equal(1, eRobotCardName.duhh.Copies);
    }

    [Fact]
    public void Only_offers_that_are_on_sale_are_listed()
    {
        Open(typeof(FreeCoinsScreen));
        // The order of the offers is checked as well as their names.
        Assert.Equal(["free_coin_x5_fb_like", "free_coin_video_play", "free_coin_offerwall"], Shown("Grid").Children.Select(offer => offer.Name));
    }

    static HitBox Box(string offer) => Shown(offer).All<HitBox>().First();
}
