using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.Json.Serialization;

namespace Clankdown.Online;

/// <summary>What the price table says about one product.</summary>
public sealed class PricingItem
{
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

    /// <summary>How much of it one purchase gives.</summary>
    [JsonPropertyName("quantity")] public int Quantity { get; set; }
    [JsonPropertyName("itemOrder")] public int Order { get; init; }

    /// <summary>Both are JSON within the JSON: a price by its currency, a text by its name.</summary>
    [JsonPropertyName("currencies")] public string? currencies { get; init; }
    [JsonPropertyName("extras")] public string? extras { get; init; }

    /// <summary>0 in a currency that it is not sold for.</summary>
    public double GetPrice(string currency) => Find(currenciesDict ??= QNJsonHelper.Deserialize<Dictionary<string, double>>(currencies), currency);
    public double GetPrice(CurrencyPricingTool currency) => GetPrice(currency.ToString());
    public int GetPrice_Int(CurrencyPricingTool currency) => (int)GetPrice(currency);

    /// <summary>"Extra_1" to "Extra_11"; empty when there is none.</summary>
    public string GetExtra(string name) => Find(extrasDict ??= QNJsonHelper.Deserialize<Dictionary<string, string?>>(extras), name) ?? "";

    public string ToJsonString() => QNJsonHelper.Serialize(this, JsonSettings.WithoutDefaults)!;
    public override string ToString() => ToJsonString();

    /// <summary>Names match as written, in lower case or in upper case.</summary>
    static T? Find<T>(Dictionary<string, T>? values, string name) =>
        values == null ? default
            : values.TryGetValue(name, out T? value)
                || values.TryGetValue(name.ToLower(CultureInfo.InvariantCulture), out value)
                || values.TryGetValue(name.ToUpper(CultureInfo.InvariantCulture), out value) ? value
            : default;
}
