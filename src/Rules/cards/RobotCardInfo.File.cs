/*
 * Fills a robot's card from its own text file, row by row. ReadRobotCardData opens the file by the
 * robot's name and hands each row to ReadLine, which picks the property by the key in field 0 and
 * takes the values from field 1 on. Rows take effect in file order, and some use what earlier ones
 * set. Once they are all read, the missing specials are added, as their text keys need the robot's
 * final name.
 */
namespace Clankdown.Rules;

/// <content>Reads the robot's file: a key and its values on each line.</content>
public partial class RobotCardInfo
{
    public void ReadRobotCardData(string RobotName)
    {
        foreach (TableRow row in GameTable.Open($"robot_info/robotinfo_{RobotName}.txt").Rows(untilEnd: true))
            ReadLine(row);
        AddMissingSpecials();
    }

    /// <summary>Every robot has all three, at their first level to begin with.</summary>
    protected void AddMissingSpecials()
    {
        // Starts at the number of specials already there, so those keep their levels: with one in
        // the list, adding begins at type 1. This relies on the list being in enum order without
        // gaps.
        for (int i = m_objSpecialPower.SpecialPowerInfoList.Count; i < (int)eSpecialPowerType.Max_COUNT; i++)
            m_objSpecialPower.AddData((eSpecialPowerType)i, 1, Texts.Of($"{m_strRobotName}_{(eSpecialPowerType)i}_text"));
    }

    /// <summary>
    /// A value that fails to parse makes its guard false, so no case runs and the card keeps what
    /// it had. Unknown keys are skipped the same way.
    /// </summary>
    void ReadLine(TableRow row)
    {
        switch (row[0])
        {
            case "RobotName" when row.Enum(1, row[0], out eRobotCardName robot):
                m_eRobotName = robot;
                m_strRobotName = robot.ToString();
                break;
            case "DisplayName":
                // The key is built from the name set so far, not from the row's value, so
                // RobotName has to come first.
                m_strDisplayName = m_strRobotName + "_name";
                break;
            case "Rank" when row.Enum(1, row[0], out eRobotRanks rank):
                RobotRank = rank;
                break;
            case "Level" when row.Int(1, row[0], out int level):
                CurrentLevel = level;
                break;
            case "MaxLevel" when row.Int(1, row[0], out int maxLevel):
                m_iMaxLevel = maxLevel;
                break;
            case "Hit-Reach" when row.Enum(1, row[0], out RobotHitReachType reach):
                HitReach = reach;
                break;
            case "Behavior" when row.Enum(1, row[0], out eRobotBehavior behavior):
                RobotBehavior = behavior;
                break;
            case "CardType" when row.Enum(1, row[0], out eRobotCardTypes type):
                RobotCardType = type;
                break;
            case "RobotType" when row.Enum(1, row[0], out eRobotSoundType sound):
                RobotSoundType = sound;
                break;
            // The single & reads all three fields even if one fails; the sizes change only
            // together.
            case "Capsule" when row.Float(1, "inner radius", out float inner)
                & row.Float(2, "height", out float height) & row.Float(3, "outer radius", out float outer):
                m_fInnerRadious = inner;
                m_fRobotHeight = height;
                m_fOuterRadious = outer;
                break;
            case "Base" when Amount(row, 1, "armour", out float armor) & Amount(row, 2, "power", out float power):
                BaseAPS = new APS(armor, power);
                m_objAPS = new APS(armor, power);
                m_objSpecialPower.MaxSPUnlockLevel = eSpecialPowerType.SP_1;
                break;
            case "PassiveSkillIcon":
                bPassiveSkillIconVisible = row[1] == "Yes";
                break;
            case "SP1_upgradeCost" or "SP2_upgradeCost" or "SP3_upgradeCost":
                m_SPMoveUpgradeCost.Add(ReadUpgradeCost(row));
                break;
        }
    }

    /// <summary>
    /// An empty field counts as 0 and succeeds, so a Base row without armour still sets the power.
    /// Only text that is no number fails.
    /// </summary>
    static bool Amount(TableRow row, int field, string name, out float value)
    {
        value = 0;
        return row[field].Length == 0 || row.Float(field, name, out value);
    }

    static SPMoveUpgradeCost ReadUpgradeCost(TableRow row)
    {
        SPMoveUpgradeCost cost = new() { m_fDiscount = row[UpgradePrices + 1] };
        for (int i = 0; i < UpgradePrices; i++)
        {
            string name = $"price {i + 1}";
            // "100-50" gives 100 digi points and 50 gold points. Anything but two parts fails, so
            // a minus sign is refused too, and that price stays 0 while the loop goes on.
            if (row[i + 1].Split('-') is not [var digi, var gold])
                row.Fail(name, "needs digi points and gold points, joined by \"-\"");
            else if (row.Whole(digi.Trim(), name, out int digiPrice) & row.Whole(gold.Trim(), name, out int goldPrice))
                (cost.m_iDigiPoint[i], cost.m_iGold[i]) = (digiPrice, goldPrice);
        }
        return cost;
    }
}
