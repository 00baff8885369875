namespace Clankdown.Rules;

/// <summary>A reward for a fight, a ladder or a works: a row of fight_rewards.csv.</summary>
public class StructFightReward : Prize
{
    /// <summary>The fight that brings it.</summary>
    public CareerPlace Place;

    public eFightRewardCatagery m_eRewardCatagery = eFightRewardCatagery.None;

    /// <summary>The saved game remembers by it whether the reward was paid.</summary>
    public int Number = -1;

    public bool IsCollected => Saved.Game.CheckIsRewardCollected(Number);

    /// <summary>False if the row has a mistake.</summary>
    internal bool Read(Row row) =>
        row.Int("number", out Number, most: PlayerGameData.LastFightReward) & ReadGift(row) && ReadPlace(row);

    /// <summary>Finds the fight that brings it. A reward for a whole ladder or works comes after the last one.</summary>
    bool ReadPlace(Row row)
    {
        bool isForWorks = row["ladder"] == "", isForLadder = row["fight"] == "";
        m_eRewardCatagery = isForWorks ? eFightRewardCatagery.TierReward : isForLadder ? eFightRewardCatagery.LadderReward : eFightRewardCatagery.FightReward;

        if (!row.Enum("tier", out eTiers works))
            return false;

        Row? last = Table.Rows("fights").LastOrDefault(fight => fight["tier"] == row["tier"]
            && (isForWorks || fight["ladder"] == row["ladder"]) && (isForLadder || fight["fight"] == row["fight"]));
        if (last == null || !(last.Enum("ladder", out eLadders ladder) & last.Enum("fight", out eFightNumber fight)))
            return false;                       // "-- check" reports a missing fight

        Place = new((int)works, (int)ladder, (int)fight);
        return true;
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
