namespace Clankdown.Bot;

/// <summary>Spends a player's money between two fights: first on robots, then on specials, then on promotions. Uses the game's own shop.</summary>
public static class Errands
{
    const int FirstTierOfGold = 4;           // from here on the player saves for gold robots
    const float SmallChange = 0.12f;         // the most that a special may cost while robots are missing, as a share of the player's money
    const float LargeShare = 0.5f;           // the same once the team is complete

    static PlayerGameData Game => Saved.Game;

    public static void Run(int tier, bool hasLost)
    {
        PromoteSpares();
        eRobotCardTypes wanted = tier < FirstTierOfGold ? eRobotCardTypes.silver : eRobotCardTypes.gold;
        while (Count(wanted) < PlayerGameData.TeamSize && BuyRobot(wanted))
            ;
        PickTeam(hasLost);
        bool isComplete = Count(wanted) >= PlayerGameData.TeamSize;
        while (BuySpecial(isComplete ? LargeShare : SmallChange))
            ;
        while (isComplete && BuyPromotion())
            PromoteSpares();
    }

    /// <summary>Buys another card of the robot with the lowest rank in the team.</summary>
    static bool BuyPromotion()
    {
        PlayerRobotCardInfo? lowest = Game.Team.Where(robot => robot.RobotRank < eRobotRanks.Elite5).MinBy(robot => robot.RobotRank);
        return lowest != null && Buy($"{lowest.m_eRobotName}");
    }

    static int Count(eRobotCardTypes grade) => Game.Robots.Values.Count(robot => robot.RobotCardType >= grade);

    static void PromoteSpares()
    {
        foreach (PlayerRobotCardInfo robot in Game.Robots.Values)
            while (robot.ExtraCards > 0)
                robot.Promote();
    }

    /// <summary>Picks the strongest robots. Unless the last fight was lost, the third place goes to a robot of a better grade, so that it gains experience.</summary>
    static void PickTeam(bool hasLost)
    {
        PlayerRobotCardInfo[] all = [.. Game.Robots.Values.OrderByDescending(Strength)], team = all[..PlayerGameData.TeamSize];
        if (!hasLost && Array.Find(all[PlayerGameData.TeamSize..], robot => robot.RobotCardType > team[^1].RobotCardType) is { } pupil)
            team[^1] = pupil;
        Game.TakeTeam(team);
    }

    static float Strength(PlayerRobotCardInfo robot) => robot.CurrentAPS.Power * robot.CurrentAPS.Armor;

    static bool BuyRobot(eRobotCardTypes grade)
    {
        eRobotCardName[] others = [.. RobotCatalogue.Instance.Of(grade)
            .Where(robot => robot.Card == null && RobotVisibility.IsSold(robot))];
        return others.Length > 0 && Buy($"{others[App.Current.Random.Next(others.Length)]}");
    }

    /// <summary>Buys the cheapest next level of an unlocked special of the team, if it costs at most this share of the player's money.</summary>
    static bool BuySpecial(float share)
    {
        var open = from robot in Game.Team
                   from special in Enumerable.Range(0, (int)robot.m_objSpecialPower.MaxSPUnlockLevel + 1)
                   where robot.m_objSpecialPower.GetDamageLevel(special) < SpecialPowerData.MaxDamageLevel
                   let item = ShopData.Find((eSpecialPowerType)special)!
                   select (robot, item, price: Price.OfUpgrade(item, robot, special));
        var (best, upgrade, price) = open.DefaultIfEmpty().MinBy(special => special.price.Digi.ToPay);
        if (best == null || price.Digi.ToPay > share * Saved.Wallet.DigiPoint)
            return false;

        Checkout.Buy(upgrade, price.Digi.ToPay, ePurchaseType.DIGI_POINTS, robot: best);
        return true;
    }

    /// <summary>Buys something for gold or, if there is too little, for digi points; false if there is too little of both.</summary>
    static bool Buy(string name)
    {
        if (ShopData.Find(name) is not { } item)
            return false;

        Price price = Price.Of(item);
        if (price.Gold.ToPay is > 0 and var gold && gold <= Saved.Wallet.GoldPoint)
            Checkout.Buy(item, gold, ePurchaseType.GOLD_POINTS);
        else if (price.Digi.ToPay is > 0 and var digi && digi <= Saved.Wallet.DigiPoint)
            Checkout.Buy(item, digi, ePurchaseType.DIGI_POINTS);
        else
            return false;
        return true;
    }
}
