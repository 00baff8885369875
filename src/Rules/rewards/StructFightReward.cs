namespace Clankdown.Rules;

/// <summary>A reward for a fight, a ladder or a works: a row of fight_rewards.csv. Its card may be random.</summary>
public class StructFightReward
{
    public eTiers m_eTierNumber = eTiers.INVALID_INDEX;
    public eLadders m_eLadderNumber = eLadders.INVALID_INDEX;
    public eFightNumber m_eFightNumber = eFightNumber.INVALID_INDEX;
    public eFightRewardCatagery m_eRewardCatagery = eFightRewardCatagery.None;

    /// <summary>The saved game remembers by it whether the reward was paid.</summary>
    public int Number = -1;

    /// <summary>A random card has no name until it is drawn.</summary>
    public Gift Gift = new(eRewardTypes.None);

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

    public bool IsCollected => Saved.Game.CheckIsRewardCollected(Number);

    /// <summary>The robots for one of which a support card may be drawn: those that lack it, since a second one helps nobody, if the player has such a robot.</summary>
    internal List<eRobotCardName> RobotsWithCards
    {
        get
        {
            PlayerGameData saved = Saved.Game;
            List<eRobotCardName> all = CardChoice.RobotsOf(m_NeedToChkAllRobots ? eRobotCardTypes.any : m_eRobotCardTypes);
            List<eRobotCardName> without = all.FindAll(robot => !CardChoice.SupportCard(robot, m_eSupportCardType).IsOwned);
            return without.Exists(robot => robot.IsOwned) ? without : all;
        }
    }

    /// <summary>A copy of any robot that the player has, or a listed robot, missing ones first.</summary>
    internal eRobotCardName DrawRobot(Random chance)
    {
        List<eRobotCardName> owned = Saved.Game.OwnedRobotCardNameList;
        return m_NeedToChkAllRobots ? CardChoice.OneOf(chance, owned) : CardChoice.OneOf(chance, [.. m_RobotNameList.Except(owned)], m_RobotNameList);
    }

    /// <summary>False if the row has a mistake.</summary>
    internal bool Read(Row row) =>
        row.Int("number", out Number, most: PlayerGameData.LastFightReward) & row.Enum("tier", out m_eTierNumber) & row.Enum("type", out eRewardTypes kind)
        && ReadPlace(row) & (row["value"] == "None" ? ReadDraw(row, kind) : Gift.Read(row, kind, out Gift));

    /// <summary>Finds the fight that brings it. A reward for a whole ladder or works comes after the last one.</summary>
    bool ReadPlace(Row row)
    {
        bool isForWorks = row["ladder"] == "", isForLadder = row["fight"] == "";
        m_eRewardCatagery = isForWorks ? eFightRewardCatagery.TierReward : isForLadder ? eFightRewardCatagery.LadderReward : eFightRewardCatagery.FightReward;

        Row? last = Table.Rows("fights").LastOrDefault(fight => fight["tier"] == row["tier"]
            && (isForWorks || fight["ladder"] == row["ladder"]) && (isForLadder || fight["fight"] == row["fight"]));
        return last != null && last.Enum("ladder", out m_eLadderNumber) & last.Enum("fight", out m_eFightNumber);      // "-- check" reports a missing fight
    }

    /// <summary>From which cards one is drawn.</summary>
    bool ReadDraw(Row row, eRewardTypes kind)
    {
        Gift = new(kind);
        if (kind == eRewardTypes.RobotCard)
        {
            m_NeedToChkAllRobots = row["among"] == "all";
            return m_NeedToChkAllRobots || row.Enums("among", out m_RobotNameList);
        }
        m_NeedToChkAllRobots = row["grade"] == "any";
        return row.Enum("among", out m_eRobotStatus) & row.Enum("kind", out m_eSupportCardType) & (m_NeedToChkAllRobots || row.Enum("grade", out m_eRobotCardTypes));
    }

    public override string ToString() => $"{m_eRewardCatagery} {Place}: {Gift}";
}

/// <summary>What has to be completed for a reward.</summary>
public enum eFightRewardCatagery
{
    None = -1,
    FightReward,
    LadderReward,
    TierReward,
}
