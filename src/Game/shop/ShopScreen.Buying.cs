/*
 * Decides what a press on a shop card leads to. Most products go straight to the purchase pop-up,
 * robots go to the showcase, and buffs pass some checks first, because one of them is paid for
 * with a reel.
 */
using static Clankdown.Game.PopUpController;
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <content>Handles a press on a card. <see cref="InAppPurchase"/> handles prices and payment.</content>
public sealed partial class ShopScreen
{
    const string FreeBuff = "buff7_free_buff";

    static void Buy(ShopItemData item) => InAppPurchase.Instance.ShowProductPurchasePopup(item.m_ProductID);

    /// <summary>A robot is shown in the showcase first.</summary>
    void ShowRobot(ShopItemData item)
    {
        // A name that is not a robot's falls back to none instead of failing.
        eRobotCardName robot = Strings.ParseEnum(eRobotCardName.none, item.m_ItemName);
        if (RobotVisiblityHandler.IsSecret(robot))
            PopUpController.Instance.Tell("locked_text", Texts.Of($"{robot}_lock_msg"));
        else
            m_MainMenuController.ShowRobot(robot);
    }

    static void BuyBuff(ShopItemData item)
    {
        // The sale check comes first and holds for the free buff too. Only that buff needs a
        // connection and a reel; the others leave at the second test.
        if (!Buffs.IsForSale(Strings.ParseEnum(eBuffs.NONE, item.m_ItemName)))
            PopUpController.Instance.TellWithGuide("thug_ways_buy_popup_heading", Texts.Of("thug_ways_buy_popup_description"));
        else if (item.ShortId != FreeBuff)
            Buy(item);
        else if (!Utility.CheckInternetConnection())
            NoteNoNetwork();
        else if (Reels.AreOffered(Reels.Energy))
            Reels.Play(Reels.Energy, FreeEnergyScreen.TakeEnergy);
        else
            PopUpController.Instance.Note("no_video_text", Texts.Of("no_video_availiable_text"));
    }
}
