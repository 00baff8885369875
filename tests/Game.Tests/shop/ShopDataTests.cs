namespace Clankdown.Tests;

public sealed class ShopDataTests : GameTest
{
    const string Columns = "category,item,product,term_or_sprite,quantity,gold,digi,sell,on_sale,discount_gold,discount_digi\n";

    [Fact]
    public void Each_row_is_a_product()
    {
        Table("../tables/prices.csv", Columns + """
            ROBOT_CARD,ronin,r1,Last Bus,1,500,8000,40,Yes,0,25
            ROBOT_CARD,razor,r2,Razor,1,70,0,5,No,10,0
            FREE_GOLD,free_coin_you_tube,f,reel_icon,5,0,0,0,Yes,0,0
            """);
        ShopData shop = ShopData.Instance;
        Assert.Equal("""
            ronin: Last Bus, 1 for DIGI_POINTS, gold 500, digi 6000, sells for 40, place 1, on sale True, discounted True
            razor: Razor, 1 for GOLD_POINTS, gold 63, digi 0, sells for 5, place 2, on sale False, discounted True
            free_coin_you_tube: free_coin_you_tube_text reel_icon, 5 for FREE, gold 0, digi 0, sells for 0, place 1, on sale True, discounted False
            """.ReplaceLineEndings("\n"), string.Join('\n', shop.Items.Select(item =>
            $"{item.m_ItemName}: {$"{item.m_PackageDisplayName} {item.m_ImageName}".Trim()}, {item.m_iQuantity} for {item.m_ePurchaseType}, gold {item.GoldPrice}, digi {item.DigiPrice}, "
            + $"sells for {item.SellPrice}, place {item.m_index}, on sale {item.IsOnSale}, discounted {item.IsDiscounted}")));
    }

    [Fact]
    public void A_wrong_row_is_left_out_and_a_product_stands_once()
    {
        ExpectedErrors.Add("content/tables/prices.csv:2: gold is missing");
        ExpectedErrors.Add("content/tables/prices.csv:4: product: \"p\" is there already");
        Table("../tables/prices.csv", Columns + """
            BUFF,LETHAL_STRIKE,q,,1,,0,0,Yes,0,0
            BUFF,THUG_WAYS,p,,1,0,0,0,Yes,0,0
            BUFF,DIMINISHER,p,,1,0,0,0,Yes,0,0
            """);
        Assert.Equal("THUG_WAYS", Assert.Single(ShopData.Instance.Of(eProductCategory.BUFF)).m_ItemName);
    }
}
