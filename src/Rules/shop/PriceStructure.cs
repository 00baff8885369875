using static Clankdown.Game.ShopData;

namespace Clankdown.Game;

/// <summary>One price as it is to be shown. A reduced price stands beside the full one.</summary>
public sealed class PriceStructure
{
    public ePurchaseType picedIn;
    public string originalPrice = "";
    public string? discountPrice;

    /// <summary>What the catalogue asks for an item. Who takes one currency only shows that one alone.</summary>
    public static PriceStructure[] Of(ShopItemData item, params ePurchaseType[] ways) => ways switch
    {
        [ePurchaseType.INAPP] => [new() { picedIn = ePurchaseType.INAPP, originalPrice = ShopData.Instance.GetPriceLabel(item.m_ProductID) }],
        [ePurchaseType.GOLD_POINTS or ePurchaseType.DIGI_POINTS] => [.. All(item).Where(price => price.picedIn == ways[0])],
        _ => All(item),
    };

    /// <summary>What an offer has worked out for itself. A price of nothing is none.</summary>
    public static PriceStructure[] Of((int Full, int ToPay) gold, (int Full, int ToPay) digi) =>
        [.. In(ePurchaseType.GOLD_POINTS, gold, Currency.Gold), .. In(ePurchaseType.DIGI_POINTS, digi, Currency.DigiPoints)];

    static PriceStructure[] All(ShopItemData item) => Of((item.m_PriceInCoins, item.GoldPrice), (item.m_PriceInGrindCoins, item.DigiPrice));

    static IEnumerable<PriceStructure> In(ePurchaseType way, (int Full, int ToPay) price, Func<long, string> inCurrency)
    {
        if (price.Full > 0)
            yield return new() { picedIn = way, originalPrice = inCurrency(price.Full), discountPrice = price.ToPay < price.Full ? inCurrency(price.ToPay) : null };
    }
}
