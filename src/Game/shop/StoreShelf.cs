/*
 * Builds the store's list by copying a template into a grid, one copy for each offer. Clear
 * empties the grid, Sell or Add puts items in, and Arrange then lays them out from the start. Sell
 * is Add with a purchase on press and a price written afterwards.
 */
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>The list of gold, energy and free offers, in the order of the catalogue.</summary>
/// <param name="template">The template of an item.</param>
sealed class StoreShelf(Node screen, string template)
{
    readonly Grid _grid = screen["ScrollView"].Find<Grid>("Grid");

    public void Clear() => _grid.Node.Clear();

    /// <summary>Adds an item with its price.</summary>
    public void Sell(ShopItemData item) =>
        ShowPrice(Add(item, item.Gift.Name, pressed: sold => InAppPurchase.ShowProductPurchasePopup(sold)), item);

    /// <summary>Adds an item without a price.</summary>
    public Node Add(ShopItemData item, string quantity, Action<ShopItemData> pressed)
    {
        Node thing = Content.MakePart(template, _grid.Node);
        thing.Name = item.m_ItemName;
        thing.Find<Sprite>("pack_icon").Name = item.m_ItemName;
        // The optional parts start hidden. ShowPrice turns the discount part on again if the price
        // is reduced.
        foreach (string part in (ReadOnlySpan<string>)["complete_tick", "action_text", "Buy", "iap_buy", "discount", "discount_tag"])
            thing[part].On = false;
        thing.Find<Label>("pack_name").Term = item.Term;
        thing.Write("quantity", quantity);
        // The press goes to the first button found in the copy, so the template needs at least
        // one.
        thing.All<Button>().First().Pressed = _ => pressed(item);
        return thing;
    }

    static void ShowPrice(Node thing, ShopItemData item)
    {
        // The discount and both prices must belong to the same currency, so each is chosen by the
        // item's purchase type.
        int percent = item.m_ePurchaseType == ePurchaseType.DIGI_POINTS ? item.DigiDiscount : item.GoldDiscount;
        (int full, int toPay) = Price.Of(item).In(item.m_ePurchaseType);
        thing.Find<Label>("discount_text").ShowDiscount(percent);
        // Equal prices need one label. If 100 is reduced to 80, the lines below show 100 as the
        // actual price and 80 as the discounted one.
        if (toPay == full)
        {
            thing.Write("Buy", Currency.Of(item.m_ePurchaseType, full));
            return;
        }

        thing["discount"].On = true;
        thing.Write("Buy_actual", Currency.Of(item.m_ePurchaseType, full));
        thing.Write("Buy_discount", Currency.Of(item.m_ePurchaseType, toPay));
    }

    public void Arrange() => _grid.Reposition(toStart: true);
}
