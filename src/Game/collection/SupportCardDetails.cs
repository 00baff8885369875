using static Clankdown.Game.PopUpController;

namespace Clankdown.Game;

/// <summary>Explains an owned support card in a message.</summary>
static class SupportCardDetails
{
    const float CardScale = 1.22f;

    public static void Show(StructSupportCard card)
    {
        bool isActive = IsForAll(card) || PlayerGameData.Instance.GetRobotCardQuantity(card.m_RobotNameList[0]) > 0;
        Node? image = Globals.InstantiateSuportCard(card.m_eSupportCardId, null, eCardType.FIGHT_REWARD)?.Node;
        PopUpController.Instance.ShowImgMsgPopUp(ButtonMode.WITHOUT_BUTTONS, Texts.Of("power_card_details_text").ToUpperInvariant(), Effect(card),
            Texts.Of(isActive ? "currently_active_text" : "currently_inactive_text"), null, enableCloseBtn: true, null, null, image, CardScale, null);
    }

    /// <summary>"6% more power for Suds."</summary>
    public static string Effect(StructSupportCard card)
    {
        string text = Texts.Of($"{(IsForAll(card) ? "all" : "robot")}_supportCard_{card.m_eSupportCardType}_buy_msg").Replace("*", $"{SupportCardHandler.Percent(card)}");
        return IsForAll(card) ? text : text.Replace("_", Texts.Of(card.m_RobotNameList[0] + "_name"));
    }

    public static bool IsForAll(StructSupportCard card) => card.m_eSupportCardInfluenceType == eSupportCardInfluenceType.All_Robots;
}
