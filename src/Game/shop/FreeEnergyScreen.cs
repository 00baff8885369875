namespace Clankdown.Game;

/// <summary>Ways to get energy units for free.</summary>
public sealed class FreeEnergyScreen() : FreeOffersScreen(eRewardTypes.EnergyCard, "screens/parts/Shop/EnergyShopItem")
{
    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Options;

    public override void ShowScreen()
    {
        base.ShowScreen();
        ShowEnergy();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Hear(Wallet.Recharged, (_, _) => ShowEnergy());
    }

    void ShowEnergy() => m_Bottom.Find<Label>("energy_value").Text = Currency.Energy(Wallet.Instance.EnergyUnits);
}
