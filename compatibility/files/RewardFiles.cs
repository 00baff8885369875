/*
 * Writes the rewards of fights and the daily rewards, one line each: first when the reward is due,
 * then the Gift columns of its row. Zip pairs m_FightRewardList with the rows of fight_rewards by
 * position, so both must have the same order.
 */
namespace Clankdown.Compatibility.Files;

/// <summary>The rewards of fights, ladders and works, and the daily rewards, in the format of earlier versions.</summary>
static class RewardFiles
{
    static readonly string[] Gift = ["type", "value", "among", "grade", "kind"];

    public static IEnumerable<MadeFile> Make() =>
    [
        new("RewardsData/FightRewardData.txt",
            [MadeFile.Note("fight_rewards", "fights"), .. FightRewardSystem.Instance.m_FightRewardList.Zip(Table.Rows("fight_rewards"), OfFight), "#EOF"]),
        new("Daily_Rewards/DailyRewards.txt", [MadeFile.Note("daily_rewards"), .. Table.Rows("daily_rewards").Select(row => Line(row, row["day"]))]),
    ];

    static string OfFight(StructFightReward reward, Row row) =>
        Line(row, $"{reward.m_eFightRewardID}", $"{reward.m_eTierNumber}", $"{reward.m_eLadderNumber}", $"{reward.m_eFightNumber}", $"{reward.m_eRewardCatagery}");

    /// <summary>
    /// Empty fields at the end are cut, but gaps in the middle stay: day 1 with type gold, value 5
    /// and nothing else gives "1,gold,5".
    /// </summary>
    static string Line(Row row, params string[] when) => string.Join(',', [.. when, .. Gift.Select(column => row[column])]).TrimEnd(',');
}
