using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Finds texts with numbers that no longer agree with the tables, such as "Land 25 light attacks".</summary>
static partial class ToldNumberCheck
{
    const int LevelsOfAchievement = 3, Percent = 100, SecondsOfMinute = 60, Thousand = 1000;
    const int MostRobots = 3;           // numbers up to this are not checked: they count robots or specials

    public static IEnumerable<string> Find(DesignTables tables)
    {
        (string Key, string Place, HashSet<string> Numbers)[] told = [.. Told(tables)];
        foreach (string language in Texts.Languages)
        {
            DataFile file = tables.Open($"texts/{language}");
            Dictionary<string, Row> texts = file.Rows.DistinctBy(row => row["key"]).ToDictionary(row => row["key"]);
            foreach (var (key, place, numbers) in told)
                if (texts.TryGetValue(key, out Row? text) && NumbersIn(text["text"]).FirstOrDefault(number => !numbers.Contains(number)) is { } old)
                    yield return $"{file.Name}:{text.Line}: {key} still says {old}, which does not follow from {place}";
        }
    }

    static IEnumerable<string> NumbersIn(string text) =>
        Number().Matches(Thousands().Replace(text, "")).Select(number => number.Value.Replace(',', '.')).Where(number => Numeral.Read(number) > MostRobots);

    static IEnumerable<(string Key, string Place, HashSet<string> Numbers)> Told(DesignTables tables)
    {
        foreach (Row buff in tables["buffs"])
            yield return Of("buffs", buff, $"{buff["buff"]}_desc", buff.Number("fraction"), buff.Number("seconds"));
        foreach (Row skill in tables["skills"])
            foreach (string text in (string[])[$"{skill["id"]}_disc_text", .. CardsOf(skill)])
                yield return Of("skills", skill, text, skill.Number("by"), skill.Number("seconds"), skill["below"] == "" ? 0 : skill.Number("below"));
        foreach (Row quest in tables["quests"])
            if (!Numeral.TryRead(quest["what"], out _))        // a share of a bar: its text tells other numbers
                yield return Of("quests", quest, $"Quest_{quest["section"]}_{quest["set"]}_{quest["quest"]}",
                    [.. ((string[])[quest["number"], quest["wins"]]).Where(number => number != "").Select(Numeral.Read)]);
        foreach (Row ladder in tables["ladders"])
            yield return Of("ladders", ladder, Terms.OfLadder(ladder), ladder.Number("param_1"), ladder.Number("param_2"), ladder.Number("param_3"));
        foreach (Row achievement in tables["achievements"])
            for (int level = 0; level < LevelsOfAchievement; level++)
                if (achievement[$"level_{level + 1}"].Split(';') is [_, var more] && Numeral.TryRead(more, out float share))        // how often is filled in
                    yield return Of("achievements", achievement, $"lock_achievement_{achievement["name"].ToLowerInvariant()}_{level}", share);
        foreach (Row challenge in tables["challenges"])
            yield return Of("challenges", challenge, $"{challenge["key"]}_desc", challenge.Number("level"));
        foreach (Row level in tables["balance"].Where(row => row["name"] == "battery_level"))
            foreach (string text in (string[])["recharge_screen_text_full", "insufficient_charge_text"])
                yield return Of("balance", level, text, level.Number("value"));
        if (tables["fight_rewards"] is [var first, ..] && Numeral.TryRead(first["value"], out float gold))
            yield return Of("fight_rewards", first, "ui_lesson_0_1_3", gold);
        yield return ("tip_text_23", "max_level in content/tables/roster.csv", [.. tables["roster"].Select(robot => robot["max_level"])]);
    }

    /// <summary>The texts on the cards of robots that have a skill. Synergies are not on cards.</summary>
    static IEnumerable<string> CardsOf(Row skill) =>
        SkillFiles.IsSynergy(skill) ? [] : [skill["robots"] + "_ability_text"];

    static (string, string, HashSet<string>) Of(string table, Row row, string key, params float[] numbers) =>
        (key, $"content/tables/{table}.csv:{row.Line}", [.. numbers.SelectMany(Written).Select(number => Math.Round(Math.Abs(number), 2).ToString())]);

    /// <summary>The ways to write a number: 0.85 as "15% less", a gain of 4 as "five times", 180 seconds as "3 minutes", 2000 as "two thousand".</summary>
    static double[] Written(float number) => [number, number * Percent, (1 - number) * Percent, 1 + number, number / SecondsOfMinute, number / Thousand];

    /// <summary>A number, but not a placeholder such as "{0}".</summary>
    [GeneratedRegex(@"(?<!\{)\d+(?:[.,]\d+)?")]
    private static partial Regex Number();

    [GeneratedRegex(@"(?<=\d)[.,\s](?=\d{3}(?!\d))")]
    private static partial Regex Thousands();
}
