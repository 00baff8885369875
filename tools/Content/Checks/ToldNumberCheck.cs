using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Checks that no text tells an old number of a table: "Every punch hurts 50% more for 20 seconds", or "Two minutes on the clock".</summary>
static partial class ToldNumberCheck
{
    const int LevelsOfAchievement = 3, Percent = 100, SecondsOfMinute = 60;
    const int MostRobots = 3;           // smaller numbers count robots and specials

    static readonly string[] Counts = ["no", "one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];

    public static IEnumerable<string> Find(DesignTables tables)
    {
        (string Key, string Place, HashSet<string> Numbers)[] told = [.. Told(tables)];
        foreach (string language in Texts.Languages)
        {
            DataFile file = tables.Open($"texts/{language}");
            Dictionary<string, Row> texts = file.Rows.DistinctBy(row => row["key"]).ToDictionary(row => row["key"]);
            foreach (var (key, place, numbers) in told)
                if (texts.TryGetValue(key, out Row? text) && NumbersIn(text["text"]).FirstOrDefault(number => !numbers.Contains(number.Value)) is { Words: { } old })
                    yield return $"{file.Name}:{text.Line}: {key} still says {old}, which does not follow from {place}";
        }
    }

    /// <summary>Durations and hundreds are read in words, too, as English has them. Who corrects that text finds the others by its key.</summary>
    static IEnumerable<(string Words, string Value)> NumbersIn(string text)
    {
        foreach (Match number in Number().Matches(text))
            if (number.Value.Replace(',', '.') is var value && Numeral.Read(value) > MostRobots)
                yield return (value, value);
        foreach (Match words in Spelled().Matches(text))
            if (Array.IndexOf(Counts, words.Groups["count"].Value.ToLowerInvariant()) is > 0 and var count)
                yield return ($"\"{words.Value}\"", words.Groups["hundreds"].Success ? $"{count}00" : $"{count}");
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
        foreach (Row level in tables["balance"].Where(row => row["section"] == "_BATTERY_FILLING_TIME_DATA_START"))
            foreach (string text in (string[])["recharge_screen_text_full", "insufficient_charge_text"])
                yield return Of("balance", level, text, level.Number("row"));
        if (tables["fight_rewards"] is [var first, ..] && Numeral.TryRead(first["value"], out float gold))
            yield return Of("fight_rewards", first, "ui_lesson_0_1_3", gold);
        yield return ("tip_text_23", "max_level in content/tables/roster.csv", [.. tables["roster"].Select(robot => robot["max_level"])]);
    }

    static (string, string, HashSet<string>) Of(string table, Row row, string key, params float[] numbers) =>
        (key, $"content/tables/{table}.csv:{row.Line}", [.. numbers.SelectMany(Written).Select(number => Math.Round(number, 2).ToString(Globals.ci))]);

    /// <summary>A factor of 0.85 is told as "15% less", 180 seconds as "3 minutes".</summary>
    static double[] Written(float number) => [number, number * Percent, Math.Abs(1 - number) * Percent, number / SecondsOfMinute];

    /// <summary>None that stands for something that is filled in: "{0}".</summary>
    [GeneratedRegex(@"(?<!\{)\d+(?:[.,]\d+)?")]
    private static partial Regex Number();

    [GeneratedRegex(@"\b(?<count>\w+) (?:minutes?|seconds?|(?<hundreds>hundred))\b")]
    private static partial Regex Spelled();
}
