namespace Clankdown.Rules;

/// <summary>
/// For gold the player's weaker robots become as strong as their rivals, for one fight, and lose nothing of what they have more of.
/// The strongest of both sides are compared, then the next.
/// </summary>
public sealed class EqualChances
{
    readonly ChosenFight _fight;
    readonly Dictionary<RobotCardInfo, APS> _gains = [];

    public EqualChances(ChosenFight fight)
    {
        _fight = fight;
        foreach (var ((robot, own), (_, rivals)) in Strongest(fight.Players).Zip(Strongest(fight.Rivals)))
            if (own.Stats < rivals.Stats)
                _gains[robot] = new(Math.Max(rivals.Armor - own.Armor, 0), Math.Max(rivals.Power - own.Power, 0));

        IEnumerable<(RobotCardInfo Robot, APS Strength)> Strongest(IEnumerable<RobotCardInfo> team) =>
            team.Select(robot => (Robot: robot, Strength: fight.StrengthOf(robot))).OrderByDescending(one => one.Strength.Stats);
    }

    static Wallet Purse => Wallet.Instance;

    /// <summary>The robots that would become stronger.</summary>
    public IEnumerable<RobotCardInfo> Weaker => _gains.Keys;

    public int Count => _gains.Count;

    public int Cost => Count == 0 ? 0 : _fight.Place.WorksInfo.EqualizeCosts[Count - 1];

    /// <summary>The player accepts the offer, and pays when the fight begins. False if it is of no use, or there is too little gold.</summary>
    public bool Accept()
    {
        if (Cost < 1 || Purse.GoldPoint < Cost)
            return false;

        _fight.GainsOfEqualChances = _gains;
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
}
