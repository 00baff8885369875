namespace Clankdown.Game;

/// <content>Promotion: a spare card of the robot pays for its next rank.</content>
public sealed partial class UpgradeCardScreen
{
    [Press("promote_button")]
    void PromotePressed()
    {
        if (IsLesson)
            Lift(Depth);
        if (cardInfo == null || IsAtTheTop)
            return;

        if (cardInfo.ExtraCards == 0)
            OfferCopy(cardInfo);
        else
            Promote(cardInfo);
    }

    /// <summary>Offers to buy a spare card, which promotes the robot at once.</summary>
    void OfferCopy(PlayerRobotCardInfo card)
    {
        if (ShopData.Instance.GetItemDataFromItemName($"{robotCardName}") is not { } item)
            return;

        ePurchaseType way = ThisMenu.TakesDigiPoints ? ePurchaseType.NONE : ePurchaseType.GOLD_POINTS;
        InAppPurchase.Instance.ShowProductPurchasePopup(item.m_ProductID, (int)way, card,
            title: Texts.Capitals("promote_text"), message: Texts.Say($"rankup_description|{card.RobotDisplayName.ToUpperInvariant()}"), showRankUp: true);
    }

    void Promote(PlayerRobotCardInfo card)
    {
        TakeOldValues();
        card.Promote();
        ShowCard(isNew: true);
        Course.Count("Upgrade_Robot", $"{robotCardName};Promote;Promote_Rank_{card.RobotRank};;{card.CurrentLevel}");
        Course.Count("Upgrade_Robot_Clicked", $"{m_MainMenuController.CurrentScreenName};Yes");
        StartRankUpAnim();
    }
}
