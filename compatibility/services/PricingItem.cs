using System.Diagnostics.CodeAnalysis;

namespace Clankdown.Compatibility;

/// <summary>The price of a product, as the price services tell it.</summary>
public sealed class PricingItem
{
    internal static readonly JsonSerializerOptions WithoutDefaults = new(JsonSettings.Plain) { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault };

    Dictionary<string, double>? currenciesDict;
    Dictionary<string, string?>? extrasDict;

    [JsonIgnore]
    public string Name { get; set; } = "";

    [JsonPropertyName("categoryName")] public string? CategoryName { get; init; }
    [JsonPropertyName("discountAmount"), AllowNull] public string Discount { get; set => field = value ?? ""; } = "";
    [JsonPropertyName("isNewItem")] public bool IsNewItem { get; init; }
    [JsonPropertyName("isHotSell")] public bool IsHotSale { get; init; }
    [JsonPropertyName("isOnSell")] public bool IsOnSale { get; init; }
    [JsonPropertyName("isDiscounted")] public bool IsOnDiscount { get; set; }

    /// <summary>How much of the product one purchase gives.</summary>
    [JsonPropertyName("quantity")] public int Quantity { get; set; }
    [JsonPropertyName("itemOrder")] public int Order { get; init; }

    /// <summary>Both are JSON within the JSON: a price by its currency, a text by its name.</summary>
    [JsonPropertyName("currencies")] public string? currencies { get; init; }
    [JsonPropertyName("extras")] public string? extras { get; init; }

    /// <summary>0 if the product is not sold in this currency.</summary>
    public double GetPrice(string currency)
    {
        currenciesDict ??= QNJsonHelper.Deserialize<Dictionary<string, double>>(currencies);
        return Find(currenciesDict, currency);
    }

    public double GetPrice(CurrencyPricingTool currency) => GetPrice(currency.ToString());
    public int GetPrice_Int(CurrencyPricingTool currency) => (int)GetPrice(currency);

    /// <summary>"Extra_1" to "Extra_11"; empty when there is none.</summary>
    public string GetExtra(string name)
    {
        extrasDict ??= QNJsonHelper.Deserialize<Dictionary<string, string?>>(extras);
        return Find(extrasDict, name) ?? "";
    }

    public string ToJsonString() => QNJsonHelper.Serialize(this, WithoutDefaults)!;
    public override string ToString() => ToJsonString();

    /// <summary>Names match as written, in lower case or in upper case.</summary>
    static T? Find<T>(Dictionary<string, T>? values, string name)
    {
        if (values == null)
            return default;

        foreach (string spelling in (ReadOnlySpan<string>)[name, name.ToLower(CultureInfo.InvariantCulture), name.ToUpper(CultureInfo.InvariantCulture)])
            if (values.TryGetValue(spelling, out T? value))
                return value;
        return default;
    }
}

/// <summary>The currencies in which the price table names a price.</summary>
public enum CurrencyPricingTool { IAP, GOLD_POINTS, DIGI_POINTS, SELL }
