/*
 * Fills two pop-up bodies about a pack: the offer to buy it, and the cards found in it. Both
 * methods open a body first, since the texts and cards go into the node that Open returns, and set
 * up the buttons near the end. The offer writes the contents as one text, while the opened pack
 * gets a card per entry from MakeCard.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <content>Packs: the offer to buy one, and the contents of one that was opened.</content>
public sealed partial class PopUpController
{
    /// <summary>Offers a pack whose contents are known.</summary>
    public void ShowCustomPackPurchasePopUp(PopUpMessage offer, string productId)
    {
        Node body = Open("customPackPurchasePopUp", offer.Title, BigBackground);
        ShopData.ShopItemData item = ShopData.Instance.GetItemData(productId)!;
        StructPackInfo? pack = PackTable.Instance.Find(Strings.ParseEnum(ePackCardID.None, item.m_ItemName));
        // Comparing with true turns a pack that was not found into "no buffs", so the offer then
        // keeps its own text.
        bool hasBuffs = pack?.m_objPackContentsList.Exists(item => item.categoryName == eProductCategory.BUFF) == true;
        Write(body, "popMsg1", hasBuffs ? Texts.Of("add_buff_msg") : offer.Text);
        Write(body, "popMsg2", offer.Note);
        Write(body, "Label1", PackContentsText.Of(pack));
        _prices.Show(offer.Write(Price.Of(item)));
        Offer(offer, BigCardScale, ButtonPlacement.BIG_POPUP);
    }

    /// <summary>Shows the contents of a pack as cards.</summary>
    /// <param name="opened">Called when everything is visible, or the pop-up was closed before.</param>
    public void ShowPackContentPopUp(PopUpMessage message, StructPackInfo packInfo, Action? opened = null)
    {
        Node body = Open("packContentPopup", message.Title, BigBackground);
        Write(body, "popMsg1", message.Text);
        _center.Scale = Vector3.One;
        Grid grid = packContentGrid = body.Search<Grid>("Grid");
        foreach (StructPackItem item in packInfo.m_objPackContentsList)
            MakeCard(item, grid.Node);
        // Runs after the loop because it works on the cards below the grid. The grid then arranges
        // them, and only after that is the scroll view reset.
        DisablePresses(grid.Node);
        grid.Reposition();
        grid.Node.Enclosing<ScrollView>().ResetPosition();
        ButtonSetup(message, ButtonPlacement.BIG_POPUP, isImagePopup: false);
        // The opening animation needs a shop item for its display name. Without one, the callback
        // runs at once, so the caller continues either way.
        if (ShopData.Instance.GetItemDataFromItemName($"{packInfo.packId}") is { } pack)
            body.Own<CrateOpening>().Play(pack.m_PackageDisplayName, [.. grid.Node.Children], Button("Center_Btn"), opened);
        else
            opened?.Invoke();
    }

    /// <summary>
    /// Robot, support and buff cards are looked up by item name, points and energy by quantity. An
    /// entry of another category adds nothing to the grid.
    /// </summary>
    static void MakeCard(StructPackItem item, Node grid)
    {
        switch (item.categoryName)
        {
            case eProductCategory.ROBOT_CARD:
                Name(CardMaker.BasicRobotCard(Strings.ParseEnum(eRobotCardName.none, item.itemName), grid, eCardType.POPUP));
                break;
            case eProductCategory.SUPPORT_CARD:
                Name(CardMaker.SupportCard(Strings.ParseEnum(eSupportCardID.None, item.itemName), grid, eCardType.FIGHT_REWARD));
                break;
            case eProductCategory.BUFF:
                Name(CardMaker.BuffCard(Strings.ParseEnum(eBuffs.NONE, item.itemName), grid, eCardType.POPUP));
                break;
            case eProductCategory.GOLD_POINTS:
                PointsCard.Make(eRewardTypes.GoldPoint, item.quantity, grid);
                break;
            case eProductCategory.DIGI_POINTS:
                PointsCard.Make(eRewardTypes.DigiPoint, item.quantity, grid);
                break;
            case eProductCategory.ENERGY:
                PointsCard.Make("energy_pack_1", Currency.Energy(item.quantity), grid);
                break;
        }

        // An item named "abc" gives a node "0_abc". If no card was made, the assignment is
        // skipped.
        void Name(Component? card) => card?.Node.Name = "0_" + item.itemName;
    }
}
