/*
 * Checks how a price list is read, which variant of a product a player gets, and how a new list
 * joins the one kept from before. The first tests parse text directly. The last sends encrypted
 * replies through a server to a newly opened game, so older prices must come from what the game
 * saved.
 */
namespace Clankdown.Tests;

public sealed class PricingTests : ServicesTest
{
    /// <summary>
    /// Group 0 is the fallback, not a match: in the first case 3 wins although 0 stands before it,
    /// and 7 is unknown to the product. Without a match or a fallback there is no item.
    /// </summary>
    [Theory]
    [InlineData("[0, 7, 3]", """{"3":{"quantity":3},"0":{"quantity":1}}""", 3)]
    [InlineData("[5]", """{"0":{"quantity":1}}""", 1)]
    [InlineData("[5]", """{"3":{"quantity":3}}""", null)]
    [InlineData("[]", """{"0":null}""", null)]
    public void The_player_s_first_group_that_a_product_knows_decides(string groups, string variants, int? quantity)
    {
        string list = "{\"userCohortIds\":" + groups + ",\"items\":{\"spanner\":" + variants + "}}";
        Assert.Equal(quantity, PricingItemCollection.ParseFromJsonString(list)!.GetItem("spanner")?.Quantity);
    }

    [Theory]
    [InlineData("gold_points", 19.99)]
    [InlineData("GOLD_POINTS", 19.99)]
    [InlineData("IAP", 0)]
    public void A_price_is_found_in_any_letter_case(string currency, double price)
    {
        PricingItem item = new() { currencies = """{"gold_points":19.99}""", extras = """{"Extra_1":"N","Extra_2":null}""" };
        Assert.Equal(price, item.GetPrice(currency));
        // The whole price is cut, not rounded: 19.99 gives 19. An extra that is null or missing
        // gives an empty text.
        Assert.Equal((19, "N", "", ""),
            (item.GetPrice_Int(CurrencyPricingTool.GOLD_POINTS), item.GetExtra("Extra_1"), item.GetExtra("Extra_2"), item.GetExtra("Extra_3")));
    }

    [Fact]
    public void A_change_of_some_products_leaves_the_others()
    {
        Ask("""{"serverItemVersion":1,"items":{"spanner":{"0":{"quantity":1}},"bolt":{"0":{"quantity":1},"4":{"quantity":4}}}}""");
        // The player is in group 4 now, so bolt would give 4 if its old variants were kept. It
        // gives 2: a product is replaced whole.
        Ask("""{"serverItemVersion":2,"shouldMergeWithLocalData":true,"userCohortIds":[4],"items":{"bolt":{"0":{"quantity":2}}}}""");
        Assert.Equal((1, 2), (Quantity("spanner"), Quantity("bolt")));
        Ask("""{"error":true,"items":{}}""");
        Assert.Equal((1, 2), (Quantity("spanner"), Quantity("bolt")));
    }

    void Ask(string table)
    {
        // Latin-1 maps each byte to one character, so the encrypted bytes pass through the text
        // unchanged.
        byte[] reply = CryptoUtil.EncryptBytes(Util.CompressToBytes(table))!;
        Open(new RawServer(question => question.Contains("/prices") ? RawServer.Good(System.Text.Encoding.Latin1.GetString(reply)) : ""));
        Start();
    }

    static int Quantity(string item) => Pricing.Instance.GetItem(item)!.Quantity;
}
