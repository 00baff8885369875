/*
 * Plays the promotions through on a clock that Later moves forward: RefreshDeals puts up an offer
 * when one is due, EndOffer takes it down, and a pause follows before the next. The starter pack
 * stands before the list, and CurrentOffer says how far the player has come. Damaged or outdated
 * records must lead back to a beginning.
 */
using static Clankdown.Rules.PromotionalDeals;

namespace Clankdown.Tests;

public sealed class PromotionTests : EngineTest
{
    const float Hour = 3600;

    [Fact]
    public void The_starter_pack_comes_first_and_then_the_list_goes_round()
    {
        Assert.NotEmpty(Packs);
        List<ePackCardID?> offers = [];
        // Two more than the list: one for the starter pack, one to see the first entry come round
        // again.
        for (int i = 0; i < Packs.Count + 2; i++)
        {
            Instance.RefreshDeals();
            Assert.Equal(ePROMO_MODE.SHOW_MODE, Instance.eCurrentMode);
            offers.Add(Instance.Pack?.Pack);
            Later(9);                                          // no offer stands that long
            Assert.True(Instance.isOfferExpired());
            Instance.EndOffer();
            Assert.Null(Instance.Pack);
            // Drops the object, so the pause has to survive in what was saved.
            App.Forget<PromotionalDeals>();                                   // closed and opened again
            Later(1);
            Instance.RefreshDeals();
            Assert.Null(Instance.Pack);         // the next one takes its time
            Later(12);
        }
        Assert.Equal([Starter, .. Packs.Select(pack => pack.Pack), Packs[0].Pack], offers);
    }

    [Fact]
    public void A_list_that_has_become_shorter_begins_anew()
    {
        Instance.RefreshDeals();
        // Past the end of the list there is no pack, rather than an exception.
        Instance.CurrentOffer = 9;
        Assert.Null(Instance.Pack);
        Instance.createNewOffer();
        Assert.Equal(Packs[0], Instance.Pack);
    }

    [Theory]
    [InlineData("True|||0|||0|||12")]
    [InlineData("True|||0|||0|||tomorrow|||0|||a")]
    public void A_record_that_cannot_be_read_begins_anew(string record)
    {
        ExpectedErrors.Add("PromotionalDealsData");
        Prefs.Set("PromotionalDealsData", record);
        Instance.RefreshDeals();
        // The place -1 lies before the first entry of the list, and an offer stands at once.
        Assert.Equal((-1, ePROMO_MODE.SHOW_MODE), (Instance.CurrentOffer, Instance.eCurrentMode));
    }

    static void Later(float hours) => Clock.Real.Advance(hours * Hour);
}
