namespace Clankdown.Rules;

/// <summary>The catalogue: everything that can be bought, sold or had for free. It does not change while the game runs.</summary>
public sealed class ShopData
{
    const int RoundTo = 5;

    /// <summary>Most products have their prices in prices.csv. What the robots of a synergy cost, and the upgrades of specials, <see cref="Price"/> works out.</summary>
    public ShopData()
    {
        foreach (Row row in Table.Rows("prices"))
            Items.AddRange(Read(row));
        foreach (SkillInfo synergy in PassiveSkills.Instance.skills.Where(PassiveSkills.IsSynergy))
            Items.Add(new(eProductCategory.SYNERGY_PACK, $"{synergy.skill}") { GoldDiscount = Balance.SynergyDiscount, DigiDiscount = Balance.SynergyDiscount });
        foreach (eSpecialPowerType special in (ReadOnlySpan<eSpecialPowerType>)[eSpecialPowerType.SP_1, eSpecialPowerType.SP_2, eSpecialPowerType.SP_3])
        {
            Items.Add(new(eProductCategory.SP_UNLOCK, $"{special}_UNLOCK") { Special = special });
            Items.Add(new(eProductCategory.SP_UPGRADE, $"{special}") { Special = special });
            Items.Add(new(eProductCategory.SP_UPGRADE, $"{special}_FULL") { Special = special, m_iQuantity = SpecialPowerData.MaxDamageLevel });
        }
    }

    public static ShopData Instance => App.State<ShopData>();

    public List<ShopItemData> Items { get; } = [];

    public List<ShopItemData> Of(eProductCategory category) => Items.FindAll(item => item.m_ProductCategory == category);

    /// <summary>The offer of a card, a pack or a synergy: <c>ShopData.Find(robot)</c>.</summary>
    public static ShopItemData? Find(Enum thing) => Find($"{thing}");

    /// <summary>The offer with this name, which no other has.</summary>
    public static ShopItemData? Find(string name) => Instance.Items.Find(item => item.m_ItemName == name);

    /// <summary>The products of a row. Nothing if it has a mistake.</summary>
    static IEnumerable<ShopItemData> Read(Row row)
    {
        if (!(row.Enum("category", out eProductCategory category)
            & row.Text("item", out string name)
            & row.Int("quantity", out int quantity)
            & row.Int("gold", out int gold)
            & row.Int("digi", out int digi)
            & row.Int("discount_gold", out int goldDiscount, most: 100)
            & row.Int("discount_digi", out int digiDiscount, most: 100)
            & (row["on_sale"] is "Yes" or "No" || row.Wrong("on_sale", row["on_sale"], "is neither Yes nor No"))))
            return [];

        bool isCard = category is eProductCategory.ROBOT_CARD or eProductCategory.SUPPORT_CARD;
        return (category == eProductCategory.SUPPORT_CARD ? CardsOf(name) : [name]).Select(item => new ShopItemData(category, item)
        {
            m_iQuantity = quantity,
            m_ePurchaseType = digi > 0 ? ePurchaseType.DIGI_POINTS : gold > 0 ? ePurchaseType.GOLD_POINTS : ePurchaseType.FREE,
            IsOnSale = row["on_sale"] == "Yes",
            FullGoldPrice = gold,
            FullDigiPrice = digi,
            SellPrice = isCard ? (int)MathF.Round(digi * Balance.UsedCard / RoundTo) * RoundTo : 0,
            GoldDiscount = goldDiscount,
            DigiDiscount = digiDiscount,
        });
    }

    /// <summary>A support card, or those of all robots of a grade: "bronze_HealthCard".</summary>
    public static IEnumerable<string> CardsOf(string name) =>
        name.Split('_') is [var word, var kind] && Strings.FindMember<eRobotCardTypes>(word) is { } grade
            ? RobotCatalogue.Instance.Robots.Values.Where(robot => robot.cardType == grade).Select(robot => $"{robot.robotName}_{kind}")
            : [name];

    /// <summary>A product of the shop: something to buy, to unlock, to sell or to get for free. What a purchase of it costs is in <see cref="Price"/>.</summary>
    /// <param name="name">Also that of its picture.</param>
    public sealed class ShopItemData(eProductCategory category, string name)
    {
        const int Whole = 100;

        public eProductCategory m_ProductCategory { get; } = category;

        public string m_ItemName { get; } = name;

        /// <summary>What the player gets for it. That of a pack, a synergy or a special is empty: see <see cref="Checkout"/>.</summary>
        public Gift Gift { get; private set; } = Gift.Read(category, name, amount: 1);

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

        /// <summary>The key of its text on the shelves of gold, energy and free offers.</summary>
        public string Term => m_ItemName + "_text";

        /// <summary>The currency that its card shows; FREE: it is not bought.</summary>
        public ePurchaseType m_ePurchaseType = ePurchaseType.FREE;

        /// <summary>Packs that are not on sale take turns as the deal of the day: <see cref="PromotionalDeals"/>.</summary>
        public bool IsOnSale = true;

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

        /// <summary>Whether gold buys all levels of this upgrade at once.</summary>
        public bool IsForAllLevels => Special != null && m_iQuantity > 1;

        public static int Reduced(int price, int percent) => price * (Whole - percent) / Whole;
    }
}
