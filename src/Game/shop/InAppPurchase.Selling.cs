using static Clankdown.Game.PopUpController;

namespace Clankdown.Game;

/// <content>Sells spare cards for digi points.</content>
public sealed partial class InAppPurchase
{
    /// <summary>Asks the player to confirm the sale of a robot's or a support card.</summary>
    public void ShowProductSellPopup(string productId)
    {
        if (ShopData.Instance.GetItemData(productId) is not { } item)
            return;

        productPurchaseId = productId;
        bool isRobot = item.m_ProductCategory == eProductCategory.ROBOT_CARD;
        PricedCard? card = item.m_ProductCategory switch
        {
            eProductCategory.ROBOT_CARD => CardMaker.BasicRobotCard(Strings.ParseEnum(eRobotCardName.none, item.m_ItemName), null, eCardType.Sell),
            eProductCategory.SUPPORT_CARD => CardMaker.SupportCard(Strings.ParseEnum(eSupportCardID.None, item.m_ItemName), null, eCardType.Sell),
            _ => null,
        };
        string message = isRobot ? Texts.Of("robot_sell_msg").Replace("*", Texts.Of(item.m_ItemName + "_name")) : Texts.Of("support_sell_msg");
        if (card != null)
            PopUpController.Instance.ShowSellPopUp(new(Texts.Of("sell_title_text"), message)
            {
                Buttons = [new(Texts.Of("yes_text"), Agrees: true)],
                Mode = ButtonMode.WITH_LEFT_BUTTON,
                CanClose = true,
                Picture = card.Node,
                Answer = (pressed, _) => SellItemPressed(pressed, item),
            }, productId);
    }

    static void SellItemPressed(ButtonType pressed, ShopData.ShopItemData item)
    {
        if (pressed != ButtonType.LEFT)
            return;

        Till.Sell(item);
        Analytics.SendCoins("Sell", MoneyLine.Earned(item.ShortId), ePurchaseType.DIGI_POINTS, item.m_SellPriceInCoins);
    }
}
