namespace Clankdown.Rules;

/// <summary>The catalogue: everything that can be bought, unlocked, sold or had for free. It does not change while the game runs.</summary>
public sealed class ShopData
{
    const string Folder = "data/shop_data/";
    const int NoField = -1;

    static readonly Columns Robots = new(NoField, Quantity: 2, SellPrice: 5, ProductId: 6);
    static readonly Columns SupportCards = new(NoField, Quantity: 2, SellPrice: 4, ProductId: 6);
    static readonly Columns Sellable = new(NoField, Quantity: 2, SellPrice: 4, ProductId: 5);
    static readonly Columns Plain = new(NoField, Quantity: 2, SellPrice: NoField, ProductId: 5);
    static readonly Columns Free = new(Image: 2, Quantity: 3, SellPrice: NoField, ProductId: 6);

    /// <summary>Product ids by item name.</summary>
    public Dictionary<string, string> ItemProductID = [];

    public Dictionary<string, ShopItemData> m_ItemDictionary = [];

    public ShopData()
    {
        ReadFiles();
        UpdateDataFromPricingToolServer();
    }

    public static ShopData Instance => App.State<ShopData>();

    public static ShopData Init() => Instance;

    public List<ShopItemData> m_RobotsDataList => Of(eProductCategory.ROBOT_CARD);
    public List<ShopItemData> m_PacksDataList => Of(eProductCategory.PACK_DATA);
    public List<ShopItemData> m_SupportCardDataList => Of(eProductCategory.SUPPORT_CARD);
    public List<ShopItemData> m_CoinsDataList => Of(eProductCategory.GOLD_POINTS);
    public List<ShopItemData> m_EnergyDataList => Of(eProductCategory.ENERGY);
    public List<ShopItemData> m_SynergyPackDataList => Of(eProductCategory.SYNERGY_PACK);
    public List<ShopItemData> m_FreeCoinsDataList => Of(eProductCategory.FREE_GOLD);
    public List<ShopItemData> m_FreeEnergyDataList => Of(eProductCategory.FREE_ENERGY);
    public List<ShopItemData> m_buffDataList => Of(eProductCategory.BUFF);

    public List<ShopItemData> Of(eProductCategory category) => [.. m_ItemDictionary.Values.Where(item => item.m_ProductCategory == category)];

    public ShopItemData? GetItemData(string productId) => m_ItemDictionary.GetValueOrDefault(productId);

    public ShopItemData? GetItemDataFromItemName(string itemName) => ItemProductID.TryGetValue(itemName, out string? id) ? GetItemData(id) : null;

    public bool IsItemDiscounted(string itemName) => GetItemDataFromItemName(itemName) is { IsOnSale: true, IsDiscounted: true };
    public bool IsReadyForSale(string itemName) => GetItemDataFromItemName(itemName)?.IsOnSale == true;


    // its eleven files, and the price table that overrides them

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
        bool hasSellPrice = columns.SellPrice != NoField && columns.SellPrice != price;
        bool isGood = row.Text(0, "item name", out string item)
            & row.Int(columns.Quantity, "quantity", out int quantity)
            & row.Enum(way, "purchase type", out ePurchaseType purchase)
            & row.Int(price, "gold price", out int gold)
            & (!hasSellPrice || row.Int(columns.SellPrice, "sell price", out sellPrice))
            & row.Text(id, "product id", out string productId)
            & row.Int(id + 3, "index", out int index);
        if (!isGood)
            return null;

        return new ShopItemData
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
            m_ItemDictionary.Add(item.m_ProductID, item);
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
        if (digi > 0)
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
    readonly record struct Columns(int Image, int Quantity, int SellPrice, int ProductId);

    /// <summary>A product of the shop: something to buy, to unlock, to sell or to get for free. What a purchase of it costs is in <see cref="Price"/>.</summary>
    public sealed class ShopItemData
    {
        const int Whole = 100;

        public eProductCategory m_ProductCategory;
        public string m_ItemName = "";
        public string m_PackageDisplayName = "";
        public string m_ImageName = "";
        public string m_ProductID = "";
        public int m_iQuantity;

        /// <summary>The currency that its card shows; FREE: it is not bought.</summary>
        public ePurchaseType m_ePurchaseType;

        /// <summary>Its place on the shelf.</summary>
        public int m_index;
        public bool IsOnSale;

        /// <summary>The price before the discount; 0: not sold for this currency.</summary>
        public int FullGoldPrice, FullDigiPrice;

        /// <summary>What the player gets for a spare card, in digi points.</summary>
        public int SellPrice;

        /// <summary>Per cent off. Shelves, cards and purchases all ask here: a discount for a day or a player belongs here, too.</summary>
        public int GoldDiscount { get; set; }
        public int DigiDiscount { get; set; }

        public int GoldPrice => Reduced(FullGoldPrice, GoldDiscount);
        public int DigiPrice => Reduced(FullDigiPrice, DigiDiscount);
        public bool IsDiscounted => GoldPrice < FullGoldPrice || DigiPrice < FullDigiPrice;

        /// <summary>The product without the name of its shop, for analytics events.</summary>
        public string ShortId => m_ProductID[(m_ProductID.LastIndexOf('.') + 1)..];

        /// <summary>Whether gold buys all levels of this upgrade at once.</summary>
        public bool IsForAllLevels => m_ProductID.Contains("full", StringComparison.Ordinal);

        /// <summary>Which special it upgrades or unlocks: "SP_2_GOLD_FULL" is for the second one. Null for all other products.</summary>
        public eSpecialPowerType? Special
        {
            get
            {
                for (eSpecialPowerType special = eSpecialPowerType.SP_1; special < eSpecialPowerType.Max_COUNT; special++)
                    if (m_ItemName.StartsWith($"{special}_", StringComparison.OrdinalIgnoreCase))
                        return special;
                return null;
            }
        }

        /// <summary>Which card, pack or synergy it is: one of these, all others are none.</summary>
        public eRobotCardName Robot => Strings.ParseEnum(eRobotCardName.none, m_ItemName);
        public eSupportCardID SupportCard => Strings.ParseEnum(eSupportCardID.None, m_ItemName);
        public eBuffs Buff => Strings.ParseEnum(eBuffs.NONE, m_ItemName);
        public ePackCardID Pack => Strings.ParseEnum(ePackCardID.None, m_ItemName);
        public ePassiveSkills Synergy => Strings.ParseEnum(ePassiveSkills.None, m_ItemName);

        public static int Reduced(int price, int percent) => price * (Whole - percent) / Whole;
    }
}
