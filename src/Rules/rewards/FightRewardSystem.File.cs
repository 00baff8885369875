/*
 * Fills m_FightRewardList from a text table, one StructFightReward for each row that reads without
 * a mistake. ReadFile takes the six leading fields, numbered from 0, then hands the row to
 * ReadContent, which picks the later fields by the reward type just read. A row that fails in
 * either step is left out, and reading goes on with the next.
 */
namespace Clankdown.Rules;

/// <content>Parses the file: one reward a line. From the seventh field on it depends on the kind of reward.</content>
public sealed partial class FightRewardSystem
{
    const string Path = "RewardsData/FightRewardData.txt";

    void ReadFile()
    {
        foreach (TableRow row in GameTable.Open(Path).Rows(untilEnd: true))
        {
            StructFightReward reward = new();
            // The single & reads all six fields even when one fails; the && keeps ReadContent from
            // running on a reward type that could not be read.
            if (row.Enum(0, "reward", out reward.m_eFightRewardID) & row.Enum(1, "tier", out reward.m_eTierNumber)
                & row.Enum(2, "ladder", out reward.m_eLadderNumber) & row.Enum(3, "fight", out reward.m_eFightNumber)
                & row.Enum(4, "category", out reward.m_eRewardCatagery) & row.Enum(5, "reward type", out reward.m_eRewardType)
                && ReadContent(row, reward))
                m_FightRewardList.Add(reward);
        }
    }

    static bool ReadContent(TableRow row, StructFightReward reward)
    {
        const string NoSingleCard = "None";
        switch (reward.m_eRewardType)
        {
            case eRewardTypes.RobotCard:
                reward.m_iQuantity = 1;
                if (row[6] != NoSingleCard)
                    return row.Enum(6, "robot", out reward.m_eRobotCardName);
                // With no robot named, field 7 is either "all" or a list of names parted by
                // colons, so "all" is tested before the list is parsed.
                reward.m_NeedToChkAllRobots = row[7] == "all";
                if (reward.m_NeedToChkAllRobots)
                    return true;
                bool isGood = row.Enums(7, "robots", ':', out List<eRobotCardName> robots);
                reward.m_RobotNameList = robots;
                return isGood;

            case eRewardTypes.SupportCard:
                reward.m_iQuantity = 1;
                if (row[6] != NoSingleCard)
                    return row.Enum(6, "support card", out reward.m_eSupportCardName);
                // For "any", the || below skips reading field 8 as a card type; fields 7 and 9 are
                // read either way.
                reward.m_NeedToChkAllRobots = row[8] == "any";
                return row.Enum(7, "robot status", out reward.m_eRobotStatus) & row.Enum(9, "support card type", out reward.m_eSupportCardType)
                    & (reward.m_NeedToChkAllRobots || row.Enum(8, "card type", out reward.m_eRobotCardTypes));

            case eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint:
                return row.Int(6, "amount", out reward.m_iQuantity);

            case eRewardTypes.Buff:
                reward.m_iQuantity = 1;
                return row.Enum(6, "buff", out reward.m_eBuffType);

            // Other kinds need nothing past field 5, so their row is kept.
            default:
                return true;
        }
    }
}
