/*
 * Opens a pop-up with a support card's picture, its effect and whether it is active now.
 */
namespace Clankdown.Game;

/// <summary>Explains an owned support card in a message.</summary>
static class SupportCardDetails
{
    public static void Show(StructSupportCard card)
    {
        // A card for a single robot counts only while the player owns that robot.
        bool isActive = card.IsForAll || card.Robot.IsOwned;
        PopUpController.Show(new(Texts.Of("power_card_details_text"), Effect(card))
        {
            Note = Texts.Of(isActive ? "currently_active_text" : "currently_inactive_text"),
            CanClose = true,
            Picture = CardMaker.SupportCard(card.m_eSupportCardId, null).Untouchable()?.Node,
        });
    }

    /// <summary>"6% more power for Suds."</summary>
    public static string Effect(StructSupportCard card)
    {
        // Arguments follow the key after bars, percentage first: "robot_…_buy_msg|6|Suds".
        string effect = $"supportCard_{card.m_eSupportCardType}_buy_msg|{SupportCardHandler.Percent(card)}";
        return Texts.Say(card.IsForAll ? $"all_{effect}" : $"robot_{effect}|{card.Robot.Name}");
    }
}
