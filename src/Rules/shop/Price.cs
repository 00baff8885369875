using static Clankdown.Rules.ShopData;

namespace Clankdown.Rules;

/// <summary>What a purchase costs in each currency, full and discounted; -1: not available for that currency.</summary>
public readonly record struct Price((int Full, int ToPay) Gold, (int Full, int ToPay) Digi)
{
    const int None = -1;

    /// <summary>The price in the catalogue.</summary>
    public static Price Of(ShopItemData item) => In(item, item.GoldPrice, item.DigiPrice);

    /// <summary>The gold discount holds for both currencies.</summary>
    public static Price OfBuff(ShopItemData item) => In(item, item.GoldPrice, ShopItemData.Reduced(item.m_PriceInGrindCoins, item.GoldDiscount));

    /// <summary>The price of an exhibition's robot that the player may keep.</summary>
    public static Price OfGuest(ShopItemData item, int percent) =>
        In(item, ShopItemData.Reduced(item.GoldPrice, percent), ShopItemData.Reduced(item.DigiPrice, percent));

    /// <summary>The price of unlocking a special early. It falls with every level of the robot.</summary>
    public static Price OfOpening(ShopItemData item, PlayerRobotCardInfo robot)
    {
        List<int>[] prices = PurchaseData.Instance.GetSpUnlockCost(item.m_ItemName)?.itemPrices ?? [[], []];
        (int gold, int digi) = (At(prices[0]), At(prices[1]));
        return new((gold, gold), (digi, digi));

        int At(List<int> levels)
        {
            int price = levels.ElementAtOrDefault(robot.CurrentLevel - 1);
            return price > 0 ? price : None;
        }
    }

    /// <summary>Gold buys all remaining levels of a special, digi points the next one. Updates the catalogue.</summary>
    public static Price OfUpgrade(ShopItemData item, PlayerRobotCardInfo robot, int special)
    {
        if (new RobotCardInfo(robot.m_strRobotName, loadDataFromFile: true).m_SPMoveUpgradeCost.ElementAtOrDefault(special) is not { } cost)
        {
            Log.Error($"The file of {robot.m_strRobotName} has no upgrade costs of special {special + 1}");
            return Of(item);
        }
        int level = robot.m_objSpecialPower.GetDamageLevel(special);
        item.m_PriceInCoins = cost.m_iGold.Skip(level).Sum();
        item.m_bIsOnDiscount = item.IsForAllLevels && Strings.ToInt(cost.m_fDiscount.Trim()) > 0;
        if (item.IsForAllLevels)
            item.m_strDiscountText = cost.m_fDiscount;
        item.m_PriceInGrindCoins = !item.IsForAllLevels && level < cost.m_iDigiPoint.Length ? cost.m_iDigiPoint[level] : None;
        return Of(item);
    }

    /// <summary>
    /// Robots of a synergy: each at its own price, then the pack's discount.
    /// One alone has its usual price, and pairs have a discount of their own.
    /// </summary>
    public static Price Together(ShopItemData pack, ShopItemData[] robots)
    {
        if (robots is [var one])
            return Of(one);

        (int gold, int digi) = (robots.Sum(robot => robot.GoldPrice), robots.Sum(robot => robot.DigiPrice));
        if (Array.Exists(robots, robot => robot.m_PriceInGrindCoins < 1))
            digi = None;
        (int goldDiscount, int digiDiscount) = robots.Length == 2
            ? (Strings.ToInt(pack.m_bIIsHighestValue.Trim()), pack.m_bExtraValue)
            : (pack.GoldDiscount, pack.DigiDiscount);
        return new((gold, Reduced(gold, goldDiscount)), (digi, Reduced(digi, digiDiscount)));

        static int Reduced(int price, int percent) => price < 1 ? None : ShopItemData.Reduced(price, Math.Max(0, percent));
    }

    /// <summary>Whether the player can pay in one of the currencies.</summary>
    public bool IsWithin(Wallet purse) =>
        Gold.ToPay > 0 && Gold.ToPay <= purse.GoldPoint || Digi.ToPay > 0 && Digi.ToPay <= purse.DigiPoint;

    static Price In(ShopItemData item, int gold, int digi) =>
        new((item.m_PriceInCoins, item.m_PriceInCoins < 1 ? None : gold), (item.m_PriceInGrindCoins, item.m_PriceInGrindCoins < 1 ? None : digi));
}
