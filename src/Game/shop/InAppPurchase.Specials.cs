using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <content>Offers to upgrade a special, or to unlock it early.</content>
public sealed partial class InAppPurchase
{
    /// <summary>Gold buys all levels at once, digi points one.</summary>
    static readonly string[] UpgradeTerms = ["full_sp_upgrade_title", "only_upgrade_txt"];

    void OfferUpgrade(ShopItemData item, PlayerRobotCardInfo card, string? payload)
    {
        int special = (int)item.Special!;
        Node image = SpecialCard(item, card, special);
        int level = card.m_objSpecialPower.GetDamageLevel(special);
        if (level >= SpecialPowerData.MaxDamageLevel)
        {
            PopUpController.Instance.ShowSpUpgradeCompletePopUp(image, item.m_ProductID, payload, card, special);
            return;
        }

        Price = Price.OfUpgrade(item, card, special);
        PopUpController.Instance.ShowSpUpgradePurchasePopUp(Ask(title: null, message: null, NameLevels(PayButtons()), image), item.m_ProductID, payload, card, special);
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

    void OfferUnlock(ShopItemData item, PlayerRobotCardInfo card, string? title, string? message)
    {
        int special = (int)item.Special!;
        string number = $"{special + 1}";
        Price = Price.OfOpening(item, card);
        Show(title ?? Texts.Of("unlock_sp_title").Replace("*", number),
            message ?? Texts.Of("unlock_sp_msg").Replace("*", number).Replace("_", Title(card, special)).Replace("~", Texts.Capitals($"{card.m_eRobotName}_name")),
            PayButtons(), Content.Make("Prefabs/OrlyneImage"), scale: 1);
    }

    static string Title(PlayerRobotCardInfo card, int special) => Texts.Of($"{card.m_eRobotName}_sp{special + 1}_title");
}
