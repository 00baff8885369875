namespace Clankdown.Rules;

/// <summary>The catalogue: everything that can be bought, unlocked, sold or had for free, as in prices.csv. It does not change while the game runs.</summary>
public sealed class ShopData
{
    /// <summary>Product ids by item name.</summary>
    public Dictionary<string, string> ItemProductID = [];

    public Dictionary<string, ShopItemData> m_ItemDictionary = [];

    public ShopData()
    {
        foreach (Row row in Table.Rows("prices"))
            if (Read(row) is { } item)
                Add(item, row);
    }

    public static ShopData Instance => App.State<ShopData>();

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

    static ShopItemData? Read(Row row)
    {
        bool isGood = row.Enum("category", out eProductCategory category)
            & row.Text("item", out string name)
            & row.Text("product", out string product)
            & row.Int("quantity", out int quantity)
            & row.Int("gold", out int gold)
            & row.Int("digi", out int digi)
            & row.Int("sell", out int sell)
            & row.Int("discount_gold", out int goldDiscount)
            & row.Int("discount_digi", out int digiDiscount);
        if (!isGood)
            return null;

        bool isFree = category is eProductCategory.FREE_GOLD or eProductCategory.FREE_ENERGY;
        return new ShopItemData(category, name)
        {
            m_PackageDisplayName = isFree ? name + "_text" : row["term_or_sprite"],
            m_ImageName = isFree ? row["term_or_sprite"] : "",
            m_ProductID = product,
            m_iQuantity = quantity,
            m_ePurchaseType = digi > 0 ? ePurchaseType.DIGI_POINTS : gold > 0 ? ePurchaseType.GOLD_POINTS : ePurchaseType.FREE,
            IsOnSale = row["on_sale"] == "Yes",
            FullGoldPrice = gold,
            FullDigiPrice = digi,
            SellPrice = sell,
            GoldDiscount = goldDiscount,
            DigiDiscount = digiDiscount,
        };
    }

    void Add(ShopItemData item, Row row)
    {
        if (m_ItemDictionary.ContainsKey(item.m_ProductID))
            row.Wrong("product", item.m_ProductID, "is there already");
        else if (!ItemProductID.TryAdd(item.m_ItemName, item.m_ProductID))
            row.Wrong("item", item.m_ItemName, "is there already");
        else
        {
            item.m_index = Of(item.m_ProductCategory).Count + 1;
            m_ItemDictionary.Add(item.m_ProductID, item);
        }
    }

    /// <summary>A product of the shop: something to buy, to unlock, to sell or to get for free. What a purchase of it costs is in <see cref="Price"/>.</summary>
    public sealed class ShopItemData(eProductCategory category, string name)
    {
        const int Whole = 100;

        public eProductCategory m_ProductCategory { get; } = category;

        /// <summary>The name of its card, pack or synergy: a member of that enumeration. The game finds products by it.</summary>
        public string m_ItemName { get; } = name;

        /// <summary>Which card, pack or synergy it is: one of these, all others are none.</summary>
        public eRobotCardName Robot { get; } = Strings.FindMember<eRobotCardName>(name) ?? eRobotCardName.none;
        public eSupportCardID SupportCard { get; } = Strings.FindMember<eSupportCardID>(name) ?? eSupportCardID.None;
        public eBuffs Buff { get; } = Strings.FindMember<eBuffs>(name) ?? eBuffs.NONE;
        public ePackCardID Pack { get; } = Strings.FindMember<ePackCardID>(name) ?? ePackCardID.None;
        public ePassiveSkills Synergy { get; } = Strings.FindMember<ePassiveSkills>(name) ?? ePassiveSkills.None;

        /// <summary>Which special it upgrades or unlocks: "SP_2_GOLD_FULL" is for the second one of golden robots. Null for all other products.</summary>
        public eSpecialPowerType? Special { get; } = SpecialOf(name);

        /// <summary>For gold, energy and free offers, the key of the text on the shelf.</summary>
        public string m_PackageDisplayName = "";

        /// <summary>Only free offers have one. All others are named after their picture: see <see cref="Picture"/>.</summary>
        public string m_ImageName = "";

        /// <summary>Its name in the statistics, with the name of the shop before it.</summary>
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

        public string Picture => m_ImageName.Length > 0 ? m_ImageName : m_ItemName;

        /// <summary>The product without the name of its shop, for analytics events.</summary>
        public string ShortId => m_ProductID[(m_ProductID.LastIndexOf('.') + 1)..];

        /// <summary>Whether gold buys all levels of this upgrade at once.</summary>
        public bool IsForAllLevels => m_ItemName.EndsWith("_FULL", StringComparison.Ordinal);

        public static int Reduced(int price, int percent) => price * (Whole - percent) / Whole;

        static eSpecialPowerType? SpecialOf(string name)
        {
            for (eSpecialPowerType special = eSpecialPowerType.SP_1; special < eSpecialPowerType.Max_COUNT; special++)
                if (name.StartsWith($"{special}_", StringComparison.OrdinalIgnoreCase))
                    return special;
            return null;
        }
    }
}
