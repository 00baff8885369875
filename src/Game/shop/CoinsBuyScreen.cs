using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>Sells gold points.</summary>
public sealed class CoinsBuyScreen : BaseScreen
{
    StoreShelf Shelf => field ??= new(Node, "screens/parts/Shop/CoinsShopItem");

    public override MenuParts Around => MenuParts.Bar | MenuParts.WayBack | MenuParts.Notices;

    public override void ShowScreen()
    {
        base.ShowScreen();
        foreach (ShopItemData item in ShopData.Instance.Of(eProductCategory.GOLD_POINTS).Where(item => item.IsOnSale))
        {
            if (item.m_ePurchaseType == ePurchaseType.FREE)
            {
                AddFree(item);
                continue;
            }

            Node pack = Shelf.Add(item, Currency.Gold(item.m_iQuantity), BuyCoinPack);
            StoreShelf.ShowPrice(pack, item);
        }
        Shelf.Arrange();
    }

    public override void HideScreen()
    {
        Shelf.Clear();
        base.HideScreen();
    }

    /// <summary>Adds the first item, which leads to the free offers.</summary>
    void AddFree(ShopItemData item)
    {
        Node thing = Shelf.Add(item, "", _ => FreeBtnPressed());
        thing.Name = "000_" + item.m_ItemName;
        StoreShelf.Write(thing, "iap_buy", Texts.Of("get_free_coins_text"));
    }

    static void BuyCoinPack(ShopItemData item) => InAppPurchase.ShowProductPurchasePopup(item);

    [Press("free_coins_btn")]
    void FreeBtnPressed() => MainMenuContoller.Open<FreeCoinsScreen>();
}
