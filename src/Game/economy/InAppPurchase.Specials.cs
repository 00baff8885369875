using static Clankdown.Game.PopUpController;
using static Clankdown.Game.ShopData;

namespace Clankdown.Game;

/// <content>Specials, opened early and made stronger.</content>
public sealed partial class InAppPurchase
{
    void OfferUpgrade(ShopItemData item, PlayerRobotCardInfo card, int special)
    {
        Node image = SpecialCard(item, card, special);
        int level = card.m_objSpecialPower.GetDamageLevel(special);
        if (level >= SpecialPowerData.MaxDamageLevel)
        {
            PopUpController.Instance.ShowSpUpgradeCompletePopUp(ButtonMode.WITHOUT_BUTTONS, image, card, special, item.m_ProductID, m_payload, null);
            return;
        }

        WritePrices(item, card, special, level, IsForAllLevels(item));
        Buttons buttons = Standard(item, Saved.m_Wallet.GoldPoint < item.GoldPrice);
        if (buttons.Note == null && item.m_ePurchaseType != ePurchaseType.INAPP)
            buttons = buttons with { Captions = [Buttons.Say("full_sp_upgrade_title"), Buttons.Say("only_upgrade_txt")] };
        PopUpController.Instance.ShowSpUpgradePurchasePopUp(buttons.Mode, buttons.Note, buttons.PaysWith, buttons.Captions, buttons.Looks, image, item.m_ProductID, m_payload, card, special, PopUpButtonCallBack);
    }

    static bool IsForAllLevels(ShopItemData item) => item.m_ProductID.Contains(AllLevels, StringComparison.Ordinal);

    static Node SpecialCard(ShopItemData item, PlayerRobotCardInfo card, int special)
    {
        Node image = Content.Make("Prefabs/SpUpgradeCard")!;
        image.Find<Label>("sp_no").Text = $"{special + 1}";
        image.Find<Label>("sp_name").Text = Title(card, special);
        image.Find<Label>("robot_name").Text = IsForAllLevels(item) ? Texts.Of("special_assault_text").Replace("*", $"{special + 1}") : Buttons.Say($"{card.m_eRobotName}_name");
        return image;
    }

    /// <summary>The price falls with every level of the robot.</summary>
    void OfferUnlock(ShopItemData item, PlayerRobotCardInfo card, int special, string? title, string? message)
    {
        List<int>[] cost = PurchaseData.Instance.GetSpUnlockCost(item.m_ItemName)?.itemPrices ?? [[], []];
        (productValueInGold, productValueInDigi) = (At(cost[0]), At(cost[1]));
        PriceStructure[] prices = Prices((productValueInGold, productValueInGold), (productValueInDigi, productValueInDigi));
        bool isShort = Saved.m_Wallet.GoldPoint < productValueInGold;
        Buttons buttons = productValueInGold < 1 ? Buttons.PayWith(ePurchaseType.DIGI_POINTS) : Buttons.PayWithPoints([.. prices.Select(price => price.picedIn)], isShort);

        string number = $"{special + 1}";
        PopUpController.Instance.ShowSpUnlockPopUp(buttons.Mode, title ?? Texts.Of("unlock_sp_title").Replace("*", number),
            message ?? Texts.Of("unlock_sp_msg").Replace("*", number).Replace("_", Title(card, special)).Replace("~", Buttons.Say($"{card.m_eRobotName}_name")),
            buttons.Note, buttons.PaysWith, buttons.Captions, buttons.Looks, Content.Make("Prefabs/OrlyneImage"), item.m_ProductID, prices, PopUpButtonCallBack);

        int At(List<int> prices) => prices.ElementAtOrDefault(card.CurrentLevel - 1) is > 0 and var price ? price : NoPrice;
    }

    static string Title(PlayerRobotCardInfo card, int special) => Texts.Of($"{card.m_eRobotName}_sp{special + 1}_title");
}
