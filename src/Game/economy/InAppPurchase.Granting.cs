using static Clankdown.Game.ShopData;

namespace Clankdown.Game;

/// <content>What was paid for is handed over. Packs are unpacked here; everything else is granted by the saved game, which hears of a purchase first.</content>
public sealed partial class InAppPurchase
{
    const float ToastFalls = 1, ToastStays = 2;

    /// <summary>Hands over what lies on the counter.</summary>
    public void AddProduct(ePurchaseType purchaseType)
    {
        if (ShopData.Instance.GetItemData(productPurchaseId) is not { } item)
            return;

        StructPackInfo? contents = Fill(item, purchaseType);
        if (contents is { m_objPackContentsList.Count: 0 })
            Log.Error($"{item.m_ProductID}: there is nothing in it");
        using IDisposable one = Prefs.Together();
        HandOver(item, purchaseType, contents);
    }

    /// <summary>Grants a product that nobody pays for. Nobody hears of it: who asked tells the player.</summary>
    public bool UnlockProduct(string? productId, ePurchaseType purchaseType)
    {
        if (productId == null || ShopData.Instance.GetItemData(productId) is not { } item)
            return false;

        IEnumerable<StructPackItem> things = item.m_ProductCategory switch
        {
            eProductCategory.PACK_DATA => Fill(item, purchaseType)!.m_objPackContentsList,
            eProductCategory.SYNERGY_PACK => PassiveSkills.Instance.GetSkillInfo(Strings.ParseEnum(ePassiveSkills.None, item.m_ItemName))?.robotList?
                .Select(robot => new StructPackItem { categoryName = eProductCategory.ROBOT_CARD, itemName = $"{robot}" }) ?? [],
            eProductCategory.GOLD_POINTS or eProductCategory.DIGI_POINTS or eProductCategory.ENERGY =>
                [new() { categoryName = item.m_ProductCategory, itemName = item.m_ItemName, quantity = item.m_iQuantity }],
            eProductCategory.ROBOT_CARD or eProductCategory.SUPPORT_CARD or eProductCategory.BUFF =>
                [new() { categoryName = item.m_ProductCategory, itemName = item.m_ItemName }],
            _ => [],
        };
        return Grant([.. things]);
    }

    /// <summary>Draws a crate, or looks up what a pack holds; null for everything that is no pack.</summary>
    static StructPackInfo? Fill(ShopItemData item, ePurchaseType way)
    {
        if (item.m_ProductCategory != eProductCategory.PACK_DATA)
            return null;
        ePackCardID pack = Strings.ParseEnum(ePackCardID.None, item.m_ItemName);
        return IsDrawn(item) ? GachaSystem.Instance.GetGachaItems((int)pack, (int)way)
            : GameProgressionController.Instance.GetPackCardBasicInfo(pack) ?? new StructPackInfo { packId = pack };
    }

    void HandOver(ShopItemData item, ePurchaseType way, StructPackInfo? contents)
    {
        // the next offer may open while others still hear of this one
        Receipt receipt = new(item, way, m_cardInfo, m_spUpgrade, m_payload, way == ePurchaseType.GOLD_POINTS ? productValueInGold : productValueInDigi);
        if (contents == null)
        {
            purchaseSuccessfull?.Invoke(item.m_ProductID, way);
            if (item.m_ProductCategory != eProductCategory.SP_UPGRADE && item.m_ePurchaseType != ePurchaseType.INAPP)
                SayDone();
        }
        else if (Grant(contents.m_objPackContentsList))
        {
            QuestTarget.FireOnItemPurchasedEvent(item.m_ProductCategory, item.m_ItemName, item.m_iQuantity);
            PopUpController.Instance.ShowPackContentPopUp(new(Texts.Of("congratulations_text"), Texts.Of("you_received_text"))
            {
                Buttons = [new(Texts.Of("collect_text"), PopUpController.ButtonStates.HIGHLIGHTED)],
                Answer = (_, _) => SayDone(),
            }, contents);
        }

        receipt.Count(contents);
    }

    /// <summary>False when there was nothing to grant.</summary>
    public static bool Grant(List<StructPackItem> things, eProcessType process = eProcessType.PURCHASED)
    {
        using IDisposable one = Prefs.Together();
        foreach (StructPackItem thing in things)
            Grant(thing, process);
        return things.Count > 0;
    }

    /// <summary>Robots and support cards come one by one, whatever the quantity says.</summary>
    static void Grant(StructPackItem thing, eProcessType process)
    {
        switch (thing.categoryName)
        {
            case eProductCategory.GOLD_POINTS:
                Purse.IncreaseCoinsByValue(thing.quantity, ePurchaseType.GOLD_POINTS, process);
                break;
            case eProductCategory.DIGI_POINTS:
                Purse.IncreaseCoinsByValue(thing.quantity, ePurchaseType.DIGI_POINTS, process);
                break;
            case eProductCategory.ENERGY:
                Purse.IncreaseEnergyUnitsByValue(thing.quantity, process);
                break;
            case eProductCategory.ROBOT_CARD when Strings.TryParseMember(thing.itemName, out eRobotCardName robot):
                Saved.IncreaseRobotCardByValue(robot, 1);
                break;
            case eProductCategory.SUPPORT_CARD when Strings.TryParseMember(thing.itemName, out eSupportCardID card):
                Saved.IncreaseSupportCardByValue(card, 1);
                break;
            case eProductCategory.BUFF when Strings.TryParseMember(thing.itemName, out eBuffs buff):
                Saved.IncreaseBuffCardByValue(buff, thing.quantity);
                break;
        }
    }

    static void SayDone() => DropDownNotificationConroller.Instance.Play(Texts.Of("pruchase_successful_msg"), ToastFalls, ToastStays, bHigherPriority: true);
}
