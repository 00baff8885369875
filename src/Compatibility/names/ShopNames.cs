/*
 * Lets callers use one set of member names for purchases, rewards and player data while the values
 * and the work stay elsewhere. Extension members can't add state to a type, so the properties read
 * and write the receiver's members or static ones on Till, and the methods do little more than
 * pass a call on. A purchase goes from purchaseSuccessfull through ShopData to Till.HandOver; a
 * sale goes out through Till.Sold. Callers compile against these names, so renaming one breaks
 * them.
 */
namespace Clankdown.Compatibility;

/// <summary>Older names for the shop.</summary>
public static class ShopNames
{
    extension(CareerReward reward) { public void PrintData() => Log.Debug(reward.ToString()!); }


    extension(PromotionalDeals it)
    {
        public PromotionalDeals.ePROMO_MODE getPomoMode() => it.eCurrentMode;
        public void createStarterPackOffer() { }
    }

    extension(QuestRewardData reward)
    {
        // These properties rename the reward's members one for one, and a setter checks nothing: a
        // negative quantity is passed on as it is.
        public int Quantity { get => reward.quantity; set => reward.quantity = value; }
        public ePassiveSkills SynergyPack { get => reward.synergyPack; set => reward.synergyPack = value; }
        public eRewardTypes RewardTypes { get => reward.rewardType; set => reward.rewardType = value; }
        public eRobotCardTypes RobotCardTypes { get => reward.cardType; set => reward.cardType = value; }
        public eSupportCardType SupportCardTyp { get => reward.sptCardType; set => reward.sptCardType = value; }
        public eRobotCardName RobotCardName { get => reward.robotCard; set => reward.robotCard = value; }
        public eSupportCardID SupportCardID { get => reward.supportCard; set => reward.supportCard = value; }
        public ePackCardID PackCardID { get => reward.pack; set => reward.pack = value; }
        public eBuffs BuffID { get => reward.buff; set => reward.buff = value; }
        public ePurchaseType Gacha_Pack_Pch_Type { get => reward.gacha_pack_pch_type; set => reward.gacha_pack_pch_type = value; }
        public void PrintData() { }
    }

    extension(PlayerGameData saved)
    {
        public ePassiveSkills m_ePlayerActiveSynergy { get => saved.ActivePlayerSynergy; set => saved.ActivePlayerSynergy = value; }
        public List<ePassiveSkills> m_eOwnSynergyList => saved.OwnedSynergyList;
        public List<eRobotCardName> m_eOwnRobotCardNameList => saved.OwnedRobotCardNameList;
        public List<eSupportCardID> m_eOwnSupportCardNameList => saved.OwnSupportCardNameList;
        /// <summary>Gives the player what was paid for.</summary>
        public void purchaseSuccessfull(string purchaseId, ePurchaseType purchaseType)
        {
            // An id the shop doesn't know gives null and the call ends quietly, with nothing
            // handed over. The payment type is only passed on to Till.
            if (ShopData.Instance.GetItemData(purchaseId) is { } item)
                Till.HandOver(item, purchaseType);
        }

        /// <summary>The purchase front end takes sold cards away itself.</summary>
        public void sellSuccessfull(string purchaseId) { }
    }

    public static void print(this UserInAppInfo it)
    {
        foreach ((string product, float amount) in it.m_UserInAppInfoData)
            Log.Error($"Key = {product}, Value = {amount}");
    }

    /// <summary>
    /// Drops the shared reference only. Code that took the object earlier goes on using the old
    /// one.
    /// </summary>
    extension(PurchaseData) { public static void ClearInstance() => Single<PurchaseData>.It = null; }
}

/// <summary>Older names for purchases.</summary>
public static class PurchaseNames
{
    extension(InAppPurchase counter)
    {
        // Returned by ref, so assigning to this name replaces Till.Robot itself. The receiver
        // isn't used, so every counter shows the same card.
        public ref PlayerRobotCardInfo? m_cardInfo => ref Till.Robot;
        public ref List<eRobotCardName> synergyRobots => ref Till.SynergyRobots;
        public int productValueInGold => counter.Price.Gold.ToPay;
        public int productValueInDigi => counter.Price.Digi.ToPay;
        public int synergyGoldTotalValue => counter.Price.Gold.ToPay;
        public int synergyDigiTotalValue => counter.Price.Digi.ToPay;
        public List<eRobotCardName> GetSynergyRobotList() => Till.SynergyRobots;
        // The id is read from InAppPurchase.productPurchaseId at the moment of the call, so it has
        // to be in place first. With no listener on Till.Sold nothing happens.
        public static void SellProduct() => Till.Sold?.Invoke(InAppPurchase.productPurchaseId);
        public bool UnlockProduct(string? productId, ePurchaseType purchaseType) => Till.UnlockProduct(productId, purchaseType);
        // Being refs, these let += and -= work on the Till delegates directly, so handlers added
        // under either name end up together.
        public static ref Action<string, ePurchaseType>? purchaseSuccessfull => ref Till.Bought;
        public static ref Action<string>? sellSuccessfull => ref Till.Sold;
    }

    extension(Globals)
    {
        public static int FacebookRewardCash => Of("FB_LOGIN_REWARD", CurrencyPricingTool.GOLD_POINTS, 5);
        public static int StarterPackRealCoinsQty => Of("STARTERPACK", CurrencyPricingTool.IAP, 20000);
        public static int StarterPackGoldCoinsQty => Of("STARTERPACK", CurrencyPricingTool.GOLD_POINTS, 20);
        public static int StarterPackBatteryQty => Of("STARTERPACK", CurrencyPricingTool.DIGI_POINTS, 7);
    }

    public static void Clear(this GachaSystem it) => it.packs.Clear();
    extension(RobotVisiblityHandler) { public static void ClearInstance() => Single<RobotVisiblityHandler>.It = null; }
    /// <summary>
    /// A missing item, a price of 0 and a negative price all fall back to the usual amount. With no
    /// FB_LOGIN_REWARD item the reward is 5; with a gold price of 8 it is 8.
    /// </summary>
    static int Of(string item, CurrencyPricingTool currency, int usual) =>
        PricingPlugin.Instance.GetItem(item)?.GetPrice_Int(currency) is > 0 and var amount ? amount : usual;
}

/// <summary>Older names for rewards.</summary>
public static class RewardNames
{
    extension(FightRewardSystem it)
    {
        public void print() => Log.Debug(string.Concat(it.m_FightRewardList.Select(reward => reward + "\n")));
        public static void ClearInstance() => Single<FightRewardSystem>.It = null;
    }
}
