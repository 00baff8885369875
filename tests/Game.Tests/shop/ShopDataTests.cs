namespace Clankdown.Tests;

public sealed class ShopDataTests : GameTest
{
    [Fact]
    public void Each_file_has_its_own_columns()
    {
        ShopData shop = ShopData.Instance;
        Assert.Equal((520, 40), (shop.GetItemDataFromItemName("ronin")!.FullGoldPrice, shop.GetItemDataFromItemName("ronin")!.SellPrice));
        Assert.Equal(30, shop.GetItemDataFromItemName("kawaii_HealthCard")!.SellPrice);
        Assert.Equal(0, shop.GetItemDataFromItemName("energy_pack_1")!.SellPrice);
        Assert.Equal(("reel_icon", 5), (shop.m_FreeCoinsDataList[0].m_ImageName, shop.m_FreeCoinsDataList[0].m_iQuantity));
        Assert.False(shop.IsReadyForSale("ronin"));
        Assert.Equal(0, shop.GetItemDataFromItemName("ronin")!.FullDigiPrice);
    }

    [Fact]
    public void A_wrong_line_is_left_out_and_a_product_stands_once()
    {
        ExpectedErrors.Add("data/shop_data/buffData.txt:1: gold price is missing");
        ExpectedErrors.Add("data/shop_data/buffData.txt:3: product id p is there already");
        Table("data/shop_data/buffData.txt",
            "LETHAL_STRIKE,,1,FREE,,q,,consumable,0\nTHUG_WAYS,,1,FREE,0,p,,consumable,0\nDIMINISHER,,1,FREE,0,p,,consumable,0");
        Assert.Equal("THUG_WAYS", Assert.Single(ShopData.Instance.m_buffDataList).m_ItemName);
    }
}
