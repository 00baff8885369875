using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Checks that no text tells an old number of a table: "Every punch hurts 50% more for 20 seconds."</summary>
static partial class ToldNumberCheck
{
    const int LevelsOfAchievement = 3, Percent = 100, SecondsOfMinute = 60;
    const int MostRobots = 3;           // smaller numbers count robots and specials

    public static IEnumerable<string> Find(DesignTables tables)
    {
        (string Key, string Place, HashSet<string> Numbers)[] told = [.. Told(tables)];
        foreach (string language in Texts.Languages)
        {
            DataFile file = tables.Open($"texts/{language}");
            Dictionary<string, Row> texts = file.Rows.DistinctBy(row => row["key"]).ToDictionary(row => row["key"]);
            foreach (var (key, place, numbers) in told)
                if (texts.TryGetValue(key, out Row? text) && Number().Matches(text["text"]).Select(number => number.Value.Replace(',', '.'))
                        .FirstOrDefault(number => Numeral.Read(number) > MostRobots && !numbers.Contains(number)) is { } old)
                    yield return $"{file.Name}:{text.Line}: {key} still says {old}, which does not follow from {place}";
        }
    }

    static IEnumerable<(string Key, string Place, HashSet<string> Numbers)> Told(DesignTables tables)
    {
        foreach (Row buff in tables["buffs"])
            yield return Of("buffs", buff, $"{buff["buff"]}_desc", buff.Number("fraction"), buff.Number("seconds"));
        foreach (Row ladder in tables["ladders"])
            yield return Of("ladders", ladder, LadderCheck.TextOf(ladder), ladder.Number("param_1"), ladder.Number("param_2"), ladder.Number("param_3"));
        foreach (Row achievement in tables["achievements"])
            for (int level = 0; level < LevelsOfAchievement; level++)
                if (achievement[$"level_{level + 1}"].Split(';') is [_, var more] && Numeral.TryRead(more, out float share))        // how often is filled in
                    yield return Of("achievements", achievement, $"lock_achievement_{achievement["name"].ToLowerInvariant()}_{level}", share);
        foreach (Row challenge in tables["challenges"])
            yield return Of("challenges", challenge, $"{challenge["key"]}_desc", challenge.Number("level"));
        yield return ("tip_text_23", "max_level in content/tables/roster.csv", [.. tables["roster"].Select(robot => robot["max_level"])]);
    }

    static (string, string, HashSet<string>) Of(string table, Row row, string key, params float[] numbers) =>
        (key, $"content/tables/{table}.csv:{row.Line}", [.. numbers.SelectMany(Written).Select(number => Math.Round(number, 2).ToString(Globals.ci))]);

    /// <summary>A factor of 0.85 is told as "15% less", 180 seconds as "3 minutes".</summary>
    static double[] Written(float number) => [number, number * Percent, Math.Abs(1 - number) * Percent, number / SecondsOfMinute];

    /// <summary>None that stands for something that is filled in: "{0}".</summary>
    [GeneratedRegex(@"(?<!\{)\d+(?:[.,]\d+)?")]
    private static partial Regex Number();
}
