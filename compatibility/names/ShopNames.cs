/*
 * Gives scripts an older set of members for the shop, its prizes, deals, packs and purchases, as
 * extension members that mostly read and write today's objects. Values without a place in those
 * objects are kept through Attached. A purchase starts with a product id, which GetItemData turns
 * into an item; ShowProductPurchasePopup chooses the kind of offer, and the members that end a
 * purchase work on the counter's Current offer. PurchaseEvents passes the events of Checkout and
 * InAppPurchase on with product ids. Fight rewards go in a loop: populate for a place, choose a
 * category, then alternate GetCurrentRewardData and UpdateRewardList until null comes back.
 */
namespace Clankdown.Compatibility;

/// <summary>Older names for the shop.</summary>
public static class ShopNames
{
    /// <summary>The card that a reward draws.</summary>
    extension(Prize prize)
    {
        public List<eRobotCardName> m_RobotNameList { get => prize.Robots; set => prize.Robots = value; }
        // Goes through m_eRobotCardTypes, so it is true for a list of mixed grades and also for an
        // empty one. Setting it replaces the list of robots; false narrows it to the bronze ones.
        public bool m_NeedToChkAllRobots { get => prize.m_eRobotCardTypes == eRobotCardTypes.any; set => prize.m_eRobotCardTypes = value ? eRobotCardTypes.any : eRobotCardTypes.bronze; }
        // Only one yes or no is stored. Any status but unowned counts as a preference for owned
        // robots, so a third value that is set here reads back as owned.
        public eRobotStatus m_eRobotStatus { get => prize.PrefersOwned ? eRobotStatus.owned : eRobotStatus.unowned; set => prize.PrefersOwned = value != eRobotStatus.unowned; }
        // Shares its value with m_eRobotStatus: setting one changes the other.
        public eRobotStatus m_ePurchaseStatus { get => prize.m_eRobotStatus; set => prize.m_eRobotStatus = value; }
        // No grade is stored with the prize; it follows from the robots that can be drawn.
        public eRobotCardTypes m_eRobotCardTypes
        {
            // Exactly one distinct grade is needed. Two bronze robots give bronze; two bronze and
            // one silver give two grades and so any, as does an empty list.
            get => prize.Robots.Select(robot => robot.Info.cardType).Distinct().ToArray() is [var grade] ? grade : eRobotCardTypes.any;
            // Puts the catalogue's robots of this grade in place of the list, so names that were
            // set through m_RobotNameList before are lost. Set the grade first and the names after
            // it.
            set => prize.Robots = RobotCatalogue.Instance.Of(value);
        }
        public eRobotCardTypes m_eRobotCardType { get => prize.m_eRobotCardTypes; set => prize.m_eRobotCardTypes = value; }
        public eSupportCardType m_eSupportCardType { get => prize.Support; set => prize.Support = value; }
    }

    /// <summary>
    /// Place and Gift are replaced as a whole by a copy with one part changed. Setting the ladder
    /// of tier 2, ladder 3, fight 4 to 1 leaves tier 2, ladder 1, fight 4. A Place or Gift that was
    /// fetched earlier does not show the change.
    /// </summary>
    extension(StructFightReward reward)
    {
        public void PrintData() => Log.Debug(reward.ToString());
        public eTiers m_eTierNumber { get => (eTiers)reward.Place.Works; set => reward.Place = reward.Place with { Works = (int)value }; }
        public eLadders m_eLadderNumber { get => (eLadders)reward.Place.Ladder; set => reward.Place = reward.Place with { Ladder = (int)value }; }
        public eFightNumber m_eFightNumber { get => (eFightNumber)reward.Place.Fight; set => reward.Place = reward.Place with { Fight = (int)value }; }
        public eFightRewardID m_eFightRewardID { get => (eFightRewardID)reward.Number; set => reward.Number = (int)value; }
        // Changes the kind alone. Robot, support card, buff and amount keep their old values, so
        // set the one that fits the new kind as well.
        public eRewardTypes m_eRewardType { get => reward.Gift.Kind; set => reward.Gift = reward.Gift with { Kind = value }; }
        public eRobotCardName m_eRobotCardName { get => reward.Gift.Robot; set => reward.Gift = reward.Gift with { Robot = value }; }
        public eSupportCardID m_eSupportCardName { get => reward.Gift.SupportCard; set => reward.Gift = reward.Gift with { SupportCard = value }; }
        public eBuffs m_eBuffType { get => reward.Gift.Buff; set => reward.Gift = reward.Gift with { Buff = value }; }
        public int m_iQuantity { get => reward.Gift.Amount; set => reward.Gift = reward.Gift with { Amount = value }; }
    }

