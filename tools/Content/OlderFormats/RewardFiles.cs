namespace Clankdown.Tools;

/// <summary>The rewards of fights, ladders and works, and the daily rewards, in the format of earlier versions. The files are for other people's scripts; the game itself reads the tables.</summary>
static class RewardFiles
{
    static readonly string[] Gift = ["type", "value", "among", "grade", "kind"];

    public static IEnumerable<MadeFile> Make()
    {
        yield return new("RewardsData/FightRewardData.txt",
            [MadeFile.Note("fight_rewards", "fights"), .. Table.Rows("fight_rewards").Select(OfFight).OfType<string>(), "#EOF"]);
        yield return new("Daily_Rewards/DailyRewards.txt", [MadeFile.Note("daily_rewards"), .. Table.Rows("daily_rewards").Select(r => Line(r, r["day"]))]);

        string? OfFight(Row reward) => CountCheck.FightOf(reward) is { } fight
            ? Line(reward, "Reward_" + reward["number"], reward["tier"], fight["ladder"], fight["fight"], $"{KindOf(reward)}")
            : null;
    }

    static eFightRewardCatagery KindOf(Row reward)
    {
        if (reward["ladder"] == "")
            return eFightRewardCatagery.TierReward;
        return reward["fight"] == "" ? eFightRewardCatagery.LadderReward : eFightRewardCatagery.FightReward;
    }

    static string Line(Row row, params string[] when) => string.Join(',', [.. when, .. Gift.Select(column => row[column])]).TrimEnd(',');
}
