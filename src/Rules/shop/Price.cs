using static Clankdown.Rules.ShopData;
using static Clankdown.Rules.ShopData.ShopItemData;

namespace Clankdown.Rules;

/// <summary>What a purchase costs in each currency, before and after all discounts; 0: it is not sold for this currency.</summary>
public readonly record struct Price((int Full, int ToPay) Gold, (int Full, int ToPay) Digi)
{
    /// <summary>The price in the catalogue.</summary>
    public static Price Of(ShopItemData item) => new((item.FullGoldPrice, item.GoldPrice), (item.FullDigiPrice, item.DigiPrice));

    /// <summary>The gold discount holds for both currencies.</summary>
    public static Price OfBuff(ShopItemData item) =>
        Of(item) with { Digi = (item.FullDigiPrice, Reduced(item.FullDigiPrice, item.GoldDiscount)) };

    /// <summary>The price of an exhibition's robot that the player may keep.</summary>
    public static Price OfGuest(ShopItemData item, int percent) =>
        new((item.FullGoldPrice, Reduced(item.GoldPrice, percent)), (item.FullDigiPrice, Reduced(item.DigiPrice, percent)));

    /// <summary>The price of unlocking a special early. It falls with every level of the robot.</summary>
    public static Price OfOpening(ShopItemData item, PlayerRobotCardInfo robot)
    {
        eSpecialPowerType special = item.Special ?? eSpecialPowerType.none;
        (int gold, int digi) = GameCalculation.Instance.UnlockPrices.GetValueOrDefault((special, robot.RobotCardType, robot.CurrentLevel));
        return new((gold, gold), (digi, digi));
    }

    /// <summary>Gold buys all remaining levels of a special, digi points the next one. Each robot has its own prices.</summary>
    public static Price OfUpgrade(ShopItemData item, PlayerRobotCardInfo robot, int special)
    {
        RobotCardInfo file = new(robot.m_strRobotName, loadDataFromFile: true);
        if (file.m_SPMoveUpgradeCost.ElementAtOrDefault(special) is not { } cost)
        {
            Log.Error($"The file of {robot.m_strRobotName} has no upgrade costs of special {special + 1}");
            return Of(item);
        }
        int level = robot.m_objSpecialPower.GetDamageLevel(special);
        int gold = cost.m_iGold.Skip(level).Sum(), digi = cost.m_iDigiPoint.ElementAtOrDefault(level);
        return item.IsForAllLevels
            ? new((gold, Reduced(gold, Strings.ToInt(cost.m_fDiscount.Trim()))), default)
            : new((gold, gold), (digi, Reduced(digi, item.DigiDiscount)));
    }

    /// <summary>
    /// Robots of a synergy: each at its own price, then the pack's discount if there are at least three.
    /// If one of them is not sold for digi points, none is.
    /// </summary>
    public static Price Together(ShopItemData pack, IReadOnlyList<ShopItemData> robots)
    {
        bool isPack = robots.Count >= Garage.TeamSize;
        int gold = robots.Sum(robot => robot.GoldPrice);
        int digi = robots.All(robot => robot.FullDigiPrice > 0) ? robots.Sum(robot => robot.DigiPrice) : 0;
        int goldToPay = isPack ? Reduced(gold, pack.GoldDiscount) : gold;
        int digiToPay = isPack ? Reduced(digi, pack.DigiDiscount) : digi;
        return new((gold, goldToPay), (digi, digiToPay));
    }

    public (int Full, int ToPay) In(ePurchaseType currency) => currency switch
    {
        ePurchaseType.GOLD_POINTS => Gold,
        ePurchaseType.DIGI_POINTS => Digi,
        _ => default,
    };

    /// <summary>Whether the player can pay in one of the currencies.</summary>
    public bool IsWithin(Wallet purse) =>
        Gold.ToPay > 0 && Gold.ToPay <= purse.GoldPoint || Digi.ToPay > 0 && Digi.ToPay <= purse.DigiPoint;
}
