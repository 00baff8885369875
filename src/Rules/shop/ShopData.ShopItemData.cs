namespace Clankdown.Rules;

public sealed partial class ShopData
{
    /// <summary>An item of the shop: something to buy, to unlock, to sell or to get for free.</summary>
    public sealed class ShopItemData
    {
        const int Whole = 100;
        const string NoBanner = "N";

        public eProductCategory m_ProductCategory;
        public string m_ItemName = "";
        public string m_PackageDisplayName = "";
        public ePurchaseType m_ePurchaseType;
        public string m_ProductID = "";
        public eConsumableType m_eConsumableType;
        public int m_index;

        /// <summary>Whether the thing is on sale.</summary>
        public bool m_eProductStatus;
        public string m_strDiscountText = "";
        public bool m_bIsMostPopular;
        public string m_bIIsHighestValue = "";
        public bool m_bIsNew;
        public string m_ImageName = "";
        public int m_iQuantity;

        /// <summary>Price in gold points; 0 or less: not for gold.</summary>
        public int m_PriceInCoins;
        public int m_SellPriceInCoins;

        /// <summary>Price in digi points; -1: not for digi points.</summary>
        public int m_PriceInGrindCoins = -1;
        public int m_DiscountInGrindCoins;
        public int m_bExtraValue;
        public bool m_bIsOnDiscount;

        /// <summary>The text on the banner across its card; empty without one.</summary>
        public string Banner => Strings.IsSame(m_bIIsHighestValue, NoBanner) ? "" : m_bIIsHighestValue.Trim();

        /// <summary>The product without the name of its shop, for analytics events.</summary>
        public string ShortId => m_ProductID[(m_ProductID.LastIndexOf('.') + 1)..];

        /// <summary>Percent off the gold price. Shelves, cards and purchases all ask here: a discount for a day or a player belongs here, too.</summary>
        public int GoldDiscount => m_bIsOnDiscount ? Strings.ToInt(m_strDiscountText.Trim()) : 0;

        /// <summary>Percent off the price in digi points.</summary>
        public int DigiDiscount => Math.Max(0, m_DiscountInGrindCoins);

        /// <summary>The price after the discount.</summary>
        public int GoldPrice => Reduced(m_PriceInCoins, GoldDiscount);
        public int DigiPrice => Reduced(m_PriceInGrindCoins, DigiDiscount);

        /// <summary>Whether gold buys all levels of this upgrade at once.</summary>
        public bool IsForAllLevels => m_ProductID.Contains("full", StringComparison.Ordinal);

        /// <summary>Which special an upgrade is for: "SP_2_GOLD_FULL" is the second one.</summary>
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
