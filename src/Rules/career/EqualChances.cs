namespace Clankdown.Rules;

/// <summary>
/// For gold the player's weaker robots become as strong as their rivals, for one fight, and lose nothing of what they have more of.
/// The strongest of both sides are compared, then the next.
/// </summary>
public sealed class EqualChances
{
    readonly ChosenFight _fight;

    /// <summary>What the player can get for this fight.</summary>
    public EqualChances(ChosenFight fight)
    {
        _fight = fight;
        foreach (var ((robot, own), (_, rivals)) in Strongest(fight.Players).Zip(Strongest(fight.Rivals)))
            if (own.Stats < rivals.Stats)
                Gains[robot] = new(Math.Max(rivals.Armor - own.Armor, 0), Math.Max(rivals.Power - own.Power, 0));
        Cost = Gains.Count == 0 ? 0 : Career.Playing.WorksInfo.EqualizeCosts[Gains.Count - 1];

        IEnumerable<(RobotCardInfo Robot, APS Strength)> Strongest(IEnumerable<RobotCardInfo> team) =>
            team.Select(robot => (Robot: robot, Strength: fight.StrengthOf(robot))).OrderByDescending(one => one.Strength.Stats);
    }

    static Wallet Purse => Wallet.Instance;

    /// <summary>The robots that become stronger, and by how much.</summary>
    public Dictionary<RobotCardInfo, APS> Gains { get; } = [];

    /// <summary>The price, in gold.</summary>
    public int Cost { get; }

    /// <summary>The player accepts the offer, and pays when the fight begins. False if it is of no use, or there is too little gold.</summary>
    public bool Accept()
    {
        if (Cost < 1 || Purse.GoldPoint < Cost)
            return false;

        _fight.EqualChances = this;
        return true;
    }

    /// <summary>Called when the fight begins. If the player has bought a buff since, and has too little gold left, the chances are not equal any more.</summary>
    public static void Pay(ChosenFight fight)
    {
        if (fight.EqualChances is not { Cost: var cost })
            return;

        if (Purse.GoldPoint >= cost)
            Purse.DecreaseCoinsByValue(cost, ePurchaseType.GOLD_POINTS, eProcessType.SPENDED);
        else
            fight.EqualChances = null;
    }
}
