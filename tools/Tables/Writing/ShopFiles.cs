using System.Text.Encodings.Web;
using System.Text.Json;

namespace Clankdown.Tools;

/// <summary>Everything that can be bought, opened, sold or had for free: the catalogue, and the price table that goes with it.</summary>
static class ShopFiles
{
    const string Robots = "robotsdata", SupportCards = "SupportCardsData", FreeCoins = "freeCoinData", FreeEnergy = "freeEnegryData";

    /// <summary>Everything that the shop reads.</summary>
    public static readonly string[] Names =
    [
        Robots, SupportCards, FreeCoins, FreeEnergy, "packsdata", "coinsdata", "energydata", "synergyPackData", "SpUpgradeData", "SpUnlockData", "buffData",
    ];

    static readonly JsonSerializerOptions Readable = new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        foreach (IGrouping<string, Row> file in tables["prices"].GroupBy(r => r["file"]))
            yield return new($"data/shop_data/{file.Key}.txt", [MadeFile.Note("prices"), .. file.Select(r => string.Join(',', Fields(r)))]);
        yield return new("data/pricing_tool_data/pricing_data_android_v2.json", Prices(tables["prices"])) { Source = MadeFile.Tables("prices") };
    }

    /// <summary>Some files have a column of their own in the middle.</summary>
    static IEnumerable<string> Fields(Row row) =>
    [
        row["item"],
        .. row["file"] is FreeCoins or FreeEnergy ? [row["item"] + "_text", row["term_or_sprite"]] : (string[])[row["term_or_sprite"]],
        row["quantity"], row["purchase"], row["gold"],
        .. row["file"] is Robots or SupportCards ? [row["sell"]] : (string[])[],
        row["product"], "", nameof(eConsumableType.consumable), row["index"],
    ];

    static string Prices(IReadOnlyList<Row> rows)
    {
        SortedDictionary<string, object> items = new(StringComparer.Ordinal);
        foreach (Row row in rows)
            items[row["product"]] = new Dictionary<string, object> { ["0"] = Price(row) };
        return JsonSerializer.Serialize(new { userCohortIds = Array.Empty<int>(), serverItemVersion = 1.0, error = false, shouldMergeWithLocalData = false, items },
            Readable) + "\n";
    }

    /// <summary>A synergy's banner and bonus are not for sale: they say by how many per cent two of its robots are cheaper, in gold and in digi points.</summary>
    static object Price(Row row) => new
    {
        categoryName = row["category"],
        discountAmount = row["discount_gold"],
        isNewItem = false,
        isHotSell = false,
        isOnSell = row["on_sale"] == "Yes",
        isDiscounted = row.Whole("discount_gold") > 0,
        quantity = row.Whole("quantity"),
        itemOrder = row.Whole("index"),
        currencies = JsonSerializer.Serialize(new { IAP = 0, GOLD_POINTS = row.Whole("gold"), DIGI_POINTS = row.Whole("digi"), SELL = row.Whole("sell") }),
        extras = JsonSerializer.Serialize(new { Extra_1 = row["banner"], Extra_2 = row["discount_digi"], Extra_3 = row["bonus"] }),
    };
}
