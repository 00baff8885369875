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

    /// <summary>The prices of a catalogue item.</summary>
    /// <param name="buttons">What the pop-up's buttons pay with. Anything but one currency means both.</param>
    /// <param name="isOnButton">Whether a line tells that the button shows the price too.</param>
    public void Show(ShopData.ShopItemData item, ePurchaseType[] buttons, bool isOnButton = false)
    {
        switch (buttons)
        {
            case [ePurchaseType.GOLD_POINTS]:
                ShowGold(item);
                break;
            case [ePurchaseType.DIGI_POINTS]:
                ShowDigiPoints(item, place: 0);
                break;
            case [ePurchaseType.INAPP]:
                Write(Store, ShopData.Instance.GetPriceLabel(item.m_ProductID));
                return;
            default:
                ShowGold(item);
                if (item.m_PriceInGrindCoins < 0)
                    break;                                     // not for digi points
                _body.Search(Or)!.On = true;
                ShowDigiPoints(item, place: 1);
                break;
        }
        _body.Search(OnButton)!.On = isOnButton && buttons is not [ePurchaseType.DIGI_POINTS];
    }

    /// <summary>Up to two prices as the caller wants them; the first may be one in real money.</summary>
    public void Show(PriceStructure[] rows)
    {
        if (rows is [{ picedIn: ePurchaseType.INAPP } price, ..])
            Write(Store, price.originalPrice);
        else
            Show(rows.ElementAtOrDefault(0), place: 0);
        if (rows.ElementAtOrDefault(1) is not { } second)
            return;
        _body.Search(Or)!.On = true;
        Show(second, place: 1);
    }

    void Show(PriceStructure? price, int place)
    {
        if (price != null)
            Show(place, price.discountPrice ?? price.originalPrice, price.discountPrice == null ? null : price.originalPrice);
    }

    void ShowGold(ShopData.ShopItemData item) =>
        Show(place: 0, Currency.Gold(item.GoldPrice), item.m_bIsOnDiscount ? Currency.Gold(item.m_PriceInCoins) : null);

    void ShowDigiPoints(ShopData.ShopItemData item, int place) =>
        Show(place, Currency.DigiPoints(item.DigiPrice), item.DigiDiscount > 0 ? Currency.DigiPoints(item.m_PriceInGrindCoins) : null);

    void Show(int place, string price, string? fullPrice = null)
    {
        Write(Values[place], price);
        if (fullPrice != null)
            Write(FullPrices[place], fullPrice);
    }

    void Write(string name, string text)
    {
        Node label = _body.Search(name)!;
        label.On = true;
        label.Get<Label>()!.Text = text;
    }
}
