using System.Text.Encodings.Web;
using static Clankdown.Rules.ShopData;

namespace Clankdown.Compatibility;

/// <summary>
/// The shop's catalogue, as older scripts know it: a file for each category, and a price service that overrides them. The game reads prices.csv in their place, and ships these files for others.
/// </summary>
public static class CatalogueFiles
{
    static readonly JsonSerializerOptions Readable = new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    const string Folder = "data/shop_data/";
    const int NoField = -1;

    static readonly Columns Robots = new(NoField, Quantity: 2, SellPrice: 5, ProductId: 6);
    static readonly Columns SupportCards = new(NoField, Quantity: 2, SellPrice: 4, ProductId: 6);
    static readonly Columns Sellable = new(NoField, Quantity: 2, SellPrice: 4, ProductId: 5);
    static readonly Columns Plain = new(NoField, Quantity: 2, SellPrice: NoField, ProductId: 5);
    static readonly Columns Free = new(Image: 2, Quantity: 3, SellPrice: NoField, ProductId: 6);

    internal static readonly (string Name, eProductCategory Category, Columns Columns)[] Files =
    [
        ("robotsdata", eProductCategory.ROBOT_CARD, Robots),
        ("packsdata", eProductCategory.PACK_DATA, Plain),
        ("SupportCardsData", eProductCategory.SUPPORT_CARD, SupportCards),
        ("coinsdata", eProductCategory.GOLD_POINTS, Plain),
        ("energydata", eProductCategory.ENERGY, Plain),
        ("synergyPackData", eProductCategory.SYNERGY_PACK, Sellable),
        ("SpUpgradeData", eProductCategory.SP_UPGRADE, Sellable),
        ("SpUnlockData", eProductCategory.SP_UNLOCK, Sellable),
        ("freeCoinData", eProductCategory.FREE_GOLD, Free),
        ("freeEnegryData", eProductCategory.FREE_ENERGY, Free),
        ("buffData", eProductCategory.BUFF, Sellable),
    ];

    extension(ShopData shop)
    {
        /// <summary>Replaces the catalogue by that of the files. Nothing in it is on sale before <c>UpdateDataFromPricingToolServer</c>.</summary>
        public void ReadFiles()
        {
            shop.Items.Clear();
            foreach (var (name, category, columns) in Files)
                foreach (TableRow row in GameTable.OpenPackaged(Folder + name).Rows())
                    if (Read(row, category, columns) is { } item)
                        shop.Items.Add(item);
        }

        /// <summary>Takes over the prices of the price service, once that has answered. Products that it does not know keep theirs.</summary>
        public void UpdateDataFromPricingToolServer()
        {
            if (!PricingPlugin.Instance.IsInitialized)
            {
                Log.Debug("No price table: all products keep their prices");
                return;
            }

            foreach (ShopItemData item in shop.Items)
                if (PricingPlugin.Instance.GetItem(item.m_ProductID) is { } price)
                    Override(item, price);
                else
                    item.IsOnSale = true;
        }
    }

    static ShopItemData? Read(TableRow row, eProductCategory category, Columns columns)
    {
        int way = columns.Quantity + 1, price = way + 1, id = columns.ProductId;
        int sellPrice = 0;
        bool isGood = row.Text(0, "item name", out string item)
            & row.Int(columns.Quantity, "quantity", out int quantity)
            & row.Enum(way, "purchase type", out ePurchaseType purchase)
            & row.Int(price, "gold price", out int gold)
            & (columns.SellPrice == NoField || row.Int(columns.SellPrice, "sell price", out sellPrice))
            & row.Text(id, "product id", out string productId)
            & row.Int(id + 3, "index", out int index);
        if (!isGood)
            return null;

        return new ShopItemData(category, item)
        {
            m_PackageDisplayName = row[1],
            Special = category is eProductCategory.SP_UPGRADE or eProductCategory.SP_UNLOCK ? Strings.FindMember<eSpecialPowerType>(row[1]) : null,
            m_ImageName = columns.Image == NoField ? "" : row[columns.Image],
            m_iQuantity = quantity,
            IsOnSale = false,
            m_ePurchaseType = purchase,
            FullGoldPrice = gold,
            SellPrice = sellPrice,
            m_ProductID = productId,
            m_index = index,
        };
    }

    static void Override(ShopItemData item, PricingItem price)
    {
        int gold = price.GetPrice_Int(CurrencyPricingTool.GOLD_POINTS), digi = price.GetPrice_Int(CurrencyPricingTool.DIGI_POINTS);
        int sellPrice = price.GetPrice_Int(CurrencyPricingTool.SELL);
        item.m_iQuantity = price.Quantity;
        item.m_index = price.Order;
        item.IsOnSale = price.IsOnSale;
        if (price.GetPrice(CurrencyPricingTool.IAP) > 0)
            item.m_ePurchaseType = ePurchaseType.INAPP;
        else if (digi > 0)
            item.m_ePurchaseType = ePurchaseType.DIGI_POINTS;
        else if (gold > 0)
            item.m_ePurchaseType = ePurchaseType.GOLD_POINTS;
        (item.FullGoldPrice, item.FullDigiPrice) = (gold, digi);
        item.GoldDiscount = price.IsOnDiscount ? Strings.ToInt(price.Discount) : 0;
        item.DigiDiscount = Strings.ToInt(price.GetExtra("Extra_2"));
        if (sellPrice > 0)
            item.SellPrice = sellPrice;
    }

    /// <summary>The columns that differ between the files; the first two are the same everywhere.</summary>
    internal readonly record struct Columns(int Image, int Quantity, int SellPrice, int ProductId);

    /// <summary>The files as the game has read its tables.</summary>
    internal static IEnumerable<MadeFile> Make()
    {
        foreach (var (name, category, _) in CatalogueFiles.Files)
            yield return new($"{Folder}{name}.txt",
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
        SortedDictionary<string, object> items = new(StringComparer.Ordinal);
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