    extension(Reward reward)
    {
        public eRewardTypes m_eType { get => reward.Gift.Kind; set => reward.Gift = reward.Gift with { Kind = value }; }
        public eRobotCardName m_eRobotCardName { get => reward.Gift.Robot; set => reward.Gift = reward.Gift with { Robot = value }; }
        public eSupportCardID m_eSupportCardName { get => reward.Gift.SupportCard; set => reward.Gift = reward.Gift with { SupportCard = value }; }
        public eBuffs m_eBuffType { get => reward.Gift.Buff; set => reward.Gift = reward.Gift with { Buff = value }; }
        public int m_iQuantity { get => reward.Gift.Amount; set => reward.Gift = reward.Gift with { Amount = value }; }
    }

    /// <summary>A thing in a pack.</summary>
    extension(Gift gift)
    {
        // Interpolation turns a missing Thing into an empty text, where a direct ToString would
        // throw.
        public string itemName => $"{gift.Thing}";
        public int quantity => gift.Amount;
        // A kind without an arm here comes out as NONE, so a new kind of reward needs its own arm
        // before scripts can tell its category.
        public eProductCategory categoryName => gift.Kind switch
        {
            eRewardTypes.RobotCard => eProductCategory.ROBOT_CARD,
            eRewardTypes.SupportCard => eProductCategory.SUPPORT_CARD,
            eRewardTypes.EnergyCard => eProductCategory.ENERGY,
            eRewardTypes.DigiPoint => eProductCategory.DIGI_POINTS,
            eRewardTypes.GoldPoint => eProductCategory.GOLD_POINTS,
            eRewardTypes.Buff => eProductCategory.BUFF,
            _ => eProductCategory.NONE,
        };
    }


    extension(PromotionalDeals it)
    {
        public PromotionalDeals.ePROMO_MODE getPomoMode() => it.eCurrentMode;
        public void createStarterPackOffer() { }
        public int SHOW_TIME => Balance.DealHours;
        // The setter writes to the shared balance numbers and not to this object, so the new pause
        // is not limited to one deal.
        public int WAIT_TIME { get => Balance.DealPause; set => Balance.Numbers["DealPause"] = value; }
        // Counts from the local time of now and saves at once; 0 hours means now. The offset from
        // UTC is dropped, so compare the date with local times only. The mode is left to
        // setPomoMode.
        public void SetShowDate(int hours) { it.m_showDateTime = Clock.Wall.GetLocalNow().DateTime.AddHours(hours); it.SaveToPrefs(); }
        public void SetWaitDate(int hours) { it.m_waitDateTime = Clock.Wall.GetLocalNow().DateTime.AddHours(hours); it.SaveToPrefs(); }
        /// <summary>Does nothing: the catalogue says which packs take turns.</summary>
        public void SetProductList(string products) { }
        public string ProductStr => string.Join(',', it.ProductArr);
        // The order is that of PromotionalDeals.Packs. Each read builds a new array, so a change
        // to the array does not reach the deals.
        public string[] ProductArr => [.. PromotionalDeals.Packs.Select(pack => pack.m_ProductID)];
        // The starter pack is any negative CurrentOffer. Turning it off raises -1 to 0 but leaves
        // an offer such as 3 alone, so it does no harm when the starter pack was not on.
        public bool isStarterPackOn { get => it.CurrentOffer < 0; set => it.CurrentOffer = value ? -1 : Math.Max(0, it.CurrentOffer); }
        /// <summary>Null without a promotion, empty for the starter pack.</summary>
        public string? getOfferProductId() => it.Pack?.Pack == PromotionalDeals.Starter ? "" : it.Pack?.m_ProductID;
        // Saves right after the change, as setPomoMode and SetCurrentOffer do; prefer these
        // methods where the change has to outlast the session.
        public void SetStarterPackValue(bool isOn) { it.isStarterPackOn = isOn; it.SaveToPrefs(); }
        public void setPomoMode(PromotionalDeals.ePROMO_MODE mode) { it.eCurrentMode = mode; it.SaveToPrefs(); }
        public void SetCurrentOffer(int offer) { it.CurrentOffer = offer; it.SaveToPrefs(); }

