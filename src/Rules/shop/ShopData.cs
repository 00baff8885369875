namespace Clankdown.Rules;

/// <summary>The catalogue: everything that can be bought, unlocked, sold or had for free, as in prices.csv. It does not change while the game runs.</summary>
public sealed class ShopData
{
    public ShopData()
    {
        foreach (Row row in Table.Rows("prices"))
            if (Read(row) is { } item)
                Add(item, row);
    }

    public static ShopData Instance => App.State<ShopData>();

    public List<ShopItemData> Items { get; } = [];

    public List<ShopItemData> Of(eProductCategory category) => Items.FindAll(item => item.m_ProductCategory == category);

    /// <summary>The offer of a card, a pack or a synergy: <c>ShopData.Find(robot)</c>.</summary>
    public static ShopItemData? Find(Enum thing) => Find($"{thing}");

    /// <summary>The offer with this name in the column "item".</summary>
    public static ShopItemData? Find(string name) => Instance.Items.Find(item => item.m_ItemName == name);

    public ShopItemData? GetItemData(string productId) => Items.Find(item => item.m_ProductID == productId);

    static ShopItemData? Read(Row row)
    {
        bool isGood = row.Enum("category", out eProductCategory category)
            & row.Text("item", out string name)
            & row.Text("product", out string product)
            & row.Int("quantity", out int quantity)
            & row.Int("gold", out int gold)
            & row.Int("digi", out int digi)
            & row.Int("sell", out int sell)
            & row.Int("discount_gold", out int goldDiscount, most: 100)
            & row.Int("discount_digi", out int digiDiscount, most: 100)
            & (row["on_sale"] is "Yes" or "No" || row.Wrong("on_sale", row["on_sale"], "is neither Yes nor No"));
        if (!isGood)
            return null;

        bool isFree = category is eProductCategory.FREE_GOLD or eProductCategory.FREE_ENERGY;
        bool isSpecial = category is eProductCategory.SP_UPGRADE or eProductCategory.SP_UNLOCK;
        return new ShopItemData(category, name)
        {
            m_PackageDisplayName = isFree ? name + "_text" : row["term_or_sprite"],
            m_ImageName = isFree ? row["term_or_sprite"] : "",
            Special = isSpecial ? Strings.FindMember<eSpecialPowerType>(row["term_or_sprite"]) : null,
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
        if (GetItemData(item.m_ProductID) != null)
            row.Wrong("product", item.m_ProductID, "is there already");
        else if (Items.Exists(other => other.m_ItemName == item.m_ItemName))
            row.Wrong("item", item.m_ItemName, "is there already");
        else
        {
            item.m_index = Of(item.m_ProductCategory).Count + 1;
            Items.Add(item);
        }
    }

    /// <summary>A product of the shop: something to buy, to unlock, to sell or to get for free. What a purchase of it costs is in <see cref="Price"/>.</summary>
    public sealed class ShopItemData(eProductCategory category, string name)
    {
        const int Whole = 100;

        public eProductCategory m_ProductCategory { get; } = category;

        public string m_ItemName { get; } = name;

        /// <summary>What the player gets for it. That of a pack, a synergy or a special is empty: see <see cref="Checkout"/>.</summary>
        public Gift Gift { get; private set; } = Gift.Read(category, name, amount: 0);

        /// <summary>How many cards, points or levels.</summary>
        public int m_iQuantity { get => Gift.Amount; set => Gift = Gift with { Amount = value }; }

        /// <summary>Which pack, synergy or free offer it is; null for all other products.</summary>
        public Enum? Thing { get; } = category switch
        {
            eProductCategory.PACK_DATA => Strings.FindMember<ePackCardID>(name),
            eProductCategory.SYNERGY_PACK => Strings.FindMember<ePassiveSkills>(name),
            eProductCategory.FREE_GOLD => Strings.FindMember<eFreeCoins>(name),
            eProductCategory.FREE_ENERGY => Strings.FindMember<eFreeEnergy>(name),
            _ => null,
        };

        public eRobotCardName Robot => Gift.Robot;
        public eSupportCardID SupportCard => Gift.SupportCard;
        public eBuffs Buff => Gift.Buff;
        public ePackCardID Pack => Thing is ePackCardID pack ? pack : ePackCardID.None;
        public ePassiveSkills Synergy => Thing is ePassiveSkills synergy ? synergy : ePassiveSkills.None;

        /// <summary>Which special it upgrades or unlocks; null for all other products.</summary>
        public eSpecialPowerType? Special { get; init; }

        /// <summary>For gold, energy and free offers, the key of the text on the shelf.</summary>
        public string m_PackageDisplayName = "";

        /// <summary>Only free offers have one. All others are named after their picture: see <see cref="Picture"/>.</summary>
        public string m_ImageName = "";

        /// <summary>Its name in the statistics, with the name of the shop before it.</summary>
        public string m_ProductID = "";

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
        public bool IsForAllLevels => Special != null && m_iQuantity > 1;

        public static int Reduced(int price, int percent) => price * (Whole - percent) / Whole;
    }
}
