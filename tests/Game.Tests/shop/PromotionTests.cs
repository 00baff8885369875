using static Clankdown.Rules.PromotionalDeals;

namespace Clankdown.Tests;

public sealed class PromotionTests : EngineTest
{
    const float Hour = 3600;

    [Fact]
    public void The_starter_pack_comes_first_and_then_the_list_goes_round()
    {
        string[] products = [.. ShopData.Instance.Of(eProductCategory.PACK_DATA).Select(pack => pack.m_ProductID).Where(id => id.Contains(".deal_"))];
        Assert.NotEmpty(products);
        List<string?> offers = [];
        for (int i = 0; i < products.Length + 2; i++)
        {
            Instance.RefreshDeals();
            Assert.Equal(ePROMO_MODE.SHOW_MODE, Instance.eCurrentMode);
            offers.Add(Instance.getOfferProductId());
            Later(9);                                          // no offer stands that long
            Assert.True(Instance.isOfferExpired());
            Instance.EndOffer();
            Assert.Null(Instance.getOfferProductId());
            App.Forget<PromotionalDeals>();                                   // closed and opened again
            Later(1);
            Instance.RefreshDeals();
            Assert.Null(Instance.getOfferProductId());         // the next one takes its time
            Later(12);
        }
        Assert.Equal(["", .. products, products[0]], offers);
        Assert.All(products, product => Assert.NotNull(ShopData.Instance.GetItemData(product)));
    }

    [Fact]
    public void A_list_that_has_changed_begins_with_its_first_product()
    {
        Instance.RefreshDeals();
        (Instance.isStarterPackOn, Instance.ProductStr, Instance.CurrentOffer) = (false, "sold.out,also.sold.out", 0);
        Instance.createNewOffer();
        Assert.Equal("com.velmora.zax.deal_pit_stop", Instance.getOfferProductId());
    }

    [Theory]
    [InlineData("True|||0|||0|||12")]
    [InlineData("True|||0|||0|||tomorrow|||0|||a")]
    public void A_record_that_cannot_be_read_begins_anew(string record)
    {
        ExpectedErrors.Add("PromotionalDealsData");
        Prefs.Set("PromotionalDealsData", record);
        Instance.RefreshDeals();
        Assert.Equal((true, -1, ePROMO_MODE.SHOW_MODE), (Instance.isStarterPackOn, Instance.CurrentOffer, Instance.eCurrentMode));
    }

    static void Later(float hours) => Clock.Real.Advance(hours * Hour);
}
