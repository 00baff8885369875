/*
 * Checks a whole start of the game with live services, on the content that ServicesTest wrote.
 */
using System.Diagnostics;
using Clankdown.Services;

namespace Clankdown.Tests;

public sealed class LiveServicesTests : ServicesTest
{
    [Fact]
    public void A_start_with_them_finds_variables_prices_time_country_and_rates()
    {
        Open();
        // Both callbacks must come exactly once.
        Assert.Equal((1, 1), Start());

        Assert.Equal("Y", PluginsManager.GetVariableValue("daily_rewards"));
        Assert.Equal(5, PricingPlugin.Instance.GetItem("spanner")!.GetPrice_Int(CurrencyPricingTool.GOLD_POINTS));
        Assert.True(QNTimer.Instance.IsTimerReady);
        // The country comes from the language tag de-AT that Open gives the services.
        Assert.Equal(("AUSTRIA", "AT"), (QNCountryUtil.GetCountry(), QNCountryUtil.GetCountryCode()));
        Assert.Equal(2, QNCurrencyUtil.GetPriceInUSD(300, "JPY"));
    }
}
