/*
 * Reads and writes the text files that describe robots, and gives older scripts the upgrade prices
 * in them. ReadDataFile fills the catalogue from one shared file, and ReadRobotCardData fills one
 * card from the robot's own file, line by line through ReadLine. Make goes the other way and
 * builds both kinds of file from the roster table. The places of the fields in Basics and Lines
 * therefore have to match those that the readers use. The prices are read apart from the rest,
 * each time m_SPMoveUpgradeCost is asked for.
 */
namespace Clankdown.Compatibility;

/// <summary>The older files of robots. The game reads roster.csv in their place, and ships these files for others. The prices in them: <see cref="UpgradeCosts"/>.</summary>
public static class RobotFiles
{
    /// <summary>
    /// A robot with a height of 2.1 gets 2.1 × 0.9 = 1.89 in its Capsule line. It is a decimal so
    /// that the product and its rounding to two places are exact.
    /// </summary>
    const decimal BodyShare = 0.9m;      // the height of its collider, as a share of its own

    extension(RobotCatalogue catalogue)
    {
        /// <summary>Takes over what robot_basic_info.txt says, a line for each robot.</summary>
        public void ReadDataFile()
        {
            foreach (TableRow row in GameTable.Open("robot_info/robot_basic_info.txt").Rows())
            {
                // A line with a single field is passed over without a message, before any field is
                // read.
                if (row.Count < 2)
                    continue;

                // With & instead of &&, all five fields are read even if an early one is bad. It
                // also gives each out variable a value, which the lines below need to compile.
                bool isGood = row.Enum(0, "robot", out eRobotCardName name)
                    & row.Enum(3, "card type", out eRobotCardTypes type)
                    & row.Float(4, "armour", out float health)
                    & row.Float(5, "power", out float damage)
                    & row.Int(6, "highest level", out int maxLevel);
                // One bad field drops the whole line, and the catalogue keeps what it had for that
                // robot.
                if (!isGood)
                    continue;

                // Starts from a copy of what is known of the robot, so values that the file lacks,
                // such as the capsule, stay as they are.
                StructRobotBasicInfo robot = name.Info with { robotName = name };
                (robot.cardType, robot.health, robot.damage, robot.MaxLevel) = (type, health, damage, maxLevel);
                (robot.IsSecret, robot.IsGift) = (row[7] == "secret", row[7] == "gift");
                // Adds the robot or replaces its entry; if a robot has two valid lines, the later
                // one counts.
                catalogue.Robots[name] = robot;
            }
        }
    }

    extension(RobotCardInfo card)
    {
        /// <summary>Reads the robot's own file: a key and its values on each line.</summary>
        public void ReadRobotCardData(string RobotName)
        {
            foreach (TableRow row in GameTable.Open($"robot_info/robotinfo_{RobotName}.txt").Rows(untilEnd: true))
                card.ReadLine(row);
        }

        // The first field is the key. A value that cannot be read makes the when clause false, so
        // the card keeps its old value. Keys without a case, such as DisplayName and
        // SP1_upgradeCost, change nothing here.
        void ReadLine(TableRow row)
        {
            switch (row[0])
            {
                case "RobotName" when row.Enum(1, row[0], out eRobotCardName robot):
                    card.m_eRobotName = robot;
                    break;
                case "Rank" when row.Enum(1, row[0], out eRobotRanks rank):
                    card.RobotRank = rank;
                    break;
                case "Level" when row.Int(1, row[0], out int level):
                    card.CurrentLevel = level;
                    break;
                case "MaxLevel" when row.Int(1, row[0], out int maxLevel):
                    // Info is replaced by a changed copy, so the card gets its own highest level
                    // and the record it had before stays as it was.
                    card.Info = card.Info with { MaxLevel = maxLevel };
                    break;
                case "Hit-Reach" when row.Enum(1, row[0], out RobotHitReachType reach):
                    card.m_eRobotHitReach = reach;
                    break;
                case "Behavior" when row.Enum(1, row[0], out eRobotBehavior behavior):
                    card.RobotBehavior = behavior;
                    break;
                case "CardType" when row.Enum(1, row[0], out eRobotCardTypes type):
                    card.m_eRobotCardType = type;
                    break;
                case "RobotType" when row.Enum(1, row[0], out eRobotSoundType sound):
                    card.m_eRoboSoundtype = sound;
                    break;
                // All three measures must be valid, or none is taken over.
                case "Capsule" when row.Float(1, "inner radius", out float inner)
                    & row.Float(2, "height", out float height) & row.Float(3, "outer radius", out float outer):
                    card.Info = card.Info with { InnerRadius = inner, BodyHeight = height, OuterRadius = outer };
                    break;
                // Fields may be empty here: "Base,,50" gives armour 0 and power 50. The line also
                // sets how far the specials are unlocked, so a file without it leaves that alone.
                case "Base" when ReadAmount(row, 1, "armour", out float armor) & ReadAmount(row, 2, "power", out float power):
                    card.BaseAPS = new APS(armor, power);
                    card.m_objSpecialPower.MaxSPUnlockLevel = eSpecialPowerType.SP_1;
                    break;
                // Has no check: any word but exactly "Yes" hides the icon.
                case "PassiveSkillIcon":
                    card.bPassiveSkillIconVisible = row[1] == "Yes";
                    break;
            }
        }
    }

