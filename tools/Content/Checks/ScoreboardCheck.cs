using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Checks that each scoreboard gets a score, and each score has a board: else players would never see it.</summary>
static partial class ScoreboardCheck
{
    public static IEnumerable<string> Find(DesignTables tables)
    {
        (string Place, string Board)[] scores = [.. from file in SourceCode.Files
                                                    from Match call in Score().Matches(file.Text)
                                                    select ($"{file.Name}:{file.Text.AsSpan(0, call.Index).Count('\n') + 1}", call.Groups["board"].Value)];
        if (scores.Length == 0)
            return [];                                  // only the game was copied

        IReadOnlyList<Row> boards = tables["scoreboards"];
        return
        [
            .. from row in boards
               where !scores.Any(score => score.Board == row["board"])
               select $"content/tables/scoreboards.csv:{row.Line}: nobody reports a score for {row["board"]}. Add Score(\"{row["board"]}\", …) in src/Rules/saved/AchievementReports.cs",
            .. from score in scores
               where !boards.Any(row => row["board"] == score.Board)
               select $"{score.Place}: the scoreboard {score.Board} has no row in content/tables/scoreboards.csv",
        ];
    }

    [GeneratedRegex(@"\bScore\(""(?<board>\w+)""")]
    private static partial Regex Score();
}
