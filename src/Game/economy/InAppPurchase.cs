namespace Clankdown.Game;

/// <summary>The counter at which everything is paid and sold.</summary>
public sealed partial class InAppPurchase
{
    /// <summary>Product id, and what it was paid with.</summary>
    public static ref Action<string, ePurchaseType>? purchaseSuccessfull => ref App.State<Events>().Purchased;

    /// <summary>Product id; also when the player has thought better of it.</summary>
    public static ref Action<string>? purchaseFailed => ref App.State<Events>().Failed;

    /// <summary>Product id.</summary>
    public static ref Action<string>? sellSuccessfull => ref App.State<Events>().Sold;

    /// <summary>The robots of the synergy pack being bought.</summary>
    public List<eRobotCardName> synergyRobots = [];

    public static InAppPurchase Instance => Single<InAppPurchase>.It ??= new();

    public static void Init() => _ = Instance;

    /// <summary>Asks the player to confirm a purchase.</summary>
    /// <param name="purchaseType">An <see cref="ePurchaseType"/>, or -1: what the catalogue says.</param>
    public void ShowProductPurchasePopup(string productId, int purchaseType = -1, PlayerRobotCardInfo? card = null, int spUpgrade = -1, string? title = null, string? message = null, bool showRankUp = false, string? payload = null) =>
        PopUpController.Instance.ShowMsgPopUp(PopUpController.ButtonMode.WITHOUT_BUTTONS, Texts.Of("ui_title_shop_screen"), Texts.Of("ui_opens_later"), enableCloseBtn: true, null, null,
            (_, _) => purchaseFailed?.Invoke(productId));          // nobody pays yet, and nobody gets anything

    public static void ClearInstance() => Single<InAppPurchase>.It = null;

    sealed class Events
    {
        public Action<string, ePurchaseType>? Purchased;
        public Action<string>? Failed, Sold;
    }
}
