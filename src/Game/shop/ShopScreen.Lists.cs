/*
 * Makes the cards for each tab from the catalogue. The methods that return cards are iterators: a
 * card is made only when the caller asks for the next one, and it may be null if none could be
 * made. Most go through Add, which names the card for sorting, connects the press and marks what
 * is owned. Robot cards that may change later are also kept in _unsold, which RefreshGifts
 * updates.
 */
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <content>The contents of the tabs. Cards are sorted by their names, so each name begins with its place in the catalogue.</content>
public sealed partial class ShopScreen
{
    const string StarterPack = "starter_pack1", PromotionalPack = "promotional_pack", NightShiftPack = "custom_pack3";
    /// <summary>
    /// Goes before the number in a card's name. In an ordinal comparison a plus comes before the
    /// digits, so +120 is ahead of 003.
    /// </summary>
    const string ForMyRobots = "+";

    /// <summary>The cards of robots that can be won or given away. They are updated when the shop is opened again.</summary>
    readonly List<RobotCardHandler> _unsold = [];

    static ShopData Catalogue => ShopData.Instance;

    IEnumerable<Component?> AddPacks(Node grid)
    {
        PromotionalDeals deals = PromotionalDeals.Instance;
        bool isOffering = deals.eCurrentMode == PromotionalDeals.ePROMO_MODE.SHOW_MODE;
        bool hasStarter = deals.isStarterPackOn;
        foreach (ShopItemData item in Catalogue.m_PacksDataList.Where(item => item.IsOnSale))
        {
            // The starter pack and the promotional pack exclude each other. While deals are shown,
            // hasStarter chooses between them, and the night shift pack gives way to the starter
            // pack only. Without deals, both are hidden and the night shift pack is listed.
            ShopItemData? shown = item.ShortId switch
            {
                StarterPack => isOffering && hasStarter ? item : null,
                PromotionalPack => isOffering && !hasStarter ? Catalogue.GetItemData(deals.getOfferProductId() ?? "") : null,
                NightShiftPack => isOffering && hasStarter ? null : item,
                _ => item,
            };
            if (shown == null || !Strings.TryParseMember(shown.m_ItemName, out ePackCardID pack))
                continue;

            // Looks at the catalogue entry and not at the product shown, because a promotion puts
            // another product in its place.
            bool isPromotional = item.ShortId is StarterPack or PromotionalPack;
            yield return Add(CardMaker.PackCard(pack, grid, eCardType.Basic, isPromotional), item, Buy);
        }
    }

    IEnumerable<Component?> AddRobots(Node grid)
    {
        foreach (ShopItemData item in Catalogue.m_RobotsDataList.OrderBy(item => item.m_index))
        {
            if (!Strings.TryParseMember(item.m_ItemName, out eRobotCardName robot) || !RobotVisiblityHandler.Instance.IsShown(robot))
                continue;
            RobotCardHandler? card = CardMaker.BasicRobotCard(robot, grid, eCardType.Basic);
            // The robot is listed either way; this only remembers the card for a later update.
            if (card != null && RobotCatalogue.Instance.Find(robot) is { IsSecret: true } or { IsGift: true })
                _unsold.Add(card);
            yield return Add(card, item, ShowRobot);
        }
        CardTab.LeaveRoom(grid);
    }

    /// <summary>Lists cards for the player's own robots first, even if they are not for sale to others.</summary>
    IEnumerable<Component?> AddSupportCards(Node grid)
    {
        // Goes through the catalogue twice, first for robots the player has and then for the rest.
        foreach (bool isMine in (bool[])[true, false])
            foreach (ShopItemData item in Catalogue.m_SupportCardDataList.OrderBy(item => item.m_index))
            {
                if (!Strings.TryParseMember(item.m_ItemName, out eSupportCardID id) || SupportCardInfo.Instance.GetSupportCardDetail(id) is not { } card)
                    continue;
                // Only the first robot of a card decides whether it counts as the player's own.
                eRobotCardName robot = card.m_RobotNameList.Count > 0 ? card.m_RobotNameList[0] : eRobotCardName.none;
                // The comparison with zero binds first. With two cards of the robot, the test is
                // true in the first pass and false in the second, so no item is listed twice.
                if (isMine == Saved.GetRobotCardQuantity(robot) > 0 && !RobotVisiblityHandler.IsSecret(robot)
                    && (item.IsOnSale || isMine))
                    yield return Add(CardMaker.SupportCard(id, grid, eCardType.Basic), item, Buy, isMine ? ForMyRobots : "");
            }
        CardTab.LeaveRoom(grid);
    }

    /// <summary>Lists the synergies, except those with a robot that has to be won.</summary>
    IEnumerable<Component?> AddSynergies(Node grid)
    {
        foreach (ShopItemData item in Catalogue.m_SynergyPackDataList.Where(item => item.IsOnSale).OrderBy(item => item.m_index))
        {
            if (!Strings.TryParseMember(item.m_ItemName, out ePassiveSkills skill) || !IsSold(skill)
                || CardMaker.SynergyPack(skill, grid, eCardType.Basic) is not { } pack)
                continue;
            // Done here and not in Add, because a synergy has a button for each currency. Both
            // open the same offer, and either may be missing.
            pack.Node.Name = NameOf(item, pack.Node);
            foreach (Node? button in (ReadOnlySpan<Node?>)[pack.buy_pack_btn, pack.digi_buy_pack_btn])
                button?.Get<Button>()?.Pressed = _ => Buy(item);
            MarkOwned(pack.Node);
            yield return pack;
        }
    }

    /// <summary>
    /// One robot that is not sold hides the whole synergy. The count is checked because TrueForAll
    /// is true for an empty list.
    /// </summary>
    static bool IsSold(ePassiveSkills synergy) =>
        PassiveSkills.Instance.GetSkillInfo(synergy)?.robotList is { Count: > 0 } robots && robots.TrueForAll(RobotVisiblityHandler.Instance.IsSold);

    IEnumerable<Component?> AddBuffs(Node grid)
    {
        foreach (ShopItemData item in Catalogue.m_buffDataList.Where(item => item.IsOnSale))
            if (Strings.TryParseMember(item.m_ItemName, out eBuffs buff))
                yield return Add(CardMaker.BuffCard(buff, grid, eCardType.Basic), item, BuyBuff);
    }

    Component? Add(Component? card, ShopItemData item, Action<ShopItemData> pressed, string first = "")
    {
        if (card == null)
            return null;

        // Must come before the renaming, as it looks up the product by the name that the card was
        // made with. The press then buys the product shown, while the place still comes from the
        // catalogue entry.
        ShopItemData shown = Catalogue.GetItemDataFromItemName(card.Node.Name) ?? item;        // a promotional pack stands in for another item
        card.Node.Name = first + NameOf(item, card.Node);
        card.Node.Get<Button>()?.Pressed = _ => pressed(shown);
        MarkOwned(card.Node);
        return card;
    }

    /// <summary>
    /// Three digits make the order of the text match the order of the numbers: 007 comes before
    /// 012, whereas 7 would come after 12. This holds up to 999.
    /// </summary>
    static string NameOf(ShopItemData item, Node card) => $"{item.m_index:000}_{card.Name}";

    void RefreshGifts()
    {
        // Cards that no longer exist have to go first, because the loop uses the node of each one
        // left.
        _unsold.RemoveAll(card => !card.Alive);
        foreach (RobotCardHandler card in _unsold)
            if (RobotCatalogue.Instance.Find(card.RobotName) is { } info)
                card.SetCard(card.Node, info, eCardType.Basic);
    }
}