        /// <summary>Ticks until the promotion ends. Ends it if the time is up.</summary>
        public long getDownTimer()
        {
            // This has to come before the time is read, so that the result belongs to the state
            // after the end of the offer. Asking for the timer can therefore change the promotion.
            if (it.isOfferExpired())
                it.EndOffer();
            // A tick is 100 nanoseconds, so one hour left reads as 36,000,000,000.
            return it.TimeLeft.Ticks;
        }
    }

    /// <summary>
    /// Builds a new calendar for each read, so a loop should fetch the value once and keep it.
    /// </summary>
    extension(DailyCalendar) { public static int iNextMilestone => new DailyCalendar().GetNextRewardMilestone(); }

    extension(GachaSystem it) { public int noOfPacks => it.packs.Count; }

    extension(GachaItems group)
    {
        // Weights of the group's items, matched by index. They are set by resetProbablities or
        // calculateReducingProbablity and are null before. GetRandomProbableItem does not read
        // them: it asks for the weights afresh.
        public int[]? probablities { get => Attached.Get<int[]?>(group); set => Attached.Set(group, value); }
        // Goes back to the items' own weights, copied in the order of the items, so that entry i
        // belongs to item i. The copy can change without touching the items.
        public void resetProbablities() => group.probablities = [.. group.items.Select(item => item.probablity)];
    }

    extension(QuestRewardData reward)
    {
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
        /// <summary>Follows from the team: a change does nothing.</summary>
        public ePassiveSkills ActivePlayerSynergy { get => saved.m_PlayerRobotTeam.Synergy; set { } }
        public ePassiveSkills m_ePlayerActiveSynergy { get => saved.ActivePlayerSynergy; set { } }
        // There is nothing to update, because the synergy is read from the team at each request.
        public void UpdatePlayerActiveSynergy() { }
        /// <summary>What the player owns is worked out whenever it is asked for: there is nothing to prepare.</summary>
        public void PopulateOwnRobotCardList() { }
        public void PopulateSupportCardList() { }
        public void PopulateOwnSynergyList() { }
        public void UpdateOwnedSynergyList(eRobotCardName robot) { }
        // The name has to be that of a member of the matching enum. Categories other than these
        // two, such as BUFF, answer false whatever the player has.
        public bool IsCardOwned(eProductCategory category, string cardName) => category switch
        {
            eProductCategory.SUPPORT_CARD => Strings.ParseEnum(eSupportCardID.None, cardName).Copies > 0,
            eProductCategory.ROBOT_CARD => Strings.ParseEnum(eRobotCardName.none, cardName).Copies > 0,
            _ => false,
        };
        public List<ePassiveSkills> m_eOwnSynergyList => saved.OwnedSynergyList;
        public List<eRobotCardName> m_eOwnRobotCardNameList => saved.OwnedRobotCardNameList;
        public List<eSupportCardID> m_eOwnSupportCardNameList => saved.OwnSupportCardNameList;
        // Entry i is the quantity of the buff with number i, from 0 up to MAX_BUFFS - 1. The array
        // is new at each read, so writing to it changes no quantity, and CopyBuffArray has nothing
        // to do.
        public byte[] temp_buffCards => [.. Enumerable.Range(0, (int)eBuffs.MAX_BUFFS).Select(buff => saved.temp_GetBuffCardQuantity((eBuffs)buff))];
        public void CopyBuffArray() { }
        // While there is a menu controller, this is what the choice on the edit screen leaves of
        // the buff; without one, it is the number of copies owned.
        public byte temp_GetBuffCardQuantity(eBuffs buff) => (byte)(MainMenuContoller.Instance?.Screen<EditBuffScreen>().Choice.Left(buff) ?? buff.Copies);
        /// <summary>Gives the player what was paid for.</summary>
        public void purchaseSuccessfull(string purchaseId, ePurchaseType purchaseType)
        {
            // An id that the catalogue does not have is passed over in silence. The price is 0
            // because the payment has already been made, and a real price would charge the player
            // twice.
            if (ShopData.Instance.GetItemData(purchaseId) is { } item)
                Checkout.Buy(item, price: 0, purchaseType);
        }

