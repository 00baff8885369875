namespace Clankdown.Game;

/// <summary>One price as it is to be shown. A reduced price stands beside the full one.</summary>
public sealed class PriceStructure
{
    public ePurchaseType picedIn;
    public string originalPrice = "";
    public string? discountPrice;
}
