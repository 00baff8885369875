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

        StructPackInfo? contents = Till.Fill(item, purchaseType);
        if (contents is { m_objPackContentsList.Count: 0 })
            Log.Error($"{item.m_ProductID}: there is nothing in it");
        using IDisposable one = Prefs.Together();
        HandOver(item, purchaseType, contents);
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
        else if (Till.Grant(contents.m_objPackContentsList))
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

    static void SayDone() => DropDownNotificationConroller.Instance.Play(Texts.Of("pruchase_successful_msg"), ToastFalls, ToastStays, bHigherPriority: true);
}