        /// <summary>The purchase front end takes sold cards away itself.</summary>
        public void sellSuccessfull(string purchaseId) { }
    }

    extension(ShopData shop)
    {
        // Built anew at each read, so changes to it do not reach the catalogue. ToDictionary
        // throws on a repeated key, so product ids must be unique.
        public Dictionary<string, ShopData.ShopItemData> m_ItemDictionary => shop.Items.ToDictionary(item => item.m_ProductID);
        // From item name to product id, the reverse of what GetItemData needs. Here the names must
        // be unique, or the read throws.
        public Dictionary<string, string> ItemProductID => shop.Items.ToDictionary(item => item.m_ItemName, item => item.m_ProductID);
        // Goes through the items and takes the first with exactly this id, case included; null if
        // there is none. The id is the computed m_ProductID with its prefix, not the item name.
        public ShopData.ShopItemData? GetItemData(string productId) => shop.Items.Find(item => item.m_ProductID == productId);
        /// <summary>Older scripts ask for the upgrade of a special by the grade of its robot, too: SP_1_BRONZE.</summary>
        public ShopData.ShopItemData? GetItemDataFromItemName(string itemName) => ShopData.Find(itemName)
            ?? ShopData.Find(itemName.Replace("_BRONZE", "").Replace("_SILVER", "").Replace("_GOLD", ""));
        // False for an unknown name, since null does not match the pattern. An item that is
        // discounted but not on sale is false, too.
        public bool IsItemDiscounted(string itemName) => ShopData.Find(itemName) is { IsOnSale: true, IsDiscounted: true };
        public bool IsReadyForSale(string itemName) => ShopData.Find(itemName) is { IsOnSale: true };
        public List<ShopData.ShopItemData> m_RobotsDataList => shop.Of(eProductCategory.ROBOT_CARD);
        public List<ShopData.ShopItemData> m_PacksDataList => shop.Of(eProductCategory.PACK_DATA);
        public List<ShopData.ShopItemData> m_SupportCardDataList => shop.Of(eProductCategory.SUPPORT_CARD);
        public List<ShopData.ShopItemData> m_CoinsDataList => shop.Of(eProductCategory.GOLD_POINTS);
        public List<ShopData.ShopItemData> m_EnergyDataList => shop.Of(eProductCategory.ENERGY);
        public List<ShopData.ShopItemData> m_SynergyPackDataList => shop.Of(eProductCategory.SYNERGY_PACK);
        public List<ShopData.ShopItemData> m_FreeCoinsDataList => shop.Of(eProductCategory.FREE_GOLD);
        public List<ShopData.ShopItemData> m_FreeEnergyDataList => shop.Of(eProductCategory.FREE_ENERGY);
        public List<ShopData.ShopItemData> m_buffDataList => shop.Of(eProductCategory.BUFF);
        public List<ShopData.ShopItemData> m_SpUpgradeDataList => shop.Of(eProductCategory.SP_UPGRADE);
        public List<ShopData.ShopItemData> m_SpUnlockDataList => shop.Of(eProductCategory.SP_UNLOCK);
        // Asks only for the discount and not whether the item is on sale, unlike IsItemDiscounted.
        // The result is a new list, so sorting or trimming it leaves the catalogue alone.
        public List<ShopData.ShopItemData> GetDiscountedItems(eProductCategory category) => shop.Of(category).FindAll(item => item.IsDiscounted);
    }

    /// <summary>Products whose ids differ from their names.</summary>
    static readonly Dictionary<string, string> Ids = new()
    {
        ["CUSTOM_PACK_1"] = "starter_pack1",
        ["CUSTOM_PACK_3"] = "custom_pack3",
        ["gold_pouch_1"] = "free_coin",
        ["THUG_WAYS"] = "buff6_thug_ways",
        ["FREE_BUFF"] = "buff7_free_buff",
    };

