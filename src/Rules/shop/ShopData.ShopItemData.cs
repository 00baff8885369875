namespace Clankdown.Rules;

public sealed partial class ShopData
{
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

        public static int Reduced(int price, int percent) => price * (Whole - percent) / Whole;
    }
}
