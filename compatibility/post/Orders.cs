namespace Clankdown.Compatibility;

/// <summary>What news and parcels give the player: one order each.</summary>
public static class Orders
{
    /// <summary>Gives the reward of an order. Other people's servers may promise more, such as a random card: their scripts replace this.</summary>
    public static ref Func<IReadOnlyDictionary<string, object?>, OrderResult?> Reward => ref Attached.Value<Func<IReadOnlyDictionary<string, object?>, OrderResult?>>(Give);

    /// <summary>Null if nothing was given.</summary>
    public static OrderResult? Fulfil(IReadOnlyDictionary<string, object?>? data)
    {
        if (data?.ContainsKey("UNLOCK") == true)
            return data.PartOf("UNLOCK") is { } product ? Unlock(product) : null;

        return data?.PartOf("REWARD") is { } reward ? Reward(reward) : null;
    }

    /// <summary>Reads a reward: its kind, how many, and which card. Null if the kind or the quantity cannot be read.</summary>
    public static Gift? Read(IReadOnlyDictionary<string, object?> reward) =>
        reward.TryRead("rwd", eRewardTypes.None, out eRewardTypes kind) && int.TryParse(reward.TextOf("qty"), out int quantity)
            ? Gift.Read(kind, reward.TextOf("card"), quantity) : null;

    static OrderResult? Give(IReadOnlyDictionary<string, object?> reward)
    {
        if (Read(reward) is not { Amount: > 0 } gift || !gift.Give(eProcessType.FREE))
            return null;

        string card = reward.TextOf("card");
        return new("REWARD", $"{gift.Kind}", card == "" ? $"{gift.Amount}" : card);
    }

    /// <summary>Gives a product of the shop.</summary>
    static OrderResult? Unlock(IReadOnlyDictionary<string, object?> gift)
    {
        string product = gift.TextOf("purchase_id"), way = gift.TextOf("pur_type");
        ePurchaseType? named = way.Length > 1 ? Strings.FindMember<ePurchaseType>(way) : null;
        if (ShopData.Instance.GetItemData(product) is not { } item)
            return null;

        bool isGiven = Checkout.ContentsOf(item, named ?? ePurchaseType.FREE).Give(eProcessType.PURCHASED);
        return isGiven ? new("UNLOCK", product, gift.ContainsKey("pur_type") ? way : null) : null;
    }
}

/// <summary>What an order has done, such as "REWARD", "DigiPoint", "100". The statistics write it down.</summary>
public sealed record OrderResult(string Action, string? Value = null, string? Item = null);
