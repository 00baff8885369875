using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <content>Offers to upgrade a special, or to unlock it early.</content>
public sealed partial class InAppPurchase
{
    /// <summary>Gold buys all levels at once, digi points one.</summary>
    static readonly string[] UpgradeTerms = ["full_sp_upgrade_title", "only_upgrade_txt"];

    void OfferUpgrade(ShopItemData item, PlayerRobotCardInfo card, int special)
    {
        Till.Robot = card;
        m_spUpgrade = special;
        Node image = SpecialCard(item, card, special);
        int level = card.m_objSpecialPower.GetDamageLevel(special);
        if (level >= SpecialPowerData.MaxDamageLevel)
        {
            PopUpController.Instance.ShowSpUpgradeCompletePopUp(image, item.m_ProductID, m_payload, card, special);
            return;
        }

        Price = Price.OfUpgrade(item, card, special);
        Buttons buttons = Standard(item, Saved.m_Wallet.GoldPoint < item.GoldPrice);
        if (item.m_ePurchaseType != ePurchaseType.INAPP)
            buttons = NameLevels(buttons);
        PopUpController.Instance.ShowSpUpgradePurchasePopUp(Offer(title: null, message: null, buttons, image), item.m_ProductID, m_payload, card, special);
    }

    /// <summary>Says on the buttons how many levels each buys. If the first one leads to more gold instead, the note says it.</summary>
    static Buttons NameLevels(Buttons buttons)
    {
        PopUpButton[] named = [.. buttons.All.Zip(UpgradeTerms, (button, term) => button with { Text = Texts.Capitals(term) })];
        return buttons.Note == null
            ? new(named)
            : new([.. buttons.All.Take(1), .. named.Skip(1)], Texts.Say($"ui_labelled|{Texts.Of(UpgradeTerms[0])}|{buttons.Note}"));
    }

    static Node SpecialCard(ShopItemData item, PlayerRobotCardInfo card, int special)
    {
        Node image = Content.MakePart("Prefabs/SpUpgradeCard");
        image.Find<Label>("sp_no").Text = $"{special + 1}";
        image.Find<Label>("sp_name").Text = Title(card, special);
        image.Find<Label>("robot_name").Text = item.IsForAllLevels
            ? Texts.Of("special_assault_text").Replace("*", $"{special + 1}") : Texts.Capitals($"{card.m_eRobotName}_name");
        return image;
    }

    void OfferUnlock(ShopItemData item, PlayerRobotCardInfo card, int special, string? title, string? message)
    {
        Till.Robot = card;
        m_spUpgrade = special;
        Price = Price.OfOpening(item, card);
        PriceStructure[] prices = PriceStructure.Of(Price);
        Buttons buttons = Price.Gold.ToPay < 1 ? PayWithPoints([ePurchaseType.DIGI_POINTS], isShort: false)
            : PayWithPoints([.. prices.Select(price => price.picedIn)], IsShort);

        string number = $"{special + 1}";
        title ??= Texts.Of("unlock_sp_title").Replace("*", number);
        message ??= Texts.Of("unlock_sp_msg").Replace("*", number).Replace("_", Title(card, special)).Replace("~", Texts.Capitals($"{card.m_eRobotName}_name"));
        PopUpController.Instance.ShowPurchasePopUp(Offer(title, message, buttons, Content.Make("Prefabs/OrlyneImage")), prices, scale: 1);
    }

    static string Title(PlayerRobotCardInfo card, int special) => Texts.Of($"{card.m_eRobotName}_sp{special + 1}_title");
}
