namespace Clankdown.Game;

/// <summary>Ways to get gold points for free.</summary>
public sealed class FreeCoinsScreen() : FreeOffersScreen(eRewardTypes.GoldPoint, "screens/parts/Shop/CoinsShopItem")
{
    public override MenuParts Around => MenuParts.Bar | MenuParts.WayBack | MenuParts.Notices;
}
