namespace Clankdown.Game;

/// <summary>What news, parcels, messages and tasks hand over: one order each.</summary>
public static partial class Orders
{
    // what was done last
    public static ref string? action => ref App.State<Done>().Action;
    public static ref string? value => ref App.State<Done>().Value;
    public static ref string? item => ref App.State<Done>().Item;

    /// <summary>False when nothing was handed over.</summary>
    public static bool Fulfil(IReadOnlyDictionary<string, object?>? data)
    {
        (action, value, item) = (null, null, null);
        if (data?.ContainsKey("UNLOCK") == true)
            return data.PartOf("UNLOCK") is { } gift && Unlock(gift);
        return data?.PartOf("REWARD") is { } reward && Grant(reward);
    }

    static bool Unlock(IReadOnlyDictionary<string, object?> gift)
    {
        (string product, string way) = (gift.TextOf("purchase_id"), gift.TextOf("pur_type"));
        ePurchaseType purchaseType = way.Length > 1 ? Utility.ParseEnum<ePurchaseType>(way) ?? ePurchaseType.FREE : ePurchaseType.FREE;
        return Till.UnlockProduct(product, purchaseType) && Tell("UNLOCK", product, gift.ContainsKey("pur_type") ? way : null);
    }

    /// <summary>Always true, so that it can end a chain of conditions.</summary>
    public static bool Tell(string what, string? about = null, string? thing = null)
    {
        (action, value, item) = (what, about, thing);
        return true;
    }

    sealed class Done
    {
        public string? Action, Value, Item;
    }
}
