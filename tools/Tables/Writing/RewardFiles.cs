namespace Clankdown.Tools;

/// <summary>The rewards of fights, ladders and works, and the daily rewards.</summary>
static class RewardFiles
{
    /// <summary>Stands for the ladder's last fight, however many it has.</summary>
    public const string LastFight = "last";

    static readonly string[] Gift = ["type", "value", "among", "grade", "kind"];

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        yield return new("data/RewardsData/FightRewardData.txt",
            [MadeFile.Note("fight_rewards", "fights"), .. tables["fight_rewards"].Select(r => Line(r, r["reward"], r["tier"], r["ladder"], FightOf(r), r["category"])), "#EOF"]);
        yield return new("data/Daily_Rewards/DailyRewards.txt", [MadeFile.Note("daily_rewards"), .. tables["daily_rewards"].Select(r => Line(r, r["day"]))]);

        string FightOf(Row reward) => reward["fight"] != LastFight ? reward["fight"]
            : tables["fights"].LastOrDefault(fight => fight["tier"] == reward["tier"] && fight["ladder"] == reward["ladder"])?["fight"] ?? "";
    }

    static string Line(Row row, params string[] when) => string.Join(',', [.. when, .. Gift.Select(column => row[column])]).TrimEnd(',');
}
