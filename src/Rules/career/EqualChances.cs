namespace Clankdown.Rules;

/// <summary>
/// For gold the player's weaker robots become as strong as their rivals, for one fight, and lose nothing of what they have more of.
/// The strongest of both sides are compared, then the next.
/// </summary>
public sealed class EqualChances
{
    readonly (Fighter Own, Fighter Rival)[] _weaker;

    /// <param name="own">As the player sees them, with the bonuses of their team.</param>
    public EqualChances(IEnumerable<Fighter> own, IEnumerable<Fighter> rivals) => _weaker =
        [.. own.OrderByDescending(robot => robot.Strength).Zip(rivals.OrderByDescending(robot => robot.Strength))
            .Where(pair => pair.First.Strength < pair.Second.Strength)];

    static Wallet Purse => PlayerGameData.Instance.m_Wallet;

    /// <summary>The robots that would become stronger.</summary>
    public IEnumerable<eRobotCardName> Weaker => _weaker.Select(pair => pair.Own.Robot);

    public int Count => _weaker.Length;

    public int Cost => Count == 0 ? 0 : EqualizeCost.Instance.m_EqualizeCostData[Career.Playing.Works].equalize_cost[Count - 1];

    /// <summary>The player accepts; the gold is taken when the fight begins. False if there is nothing to buy, or too little gold.</summary>
    public bool Buy()
    {
        int cost = Cost;
        if (cost < 1 || Purse.GoldPoint < cost)
            return false;

        ChosenFight.Now.Price = cost;
        EqualizeRobot();
        return true;
    }

    /// <summary>Whether the price can still be paid: the player may have bought something else since.</summary>
    public static bool CanPay => !ChosenFight.Now.IsEqualized || Purse.GoldPoint >= ChosenFight.Now.Price;

    /// <summary>Takes the gold: the fight begins.</summary>
    public static void Pay()
    {
        ChosenFight.Now.IsEqualized &= CanPay;
        if (ChosenFight.Now.IsEqualized)
            Purse.DecreaseCoinsByValue(ChosenFight.Now.Price, ePurchaseType.GOLD_POINTS, eProcessType.SPENDED);
    }

    void EqualizeRobot()
    {
        foreach (PlayerRobotCardInfo robot in Garage.Instance.Robots.Values)
            robot.equalizeAps.UpdateHealthAndDamage(0, 0);
        foreach ((Fighter own, Fighter rival) in _weaker)
            Garage.Instance.Find(own.Robot)?.equalizeAps.UpdateHealthAndDamage(Math.Max(rival.Health - own.Health, 0), Math.Max(rival.Damage - own.Damage, 0));
        ChosenFight.Now.IsEqualized = true;
    }

    public readonly record struct Fighter(eRobotCardName Robot, int Health, int Damage)
    {
        public int Strength => Health + Damage;
    }
}
