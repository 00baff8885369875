using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>Sells energy units, which recharge the robots' batteries.</summary>
public sealed class EnergyBuyScreen : BaseScreen
{
    StoreShelf Shelf => field ??= new(Node, "screens/parts/Shop/EnergyShopItem");

    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Options;

    public override void ShowScreen()
    {
        base.ShowScreen();
        Shelf.Clear();
        foreach (ShopItemData item in ShopData.Instance.Of(eProductCategory.ENERGY).Where(item => item.IsOnSale))
            Shelf.Sell(item);
        Shelf.Arrange();
    }

    [Press("free_recharge_btn")]
    void FreeRechargeBtnPressed() => MainMenuContoller.Open<FreeEnergyScreen>();
}
