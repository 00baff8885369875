namespace Clankdown.Rules;

/// <summary>The catalogue: everything that can be bought, unlocked, sold or had for free. It does not change while the game runs.</summary>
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

    public Dictionary<string, ShopItemData> m_ItemDictionary = [];

    public ShopData()
    {
        ReadFiles();
        UpdateDataFromPricingToolServer();
    }

    public static ShopData Instance => App.State<ShopData>();

    public static ShopData Init() => Instance;

    public ShopItemData? GetItemData(string productId) => m_ItemDictionary.GetValueOrDefault(productId);

    public ShopItemData? GetItemDataFromItemName(string itemName) => ItemProductID.TryGetValue(itemName, out string? id) ? GetItemData(id) : null;

    public List<ShopItemData> GetDiscountedItems(eProductCategory category) => ListOf(category).FindAll(item => item.IsDiscounted);

    public bool IsItemDiscounted(string itemName) => GetItemDataFromItemName(itemName) is { IsOnSale: true, IsDiscounted: true };
    public bool IsReadyForSale(string itemName) => GetItemDataFromItemName(itemName)?.IsOnSale == true;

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
