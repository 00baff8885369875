namespace Clankdown.Tools;

/// <summary>The rewards of fights, ladders and works, and the daily rewards.</summary>
static class RewardFiles
{
    static readonly string[] FightColumns = ["reward", "tier", "ladder", "fight", "category", "type", "value", "among", "grade", "kind"];

    static readonly string[] DayColumns = ["day", "type", "value", "among", "grade", "kind"];

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        yield return new("data/RewardsData/FightRewardData.txt",
            [MadeFile.Note("fight_rewards"), .. tables["fight_rewards"].Select(r => Line(r, FightColumns)), "#EOF"]);
        yield return new("data/Daily_Rewards/DailyRewards.txt", [MadeFile.Note("daily_rewards"), .. tables["daily_rewards"].Select(r => Line(r, DayColumns))]);
    }

    static string Line(Row row, string[] columns) => string.Join(',', columns.Select(c => row[c])).TrimEnd(',');
}
