using static Clankdown.Game.PopUpController;

namespace Clankdown.Game;

/// <summary>Explains an owned support card in a message.</summary>
static class SupportCardDetails
{
    const float CardScale = 1.22f;

    public static void Show(StructSupportCard card)
    {
        bool isForAll = card.m_eSupportCardInfluenceType == eSupportCardInfluenceType.All_Robots;
        string message = Texts.Of($"{(isForAll ? "all" : "robot")}_supportCard_{card.m_eSupportCardType}_buy_msg").Replace("*", $"{SupportCardHandler.Percent(card)}");
        if (!isForAll)
            message = message.Replace("_", Texts.Of(card.m_RobotNameList[0] + "_name"));
        bool isActive = isForAll || PlayerGameData.Instance.GetRobotCardQuantity(card.m_RobotNameList[0]) > 0;
        Node? image = Globals.InstantiateSuportCard(card.m_eSupportCardId, null, eCardType.FIGHT_REWARD)?.Node;
        PopUpController.Instance.ShowImgMsgPopUp(ButtonMode.WITHOUT_BUTTONS, Texts.Of("power_card_details_text").ToUpperInvariant(), message,
            Texts.Of(isActive ? "currently_active_text" : "currently_inactive_text"), null, enableCloseBtn: true, null, null, image, CardScale, null);
    }
}
