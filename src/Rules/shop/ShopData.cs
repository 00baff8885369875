namespace Clankdown.Rules;

/// <summary>The catalogue: everything that can be bought, unlocked, sold or had for free.</summary>
public sealed partial class ShopData
{
    public List<ShopItemData> m_RobotsDataList = [];
    public List<ShopItemData> m_PacksDataList = [];
    public List<ShopItemData> m_SupportCardDataList = [];
    public List<ShopItemData> m_CoinsDataList = [];
    public List<ShopItemData> m_EnergyDataList = [];
    public List<ShopItemData> m_SynergyPackDataList = [];
    public List<ShopItemData> m_SpUpgradeDataList = [];
    public List<ShopItemData> m_SpUnlockDataList = [];
    public List<ShopItemData> m_FreeCoinsDataList = [];
    public List<ShopItemData> m_FreeEnergyDataList = [];
    public List<ShopItemData> m_buffDataList = [];

    /// <summary>Product ids by item name.</summary>
    public Dictionary<string, string> ItemProductID = [];

    /// <summary>Labels of real-money buttons by product id.</summary>
    public Dictionary<string, string> m_InappProductList = [];

    public Dictionary<string, ShopItemData> m_ItemDictionary = [];

    readonly List<ShopItemData> tempDiscountedItems = [];

    ShopData()
    {
        ReadFiles();
        UpdateDataFromPricingToolServer();
    }

    public static ShopData Instance => Single<ShopData>.It ??= new();

    public static ShopData Init() => Instance;

    /// <summary>The next use reads files and price table again.</summary>
    public static void ClearInstance() => Single<ShopData>.It = null;

    public ShopItemData? GetItemData(string productId) => m_ItemDictionary.GetValueOrDefault(productId);

    public ShopItemData? GetItemDataFromItemName(string itemName) => ItemProductID.TryGetValue(itemName, out string? id) ? GetItemData(id) : null;

    /// <summary>The text on a real-money button.</summary>
    public string GetPriceLabel(string productId) => m_InappProductList.GetValueOrDefault(productId) ?? BuyText;

    /// <summary>The discounted items, in one list that every call refills.</summary>
    public List<ShopItemData> GetDiscountedItems(eProductCategory category)
    {
        tempDiscountedItems.Clear();
        tempDiscountedItems.AddRange(ListOf(category).Where(IsDiscounted));
        return tempDiscountedItems;
    }

    public bool IsItemDiscounted(string itemName) => GetItemDataFromItemName(itemName) is { m_eProductStatus: true } item && IsDiscounted(item);
    public bool IsReadyForSale(string itemName) => GetItemDataFromItemName(itemName)?.m_eProductStatus == true;

    static bool IsDiscounted(ShopItemData item) => item.m_bIsOnDiscount
        ? item.m_ePurchaseType == ePurchaseType.INAPP || item.m_PriceInCoins > 0
        : item.m_DiscountInGrindCoins > 0 && item.m_PriceInGrindCoins > 0;

    List<ShopItemData> ListOf(eProductCategory category) => category switch
    {
        eProductCategory.GOLD_POINTS => m_CoinsDataList,
        eProductCategory.ROBOT_CARD => m_RobotsDataList,
        eProductCategory.SUPPORT_CARD => m_SupportCardDataList,
        eProductCategory.ENERGY => m_EnergyDataList,
        eProductCategory.PACK_DATA => m_PacksDataList,
        eProductCategory.SYNERGY_PACK => m_SynergyPackDataList,
        eProductCategory.SP_UPGRADE => m_SpUpgradeDataList,
        eProductCategory.SP_UNLOCK => m_SpUnlockDataList,
        eProductCategory.FREE_GOLD => m_FreeCoinsDataList,
        eProductCategory.FREE_ENERGY => m_FreeEnergyDataList,
        eProductCategory.BUFF => m_buffDataList,
        _ => [],
    };
}
