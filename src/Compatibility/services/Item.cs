namespace Clankdown.Compatibility;

/// <summary>A product in the format of the older price service: flags are "y", and prices and currencies are numbered.</summary>
public sealed class Item
{
    const string Yes = "y";
    const int Currencies = 11;

    public long ItemId { get; init; }
    public string? Category { get; init; }
    public string? newItem { get; init; }
    public string? HotSelling { get; init; }
    public string ItemName { get; init; } = "";
    public string? OnSale { get; init; }
    public string? IsDiscounted { get; init; }
    public string? DiscountValue { get; init; }
    public Dictionary<string, string>? Currency { get; init; }
    public Dictionary<string, int>? Price { get; init; }
    public int Order { get; init; }
    public int Quantity { get; init; }
    public string? Extra_1 { get; init; }
    public string? Extra_2 { get; init; }
    public string? Extra_3 { get; init; }
    public string? Extra_4 { get; init; }
    public string? Extra_5 { get; init; }
    public string? Extra_6 { get; init; }
    public string? Extra_7 { get; init; }
    public string? Extra_8 { get; init; }
    public string? Extra_9 { get; init; }
    public string? Extra_10 { get; init; }

    /// <summary>Prices by currency. If a currency is there twice, its first price counts.</summary>
    public Dictionary<string, int> MapPriceWithCurrency()
    {
        Dictionary<string, int> prices = [];
        for (int i = 1; i <= Currencies; i++)
            if (Currency?.GetValueOrDefault($"Currency{i}") is { Length: > 0 } currency)
                prices.TryAdd(currency, Price?.GetValueOrDefault($"Price{i}") ?? 0);
        return prices;
    }

    public PricingItem ToPricingItem() => new()
    {
        Name = ItemName,
        CategoryName = Category,
        Discount = DiscountValue,
        IsNewItem = Is(newItem),
        IsHotSale = Is(HotSelling),
        IsOnSale = Is(OnSale),
        IsOnDiscount = Is(IsDiscounted),
        Quantity = Quantity,
        Order = Order,
        currencies = QNJsonHelper.Serialize(MapPriceWithCurrency()),
        extras = QNJsonHelper.Serialize(ExtraTexts.Index().ToDictionary(extra => $"Extra_{extra.Index + 1}", extra => extra.Item)),
    };

    string?[] ExtraTexts => [Extra_1, Extra_2, Extra_3, Extra_4, Extra_5, Extra_6, Extra_7, Extra_8, Extra_9, Extra_10];

    static bool Is(string? flag) => Yes.Equals(flag, StringComparison.OrdinalIgnoreCase);
}
