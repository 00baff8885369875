/*
 * Checks offers made by product id through InAppPurchase: the payload is kept as given, a payload
 * brings up the one-time heading, and an unknown id goes to purchaseFailed without opening a
 * pop-up.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class OlderPurchaseTests : ShopTest
{
    [Theory]
    [InlineData("EXHIBITION")]
    [InlineData(null)]
    public void An_offer_by_product_id_is_made_once_if_its_payload_says_so(string? payload)
    {
        InAppPurchase.Instance.ShowProductPurchasePopup(Item("zerog").m_ProductID, payload: payload);
        Run(30);
        Assert.Equal(payload, InAppPurchase.Instance.m_payload);
        Assert.Equal(payload != null, Words().Contains(Texts.Of("daily_exhibition_onetimeoffer_heading").ToUpperInvariant()));
    }

    [Fact]
    public void An_unknown_product_is_refused()
    {
        string failed = "";
        // Adding to the text, not replacing it, makes a second report of the same failure visible.
        InAppPurchase.purchaseFailed += id => failed += id;
        ExpectedErrors.Add("the catalogue does not have it");
        InAppPurchase.Instance.ShowProductPurchasePopup("com.velmora.zax.moon");
        Assert.Equal(("com.velmora.zax.moon", false), (failed, PopUpController.IsOpen));
    }
}
