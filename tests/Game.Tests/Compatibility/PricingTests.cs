using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class PricingTests
{
    [Theory]
    [InlineData("gold_points", 19.99)]
    [InlineData("GOLD_POINTS", 19.99)]
    [InlineData("IAP", 0)]
    public void A_price_is_found_in_any_letter_case(string currency, double price)
    {
        PricingItem item = new() { currencies = """{"gold_points":19.99}""", extras = """{"Extra_1":"N","Extra_2":null}""" };
        Assert.Equal(price, item.GetPrice(currency));
        Assert.Equal((19, "N", "", ""),
            (item.GetPrice_Int(CurrencyPricingTool.GOLD_POINTS), item.GetExtra("Extra_1"), item.GetExtra("Extra_2"), item.GetExtra("Extra_3")));
    }
}
