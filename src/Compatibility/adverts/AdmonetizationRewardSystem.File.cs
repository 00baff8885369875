/*
 * Fills the reward lists and button tiers that the other half of the class searches. The
 * constructor calls ReadData, which reads one table per list; Read parses the columns that all
 * rows share, then ReadValue those that depend on the reward type. Rows keep their order in the
 * file, and the search takes the first that fits, so moving a row can change which reward is
 * offered.
 */
namespace Clankdown.Compatibility;

/// <content>Reads two files of the same format. A row with a mistake is left out.</content>
public sealed partial class AdmonetizationRewardSystem
{
    const string Folder = "Admonetization/", ButtonRow = "WATCH_VIDEO_TIER", None = "None";

    /// <summary>
    /// The position is the list number that the property List picks: 0 for players who have paid
    /// nothing, 1 for those who have.
    /// </summary>
    static readonly string[] Files = ["AdMonetizationGrindData.txt", "AdMonetizationPaidData.txt"];

    public void ReadData()
    {
        for (int list = 0; list < Files.Length; list++)
            ReadData(Folder + Files[list], list);
    }

    public void ReadData(string file, int list)
    {
        // Cleared first, so that reading a file again replaces its rows instead of doubling them.
        m_AdMonetizationRewardList[list].Clear();
        foreach (TableRow row in GameTable.Open(file).Rows(untilEnd: true))
            if (row[0].Contains(ButtonRow, StringComparison.Ordinal))
                row.Enum(1, "tier", out m_ButtonApperanceData[list]);
            else if (Read(row) is { } reward)
                m_AdMonetizationRewardList[list].Add(reward);
    }

    static AdmonetizationRewardStructure? Read(TableRow row)
    {
        AdmonetizationRewardStructure reward = new() { m_ScreenNames = row[1] };
        // A single & reads every column even after a bad one; && would stop at the first mistake.
        bool isGood = row.Enum(0, "reward", out reward.m_eFightRewardID) & row.Int(2, "lost fights", out reward.m_Attempts)
            & row.Enum(3, "tier", out reward.m_eTierNumber) & row.Enum(4, "ladder", out reward.m_eLadderNumber)
            & row.Enum(5, "fight", out reward.m_eFightNumber) & row.Enum(6, "type", out reward.m_eRewardType);
        // ReadValue chooses its columns by the reward type, so it runs only once that has been
        // read properly.
        return isGood && ReadValue(row, reward) ? reward : null;
    }

    static bool ReadValue(TableRow row, AdmonetizationRewardStructure reward)
    {
        const int Value = 7, Kind = 8, Status = 9, Grade = 10, Robots = 11;
        // Cards and buffs have no quantity column, so each such row gives one.
        if (reward.m_eRewardType is eRewardTypes.RobotCard or eRewardTypes.SupportCard or eRewardTypes.Buff)
            reward.m_iQuantity = 1;
        switch (reward.m_eRewardType)
        {
            // "None" as value leaves the card unnamed, and updateRewardData draws it later. The
            // robots column then says from which robots: "all", or a list such as a:b.
            case eRewardTypes.RobotCard when row[Value] == None:
                reward.m_NeedToChkAllRobots = row[Robots] == "all";
                return reward.m_NeedToChkAllRobots || row.Enums(Robots, "robots", ':', out reward.m_RobotNameList!);
            case eRewardTypes.RobotCard:
                return row.Enum(Value, "robot", out reward.m_eRobotCardName);
            // Here the row gives only the card's kind and the robot's status and grade; with "any"
            // as grade, the grade is not read.
            case eRewardTypes.SupportCard when row[Value] == None:
                reward.m_NeedToChkAllRobots = row[Grade] == "any";
                return row.Enum(Kind, "card", out reward.m_eSupportCardType) & row.Enum(Status, "status", out reward.m_eRobotStatus)
                    & (reward.m_NeedToChkAllRobots || row.Enum(Grade, "grade", out reward.m_eRobotCardTypes));
            case eRewardTypes.SupportCard:
                return row.Enum(Value, "support card", out reward.m_eSupportCardName);
            case eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint:
                return row.Int(Value, "quantity", out reward.m_iQuantity);
            case eRewardTypes.Buff:
                return row.Enum(Value, "buff", out reward.m_eBuffType);
            case eRewardTypes.CoinMultiplier:
                return row.Float(Value, "multiplier", out reward.m_fCoinMultiplier);
            case eRewardTypes.DamageMultiplier:
                return row.Float(Value, "multiplier", out reward.m_fDamageMultiplier);
            // Other types need no value, so the row is kept as it is.
            default:
                return true;
        }
    }
}
