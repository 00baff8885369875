using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <content>Gives the player what was paid for: a pack is opened on the screen.</content>
public sealed partial class InAppPurchase
{
    const float ToastFalls = 1, ToastStays = 2;

    /// <summary>Gives the player the current product.</summary>
    public void AddProduct(ePurchaseType purchaseType)
    {
        if (ShopData.Instance.GetItemData(productPurchaseId) is not { } item)
            return;

        StructPackInfo? contents = Till.Fill(item, purchaseType);
        if (contents is { m_objPackContentsList.Count: 0 })
            Log.Error($"{item.m_ProductID}: there is nothing in it");
        HandOver(item, purchaseType, contents);
    }

    void HandOver(ShopItemData item, ePurchaseType way, StructPackInfo? contents, int price = 0)
    {
        // the next offer may open while others still hear of this one
        PurchaseReport report = new(item, way, Till.Robot, m_spUpgrade, IsOneTimeOffer, way == ePurchaseType.GOLD_POINTS ? Price.Gold.ToPay : Price.Digi.ToPay);
        Till.Buy(item, price, way, contents);
        if (contents == null)
        {
            if (item.m_ProductCategory != eProductCategory.SP_UPGRADE && item.m_ePurchaseType != ePurchaseType.INAPP)
                SayDone(UseOfSpare(item));
        }
        else if (contents.m_objPackContentsList.Count > 0)
        {
            Unpack(contents);
        }

        report.Count(contents);
    }

    /// <summary>The player has it all already, but the purse keeps quiet until the crate is open.</summary>
    static void Unpack(StructPackInfo contents)
    {
        UserDataScreen? purse = MainMenuContoller.Instance?.obj_UserDataScreen;
        purse?.LeaveOut(contents);
        PopUpController.Instance.ShowPackContentPopUp(new(Texts.Of("congratulations_text"), Texts.Of("you_received_text"))
        {
            Buttons = [new(Texts.Of("collect_text"), PopUpController.ButtonStates.HIGHLIGHTED)],
            Answer = (_, _) => SayDone(),
        }, contents, opened: () => purse?.CountAll());
    }

    /// <summary>Another card of a robot changes nothing that can be seen in the garage.</summary>
    static string UseOfSpare(ShopItemData item) =>
        item.m_ProductCategory == eProductCategory.ROBOT_CARD
        && Garage.Instance.Find(Strings.ParseEnum(eRobotCardName.none, item.m_ItemName)) is { ExtraCards: > 0 } robot
            ? "\n" + Texts.Say($"ui_copy_bought|{robot.RobotDisplayName}") : "";

    static void SayDone(string use = "") => DropDownNotificationConroller.Instance.Play(
        Texts.Of("pruchase_successful_msg") + use, ToastFalls, use == "" ? ToastStays : 2 * ToastStays, bHigherPriority: true);
}
