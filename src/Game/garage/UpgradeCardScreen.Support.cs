/*
 * Shows the support cards of the robot as icons, with a count of those owned. A pressed icon opens
 * the details of an owned card or the purchase of a missing one; after a purchase,
 * RefreshSupportCard updates that icon and the values.
 */
namespace Clankdown.Game;

/// <content>The support cards that were made for the robot.</content>
public sealed partial class UpgradeCardScreen
{
    /// <summary>
    /// Asked for anew at each use; a robot without a list gets an empty one, so callers need no
    /// null check.
    /// </summary>
    List<StructSupportCard> SupportCards => SupportCardInfo.Instance.GetSupportCardListForRobot(robotCardName) ?? [];

    void MakeSupportCards()
    {
        Grid grid = Node.Search<Grid>("support_cards_holder");
        grid.Node.Clear();
        foreach (StructSupportCard card in SupportCards)
            CardMaker.SupportCardIcon(card.m_eSupportCardId, grid.Node, eCardType.UPGRADE)?.Node.Get<Button>()?.Pressed = _ => SupportCardSelect(card);
        grid.Reposition();
    }

    void ShowSupportCount()
    {
        int owned = SupportCards.Count(IsOwned);
        Write("support_cards", $"=@active_powercard_text@ [ffc441]{owned}/{SupportCardInfo.CaregoryCards}[-]");
    }

    /// <summary>
    /// The name is the item's, the card's id and the name of the icon's node all at once. If either
    /// the icon or the card is not found, nothing changes.
    /// </summary>
    void RefreshSupportCard(string name)
    {
        if (Node["support_cards_holder"].Find(name) is not { } icon || SupportCards.Find(card => $"{card.m_eSupportCardId}" == name) is not { } card)
            return;

        icon.Own<SupportCardHandler>().SetCardIcon(icon, card, eCardType.UPGRADE);
        ShowCard(isNew: false);
        if (cardInfo is { CurrentAPS: var now })
            robot_card_handler?.UpdateStatsOnLevelUp(cardInfo.CurrentLevel, now.Armor, now.Power);
    }

    void SupportCardSelect(StructSupportCard card)
    {
        // Looked up even for an owned card, because the statistics below use it as well.
        ShopData.ShopItemData? item = ShopData.Instance.GetItemDataFromItemName($"{card.m_eSupportCardId}");
        if (IsOwned(card))
            SupportCardDetails.Show(card);
        else if (item != null)
            InAppPurchase.Instance.ShowProductPurchasePopup(item.m_ProductID);
        Course.Count("Upgrade_Robot", $"{robotCardName};SupportCard;{item?.ShortId};;{cardInfo?.CurrentLevel}");
    }

    static bool IsOwned(StructSupportCard card) => Saved.GetSupportCardQuantity(card.m_eSupportCardId) > 0;
}
