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
        Shelf.Clear();
        foreach (ShopItemData item in ShopData.Instance.Of(eProductCategory.GOLD_POINTS).Where(item => item.IsOnSale))
            if (item.m_ePurchaseType == ePurchaseType.FREE)
                Shelf.Add(item, "", _ => FreeBtnPressed()).Write("iap_buy", Texts.Of("get_free_coins_text"));
            else
                Shelf.Sell(item);
        Shelf.Arrange();
    }

    [Press("free_coins_btn")]
    void FreeBtnPressed() => MainMenuContoller.Open<FreeCoinsScreen>();
}
