namespace Clankdown.Game;

/// <summary>The counter at which everything is paid and sold.</summary>
public sealed partial class InAppPurchase
{
    /// <summary>Product id, and what it was paid with.</summary>
    public static ref Action<string, ePurchaseType>? purchaseSuccessfull => ref App.State<Events>().Purchased;

    /// <summary>Product id.</summary>
    public static ref Action<string>? sellSuccessfull => ref App.State<Events>().Sold;

    /// <summary>The robots of the synergy pack being bought.</summary>
    public List<eRobotCardName> synergyRobots = [];

    public static InAppPurchase Instance => Single<InAppPurchase>.It ??= new();

    sealed class Events
    {
        public Action<string, ePurchaseType>? Purchased;
        public Action<string>? Sold;
    }
}
