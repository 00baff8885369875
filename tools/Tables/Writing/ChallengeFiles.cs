namespace Clankdown.Tools;

/// <summary>The shelves of challenges, the challenges on them, and a file of fights for each.</summary>
static class ChallengeFiles
{
    const string OpensAt = "Tier2,Ladder_2";
    const string Nobody = "none,none,0,Normal,0,0,0,0,0,NONE,NONE,None,None";
    const string NoModifier = nameof(eGameModifiers.NONE);
    const int Tasks = 3;

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        yield return new("data/challenges/Categories.txt",
        [
            MadeFile.Note("challenge_categories"), OpensAt, "#", "# key,unlocked by,value,unlock text,name,description,groups,big prizes,visible for",
            .. tables["challenge_categories"].Select(Category),
        ]);
        yield return new("data/challenges/challenges.txt", [MadeFile.Note("challenges"), .. tables["challenges"].Select(Challenge)]);
        Dictionary<string, Row> roster = tables["roster"].ToDictionary(robot => robot["id"]);
        foreach (IGrouping<string, Row> challenge in tables["challenge_fights"].GroupBy(r => r["challenge"]))
            yield return new($"data/challenges/{challenge.Key}.txt", [MadeFile.Note("challenge_fights"), .. challenge.Select(fight => Fight(fight, roster))])
            { Source = MadeFile.Tables("challenge_fights", "roster") };
    }

    static string Category(Row row) =>
        string.Join(',', row["key"], row["unlock"], row["value"], row["key"] + "_unlock",
            row["key"] + "_name", row["key"] + "_desc", row["groups"], row["mega"], row["visible"]);

    static string Challenge(Row row) => string.Join(',',
    [
        row["key"], row["category"], row["group"], "none", row["key"] + "_name", "",
        row["condition"], row["robot"], row["rank"], row["card_type"], row["level"], row["condition"] + "_text", row["key"] + "_desc",
        row["start"], row["end"], row["visible_from"], .. row["xp_rows"].Split(' '),
    ]);

    static string Fight(Row row, Dictionary<string, Row> roster) => string.Join(',',
    [
        $"{row["challenge"]}_{row["fight"]}", row["modifier"], RuleText(row) ?? "", row["param"],
        .. Enumerable.Range(1, Tasks).SelectMany(slot => Reward(row, slot)),
        row["max_xp"], row["coins"],
        .. Rivals(row, roster).Concat(Enumerable.Repeat(Nobody, Globals.MAX_PLAYERS_IN_EACH_TEAM)).Take(Globals.MAX_PLAYERS_IN_EACH_TEAM),
        row["arena"], row["battery"],
    ]);

    /// <summary>Each rival has armour and power of its own.</summary>
    static IEnumerable<string> Rivals(Row fight, Dictionary<string, Row> roster)
    {
        string[] robots = fight["robots"].Split(':'), armour = fight["armour"].Split(':'), power = fight["power"].Split(':');
        return robots.Select((robot, i) => CareerFiles.Rival(fight, roster[robot], armour[i], power[i]));
    }

    static string[] Reward(Row row, int slot) =>
        [row[$"condition_{slot}"], TaskText(row, slot), row[$"condition_value_{slot}"], row[$"reward_{slot}"], row[$"reward_value_{slot}"]];

    /// <summary>The texts that a fight is told with: its special rule and its tasks.</summary>
    public static IEnumerable<string> TextsOf(Row fight) =>
        Enumerable.Range(1, Tasks).Select(slot => TaskText(fight, slot)).Concat(RuleText(fight) is { } rule ? [rule] : []);

    static string? RuleText(Row fight) => fight["modifier"] == NoModifier ? null : fight["modifier"] + "_text";

    /// <summary>Tasks about a special have a text for each: "SP1-2" asks for that of SP1.</summary>
    static string TaskText(Row fight, int slot)
    {
        string task = fight[$"condition_{slot}"], figures = fight[$"condition_value_{slot}"];
        return figures.StartsWith("SP", StringComparison.Ordinal) ? $"{task}_{figures.Split('-')[0]}_text" : task + "_text";
    }
}
