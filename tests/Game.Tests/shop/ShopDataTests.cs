/*
 * Feeds ShopData small price tables in place of the shipped prices.csv and checks the items that
 * come out. Each test writes its rows with Table and then reads ShopData.Instance, where prices
 * are already discounted and each item has its currency.
 */
namespace Clankdown.Tests;

public sealed class ShopDataTests : GameTest
{
    const string Columns = "category,item,quantity,gold,digi,on_sale,discount_gold,discount_digi\n";

    [Fact]
    public void Each_row_is_a_product_or_the_same_card_for_all_robots_of_a_grade()
    {
        Table("../tables/prices.csv", Columns + """
            ROBOT_CARD,ronin,1,500,8000,Yes,0,25
            ROBOT_CARD,razor,1,70,0,No,10,0
            SUPPORT_CARD,gold_HealthCard,1,0,670,Yes,0,0
            FREE_GOLD,free_coin_you_tube,5,0,0,Yes,0,0
            """);
        // The discount is a percentage: 8000 less 25 gives 6000 and 70 less 10 gives 63, yet ronin
        // sells for a tenth of the full 8000. A digi price decides the currency even beside a gold
        // price.
        Assert.Equal("""
            ronin: 1 for DIGI_POINTS, gold 500, digi 6000, sells for 800, on sale True, discounted True
            razor: 1 for GOLD_POINTS, gold 63, digi 0, sells for 0, on sale False, discounted True
            ronin_HealthCard: 1 for DIGI_POINTS, gold 0, digi 670, sells for 65, on sale True, discounted False
            free_coin_you_tube: 5 for FREE, gold 0, digi 0, sells for 0, on sale True, discounted False
            """.ReplaceLineEndings("\n"), string.Join('\n', ShopData.Instance.Items.Take(4).Select(item =>
            $"{item.m_ItemName}: {item.m_iQuantity} for {item.m_ePurchaseType}, gold {item.GoldPrice}, digi {item.DigiPrice}, "
            + $"sells for {item.SellPrice}, on sale {item.IsOnSale}, discounted {item.IsDiscounted}")));
    }

    [Fact]
    public void A_wrong_row_is_left_out()
    {
        ExpectedErrors.Add("content/tables/prices.csv:2: gold is missing");
        Table("../tables/prices.csv", Columns + """
            BUFF,LETHAL_STRIKE,1,,0,Yes,0,0
            BUFF,THUG_WAYS,1,0,0,Yes,0,0
            """);
        Assert.Equal("THUG_WAYS", Assert.Single(ShopData.Instance.Of(eProductCategory.BUFF)).m_ItemName);
    }
}
