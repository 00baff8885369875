namespace Clankdown.Rules;

/// <summary>The maximum strength of a robot.</summary>
public static class HighestStrength
{
    extension(GameCalculation balance)
    {
        /// <summary>Armour and power at the highest level and rank.</summary>
        public APS GetMaxAPS(RobotCardInfo info) =>
            balance.Grown(info.BaseAPS.Armor, info.BaseAPS.Power, info.RobotCardType,
                info.m_iMaxLevel, (eRobotRanks)GameCalculation.MaxPromotionsAvailable);
    }
}
