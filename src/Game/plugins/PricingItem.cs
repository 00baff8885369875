namespace Clankdown.Game;

/// <summary>What the price table says about one product.</summary>
public sealed partial class PricingItem
{
    public string Discount { get; set; } = "";
    public bool IsNewItem { get; set; }
    public bool IsHotSale { get; set; }
    public bool IsOnSale { get; set; }
    public bool IsOnDiscount { get; set; }
    public int Quantity { get; set; }
    public int Order { get; set; }

    public double GetPrice(string currency) => 0;
    public int GetPrice_Int(CurrencyPricingTool currency) => (int)GetPrice(currency.ToString());
    public string GetExtra(string name) => "";
}
