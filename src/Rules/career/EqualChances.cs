namespace Clankdown.Game;

/// <summary>For gold the player's weaker robots become as strong as their rivals, for one fight. The strongest of both sides are compared, then the next.</summary>
public sealed class EqualChances
{
    readonly (Fighter Own, Fighter Rival)[] _weaker;
    int _paid;

    /// <param name="own">As the player sees them: with all that their team gives them.</param>
    public EqualChances(IEnumerable<Fighter> own, IEnumerable<Fighter> rivals) => _weaker =
        [.. own.OrderByDescending(robot => robot.Strength).Zip(rivals.OrderByDescending(robot => robot.Strength)).Where(pair => pair.First.Strength < pair.Second.Strength)];

    static GameProgressionController Career => GameProgressionController.Instance;

    /// <summary>Robots to be raised.</summary>
    public int Count => _weaker.Length;

    public int Cost => Count == 0 ? 0 : EqualizeCost.Instance.m_EqualizeCostData[Career.CurrentTierNumber].equalize_cost[Count - 1];

    /// <summary>False when there is nothing to buy, or too little gold.</summary>
    public bool Buy()
    {
        Wallet purse = PlayerGameData.Instance.m_Wallet;
        int cost = Cost;
        if (cost < 1 || purse.GoldPoint < cost)
            return false;

        _paid = cost;
        purse.DecreaseCoinsByValue(cost, ePurchaseType.GOLD_POINTS, eProcessType.SPENDED);
        EqualizeRobot();
        return true;
    }

    /// <summary>The player has come back without a fight: so does the gold.</summary>
    public void Return()
    {
        if (!Career.IsEqualizeActive)
            return;

        Career.IsEqualizeActive = false;
        new Gift(eRewardTypes.GoldPoint, Amount: _paid).Give(eProcessType.FREE);
    }

    void EqualizeRobot()
    {
        foreach (PlayerRobotCardInfo robot in Career.OwnedRobotCardInfoList.Values)
            robot.equalizeAps.UpdateHealthAndDamage(0, 0);
        foreach ((Fighter own, Fighter rival) in _weaker)
            Career.GetOwnedRobotCardInfo(own.Robot)?.equalizeAps.UpdateHealthAndDamage(rival.Health - own.Health, rival.Damage - own.Damage);
        Career.IsEqualizeActive = true;
    }

    public readonly record struct Fighter(eRobotCardName Robot, int Health, int Damage)
    {
        public int Strength => Health + Damage;
    }
}
