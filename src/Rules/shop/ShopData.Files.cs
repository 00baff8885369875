namespace Clankdown.Rules;

/// <content>The eleven files, and the price table that overrides them.</content>
public sealed partial class ShopData
{
    const string Folder = "data/shop_data/";
    const int NoField = -1;

    /// <summary>The columns that differ between the files; the first two are the same everywhere.</summary>
    readonly record struct Columns(int Image, int Quantity, int SellPrice, int ProductId);

    static readonly Columns Robots = new(NoField, Quantity: 2, SellPrice: 5, ProductId: 6);
    static readonly Columns SupportCards = new(NoField, Quantity: 2, SellPrice: 4, ProductId: 6);
    static readonly Columns Sellable = new(NoField, Quantity: 2, SellPrice: 4, ProductId: 5);
    static readonly Columns Plain = new(NoField, Quantity: 2, SellPrice: NoField, ProductId: 5);
    static readonly Columns Free = new(Image: 2, Quantity: 3, SellPrice: NoField, ProductId: 6);

    void ReadFiles()
    {
        ReadFile("robotsdata", eProductCategory.ROBOT_CARD, Robots);
        ReadFile("packsdata", eProductCategory.PACK_DATA, Plain);
        ReadFile("SupportCardsData", eProductCategory.SUPPORT_CARD, SupportCards);
        ReadFile("coinsdata", eProductCategory.GOLD_POINTS, Plain);
        ReadFile("energydata", eProductCategory.ENERGY, Plain);
        ReadFile("synergyPackData", eProductCategory.SYNERGY_PACK, Sellable);
        ReadFile("SpUpgradeData", eProductCategory.SP_UPGRADE, Sellable);
        ReadFile("SpUnlockData", eProductCategory.SP_UNLOCK, Sellable);
        ReadFile("freeCoinData", eProductCategory.FREE_GOLD, Free);
        ReadFile("freeEnegryData", eProductCategory.FREE_ENERGY, Free);
        ReadFile("buffData", eProductCategory.BUFF, Sellable);
    }

    void ReadFile(string name, eProductCategory category, Columns columns)
    {
        foreach (TableRow row in GameTable.OpenPackaged(Folder + name).Rows())
            if (Read(row, category, columns) is { } item)
                Add(item, row);
    }

    static ShopItemData? Read(TableRow row, eProductCategory category, Columns columns)
    {
        int way = columns.Quantity + 1, price = way + 1, id = columns.ProductId;
        int sellPrice = 0;
        bool isGood = row.Text(0, "item name", out string item) & row.Int(columns.Quantity, "quantity", out int quantity)
            & row.Enum(way, "purchase type", out ePurchaseType purchase) & row.Int(price, "gold price", out int gold)
            & (columns.SellPrice == NoField || columns.SellPrice == price || row.Int(columns.SellPrice, "sell price", out sellPrice))
            & row.Text(id, "product id", out string productId)
            & row.Int(id + 3, "index", out int index);
        return !isGood ? null : new ShopItemData
        {
            m_ProductCategory = category,
            m_ItemName = item,
            m_PackageDisplayName = row[1],
            m_ImageName = columns.Image == NoField ? "" : row[columns.Image],
            m_iQuantity = quantity,
            m_ePurchaseType = purchase,
            FullGoldPrice = gold,
            SellPrice = columns.SellPrice == price ? gold : sellPrice,
            m_ProductID = productId,
            m_index = index,
        };
    }

    void Add(ShopItemData item, TableRow row)
    {
        if (m_ItemDictionary.ContainsKey(item.m_ProductID))
            row.Fail("product id", $"{item.m_ProductID} is there already");
        else if (!ItemProductID.TryAdd(item.m_ItemName, item.m_ProductID))
            row.Fail("item name", $"{item.m_ItemName} is there already");
        else
        {
            m_ItemDictionary.Add(item.m_ProductID, item);
            ListOf(item.m_ProductCategory).Add(item);
        }
    }

    void UpdateDataFromPricingToolServer()
    {
        if (PriceTable.IsEmpty)
        {
            Log.Debug("No price table: items keep the prices of their files and are not on sale");
            return;
        }

        foreach (ShopItemData item in m_ItemDictionary.Values)
            if (PriceTable.Find(item.m_ProductID) is { } price)
                Override(item, price);
            else
                item.IsOnSale = true;
    }

    static void Override(ShopItemData item, PricingItem price)
    {
        int gold = price.GetPrice_Int(CurrencyPricingTool.GOLD_POINTS), digi = price.GetPrice_Int(CurrencyPricingTool.DIGI_POINTS);
        int sellPrice = price.GetPrice_Int(CurrencyPricingTool.SELL);
        item.m_iQuantity = price.Quantity;
        item.m_index = price.Order;
        item.IsOnSale = price.IsOnSale;
        item.m_ePurchaseType = digi > 0 ? ePurchaseType.DIGI_POINTS : gold > 0 ? ePurchaseType.GOLD_POINTS : item.m_ePurchaseType;
        (item.FullGoldPrice, item.FullDigiPrice) = (gold, digi);
        (item.GoldDiscount, item.DigiDiscount) = (price.IsOnDiscount ? Strings.ToInt(price.Discount) : 0, Strings.ToInt(price.GetExtra("Extra_2")));
        if (sellPrice > 0)
            item.SellPrice = sellPrice;
    }
}
