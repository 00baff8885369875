using static Clankdown.Rules.ShopData;

namespace Clankdown.Rules;

/// <summary>The checkout: takes money, gives the player what was bought or won, and raises the events.</summary>
public static class Till
{
    /// <summary>Raised with the product id and the currency. The saved game handles it first, so that the others find there what was bought.</summary>
    public static ref Action<string, ePurchaseType>? Bought => ref App.State<Events>().Bought;

    /// <summary>Raised with the product id.</summary>
    public static ref Action<string>? Sold => ref App.State<Events>().Sold;

    /// <summary>Raised with the kind, the name and the number, once the player has it.</summary>
    public static ref Action<eProductCategory, string, int>? HandedOver => ref App.State<Events>().HandedOver;

    /// <summary>The robots of the synergy pack being bought.</summary>
    public static ref List<eRobotCardName> SynergyRobots => ref App.State<Events>().Robots;

    /// <summary>The robot whose special is being bought.</summary>
    public static ref PlayerRobotCardInfo? Robot => ref App.State<Events>().Robot;

    /// <summary>Real money; above 0 the player counts as paying.</summary>
    public static float MoneySpent { get => Prefs.GetFloat("UserSpentValue"); set => Prefs.Set("UserSpentValue", value); }

    /// <summary>Takes the money and gives the product in one write.</summary>
    /// <param name="contents">Its contents, if it is a pack.</param>
    public static void Buy(ShopItemData item, int price, ePurchaseType way, StructPackInfo? contents)
    {
        using IDisposable one = Prefs.Together();
        Log.Info($"Bought {item.m_ProductID} for {price} {way}");
        PlayerGameData.Instance.m_Wallet.DecreaseCoinsByValue(price, way, eProcessType.SPENDED);
        if (way == ePurchaseType.INAPP)
            MoneySpent += UserInAppInfo.Instance.m_UserInAppInfoData.GetValueOrDefault(item.m_ProductID);
        if (contents == null)
            Bought?.Invoke(item.m_ProductID, way);
        else if (Grant(contents.m_objPackContentsList))
            HandedOver?.Invoke(item.m_ProductCategory, item.m_ItemName, item.m_iQuantity);
    }

    /// <summary>Sells a spare card for digi points.</summary>
    public static void Sell(ShopItemData item)
    {
        using IDisposable one = Prefs.Together();
        new Gift(eRewardTypes.DigiPoint, Amount: item.m_SellPriceInCoins).Give(eProcessType.SOLD_EARNED);
        if (item.m_ProductCategory == eProductCategory.ROBOT_CARD)
            PlayerGameData.Instance.DecreaseRobotCardByValue(Strings.ParseEnum(eRobotCardName.none, item.m_ItemName), 1);
        else
            PlayerGameData.Instance.DecreaseSupportCardByValue(Strings.ParseEnum(eSupportCardID.None, item.m_ItemName), 1);
        Sold?.Invoke(item.m_ProductID);
    }

    /// <summary>Gives a product for free, without any event: the caller tells the player.</summary>
    public static bool UnlockProduct(string? productId, ePurchaseType purchaseType)
    {
        if (productId == null || ShopData.Instance.GetItemData(productId) is not { } item)
            return false;

        IEnumerable<StructPackItem> things = item.m_ProductCategory switch
        {
            eProductCategory.PACK_DATA => Fill(item, purchaseType)!.m_objPackContentsList,
            eProductCategory.SYNERGY_PACK => PassiveSkills.Instance.GetSkillInfo(Strings.ParseEnum(ePassiveSkills.None, item.m_ItemName))?.robotList
                .Select(robot => new StructPackItem { categoryName = eProductCategory.ROBOT_CARD, itemName = $"{robot}" }) ?? [],
            eProductCategory.GOLD_POINTS or eProductCategory.DIGI_POINTS or eProductCategory.ENERGY =>
                [new() { categoryName = item.m_ProductCategory, itemName = item.m_ItemName, quantity = item.m_iQuantity }],
            eProductCategory.ROBOT_CARD or eProductCategory.SUPPORT_CARD or eProductCategory.BUFF =>
                [new() { categoryName = item.m_ProductCategory, itemName = item.m_ItemName }],
            _ => [],
        };
        return Grant([.. things]);
    }

    public static bool IsDrawn(ShopItemData item) => GachaSystem.IsCrate(Strings.ParseEnum(ePackCardID.None, item.m_ItemName));

    /// <summary>Draws a crate, or looks up the contents of a pack; null for everything that is no pack.</summary>
    public static StructPackInfo? Fill(ShopItemData item, ePurchaseType way)
    {
        if (item.m_ProductCategory != eProductCategory.PACK_DATA)
            return null;

        ePackCardID pack = Strings.ParseEnum(ePackCardID.None, item.m_ItemName);
        return GachaSystem.IsCrate(pack) ? GachaSystem.Instance.GetGachaItems((int)pack, (int)way)
            : PackTable.Instance.Find(pack) ?? new StructPackInfo { packId = pack };
    }

    /// <summary>Gives the player what was paid for. Packs are unpacked on the screen.</summary>
    public static void HandOver(ShopItemData item, ePurchaseType way)
    {
        switch (item.m_ProductCategory)
        {
            case eProductCategory.SYNERGY_PACK:
                SynergyRobots.ForEach(robot => new Gift(eRewardTypes.RobotCard, Robot: robot).Give(eProcessType.PURCHASED));
                break;
            case eProductCategory.SP_UPGRADE when item.Special is { } special:
                Robot?.Strengthen(special, toTheLast: item.IsForAllLevels || way == ePurchaseType.GOLD_POINTS);
                break;
            case eProductCategory.SP_UNLOCK when item.Special is { } special:
                Robot?.Open(special);
                break;
            default:
                int quantity = item.m_ProductCategory == eProductCategory.BUFF ? 1 : item.m_iQuantity;
                new StructPackItem { categoryName = item.m_ProductCategory, itemName = item.m_ItemName, quantity = quantity }.Gift.Give(eProcessType.PURCHASED);
                break;
        }
        HandedOver?.Invoke(item.m_ProductCategory, item.m_ItemName, item.m_iQuantity);
    }

    /// <summary>False if there was nothing to give.</summary>
    public static bool Grant(List<StructPackItem> things, eProcessType process = eProcessType.PURCHASED)
    {
        using IDisposable one = Prefs.Together();
        foreach (StructPackItem thing in things)
            thing.Gift.Give(process);
        return things.Count > 0;
    }

    sealed class Events
    {
        public Action<string, ePurchaseType>? Bought = (product, way) =>
        {
            if (ShopData.Instance.GetItemData(product) is { } item)
                HandOver(item, way);
        };
        public Action<eProductCategory, string, int>? HandedOver;
        public Action<string>? Sold;
        public List<eRobotCardName> Robots = [];
        public PlayerRobotCardInfo? Robot;
    }
}
