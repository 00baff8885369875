namespace Clankdown.Tools;

/// <summary>
/// How the player spends: first on robots, then on specials, then on promotions. The best robots make the team.
/// A thrifty one buys the silver robot that the first lesson asks for, and nothing else.
/// </summary>
sealed class Garage(DesignTables tables, bool isThrifty)
{
    const int TeamSize = Globals.MAX_PLAYERS_IN_EACH_TEAM;
    const int FirstTierOfGold = 4;           // from here on the player saves for gold robots
    const float SmallChange = 0.05f;         // of the purse: so much for a special is no reason to wait longer for a robot

    readonly Dictionary<string, Row> _prices = tables["prices"].ToDictionary(r => r["item"]);
    readonly Dictionary<eRobotCardName, List<RobotCardInfo.SPMoveUpgradeCost>> _costs = [];

    public List<PlayerRobotCardInfo> Team => Progress.m_objCurrentPlayerRobotCardInfoList;

    static GameProgressionController Progress => GameProgressionController.Instance;
    static PlayerGameData Game => PlayerGameData.Instance;
    static IEnumerable<PlayerRobotCardInfo> Robots => Progress.m_objPlayerRobotCardInfoList.Values;

    public void Spend(int tier)
    {
        if (isThrifty)
        {
            if (!Robots.Any(robot => robot.m_eRobotCardType == eRobotCardTypes.silver))
                BuyRobot(eRobotCardTypes.silver);
            PickTeam();
            return;
        }

        PromoteSpares();
        eRobotCardTypes wanted = tier < FirstTierOfGold ? eRobotCardTypes.silver : eRobotCardTypes.gold;
        while (!IsComplete(wanted) && BuyRobot(wanted))
            ;
        PickTeam();
        while (BuySpecial(IsComplete(wanted) ? 1 : SmallChange))
            ;
        while (IsComplete(wanted) && BuyPromotion())
            PromoteSpares();
    }

    static bool IsComplete(eRobotCardTypes wanted) => Robots.Count(robot => robot.m_eRobotCardType >= wanted) >= TeamSize;

    static void PromoteSpares()
    {
        foreach (PlayerRobotCardInfo robot in Robots)
            while (robot.ExtraCards > 0)
                robot.Promote();
    }

    void PickTeam()
    {
        PlayerRobotCardInfo[] best = [.. Robots.OrderByDescending(robot => robot.m_eRobotCardType).ThenByDescending(robot => robot.CurrentAPS.Power).Take(TeamSize)];
        Team.Clear();
        Team.AddRange(best);
        Game.m_PlayerRobotTeam = [.. best.Select(robot => robot.m_eRobotName)];
        Game.SaveToPrefs();
    }

    bool BuyRobot(eRobotCardTypes grade)
    {
        StructRobotBasicInfo[] others = [.. Progress.m_objRobotBasicInfoList.Values.Where(robot => robot.cardType == grade && Progress.GetOwnedRobotCardInfo(robot.robotName) == null)];
        return Buy(others[App.Current.Random.Next(others.Length)].robotName);
    }

    bool BuyPromotion() => Team.Where(robot => robot.m_eRobotRank < eRobotRanks.Elite5).MinBy(robot => robot.m_eRobotRank) is { } robot && Buy(robot.m_eRobotName);

    /// <summary>The cheapest next level of any special that is open.</summary>
    bool BuySpecial(float share)
    {
        (PlayerRobotCardInfo Robot, int Special, int Price)[] open = [.. Team.SelectMany(robot => Enumerable.Range(0, (int)robot.m_objSpecialPower.m_eMaxSPUnlockLevel + 1)
            .Where(special => robot.m_objSpecialPower.GetDamageLevel(special) < SpecialPowerData.MaxDamageLevel)
            .Select(special => (robot, special, PriceOf(robot, special))))];
        if (open.Length == 0)
            return false;

        (PlayerRobotCardInfo robot, int special, int price) = open.MinBy(special => special.Price);
        if (price > share * Game.m_Wallet.m_DigiPoints)
            return false;

        Game.m_Wallet.DecreaseCoinsByValue(price, ePurchaseType.DIGI_POINTS, eProcessType.SPENDED);
        robot.m_objSpecialPower.m_objSpecialPowerInfoList[special].DamageLevel++;
        robot.SaveToPrefs();
        return true;
    }

    int PriceOf(PlayerRobotCardInfo robot, int special)
    {
        if (!_costs.TryGetValue(robot.m_eRobotName, out var costs))
            costs = _costs[robot.m_eRobotName] = new RobotCardInfo(robot.m_strRobotName, loadDataFromFile: true).m_SPMoveUpgradeCost;
        return costs[special].m_iDigiPoint[robot.m_objSpecialPower.GetDamageLevel(special)];
    }

    bool Buy(eRobotCardName robot)
    {
        Row price = _prices[robot.ToString()];
        if (price.Int("gold", out int gold) && gold <= Game.m_Wallet.m_GoldPoints)
            Game.m_Wallet.DecreaseCoinsByValue(gold, ePurchaseType.GOLD_POINTS, eProcessType.SPENDED);
        else if (price.Int("digi", out int digi) && digi <= Game.m_Wallet.m_DigiPoints)
            Game.m_Wallet.DecreaseCoinsByValue(digi, ePurchaseType.DIGI_POINTS, eProcessType.SPENDED);
        else
            return false;
        Game.IncreaseRobotCardByValue(robot, 1);
        return true;
    }
}