    extension(ShopData.ShopItemData item)
    {
        // An id that was set wins. Otherwise it is the prefix with the entry in Ids, or with the
        // item name if Ids has none: the id of "gold_pouch_1" ends in "free_coin". GetItemData
        // searches by this value, so setting it changes how the item is found.
        public string m_ProductID { get => Attached.Get(item, "com.velmora.zax." + Ids.GetValueOrDefault(item.m_ItemName, item.m_ItemName)); set => Attached.Set(item, value); }
        /// <summary>Its place among those of its category.</summary>
        public int m_index { get => Attached.Get(item, ShopData.Instance.Of(item.m_ProductCategory).IndexOf(item) + 1); set => Attached.Set(item, value); }
        public string m_PackageDisplayName
        {
            // Robots take their display name from the texts, under the robot's name with "_name"
            // added; other items use their own Term. A name that was set goes before both.
            get => Attached.Get(item, item.m_ProductCategory == eProductCategory.ROBOT_CARD ? Texts.Of($"{item.Robot}_name") : item.Term);
            set => Attached.Set(item, value);
        }
        /// <summary>Only free offers have one.</summary>
        public string m_ImageName { get => Attached.Get(item, item.Thing is eFreeCoins or eFreeEnergy ? item.m_ItemName : ""); set => Attached.Set(item, value); }
        // Coins stand for gold and grind coins for digi points. Both are the full prices; the
        // discounts are kept apart from them.
        public int m_PriceInCoins { get => item.FullGoldPrice; set => item.FullGoldPrice = value; }
        public int m_PriceInGrindCoins { get => item.FullDigiPrice; set => item.FullDigiPrice = value; }
        public int m_DiscountInGrindCoins { get => item.DigiDiscount; set => item.DigiDiscount = value; }
        public int m_SellPriceInCoins { get => item.SellPrice; set => item.SellPrice = value; }
        public bool m_eProductStatus { get => item.IsOnSale; set => item.IsOnSale = value; }
        // Follows the gold discount alone: an item that is reduced only in digi points gives
        // false.
        public bool m_bIsOnDiscount => item.GoldDiscount > 0;
        // The bare number as text, without a sign: 15 gives "15". Setting "0" also turns
        // m_bIsOnDiscount off.
        public string m_strDiscountText { get => $"{item.GoldDiscount}"; set => item.GoldDiscount = Strings.ToInt(value); }
        public eConsumableType m_eConsumableType => eConsumableType.consumable;
        // The comparison with true makes an item that is missing from the price list count as not
        // new.
        public bool m_bIsNew => PricingPlugin.Instance.GetItem(item.m_ProductID)?.IsNewItem == true;
        public bool m_bIsMostPopular => PricingPlugin.Instance.GetItem(item.m_ProductID)?.IsHotSale == true;
        // A text and not a bool, in spite of its prefix: it is "N" when the price list lacks the
        // item or its extra, so compare it as text.
        public string m_bIIsHighestValue => PricingPlugin.Instance.GetItem(item.m_ProductID)?.GetExtra("Extra_1") ?? "N";
        public int m_bExtraValue => Strings.ToInt(PricingPlugin.Instance.GetItem(item.m_ProductID)?.GetExtra("Extra_3"));
    }
}

/// <summary>Older names for purchases.</summary>
public static class PurchaseNames
{
    extension(InAppPurchase counter)
    {
        public static void Init() => _ = InAppPurchase.Instance;

