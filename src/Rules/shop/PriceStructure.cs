namespace Clankdown.Rules;

/// <summary>A price to display. A reduced price is shown beside the full one.</summary>
public sealed class PriceStructure
{
    public ePurchaseType picedIn;
    public string originalPrice = "";
    public string? discountPrice;

    /// <summary>The player's balance, if it is too small.</summary>
    public int? Owned { get; init; }

    /// <param name="ways">How the player may pay. An offer that takes one currency only shows that one alone.</param>
    public static PriceStructure[] Of(Price price, params ePurchaseType[] ways) =>
    [
        .. In(ePurchaseType.GOLD_POINTS, price, ways),
        .. In(ePurchaseType.DIGI_POINTS, price, ways),
    ];

    static IEnumerable<PriceStructure> In(ePurchaseType currency, Price price, ePurchaseType[] ways)
    {
        (int full, int toPay) = price.In(currency);
        if (full > 0 && (ways.Length != 1 || ways[0] == currency))
            yield return new()
            {
                picedIn = currency,
                originalPrice = Currency.Of(currency, full),
                discountPrice = toPay < full ? Currency.Of(currency, toPay) : null,
                Owned = price.IsShort(currency) ? Saved.Wallet[currency] : null,
            };
    }
}
