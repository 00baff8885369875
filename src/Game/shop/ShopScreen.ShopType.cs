/*
 * Lists the shop's tabs, the values by which one is chosen.
 */
namespace Clankdown.Game;

public partial class ShopScreen
{
    /// <summary>The shop's tabs.</summary>
    public enum ShopType
    {
        shopPacks,
        shopRobots,
        shopSupportCard,
        synergyPacks,
        buffCard,
        ftueShopRobot,
    }
}
