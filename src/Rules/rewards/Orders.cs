namespace Clankdown.Rules;

/// <summary>What news and parcels give the player: one order each.</summary>
public static class Orders
{
    // what was done last
    public static ref string? action => ref App.State<Done>().Action;
    public static ref string? value => ref App.State<Done>().Value;
    public static ref string? item => ref App.State<Done>().Item;

    /// <summary>Gives the reward of an order. Other people's servers may promise more, such as a random card: their scripts replace this.</summary>
    public static ref Func<IReadOnlyDictionary<string, object?>, bool> Reward => ref App.State<Done>().Reward;

    /// <summary>False if nothing was given.</summary>
    public static bool Fulfil(IReadOnlyDictionary<string, object?>? data)
    {
        action = null;
        value = null;
        item = null;
        if (data?.ContainsKey("UNLOCK") == true)
            return data.PartOf("UNLOCK") is { } product && Unlock(product);

        return data?.PartOf("REWARD") is { } reward && Reward(reward);
    }

    /// <summary>Always true, so that it can end a chain of conditions.</summary>
    public static bool Tell(string what, string? about = null, string? thing = null)
    {
        action = what;
        value = about;
        item = thing;
        return true;
    }

    /// <summary>Reads a reward: its kind, how many, and which card. Null if the kind or the quantity cannot be read.</summary>
    public static Gift? Read(IReadOnlyDictionary<string, object?> reward) =>
        reward.TryRead("rwd", eRewardTypes.None, out eRewardTypes kind) && int.TryParse(reward.TextOf("qty"), out int quantity)
            ? Gift.Read(kind, reward.TextOf("card"), quantity) : null;

    static bool Give(IReadOnlyDictionary<string, object?> reward)
    {
        if (Read(reward) is not { Amount: > 0 } gift || !gift.Give(eProcessType.FREE))
            return false;

        string card = reward.TextOf("card");
        return Tell("REWARD", $"{gift.Kind}", card == "" ? $"{gift.Amount}" : card);
    }

    /// <summary>Gives a product of the shop.</summary>
    static bool Unlock(IReadOnlyDictionary<string, object?> gift)
    {
        string product = gift.TextOf("purchase_id"), way = gift.TextOf("pur_type");
        ePurchaseType? named = way.Length > 1 ? Strings.FindMember<ePurchaseType>(way) : null;
        if (ShopData.Instance.GetItemData(product) is not { } item)
            return false;

        bool isGiven = Checkout.ContentsOf(item, named ?? ePurchaseType.FREE).Give(eProcessType.PURCHASED);
        return isGiven && Tell("UNLOCK", product, gift.ContainsKey("pur_type") ? way : null);
    }

    sealed class Done
    {
        public string? Action, Value, Item;
        public Func<IReadOnlyDictionary<string, object?>, bool> Reward = Give;
    }
}
