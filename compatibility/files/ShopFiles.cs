using System.Text.Encodings.Web;
using System.Text.Json;

namespace Clankdown.Compatibility.Files;

/// <summary>The shop's catalogue and its prices in their older formats. The game reads prices.csv itself.</summary>
static class ShopFiles
{
    /// <summary>The file of each category.</summary>
    public static readonly Dictionary<string, string> Names = new()
    {
        [nameof(eProductCategory.ROBOT_CARD)] = "robotsdata",
        [nameof(eProductCategory.SUPPORT_CARD)] = "SupportCardsData",
        [nameof(eProductCategory.PACK_DATA)] = "packsdata",
        [nameof(eProductCategory.GOLD_POINTS)] = "coinsdata",
        [nameof(eProductCategory.ENERGY)] = "energydata",
        [nameof(eProductCategory.FREE_GOLD)] = "freeCoinData",
        [nameof(eProductCategory.FREE_ENERGY)] = "freeEnegryData",
        [nameof(eProductCategory.SYNERGY_PACK)] = "synergyPackData",
        [nameof(eProductCategory.SP_UPGRADE)] = "SpUpgradeData",
        [nameof(eProductCategory.SP_UNLOCK)] = "SpUnlockData",
        [nameof(eProductCategory.BUFF)] = "buffData",
    };

    static readonly JsonSerializerOptions Readable = new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static IEnumerable<MadeFile> Make()
    {
        IGrouping<string, Row>[] shelves = [.. Table.Rows("prices").GroupBy(row => row["category"])];
        foreach (IGrouping<string, Row> shelf in shelves)
            yield return new($"shop_data/{Names[shelf.Key]}.txt",
                [MadeFile.Note("prices"), .. shelf.Select((row, i) => string.Join(',', [.. Fields(row), row["product"], "", "consumable", i + 1]))]);
        yield return new("pricing_tool_data/pricing_data_android_v2.json", Prices(shelves));
    }

    /// <summary>The fields of a product. Some categories have an additional one in the middle.</summary>
    static IEnumerable<string> Fields(Row row) =>
    [
        row["item"],
        .. row["category"] is nameof(eProductCategory.FREE_GOLD) or nameof(eProductCategory.FREE_ENERGY) ? [row["item"] + "_text"] : (string[])[],
        row["term_or_sprite"], row["quantity"], $"{PurchaseOf(row)}", row["gold"],
        .. row["category"] is nameof(eProductCategory.ROBOT_CARD) or nameof(eProductCategory.SUPPORT_CARD) ? [row["sell"]] : (string[])[],
    ];

    static ePurchaseType PurchaseOf(Row row) =>
        row.Whole("digi") > 0 ? ePurchaseType.DIGI_POINTS : row.Whole("gold") > 0 ? ePurchaseType.GOLD_POINTS : ePurchaseType.FREE;

    static string Prices(IGrouping<string, Row>[] shelves)
    {
        SortedDictionary<string, object> items = new(StringComparer.Ordinal);
        foreach (IGrouping<string, Row> shelf in shelves)
            foreach (var (i, row) in shelf.Index())
                items[row["product"]] = new Dictionary<string, object> { ["0"] = Price(row, i + 1) };
        var table = new { userCohortIds = Array.Empty<int>(), serverItemVersion = 1.0, error = false, shouldMergeWithLocalData = false, items };
        return JsonSerializer.Serialize(table, Readable) + "\n";
    }

    /// <summary>The prices of a product. Extra_2 is the discount in digi points.</summary>
    static object Price(Row row, int place) => new
    {
        categoryName = row["category"],
        discountAmount = row["discount_gold"],
        isNewItem = false,
        isHotSell = false,
        isOnSell = row["on_sale"] == "Yes",
        isDiscounted = row.Whole("discount_gold") > 0,
        quantity = row.Whole("quantity"),
        itemOrder = place,
        currencies = JsonSerializer.Serialize(new { IAP = 0, GOLD_POINTS = row.Whole("gold"), DIGI_POINTS = row.Whole("digi"), SELL = row.Whole("sell") }),
        extras = JsonSerializer.Serialize(new
        {
            Extra_1 = row["category"] == nameof(eProductCategory.SYNERGY_PACK) ? "0" : "N",
            Extra_2 = row["discount_digi"],
            Extra_3 = "0",
        }),
    };
}
