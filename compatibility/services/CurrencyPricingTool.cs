namespace Clankdown.Compatibility;

/// <summary>The currencies in which the price table names a price.</summary>
public enum CurrencyPricingTool
{
    IAP,
    GOLD_POINTS,
    DIGI_POINTS,
    SELL,
}
