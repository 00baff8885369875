using static Clankdown.Rules.ShopData;

namespace Clankdown.Rules;

/// <summary>Free gold and energy: pages pay once for being opened, short reels a few times a day.</summary>
public static class FreeOffers
{
    /// <summary>Whether the page has paid already.</summary>
    public static bool IsTaken(ShopItemData page) =>
        page.Thing is eFreeCoins gold ? Saved.Game.m_freeCoin[(int)gold] : page.Thing is eFreeEnergy energy && Saved.Game.m_freeEnergy[(int)energy];

    /// <summary>Pays for a page, and remembers it.</summary>
    public static void PayForPage(ShopItemData page)
    {
        if (page.Thing is eFreeCoins gold)
            Saved.Game.m_freeCoin[(int)gold] = true;
        else if (page.Thing is eFreeEnergy energy)
            Saved.Game.m_freeEnergy[(int)energy] = true;
        page.Gift.Give(eProcessType.FREE);
        Saved.Game.SaveToPrefs();
    }

    /// <summary>Pays for a reel, unless it is too much.</summary>
    public static bool TryPayForReel(eRewardTypes kind, int amount) => IsAllowed(kind, amount) && new Gift(kind, Amount: amount).Give(eProcessType.FREE);

    /// <summary>Whether a reel may pay that much.</summary>
    public static bool IsAllowed(eRewardTypes kind, int amount) => kind switch
    {
        eRewardTypes.EnergyCard => amount <= Balance.MostReelEnergy,
        eRewardTypes.DigiPoint => amount <= Balance.MostReelDigi,
        eRewardTypes.GoldPoint => amount <= Balance.MostReelGold,
        _ => true,
    };
}
