using static Clankdown.Rules.ShopData;

namespace Clankdown.Rules;

/// <summary>Every purchase ends here: the money goes, the player gets the contents, and everybody hears of it. What it costs is in <see cref="Price"/>.</summary>
public static class Checkout
{
    /// <summary>Raised with the product and the currency, once the player has it.</summary>
    public static readonly Signal<ShopItemData, ePurchaseType> Bought = new();

    /// <summary>Raised with the product of the card that has gone.</summary>
    public static readonly Signal<ShopItemData> Sold = new();

    /// <summary>Takes the money and gives the product. False if the player has too little money.</summary>
    /// <param name="contents">What the player was shown, for example of a crate that is already drawn; otherwise <see cref="ContentsOf"/>.</param>
    /// <param name="robot">Whose special it is for.</param>
    public static bool Buy(ShopItemData item, int price, ePurchaseType way, StructPackInfo? contents = null, PlayerRobotCardInfo? robot = null)
    {
        if (!Saved.Wallet.TryPay(way, price))
            return false;

        Log.Info($"Bought {item.m_ItemName} for {price} {way}");
        if (item.Special is not { } special)
            (contents ?? ContentsOf(item, way)).Give(eProcessType.PURCHASED);
        else if (item.m_ProductCategory == eProductCategory.SP_UNLOCK)
            robot?.Open(special);
        else
            robot?.Strengthen(special, toTheLast: item.IsForAllLevels || way == ePurchaseType.GOLD_POINTS);
        Bought.Send(item, way);
        return true;
    }

    /// <summary>Takes a spare card for digi points.</summary>
    public static void Sell(ShopItemData item)
    {
        new Gift(eRewardTypes.DigiPoint, Amount: item.SellPrice).Give(eProcessType.SOLD_EARNED);
        if (item.Gift.Kind == eRewardTypes.RobotCard)
            Saved.Game.DecreaseRobotCardByValue(item.Robot, 1);
        else
            Saved.Game.DecreaseSupportCardByValue(item.SupportCard, 1);
        Sold.Send(item);
    }

    /// <summary>All that is in a product. A crate is drawn anew each time. Upgrades of specials have no contents, and <see cref="FreeOffers"/> are not sold.</summary>
    public static StructPackInfo ContentsOf(ShopItemData item, ePurchaseType way) => item.Thing switch
    {
        ePackCardID pack => GachaSystem.Instance.Draw(pack, way),
        ePassiveSkills synergy => CardsOf(synergy.Info?.robotList ?? []),
        null when item.Gift.Kind != eRewardTypes.None => Of(item.Gift),
        _ => new(),
    };

    /// <summary>One card of each robot, for somebody who only buys a part of a synergy.</summary>
    public static StructPackInfo CardsOf(IEnumerable<eRobotCardName> robots) =>
        Of([.. robots.Select(robot => new Gift(eRewardTypes.RobotCard, robot))]);

    static StructPackInfo Of(params List<Gift> gifts) => new() { m_objPackContentsList = gifts };
}
