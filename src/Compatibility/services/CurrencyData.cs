namespace Clankdown.Compatibility;

/// <summary>A currency and its exchange rate: the amount that one US dollar costs.</summary>
public sealed class CurrencyData
{
    public string name { get; init; } = "";
    public string currencySymbol { get; init; } = "";
    public string currencyCode { get; init; } = "";
    public string countryCode { get; init; } = "";
    public double amount { get; init; }

    public override string ToString() => QNJsonHelper.Serialize(this)!;
}
