using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>Sells energy units, which recharge the robots' batteries.</summary>
public sealed class EnergyBuyScreen : BaseScreen
{
    StoreShelf Shelf => field ??= new(Node, "screens/parts/Shop/EnergyShopItem");
    Label Energy => field ??= m_Bottom.Find<Label>("energy_value");

    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Options;

    public override void ShowScreen()
    {
        base.ShowScreen();
        ShowEnergy();
        if (!Shelf.IsEmpty)
            return;

        foreach (ShopItemData item in ShopData.Instance.Of(eProductCategory.ENERGY).Where(item => item.IsOnSale))
        {
            Node pack = Shelf.Add(item, Currency.Energy(item.m_iQuantity), BuyEnergyPack);
            StoreShelf.ShowPrice(pack, item);
        }
        Shelf.Arrange();
    }

    protected override void OnEnable() => Hear(Wallet.Recharged, (_, _) => ShowEnergy());

    void ShowEnergy() => Energy.Text = Currency.Energy(Wallet.Instance.EnergyUnits);

    static void BuyEnergyPack(ShopItemData item)
    {
        MenuSounds.Play(eSoundName.X5_sfx_item_purchased);
        InAppPurchase.ShowProductPurchasePopup(item);
    }

    [Press("free_recharge_btn")]
    void FreeRechargeBtnPressed() => MainMenuContoller.Open<FreeEnergyScreen>();
}
