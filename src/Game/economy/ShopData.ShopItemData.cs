namespace Clankdown.Game;

public sealed partial class ShopData
{
    /// <summary>Something to buy, to open, to sell or to get for free.</summary>
    public sealed class ShopItemData
    {
        public eProductCategory m_ProductCategory;
        public string m_ItemName = "";
        public string m_PackageDisplayName = "";
        public ePurchaseType m_ePurchaseType;
        public string m_ProductID = "";
        public eConsumableType m_eConsumableType;
        public int m_index;

        /// <summary>On sale.</summary>
        public bool m_eProductStatus;
        public string m_strDiscountText = "";
        public bool m_bIsMostPopular;
        public string m_bIIsHighestValue = "";
        public bool m_bIsNew;
        public string m_ImageName = "";
        public int m_iQuantity;

        /// <summary>In gold points; 0 or less: not for gold.</summary>
        public int m_PriceInCoins;
        public int m_SellPriceInCoins;

        /// <summary>In digi points; -1: not for digi points.</summary>
        public int m_PriceInGrindCoins = -1;
        public int m_DiscountInGrindCoins;
        public int m_bExtraValue;
        public bool m_bIsOnDiscount;
    }
}
