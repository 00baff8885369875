using static Clankdown.Rules.ShopData;

namespace Clankdown.Rules;

/// <summary>One price as it is to be shown. A reduced price stands beside the full one.</summary>
public sealed class PriceStructure
{
    public ePurchaseType picedIn;
    public string originalPrice = "";
    public string? discountPrice;

    /// <summary>What the player has of it, if that is too little.</summary>
    public int? Owned { get; init; }

    /// <summary>What the catalogue asks for an item. An offer that takes one currency only shows that one alone.</summary>
    public static PriceStructure[] Of(ShopItemData item, params ePurchaseType[] ways) => ways switch
    {
        [ePurchaseType.INAPP] => [new() { picedIn = ePurchaseType.INAPP, originalPrice = ShopData.Instance.GetPriceLabel(item.m_ProductID) }],
        [ePurchaseType.GOLD_POINTS or ePurchaseType.DIGI_POINTS] => [.. Of(Price.Of(item)).Where(price => price.picedIn == ways[0])],
        _ => Of(Price.Of(item)),
    };

    /// <summary>A price of nothing is none.</summary>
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
