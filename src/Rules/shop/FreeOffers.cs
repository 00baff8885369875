using static Clankdown.Rules.ShopData;

namespace Clankdown.Rules;

/// <summary>Free gold and energy: pages pay once for being opened, short reels a few times a day.</summary>
public static class FreeOffers
{
    static PlayerGameData Saved => PlayerGameData.Instance;

    /// <summary>Whether the page has paid already.</summary>
    public static bool IsTaken(ShopItemData page)
    {
        if (Strings.FindMember<eFreeCoins>(page.m_ItemName) is { } gold)
            return Saved.GetFreeCoinValue(gold);
        return Saved.GetFreeEnergyValue(Enum.Parse<eFreeEnergy>(page.m_ItemName));
    }

    /// <summary>Pays for a page, and remembers it.</summary>
    public static void PayForPage(ShopItemData page)
    {
        using IDisposable one = Prefs.Together();
        if (Strings.FindMember<eFreeCoins>(page.m_ItemName) is { } gold)
        {
            Saved.SetFreeCoinValue(gold, true);
            Pay(eRewardTypes.GoldPoint, page.m_iQuantity);
        }
        else
        {
            Saved.SetFreeEnergyValue(Enum.Parse<eFreeEnergy>(page.m_ItemName), true);
            Pay(eRewardTypes.EnergyCard, page.m_iQuantity);
        }
    }

    /// <summary>Pays for a reel, unless it is more than game variables allow.</summary>
    public static bool TryPayForReel(eRewardTypes kind, int amount) => IsAllowed(kind, amount) && Pay(kind, amount);

    /// <summary>Whether a reel may pay that much: game variables can set limits.</summary>
    public static bool IsAllowed(eRewardTypes kind, int amount)
    {
        string? limit = kind switch
        {
            eRewardTypes.EnergyCard => "reward_energy_units_limit",
            eRewardTypes.DigiPoint => "reward_digi_points_limit",
            eRewardTypes.GoldPoint => "reward_gold_points_limit",
            _ => null,
        };
        return limit == null || !GameVariables.IsOn("check_reward_limit") || amount <= Strings.ToInt(GameVariables.Get(limit));
    }

    public static bool Pay(eRewardTypes kind, int amount) => new Gift(kind, Amount: amount).Give(eProcessType.FREE);
}