    /// <summary>An empty field is 0.</summary>
    static bool ReadAmount(TableRow row, int field, string name, out float value)
    {
        // Needed because an empty field ends the test below before Float can set the value.
        value = 0;
        return row[field].Length == 0 || row.Float(field, name, out value);
    }

    /// <summary>The files as the game has read its tables.</summary>
    internal static IEnumerable<MadeFile> Make()
    {
        yield return new("robot_info/robot_basic_info.txt", [MadeFile.Note("roster"), .. Table.Rows("roster").Select(Basics)]);
        // One file for each row of the roster, named by its id; ReadRobotCardData finds it by that
        // name.
        foreach (Row robot in Table.Rows("roster"))
            yield return new($"robot_info/robotinfo_{robot["id"]}.txt", [MadeFile.Note("roster", "specials", "balance"), .. Lines(robot)]);
    }

    /// <summary>
    /// The order is what ReadDataFile expects: grade is field 3, the numbers are 4 to 6, and unsold
    /// is 7. TrimEnd takes away the comma that an empty unsold would leave.
    /// </summary>
    static string Basics(Row robot) =>
        string.Join(',', robot["id"], robot["display"], robot["style"], robot["grade"], robot["health"], robot["power"], robot["max_level"],
            robot["unsold"]).TrimEnd(',');

    static IEnumerable<string> Lines(Row robot) =>
    [
        $"RobotName,{robot["id"]}",
        $"DisplayName,{robot["display"]}",
        $"Rank,{eRobotRanks.Normal}",
        "Level,1",
        $"Hit-Reach,{robot["reach"]}",
        "Behavior,Agg",
        $"CardType,{robot["grade"]}",
        $"RobotType,{robot["family"]}",
        $"Capsule,{robot["capsule_inner"]},{Math.Round((decimal)robot.Number("height_m") * BodyShare, 2).ToString("0.##")},{robot["capsule_outer"]}",
        $"Base,{robot["health"]},{robot["power"]}",
        $"MaxLevel,{robot["max_level"]}",
        "PassiveSkillIcon,Yes",
        .. Enumerable.Range(1, 3).Select(special => $"SP{special}_upgradeCost,{BalanceFile.Upgrades(special, robot["grade"])}"),
        "#EOF",
    ];
}

/// <summary>What the levels of a special cost, as older scripts know it: from the robot's file. The game reads specials.csv in its place.</summary>
public sealed class SPMoveUpgradeCost
{
    /// <summary>
    /// Sets the length of both arrays and the place of the discount, which is the field right after
    /// the last price.
    /// </summary>
    const int Prices = SpecialPowerData.MaxDamageLevel;

    public int[] m_iDigiPoint = new int[Prices];
    public int[] m_iGold = new int[Prices];
    public string m_fDiscount = "";

    /// <summary>
    /// Field 0 is the key, so price i of the arrays is in field i + 1. A price that cannot be read
    /// stays 0 in both arrays, and the others are still read.
    /// </summary>
    internal static SPMoveUpgradeCost Read(TableRow row)
    {
        SPMoveUpgradeCost cost = new() { m_fDiscount = row[Prices + 1] };
        for (int i = 0; i < Prices; i++)
        {
            string name = $"price {i + 1}";
            // "100-5" means 100 digi points and 5 gold points; "100" or "1-2-3" does not split
            // into two parts and is reported.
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
    /// <summary>
    /// The list is built anew on each access, in the order of the lines in the file. Keep it in a
    /// variable to use it more than once; changes to it do not reach the card or the file.
    /// </summary>
    extension(RobotCardInfo card)
    {
        /// <summary>Of each special, as the robot's file has it.</summary>
        public List<SPMoveUpgradeCost> m_SPMoveUpgradeCost =>
            [.. GameTable.Open($"robot_info/robotinfo_{card.m_strRobotName}.txt").Rows(untilEnd: true)
                .Where(row => row[0] is "SP1_upgradeCost" or "SP2_upgradeCost" or "SP3_upgradeCost").Select(SPMoveUpgradeCost.Read)];
    }
}
