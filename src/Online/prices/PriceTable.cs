using System.Text.Json;

namespace Clankdown.Online;

/// <summary>The shop's price table, by product id. The build makes its file from content/tables/prices.csv.</summary>
public static class PriceTable
{
    const string File = "data/pricing_tool_data/pricing_data_android_v2.json";

    /// <summary>The variant of a product for everybody; the format also allows others.</summary>
    const string Everybody = "0";

    static IReadOnlyDictionary<string, PricingItem> Items => ReadOnce(Content.Folder);

    public static bool IsEmpty => Items.Count == 0;

    public static PricingItem? Find(string product) => Items.GetValueOrDefault(product);

    /// <summary>Reads the table on a worker, because it is large.</summary>
    public static void ReadAhead()
    {
        ContentFolder folder = Content.Folder;
        Task.Run(() => ReadOnce(folder));
    }

    static IReadOnlyDictionary<string, PricingItem> ReadOnce(ContentFolder folder) => folder.Once(File, () => Read(folder));

    static IReadOnlyDictionary<string, PricingItem> Read(ContentFolder folder)
    {
        if (folder.Read(File) is not { } json)
            return new Dictionary<string, PricingItem>();

        var products = JsonDocument.Parse(json).RootElement.GetProperty("items").EnumerateObject();
        return products.ToDictionary(product => product.Name, ItemOf);

        static PricingItem ItemOf(JsonProperty product) => product.Value.GetProperty(Everybody).Deserialize<PricingItem>(JsonSettings.Plain)!;
    }
}
