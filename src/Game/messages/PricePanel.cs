namespace Clankdown.Game;

/// <summary>The price below an offer of the pop-up: in one currency, in two, or in real money.</summary>
sealed class PricePanel
{
    const string OnButton = "coin_on_btn", Or = "or_text", Store = "iap_value";

    static readonly string[] Values = ["Coin1_value", "Coin2_value"], FullPrices = ["Coin1_discount", "Coin2_discount"];

    readonly Node _body;

    /// <param name="body">The body of the pop-up that the panel stands in.</param>
    public PricePanel(Node body)
    {
        _body = body;
        foreach (string part in (ReadOnlySpan<string>)[OnButton, Or, Store, .. Values, .. FullPrices])
            body.Search(part)!.On = false;
    }

    /// <summary>Shows up to two prices; the first may be one in real money.</summary>
    /// <param name="isOnButton">Whether a line tells that the button shows the price in gold, too.</param>
    public void Show(PriceStructure[] rows, bool isOnButton = false)
    {
        _body.Search(OnButton)!.On = isOnButton && rows is [{ PaidIn: ePurchaseType.GOLD_POINTS }, ..];
        _body.Search(Or)!.On = rows.Length > 1;
        foreach ((int place, PriceStructure price) in rows.Take(Values.Length).Index())
        {
            Write(price.PaidIn == ePurchaseType.INAPP ? Store : Values[place], price.discountPrice ?? price.originalPrice);
            if (price.discountPrice != null)
                Write(FullPrices[place], price.originalPrice);
        }
    }

    void Write(string name, string text)
    {
        Node label = _body.Search(name)!;
        label.On = true;
        label.Get<Label>()!.Text = text;
    }
}
