using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <content>Gives the player what was paid for, and shows it.</content>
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
        // created first, because listeners may open the next offer, which changes these values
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

    /// <summary>Shows the contents of a pack. They are already paid, but the balances only change when the crate has opened.</summary>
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

    /// <summary>Explains what a spare card is good for, because the garage looks the same as before.</summary>
    static string UseOfSpare(ShopItemData item) =>
        item.m_ProductCategory == eProductCategory.ROBOT_CARD
        && Garage.Instance.Find(Strings.ParseEnum(eRobotCardName.none, item.m_ItemName)) is { ExtraCards: > 0 } robot
            ? "\n" + Texts.Say($"ui_copy_bought|{robot.RobotDisplayName}") : "";

    static void SayDone(string use = "") => DropDownNotificationConroller.Instance.Play(
        Texts.Of("pruchase_successful_msg") + use, ToastFalls, use == "" ? ToastStays : 2 * ToastStays, bHigherPriority: true);
}