        /// <param name="payload">"EXHIBITION" marks an offer that is made only once; any text makes that of a special show first what was gained.</param>
        public void ShowProductPurchasePopup(string productId, int purchaseType = -1, PlayerRobotCardInfo? card = null, int spUpgrade = 0,
            string? title = null, string? message = null, bool showRankUp = false, string? payload = null)
        {
            // The first case that fits wins: unknown product, one-time offer of a robot, special
            // for a card, promotion of the card's own robot, plain purchase. The order matters: a
            // robot with the payload "EXHIBITION" goes to OfferGuest even if the card is of that
            // same robot.
            if (ShopData.Instance.GetItemData(productId) is not { } item)
            {
                Log.Error($"{productId} cannot be bought: the catalogue does not have it");
                // Raised here directly because InAppPurchase.Failed carries an item, and there is
                // none for this id. Listeners thus hear of unknown products as well.
                App.State<PurchaseEvents>().Failed?.Invoke(productId);
            }
            else if (payload == nameof(eGameModes.EXHIBITION) && item.m_ProductCategory == eProductCategory.ROBOT_CARD)
                InAppPurchase.OfferGuest(item);
            else if (card != null && item.Special != null)
                SpecialPopUp.Offer(item, card, showGain: payload != null);
            else if (card != null && item.Robot == card.m_eRobotName)
                InAppPurchase.OfferPromotion(card);
            else
                InAppPurchase.ShowProductPurchasePopup(item, (ePurchaseType)purchaseType, title, message);
        }

        public void ShowProductSellPopup(string productId)
        {
            // An unknown id does nothing here, neither a log entry nor a Failed event.
            if (ShopData.Instance.GetItemData(productId) is { } item)
                InAppPurchase.ShowProductSellPopup(item);
        }

        /// <summary>The current product. Setting it offers the product at its usual price.</summary>
        public static string productPurchaseId
        {
            // Empty when no product is on offer, never null from a missing offer.
            get => InAppPurchase.Instance.Current?.Item.m_ProductID ?? "";
            // An id that the catalogue does not have clears the current offer instead of keeping
            // the old one.
            set => InAppPurchase.Instance.Current = ShopData.Instance.GetItemData(value) is { } item ? new(item) : null;
        }

        // Worked out from the offer and not stored: only a one-time offer gives "EXHIBITION".
        // Another payload that was passed for a special reads back as null.
        public string? m_payload => counter.Current?.IsOneTime == true ? nameof(eGameModes.EXHIBITION) : null;
        public PlayerRobotCardInfo? m_cardInfo => counter.Current?.Robot;
        public List<eRobotCardName> synergyRobots => counter.GetSynergyRobotList();
        // -1 both without an offer and for an item that has no special.
        public int m_spUpgrade => (int?)counter.Current?.Item.Special ?? -1;
        // What is still to pay, where -1 means that there is no current offer. Test for -1 and not
        // for 0, because 0 is a price.
        public int productValueInGold => counter.Current?.Price.Gold.ToPay ?? -1;
        public int productValueInDigi => counter.Current?.Price.Digi.ToPay ?? -1;
        public int synergyGoldTotalValue => counter.productValueInGold;
        public int synergyDigiTotalValue => counter.productValueInDigi;
        public void PopUpButtonCallBack(PopUpController.ButtonType pressed, int purchaseType)
        {
            // The close button ends the offer with NONE, whatever purchaseType says; other buttons
            // end it with the given type. Without a current offer nothing happens.
            if (counter.Current is { } offer)
                Payment.End(offer, pressed == PopUpController.ButtonType.CLOSE ? ePurchaseType.NONE : (ePurchaseType)purchaseType);
        }

        public void GoToCoinPurchase(PopUpController.ButtonType pressed, int purchaseType)
        {
            // Only the centre button leads to the vault; the others have no effect here.
            if (pressed == PopUpController.ButtonType.CENTER)
                Payment.GoToVault();
        }

        // An empty list, and not null, when there is no offer or the offer has no Part.
        public List<eRobotCardName> GetSynergyRobotList() => [.. counter.Current?.Part?.m_objPackContentsList.Select(card => card.Robot) ?? []];
        // Takes no card and pays nothing by itself: it only tells the listeners the id of the
        // current product.
        public static void SellProduct() => InAppPurchase.sellSuccessfull?.Invoke(InAppPurchase.productPurchaseId);
        // Returns the field by reference, so that scripts can use += and -= on it as on a field of
        // their own. The first use also brings PurchaseEvents to life.
        public static ref Action<string, ePurchaseType>? purchaseSuccessfull => ref App.State<PurchaseEvents>().Bought;
        public static ref Action<string>? sellSuccessfull => ref App.State<PurchaseEvents>().Sold;

