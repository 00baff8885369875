/*
 * Writes a text file for each category of the shop and one JSON file with the prices of all items,
 * both from ShopData.Instance. Fields lays out a text line, in which the image and the selling
 * price appear only for some items, so later fields have no fixed place. Prices collects what
 * Price returns for each item under its product ID.
 */
using System.Text.Encodings.Web;
using static Clankdown.Rules.ShopData;

namespace Clankdown.Compatibility.Files;

/// <summary>The shop's catalogue and its prices in their older formats.</summary>
static class ShopFiles
{
    static readonly JsonSerializerOptions Readable = new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static IEnumerable<MadeFile> Make()
    {
        // The name and the category come from CatalogueFiles.Files, so an entry added there gives
        // another file here.
        foreach (var (name, category, _) in CatalogueFiles.Files)
            yield return new($"shop_data/{name}.txt",
                [MadeFile.Note("prices"), .. ShopData.Instance.Of(category).Select(item => string.Join(',', [.. Fields(item), item.m_ProductID, "", "consumable", item.m_index]))]);
        yield return new("pricing_tool_data/pricing_data_android_v2.json", Prices());
    }

    /// <summary>The fields of a product. Some categories have an additional one in the middle.</summary>
    static IEnumerable<object> Fields(ShopItemData item) =>
    [
        item.m_ItemName, item.m_PackageDisplayName,
        .. item.m_ImageName != "" ? [item.m_ImageName] : (object[])[],
        item.m_iQuantity, item.m_ePurchaseType, item.FullGoldPrice,
        .. item.m_ProductCategory is eProductCategory.ROBOT_CARD or eProductCategory.SUPPORT_CARD ? [item.SellPrice] : (object[])[],
    ];

    static string Prices()
    {
        // Ordinal order does not depend on the culture of the machine, so the same items give the
        // same sequence everywhere.
        SortedDictionary<string, object> items = new(StringComparer.Ordinal);
        // Assigning by key lets a later item replace an earlier one with the same product ID,
        // where Add would throw.
        foreach (ShopItemData item in ShopData.Instance.Items)
            items[item.m_ProductID] = new Dictionary<string, object> { ["0"] = Price(item) };
        var table = new { userCohortIds = Array.Empty<int>(), serverItemVersion = 1.0, error = false, shouldMergeWithLocalData = false, items };
        return JsonSerializer.Serialize(table, Readable) + "\n";
    }

    /// <summary>The prices of a product. Extra_2 is the discount in digi points.</summary>
    static object Price(ShopItemData item) => new
    {
        categoryName = $"{item.m_ProductCategory}",
        discountAmount = $"{item.GoldDiscount}",
        isNewItem = false,
        isHotSell = false,
        isOnSell = item.IsOnSale,
        isDiscounted = item.GoldDiscount > 0,
        quantity = item.m_iQuantity,
        itemOrder = item.m_index,
        currencies = JsonSerializer.Serialize(new { IAP = 0, GOLD_POINTS = item.FullGoldPrice, DIGI_POINTS = item.FullDigiPrice, SELL = item.SellPrice }),
        extras = JsonSerializer.Serialize(new
        {
            Extra_1 = item.m_ProductCategory == eProductCategory.SYNERGY_PACK ? "0" : "N",
            Extra_2 = $"{item.DigiDiscount}",
            Extra_3 = "0",
        }),
    };
}
