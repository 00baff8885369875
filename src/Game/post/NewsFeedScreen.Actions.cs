namespace Clankdown.Game;

/// <content>Executes the actions that news, parcels, notifications and tasks ask for.</content>
public sealed partial class NewsFeedScreen
{
    // what was done last
    static ref string? action => ref Orders.action;
    static ref string? value => ref Orders.value;
    static ref string? item => ref Orders.item;

    /// <summary>Executes the first possible action, such as a deep link to a page of the menu; false if there was none.</summary>
    public static bool ProcessData(IReadOnlyDictionary<string, object?>? data)
    {
        action = null;
        value = null;
        item = null;
        if (data == null)
            return false;
        if (data.ContainsKey("URL"))
            return OpenPage(data.TextOf("URL"));
        if (data.ContainsKey("NAV"))
            return data.PartOf("NAV") is { } place && Navigate(place);
        if (data.ContainsKey("BUY"))
            return data.PartOf("BUY") is { } offer && Offer(offer.TextOf("purchase_id"));
        if (IsRewardBased(data))
            return Orders.Fulfil(data);

        return data.ContainsKey("CLOSE") && Tell("CLOSE");
    }

    public static bool IsRewardBased(IReadOnlyDictionary<string, object?>? data) => data != null && (data.ContainsKey("UNLOCK") || data.ContainsKey("REWARD"));

    /// <summary>What was done last: action, value and item with ";" between them.</summary>
    public static string? GetData() => string.IsNullOrEmpty(action) ? null : $"{action};{value};{item}";

    /// <summary>Sends the last action as an analytics event. Points are sent with their amount and the new balance.</summary>
    public static void CountDone(string eventName)
    {
        if (GetData() is not { } done)
            return;

        if (string.IsNullOrEmpty(item) || value?.Contains("point", StringComparison.OrdinalIgnoreCase) != true)
            Analytics.Send(eventName, done);
        else
        {
            bool isGold = value.Contains("gold", StringComparison.OrdinalIgnoreCase);
            Analytics.SendCoins(eventName, MoneyLine.Earned(action, value, item),
                isGold ? ePurchaseType.GOLD_POINTS : ePurchaseType.DIGI_POINTS, item);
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

    static bool Tell(string what, string? about = null, string? thing = null) => Orders.Tell(what, about, thing);
}
