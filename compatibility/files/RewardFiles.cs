namespace Clankdown.Compatibility.Files;

/// <summary>The rewards of fights, ladders and works, and the daily rewards, in the format of earlier versions. The files are for other people's scripts; the game itself reads the tables.</summary>
static class RewardFiles
{
    static readonly string[] Gift = ["type", "value", "among", "grade", "kind"];

    public static IEnumerable<MadeFile> Make()
    {
        yield return new("RewardsData/FightRewardData.txt",
            [MadeFile.Note("fight_rewards", "fights"), .. Table.Rows("fight_rewards").Select(OfFight).OfType<string>(), "#EOF"]);
        yield return new("Daily_Rewards/DailyRewards.txt", [MadeFile.Note("daily_rewards"), .. Table.Rows("daily_rewards").Select(r => Line(r, r["day"]))]);

        string? OfFight(Row reward) => FightOf(reward) is { } fight
            ? Line(reward, "Reward_" + reward["number"], reward["tier"], fight["ladder"], fight["fight"], $"{KindOf(reward)}")
            : null;
    }

    /// <summary>The fight that brings a reward: its own, or the last one of its ladder or works.</summary>
    static Row? FightOf(Row reward)
    {
        return Table.Rows("fights").LastOrDefault(fight => fight["tier"] == reward["tier"] && Fits(fight, "ladder") && Fits(fight, "fight"));

        bool Fits(Row fight, string field) => reward[field] == "" || reward[field] == fight[field];
    }

    static eFightRewardCatagery KindOf(Row reward)
    {
        if (reward["ladder"] == "")
            return eFightRewardCatagery.TierReward;
        return reward["fight"] == "" ? eFightRewardCatagery.LadderReward : eFightRewardCatagery.FightReward;
    }

    static string Line(Row row, params string[] when) => string.Join(',', [.. when, .. Gift.Select(column => row[column])]).TrimEnd(',');
}
