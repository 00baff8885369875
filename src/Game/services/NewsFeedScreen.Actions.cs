namespace Clankdown.Game;

/// <content>What news, parcels, messages and tasks ask the game to do: one order each.</content>
public sealed partial class NewsFeedScreen
{
    // what was done last
    static ref string? action => ref App.State<Done>().Action;
    static ref string? value => ref App.State<Done>().Value;
    static ref string? item => ref App.State<Done>().Item;

    /// <summary>Does the first thing that is asked for; false when nothing was done.</summary>
    public static bool ProcessData(IReadOnlyDictionary<string, object?>? data)
    {
        (action, value, item) = (null, null, null);
        if (data == null)
            return false;
        if (data.ContainsKey("URL"))
            return OpenPage(data.TextOf("URL"));
        if (data.ContainsKey("NAV"))
            return data.PartOf("NAV") is { } place && Navigate(place);
        if (data.ContainsKey("BUY"))
            return data.PartOf("BUY") is { } offer && Offer(offer.TextOf("purchase_id"));
        if (data.ContainsKey("UNLOCK"))
            return data.PartOf("UNLOCK") is { } gift && Unlock(gift);
        if (data.ContainsKey("REWARD"))
            return data.PartOf("REWARD") is { } reward && Grant(reward);
        return data.ContainsKey("CLOSE") && Tell("CLOSE");
    }

    public static bool IsRewardBased(IReadOnlyDictionary<string, object?>? data) => data != null && (data.ContainsKey("UNLOCK") || data.ContainsKey("REWARD"));

    /// <summary>What was done last: action, value and item with ";" between them.</summary>
    public static string? GetData() => string.IsNullOrEmpty(action) ? null : $"{action};{value};{item}";

    /// <summary>Counts what was done last as an event of this name; points with their amount and the new balance.</summary>
    public static void CountDone(string eventName)
    {
        if (GetData() is not { } done)
            return;
        if (string.IsNullOrEmpty(item) || value?.Contains("point", StringComparison.OrdinalIgnoreCase) != true)
            QNPluginsManager.SendAnalyticsEvent(eventName, done);
        else
        {
            bool isGold = value.Contains("gold", StringComparison.OrdinalIgnoreCase);
            QNPluginsManager.SendCoinsEvent(eventName, MoneyLine.Earned(action, value, item), isGold ? ePurchaseType.GOLD_POINTS : ePurchaseType.DIGI_POINTS, item);
        }
    }

    static bool OpenPage(string address) => WebPage.Open(address) && Tell("URL", address);

    static bool Offer(string product)
    {
        if (ShopData.Instance.GetItemData(product) == null)
            return false;
        InAppPurchase.Instance.ShowProductPurchasePopup(product, (int)ePurchaseType.NONE);
        return Tell("BUY", product);
    }

    static bool Unlock(IReadOnlyDictionary<string, object?> gift)
    {
        (string product, string way) = (gift.TextOf("purchase_id"), gift.TextOf("pur_type"));
        ePurchaseType purchaseType = way.Length > 1 ? Utility.ParseEnum<ePurchaseType>(way) ?? ePurchaseType.FREE : ePurchaseType.FREE;
        return InAppPurchase.Instance.UnlockProduct(product, purchaseType) && Tell("UNLOCK", product, gift.ContainsKey("pur_type") ? way : null);
    }

    /// <summary>Always true, so that it can end a chain of conditions.</summary>
    static bool Tell(string what, string? about = null, string? thing = null)
    {
        (action, value, item) = (what, about, thing);
        return true;
    }

    sealed class Done
    {
        public string? Action, Value, Item;
    }
}