        /// <summary>Gives the current product to the player.</summary>
        public void AddProduct(ePurchaseType purchaseType)
        {
            // Price 0, because this gives the product without charging for it. The robot card of
            // the offer goes along, so that the purchase knows which card it is for.
            if (counter.Current is { } offer)
                Checkout.Buy(offer.Item, price: 0, purchaseType, robot: offer.Robot);
        }

        /// <summary>Gives a product for free, without any event.</summary>
        public bool UnlockProduct(string? productId, ePurchaseType purchaseType) =>
            productId != null && ShopData.Instance.GetItemData(productId) is { } item && Checkout.ContentsOf(item, purchaseType).Give(eProcessType.PURCHASED);
    }

    extension(Globals)
    {
        public static int FacebookRewardCash => Of("FB_LOGIN_REWARD", CurrencyPricingTool.GOLD_POINTS, 5);
        // The three amounts of the starter pack share one entry of the price list and differ only
        // in the currency that is asked for.
        public static int StarterPackRealCoinsQty => Of("STARTERPACK", CurrencyPricingTool.IAP, 20000);
        public static int StarterPackGoldCoinsQty => Of("STARTERPACK", CurrencyPricingTool.GOLD_POINTS, 20);
        public static int StarterPackBatteryQty => Of("STARTERPACK", CurrencyPricingTool.DIGI_POINTS, 7);
    }

    public static void Clear(this GachaSystem it) => it.packs.Clear();
    public static GachaPack? GetPackData(this GachaSystem it, int packID) => it.Find((ePackCardID)packID);
    public static StructPackInfo GetGachaItems(this GachaSystem it, int packID, int currency) => it.Draw((ePackCardID)packID, (ePurchaseType)currency);
    /// <summary>
    /// Draws an index by weight and takes the item there, so the weights have to follow the order
    /// of the items. An index outside the group gives null.
    /// </summary>
    public static GachaItem? GetRandomProbableItem(this GachaSystem it, GachaPack pack, GachaItems group) =>
        group.items.ElementAtOrDefault(GachaSystem.GetRandomProbablity(GachaSystem.Weights(pack, group)));
    /// <summary>
    /// Stores the weights for this pack in the group without drawing.
    /// </summary>
    public static void calculateReducingProbablity(this GachaSystem it, GachaPack pack, GachaItems group) => group.probablities = GachaSystem.Weights(pack, group);

    /// <summary>
    /// Takes the amount from the price list only if it is above 0; a missing item, 0 or a negative
    /// number gives the usual one. StarterPackBatteryQty is thus 7 until the list has a digi amount
    /// above 0 for "STARTERPACK".
    /// </summary>
    static int Of(string item, CurrencyPricingTool currency, int usual) =>
        PricingPlugin.Instance.GetItem(item)?.GetPrice_Int(currency) is > 0 and var amount ? amount : usual;
}

/// <summary>Older events of purchases. They follow those of today from the first time that anybody asks for one.</summary>
sealed class PurchaseEvents
{
    /// <summary>
    /// These have to stay fields and not become properties, because PurchaseNames hands out
    /// references to them.
    /// </summary>
    public Action<string, ePurchaseType>? Bought;
    public Action<string>? Sold, Failed;
    public Action<eProductCategory, string, int>? ItemBought;

    public PurchaseEvents()
    {
        // The fields are read when an event comes, so listeners that were added later are heard,
        // too. For one purchase, Bought is told before ItemBought.
        Checkout.Bought.Listeners += (item, way) =>
        {
            Bought?.Invoke(item.m_ProductID, way);
            ItemBought?.Invoke(item.m_ProductCategory, item.m_ItemName, item.m_iQuantity);
        };
        Checkout.Sold.Listeners += item => Sold?.Invoke(item.m_ProductID);
        InAppPurchase.Failed.Listeners += item => Failed?.Invoke(item.m_ProductID);
    }
}

