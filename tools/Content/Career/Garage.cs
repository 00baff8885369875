namespace Clankdown.Tools;

/// <summary>What a player owns, and how the player spends: first on robots, then on specials, then on promotions.</summary>
sealed class Garage
{
    const int TeamSize = Globals.MAX_PLAYERS_IN_EACH_TEAM;
    const int FirstTierOfGold = 4;           // from here on the player saves for gold robots
    const float SmallChange = 0.05f;         // of the purse: so much for a special is no reason to wait longer for a robot

    readonly List<Trainee> _robots = [];
    readonly Dictionary<string, Row> _prices;
    readonly Random _random;

    public Garage(DesignTables tables, Random random)
    {
        _prices = tables["prices"].ToDictionary(r => r["item"]);
        _random = random;
        foreach (eRobotCardName robot in PlayerGameData.Instance.m_PlayerRobotTeam)
            Add(robot);
    }

    public int Digi { get; set; }
    public int Gold { get; set; }

    /// <summary>The best grades first, then the strongest.</summary>
    public Trainee[] Team => [.. _robots.OrderByDescending(r => r.Grade).ThenByDescending(r => r.Strength.Power).Take(TeamSize)];

    public void Spend(int tier)
    {
        eRobotCardTypes wanted = tier < FirstTierOfGold ? eRobotCardTypes.silver : eRobotCardTypes.gold;
        bool isComplete = _robots.Count(r => r.Grade >= wanted) >= TeamSize;
        while (!isComplete && BuyRobot(wanted))
            isComplete = _robots.Count(r => r.Grade >= wanted) >= TeamSize;
        while (BuySpecial(isComplete ? 1 : SmallChange))
            ;
        while (isComplete && BuyPromotion())
            ;
    }

    /// <summary>A second card of any robot makes the first one better.</summary>
    public void Promote()
    {
        Trainee robot = _robots[_random.Next(_robots.Count)];
        if (robot.Rank < eRobotRanks.Elite5)
            robot.Rank++;
    }

    bool BuyRobot(eRobotCardTypes grade)
    {
        StructRobotBasicInfo[] others = [.. GameProgressionController.Instance.m_objRobotBasicInfoList.Values.Where(r => r.cardType == grade && !_robots.Exists(own => own.Name == r.robotName))];
        StructRobotBasicInfo robot = others[_random.Next(others.Length)];
        if (!Pay(robot.robotName))
            return false;
        Add(robot.robotName);
        return true;
    }

    bool BuyPromotion()
    {
        if (Team.Where(r => r.Rank < eRobotRanks.Elite5).MinBy(r => r.Rank) is not { } robot || !Pay(robot.Name))
            return false;
        robot.Rank++;
        return true;
    }

    /// <summary>The cheapest next level of any special that is open.</summary>
    bool BuySpecial(float share)
    {
        var (robot, special, price) = Team.SelectMany(r => Enumerable.Range(0, r.Specials.Length).Select(s => (Robot: r, Special: s, Price: r.PriceOf(s) ?? int.MaxValue))).MinBy(s => s.Price);
        if (price > share * Digi)
            return false;
        Digi -= price;
        robot.Specials[special]++;
        return true;
    }

    bool Pay(eRobotCardName robot)
    {
        Row price = _prices[robot.ToString()];
        if (price.Int("gold", out int gold) && gold <= Gold)
            Gold -= gold;
        else if (price.Int("digi", out int digi) && digi <= Digi)
            Digi -= digi;
        else
            return false;
        return true;
    }

    void Add(eRobotCardName robot) => _robots.Add(new(GameProgressionController.Instance.GetRobotCardBasicInfo(robot)!));
}
