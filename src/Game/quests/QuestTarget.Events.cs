/*
 * Offers three channels through which the game reports earning, spending and purchases to whoever
 * subscribes. The delegates live together in one state object, and the Fire methods invoke them.
 */
namespace Clankdown.Game;

/// <content>What happens in the game, told to the quests.</content>
public partial class QuestTarget
{
    /// <summary>
    /// Returned by reference, so that += on the property changes the stored delegate itself.
    /// </summary>
    public static ref Action<ePurchaseType, eProcessType, int>? OnEarnEvent => ref App.State<Events>().Earn;
    public static ref Action<ePurchaseType, eProcessType, int>? OnSpendEvent => ref App.State<Events>().Spend;
    public static ref Action<eProductCategory, string, int>? OnItemPurchasedEvent => ref App.State<Events>().ItemPurchased;

    /// <summary>
    /// Without a subscriber the delegate is null and the call does nothing.
    /// </summary>
    public static void FireOnEarnEvent(ePurchaseType purchaseType, eProcessType processType, int quantity) => OnEarnEvent?.Invoke(purchaseType, processType, quantity);
    public static void FireOnSpendEvent(ePurchaseType purchaseType, eProcessType processType, int quantity) => OnSpendEvent?.Invoke(purchaseType, processType, quantity);
    public static void FireOnItemPurchasedEvent(eProductCategory category, string item, int quantity) => OnItemPurchasedEvent?.Invoke(category, item, quantity);

    sealed class Events
    {
        public Action<ePurchaseType, eProcessType, int>? Earn, Spend;
        public Action<eProductCategory, string, int>? ItemPurchased;
    }
}
