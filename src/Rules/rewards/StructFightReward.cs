namespace Clankdown.Rules;

/// <summary>A reward for a fight, a ladder or a works: a row of fight_rewards.csv. Its card may be random.</summary>
public class StructFightReward
{
    public eTiers m_eTierNumber = eTiers.INVALID_INDEX;
    public eLadders m_eLadderNumber = eLadders.INVALID_INDEX;
    public eFightNumber m_eFightNumber = eFightNumber.INVALID_INDEX;
    public eFightRewardCatagery m_eRewardCatagery = eFightRewardCatagery.None;
    public eFightRewardID m_eFightRewardID = (eFightRewardID)(-1);
    public eRewardTypes m_eRewardType = eRewardTypes.None;
    public eRobotCardName m_eRobotCardName = eRobotCardName.none;
    public eSupportCardID m_eSupportCardName = eSupportCardID.None;
    public eBuffs m_eBuffType = eBuffs.NONE;
    public int m_iQuantity = -1;

    /// <summary>The robots to draw from.</summary>
    public List<eRobotCardName> m_RobotNameList = [];

    /// <summary>Whether to draw from all robots, or over all card types.</summary>
    public bool m_NeedToChkAllRobots;

    /// <summary>Which robots' support cards are drawn.</summary>
    public eRobotStatus m_eRobotStatus = eRobotStatus.None;
    public eRobotCardTypes m_eRobotCardTypes = eRobotCardTypes.bronze;
    public eSupportCardType m_eSupportCardType = eSupportCardType.None;

    /// <summary>The fight that brings it.</summary>
    public CareerPlace Place => new((int)m_eTierNumber, (int)m_eLadderNumber, (int)m_eFightNumber);

    public bool IsCollected => PlayerGameData.Instance.CheckIsRewardCollected((int)m_eFightRewardID);

    internal Gift Gift => new Gift(m_eRewardType, m_eRobotCardName, m_eSupportCardName, m_eBuffType, m_iQuantity);

    /// <summary>The robots for one of which a support card may be drawn: those that lack it, since a second one helps nobody, if the player has such a robot.</summary>
    internal List<eRobotCardName> RobotsWithCards
    {
        get
        {
            PlayerGameData saved = PlayerGameData.Instance;
            List<eRobotCardName> all = CardChoice.RobotsOf(m_NeedToChkAllRobots ? eRobotCardTypes.any : m_eRobotCardTypes);
            List<eRobotCardName> without = all.FindAll(robot => !saved.Owns(CardChoice.SupportCard(robot, m_eSupportCardType)));
            return without.Exists(saved.Owns) ? without : all;
        }
    }

    /// <summary>A copy of any robot that the player has, or a listed robot, missing ones first.</summary>
    internal eRobotCardName DrawRobot(Random chance)
    {
        List<eRobotCardName> owned = PlayerGameData.Instance.OwnedRobotCardNameList;
        return m_NeedToChkAllRobots ? CardChoice.OneOf(chance, owned) : CardChoice.OneOf(chance, [.. m_RobotNameList.Except(owned)], m_RobotNameList);
    }

    /// <summary>False if the row has a mistake.</summary>
    internal bool Read(Row row) =>
        row.Enum("reward", out m_eFightRewardID) & row.Enum("tier", out m_eTierNumber) & row.Enum("type", out m_eRewardType)
        && ReadPlace(row) & (row["value"] == "None" ? ReadDraw(row) : ReadValue(row));

    /// <summary>Finds the fight that brings it. A reward for a whole ladder or works comes after the last one.</summary>
    bool ReadPlace(Row row)
    {
        bool isForWorks = row["ladder"] == "", isForLadder = row["fight"] == "";
        m_eRewardCatagery = isForWorks ? eFightRewardCatagery.TierReward : isForLadder ? eFightRewardCatagery.LadderReward : eFightRewardCatagery.FightReward;

        Row? last = Content.Load<DataFile>("tables/fights")?.Rows.LastOrDefault(fight => fight["tier"] == row["tier"]
            && (isForWorks || fight["ladder"] == row["ladder"]) && (isForLadder || fight["fight"] == row["fight"]));
        return last != null && last.Enum("ladder", out m_eLadderNumber) & last.Enum("fight", out m_eFightNumber);      // "-- check" reports a missing fight
    }

    bool ReadValue(Row row)
    {
        m_iQuantity = 1;
        return m_eRewardType switch
        {
            eRewardTypes.RobotCard => row.Enum("value", out m_eRobotCardName),
            eRewardTypes.SupportCard => row.Enum("value", out m_eSupportCardName),
            eRewardTypes.Buff => row.Enum("value", out m_eBuffType),
            _ => row.Int("value", out m_iQuantity),
        };
    }

    /// <summary>From which cards one is drawn.</summary>
    bool ReadDraw(Row row)
    {
        m_iQuantity = 1;
        if (m_eRewardType == eRewardTypes.RobotCard)
        {
            m_NeedToChkAllRobots = row["among"] == "all";
            return m_NeedToChkAllRobots || row.Enums("among", out m_RobotNameList);
        }
        m_NeedToChkAllRobots = row["grade"] == "any";
        return row.Enum("among", out m_eRobotStatus) & row.Enum("kind", out m_eSupportCardType) & (m_NeedToChkAllRobots || row.Enum("grade", out m_eRobotCardTypes));
    }

    public override string ToString() =>
        $"m_eTierNumber {m_eTierNumber} m_eLadderNumber {m_eLadderNumber} m_eFightNumber {m_eFightNumber} m_eRewardCatagery {m_eRewardCatagery} m_eRewardType {m_eRewardType} "
        + $"m_eRobotCardName {m_eRobotCardName} m_eSupportCardName {m_eSupportCardName} m_iQuantity {m_iQuantity} m_eBuffType {m_eBuffType}";
}

/// <summary>What has to be completed for a reward.</summary>
public enum eFightRewardCatagery
{
    None = -1,
    FightReward,
    LadderReward,
    TierReward,
}
