using static Clankdown.Rules.ShopData;
using static Clankdown.Rules.ShopData.ShopItemData;

namespace Clankdown.Rules;

/// <summary>What a purchase costs in each currency, before and after all discounts; 0: it is not sold for this currency.</summary>
public readonly record struct Price((int Full, int ToPay) Gold, (int Full, int ToPay) Digi)
{
    /// <summary>The price in the catalogue.</summary>
    public static Price Of(ShopItemData item) => new((item.FullGoldPrice, item.GoldPrice), (item.FullDigiPrice, item.DigiPrice));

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

    /// <summary>Gold buys all remaining levels of a special, digi points the next one.</summary>
    public static Price OfUpgrade(ShopItemData item, PlayerRobotCardInfo robot, int special)
    {
        GameCalculation balance = GameCalculation.Instance;
        int next = robot.m_objSpecialPower.GetDamageLevel(special) + 1, digi = PriceOf(next), gold = 0;
        for (int level = next; level <= SpecialPowerData.MaxDamageLevel; level++)
            gold += (int)Math.Round(PriceOf(level) / Balance.GoldPoint);
        return item.IsForAllLevels
            ? new((gold, Reduced(gold, Balance.UpgradeDiscount)), default)
            : new((gold, gold), (digi, Reduced(digi, item.DigiDiscount)));

        int PriceOf(int level) => balance.UpgradePrices.GetValueOrDefault(((eSpecialPowerType)special, robot.RobotCardType, level));
    }

    /// <summary>
    /// Robots of a synergy: each at its own price, then the pack's discount if there are at least three.
    /// If one of them is not sold for digi points, none is.
    /// </summary>
    public static Price Together(ShopItemData pack, IReadOnlyList<ShopItemData> robots)
    {
        bool isPack = robots.Count >= PlayerGameData.TeamSize;
        int gold = robots.Sum(robot => robot.GoldPrice);
        int digi = robots.All(robot => robot.FullDigiPrice > 0) ? robots.Sum(robot => robot.DigiPrice) : 0;
        int goldToPay = isPack ? Reduced(gold, pack.GoldDiscount) : gold;
        int digiToPay = isPack ? Reduced(digi, pack.DigiDiscount) : digi;
        return new((gold, goldToPay), (digi, digiToPay));
    }

    /// <summary>Whether the player has too little of a currency.</summary>
    public bool IsShort(ePurchaseType currency) => Saved.Wallet[currency] < In(currency).ToPay;

    public (int Full, int ToPay) In(ePurchaseType currency) => currency switch
    {
        ePurchaseType.GOLD_POINTS => Gold,
        ePurchaseType.DIGI_POINTS => Digi,
        _ => default,
    };
}
