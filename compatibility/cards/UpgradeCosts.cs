namespace Clankdown.Compatibility;

/// <summary>What the levels of a special cost, as older scripts know it: from the robot's file. The game reads specials.csv in its place.</summary>
public sealed class SPMoveUpgradeCost
{
    const int Prices = SpecialPowerData.MaxDamageLevel;

    public int[] m_iDigiPoint = new int[Prices];
    public int[] m_iGold = new int[Prices];
    public string m_fDiscount = "";

    internal static SPMoveUpgradeCost Read(TableRow row)
    {
        SPMoveUpgradeCost cost = new() { m_fDiscount = row[Prices + 1] };
        for (int i = 0; i < Prices; i++)
        {
            string name = $"price {i + 1}";
            if (row[i + 1].Split('-') is not [var digi, var gold])
                row.Fail(name, "needs digi points and gold points, joined by \"-\"");
            else if (row.Whole(digi.Trim(), name, out int digiPrice) & row.Whole(gold.Trim(), name, out int goldPrice))
                (cost.m_iDigiPoint[i], cost.m_iGold[i]) = (digiPrice, goldPrice);
        }
        return cost;
    }
}

public static class UpgradeCosts
{
    extension(RobotCardInfo card)
    {
        /// <summary>Of each special, as the robot's file has it.</summary>
        public List<SPMoveUpgradeCost> m_SPMoveUpgradeCost =>
            [.. GameTable.Open($"robot_info/robotinfo_{card.m_strRobotName}.txt").Rows(untilEnd: true)
                .Where(row => row[0] is "SP1_upgradeCost" or "SP2_upgradeCost" or "SP3_upgradeCost").Select(SPMoveUpgradeCost.Read)];
    }
}
