namespace Clankdown.Game;

/// <summary>Ways to get energy units for free.</summary>
public sealed class FreeEnergyScreen() : FreeOffersScreen(eRewardTypes.EnergyCard, "screens/parts/Shop/EnergyShopItem")
{
    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Options;
}
