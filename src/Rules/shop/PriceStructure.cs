using static Clankdown.Rules.ShopData;

namespace Clankdown.Rules;

/// <summary>A price to display. A reduced price is shown beside the full one.</summary>
public sealed class PriceStructure
{
    public ePurchaseType picedIn;
    public string originalPrice = "";
    public string? discountPrice;

    /// <summary>The player's balance, if it is too small.</summary>
    public int? Owned { get; init; }

    /// <summary>The price of an item in the catalogue. An offer that takes one currency only shows that one alone.</summary>
    public static PriceStructure[] Of(ShopItemData item, params ePurchaseType[] ways) => ways switch
    {
        [ePurchaseType.INAPP] => [new() { picedIn = ePurchaseType.INAPP, originalPrice = ShopData.Instance.GetPriceLabel(item.m_ProductID) }],
        [ePurchaseType.GOLD_POINTS or ePurchaseType.DIGI_POINTS] => [.. Of(Price.Of(item)).Where(price => price.picedIn == ways[0])],
        _ => Of(Price.Of(item)),
    };

    /// <summary>A price of 0 counts as none.</summary>
    public static PriceStructure[] Of(Price price) =>
    [
        .. In(ePurchaseType.GOLD_POINTS, price.Gold, Currency.Gold, PlayerGameData.Instance.m_Wallet.GoldPoint),
        .. In(ePurchaseType.DIGI_POINTS, price.Digi, Currency.DigiPoints, PlayerGameData.Instance.m_Wallet.DigiPoint),
    ];

    static IEnumerable<PriceStructure> In(ePurchaseType way, (int Full, int ToPay) price, Func<long, string> inCurrency, int owned)
    {
        if (price.Full > 0)
            yield return new()
            {
                picedIn = way,
                originalPrice = inCurrency(price.Full),
                discountPrice = price.ToPay < price.Full ? inCurrency(price.ToPay) : null,
                Owned = owned < price.ToPay ? owned : null,
            };
    }
}
