/*
 * Fills the deck's tabs with cards and keeps the sell tab in step with sales. The fillers are
 * iterators that create cards in the given grid as they are enumerated, and Add gives each card
 * its sorting prefix and its press action. Sell starts a sale from a card, and TakeAway later
 * finds that card again by the same prefix and name.
 */
namespace Clankdown.Game;

/// <content>The contents of the tabs. Cards are sorted by their names, so each name begins with its group.</content>
public sealed partial class DeckScreen
{
    const int FewestToSell = 2;
    const string First = "0_", Second = "1_";

    IEnumerable<Component?> DeckRobotsMode(Node grid)
    {
        foreach (eRobotCardName robot in ByName(Saved.OwnedRobotCardNameList))
            yield return Add(CardMaker.OwnRobotCard(robot, grid, eCardType.DECK), First, () => RobotCardSelect(robot));
        CardTab.LeaveRoom(grid);
    }

    IEnumerable<Component?> DeckSupportCardMode(Node grid)
    {
        foreach (eSupportCardID id in ByName(Saved.OwnSupportCardNameList))
            yield return Add(CardMaker.SupportCard(id, grid, eCardType.DECK), First,
                () => SupportCardDetails.Show(SupportCardInfo.Instance.GetSupportCardDetail(id)!));
        CardTab.LeaveRoom(grid);
    }

    IEnumerable<Component?> DeckSynergyPackMode(Node grid)
    {
        // Runs when enumeration starts, not when the method is called, because this is an
        // iterator.
        StatsData.Instance.ExploredSynergies();
        foreach (ePassiveSkills synergy in ByName(Saved.OwnedSynergyList))
        {
            // A synergy without a pack is skipped, so nothing null reaches the code that names and
            // wires the pack.
            if (CardMaker.SynergyPack(synergy, grid, eCardType.DECK) is not { } pack)
                continue;
            pack.Node.Name = First + pack.Node.Name;
            foreach (RobotCardHandler card in pack.Node.All<RobotCardHandler>(off: true))
                card.Node.Get<Button>()?.Pressed = _ => RobotCardSelect(card.RobotName);
            yield return pack;
        }
    }

    /// <summary>Robots and support cards of which the player has spare copies.</summary>
    IEnumerable<Component?> DeckCardMode(Node grid)
    {
        foreach (eRobotCardName robot in ByName(Saved.OwnedRobotCardNameList.Where(robot => Saved.GetRobotCardQuantity(robot) >= FewestToSell)))
            yield return Add(CardMaker.BasicRobotCard(robot, grid, eCardType.Sell), First, () => Sell($"{robot}"));
        foreach (eSupportCardID id in ByName(Saved.OwnSupportCardNameList.Where(id => Saved.GetSupportCardQuantity(id) >= FewestToSell)))
            yield return Add(CardMaker.SupportCard(id, grid, eCardType.Sell), Second, () => Sell($"{id}"));
        CardTab.LeaveRoom(grid);
    }

    /// <summary>Shows the buffs in their own order, not sorted by name.</summary>
    IEnumerable<Component?> DeckBuffCardMode(Node grid)
    {
        // Counts the buffs shown, not those passed over: if the first and third are owned, they
        // get "0_" and "1_".
        int place = 0;
        foreach (eBuffs buff in Buffs.All)
            if (Saved.GetBuffCardQuantity(buff) > 0)
                yield return Add(CardMaker.BuffCard(buff, grid, eCardType.DECK), $"{place++}_", null);
    }

    /// <summary>
    /// Ordinal comparison of the enum names keeps the order the same in every language setting.
    /// </summary>
    static IEnumerable<T> ByName<T>(IEnumerable<T> cards) where T : struct, Enum => cards.OrderBy(card => $"{card}", StringComparer.Ordinal);

    static Component? Add(Component? card, string group, Action? pressed)
    {
        if (card == null)
            return null;

        card.Node.Name = group + card.Node.Name;
        // Without an action the hit box is switched off, so buff cards do not react to a press.
        card.Node.Get<HitBox>()?.Enabled = pressed != null;
        card.Node.Get<Button>()?.Pressed = _ => pressed?.Invoke();
        return card;
    }

    static void RobotCardSelect(eRobotCardName robot) => UpgradeCardScreen.Open(robot);

    static void Sell(string itemName)
    {
        if (ShopData.Instance.GetItemDataFromItemName(itemName) is { } item)
            InAppPurchase.Instance.ShowProductSellPopup(item.m_ProductID);
    }

    void TakeAway(ShopData.ShopItemData item)
    {
        Grid grid = _tabs[DeckType.deckSellCard].Grid;
        // In the sell tab robots carry the first prefix and support cards the second, so both are
        // tried. Finding neither means there is no card to update.
        if ((grid.Node.Find(First + item.m_ItemName) ?? grid.Node.Find(Second + item.m_ItemName)) is not { } card)
            return;

        int left = item.m_ProductCategory == eProductCategory.ROBOT_CARD
            ? Saved.GetRobotCardQuantity(Strings.ParseEnum(eRobotCardName.none, item.m_ItemName))
            : Saved.GetSupportCardQuantity(Strings.ParseEnum(eSupportCardID.None, item.m_ItemName));
        // Uses the same limit as DeckCardMode. With 3 copies left the card reads "X 2", holding
        // one back; with 1 left it is removed.
        if (left >= FewestToSell)
        {
            card.Own<PricedCard>().quantity_value?.Text = $"X {left - 1}";
            return;
        }
        // The grid closes the gap, and the message for an empty tab is checked again in case this
        // was the last card.
        card.Destroy();
        grid.Reposition();
        ShowWhetherEmpty();
    }
}
