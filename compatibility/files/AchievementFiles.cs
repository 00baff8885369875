/*
 * Turns the tables of achievements and scoreboards into three text files, each opened by a note
 * line. The files are made one by one as the caller enumerates them.
 */
namespace Clankdown.Compatibility;

/// <summary>Achievements with their three levels, and scoreboards.</summary>
static class AchievementFiles
{
    const int Levels = 3;

    /// <summary>
    /// Also the order of the fields in each line.
    /// </summary>
    static readonly string[] Columns = ["name", "level_1", "level_2", "level_3", "reward_1", "reward_2", "reward_3", "currency"];

    public static IEnumerable<MadeFile> Make()
    {
        IReadOnlyList<Row> rows = Table.Rows("achievements");
        yield return new("AchievementData/achievementData.txt",
            [MadeFile.Note("achievements"), .. rows.Select(r => string.Join(',', Columns.Select(c => r[c])))]);
        // Three lines for each achievement: a name "Winner" would give "Winner,1,winner_1" up to
        // "Winner,3,winner_3".
        yield return new("AchievementData/achievement_ids.txt",
            [MadeFile.Note("achievements"),
                .. rows.SelectMany(r => Enumerable.Range(1, Levels).Select(level => $"{r["name"]},{level},{r["name"].ToLowerInvariant()}_{level}"))]);
        yield return new("AchievementData/leaderboard_ids.txt",
            [MadeFile.Note("scoreboards"), .. Table.Rows("scoreboards").Select((row, i) => $"leaderboard,{i},{row["board"]}")]);
    }
}