/// <summary>Older names for rewards. Older scripts go through them one by one: each stays the current one until <c>UpdateRewardList</c>.</summary>
public static class RewardNames
{
    extension(FightRewardSystem it)
    {
        public void print() => Log.Debug(string.Concat(it.m_FightRewardList.Select(reward => reward + "\n")));
        // Tier, ladder and fight must all match. Collected rewards are included;
        // GetRewardListOfCatagery leaves them out.
        public List<StructFightReward> GetRewardList(int tier, int ladder, int fight) => it.m_FightRewardList.FindAll(reward => reward.Place == new CareerPlace(tier, ladder, fight));
        public List<StructFightReward> GetRewardListOfCatagery(int tier, int ladder, int fight, eFightRewardCatagery type) =>
            it.GetRewardList(tier, ladder, fight).FindAll(reward => reward.m_eRewardCatagery == type && !reward.IsCollected);

        // Decides which category GetCurrentRewardData takes from, so set it before going through
        // the rewards.
        public eFightRewardCatagery m_eCurrentRewardType { get => Attached.Get<eFightRewardCatagery>(it); set => Attached.Set(it, value); }
        public List<StructFightReward> m_CurrentFightRewardList => it.Left(eFightRewardCatagery.FightReward);
        public List<StructFightReward> m_CurrentladderRewardList => it.Left(eFightRewardCatagery.LadderReward);
        public List<StructFightReward> m_CurrentTierRewardList => it.Left(eFightRewardCatagery.TierReward);

        public bool isThereAnyRewardForThisCatagery(eFightRewardCatagery type) => it.Left(type).Count > 0;

        // Prepares all categories whatever the type, because the category is only applied when a
        // list is read.
        public void PopulateRewardList(int tier, int ladder, int fight, eFightRewardCatagery type) => it.PopulateAllCatageryRewardList(tier, ladder, fight);

        public void PopulateAllCatageryRewardList(int tier, int ladder, int fight)
        {
            // Left reads the place back from Globals, so this has to be set before any of the
            // current lists is asked for.
            Globals.LastPlace = new(tier, ladder, fight);
            // Starts the new place with nothing passed over, so rewards that were skipped in an
            // earlier round can come again.
            it.Passed = [];
        }

        public eRobotCardName GetRobotNameToGiveSupportCard(List<eRobotCardName> robotList, StructFightReward reward)
        {
            // Draws on a separate reward, so that the one passed in keeps its gift. Only the robot
            // of the draw is used; the rest is thrown away.
            StructFightReward drawn = new() { Number = reward.Number, Gift = new(eRewardTypes.SupportCard), Robots = robotList, PrefersOwned = reward.PrefersOwned, Support = reward.Support };
            it.updateRewardData(drawn);
            return drawn.Gift.Robot;
        }

        public StructFightReward? GetCurrentRewardData()
        {
            // Takes the first reward left and remembers it for UpdateRewardList; null when the
            // category is used up. The reward is not passed by this: asking again before
            // UpdateRewardList gives the same one while it stays uncollected, and runs
            // updateRewardData once more.
            it.Current = it.Left(it.m_eCurrentRewardType).FirstOrDefault();
            if (it.Current is { } reward)
                it.updateRewardData(reward);
            return it.Current;
        }

        public void UpdateRewardList()
        {
            // With A and B left, GetCurrentRewardData gives A, this passes A, the next request
            // gives B, and after another pass it gives null. Called without a request before, it
            // fetches the next reward and passes that one.
            if ((it.Current ?? it.GetCurrentRewardData()) is { } reward)
                it.Passed = [.. it.Passed, reward];
            it.Current = null;
        }

        StructFightReward? Current { get => Attached.Get<StructFightReward?>(it); set => Attached.Set(it, value); }

        /// <summary>Those that paid nothing are not asked for again, either.</summary>
        List<StructFightReward> Passed { get => Attached.Get<List<StructFightReward>>(it, []); set => Attached.Set(it, value); }

        // Rewards of the place last completed, in one category, neither collected nor passed. They
        // are worked out at each call, so a reward that gets collected drops out without any
        // update.
        List<StructFightReward> Left(eFightRewardCatagery type) =>
            [.. it.GetRewardListOfCatagery(Globals.m_LastTierCompleted, Globals.m_LastLadderCompleted, Globals.m_LastFightCompleted, type).Except(it.Passed)];
    }
}
