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

    /// <summary>Pays for a reel, unless it is too much.</summary>
    public static bool TryPayForReel(eRewardTypes kind, int amount) => IsAllowed(kind, amount) && Pay(kind, amount);

    /// <summary>Whether a reel may pay that much.</summary>
    public static bool IsAllowed(eRewardTypes kind, int amount) => kind switch
    {
        eRewardTypes.EnergyCard => amount <= Balance.MostReelEnergy,
        eRewardTypes.DigiPoint => amount <= Balance.MostReelDigi,
        eRewardTypes.GoldPoint => amount <= Balance.MostReelGold,
        _ => true,
    };

    public static bool Pay(eRewardTypes kind, int amount) => new Gift(kind, Amount: amount).Give(eProcessType.FREE);
}
