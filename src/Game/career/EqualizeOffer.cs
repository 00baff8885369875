namespace Clankdown.Game;

/// <summary>For gold the player's weaker robots become as strong as their rivals, for one fight. The strongest of both sides are compared, then the next.</summary>
sealed class EqualizeOffer
{
    readonly (RobotCardHandler Own, RobotCardHandler Rival)[] _weaker;

    /// <summary>Goes by the numbers that the cards show.</summary>
    public EqualizeOffer(IEnumerable<RobotCardHandler> own, IEnumerable<RobotCardHandler> rivals)
    {
        _weaker = [.. own.OrderByDescending(Strength).Zip(rivals.OrderByDescending(Strength)).Where(pair => Strength(pair.First) < Strength(pair.Second))];

        static int Strength(RobotCardHandler card) => card.m_HealthTxt + card.m_DamageTxt;
    }

    /// <summary>Robots to be raised.</summary>
    public int Count => _weaker.Length;

    public int Cost(int tier) => Count == 0 ? 0 : EqualizeCost.Instance.m_EqualizeCostData[tier].equalize_cost[Count - 1];

    public void Raise()
    {
        GameProgressionController career = GameProgressionController.Instance;
        foreach (PlayerRobotCardInfo robot in career.OwnedRobotCardInfoList.Values)
            robot.equalizeAps.UpdateHealthAndDamage(0, 0);
        foreach ((RobotCardHandler own, RobotCardHandler rival) in _weaker)
            career.GetOwnedRobotCardInfo(own.RobotName)?.equalizeAps.UpdateHealthAndDamage(rival.m_HealthTxt - own.m_HealthTxt, rival.m_DamageTxt - own.m_DamageTxt);
        career.IsEqualizeActive = true;
    }
}
