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
            Shelf.Sell(item, Currency.Energy(item.m_iQuantity), BuyEnergyPack);
        Shelf.Arrange();
    }

    static void BuyEnergyPack(ShopItemData item)
    {
        MenuSounds.Play(eSoundName.X5_sfx_item_purchased);
        InAppPurchase.ShowProductPurchasePopup(item);
    }

    [Press("free_recharge_btn")]
    void FreeRechargeBtnPressed() => MainMenuContoller.Open<FreeEnergyScreen>();
}
