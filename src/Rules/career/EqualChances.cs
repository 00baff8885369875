namespace Clankdown.Rules;

/// <summary>
/// For gold the player's weaker robots become as strong as their rivals, for one fight, and lose nothing of what they have more of.
/// The strongest of both sides are compared, then the next.
/// </summary>
public sealed class EqualChances
{
    readonly ChosenFight _fight;
    readonly (Fighter Own, Fighter Rival)[] _weaker;

    public EqualChances(ChosenFight fight)
    {
        _fight = fight;
        _weaker = [.. Strongest(fight.Players).Zip(Strongest(fight.Rivals)).Where(pair => pair.First.Sum < pair.Second.Sum)];

        IEnumerable<Fighter> Strongest(List<RobotCardInfo> team) =>
            team.Select(robot => new Fighter(robot, fight.StrengthOf(robot))).OrderByDescending(robot => robot.Sum);
    }

    static Wallet Purse => Wallet.Instance;

    /// <summary>The robots that would become stronger.</summary>
    public IEnumerable<RobotCardInfo> Weaker => _weaker.Select(pair => pair.Own.Robot);

    public int Count => _weaker.Length;

    public int Cost => Count == 0 ? 0 : _fight.Place.WorksInfo.EqualizeCosts[Count - 1];

    /// <summary>The player accepts; the gold is taken when the fight begins. False if there is nothing to buy, or too little gold.</summary>
    public bool Buy()
    {
        if (Cost < 1 || Purse.GoldPoint < Cost)
            return false;

        foreach (RobotCardInfo robot in _fight.Players)
            robot.equalizeAps.UpdateHealthAndDamage(0, 0);
        foreach ((Fighter own, Fighter rival) in _weaker)
        {
            int health = Math.Max(rival.Health - own.Health, 0), power = Math.Max(rival.Power - own.Power, 0);
            own.Robot.equalizeAps.UpdateHealthAndDamage(health, power);
        }
        _fight.IsEqualized = true;
        _fight.PriceOfEqualChances = Cost;
        return true;
    }

    /// <summary>Whether the price can still be paid: the player may have bought something else since.</summary>
    public static bool CanPay(ChosenFight fight) => !fight.IsEqualized || Purse.GoldPoint >= fight.PriceOfEqualChances;

    /// <summary>Called when the fight begins. Without enough gold, the chances are not equal any more.</summary>
    public static void Pay(ChosenFight fight)
    {
        fight.IsEqualized &= CanPay(fight);
        if (fight.IsEqualized)
            Purse.DecreaseCoinsByValue(fight.PriceOfEqualChances, ePurchaseType.GOLD_POINTS, eProcessType.SPENDED);
    }

    /// <summary>A robot with the numbers that its card shows.</summary>
    sealed record Fighter(RobotCardInfo Robot, APS Strength)
    {
        public int Health => (int)Strength.Armor;
        public int Power => (int)Strength.Power;
        public int Sum => Health + Power;
    }
}
