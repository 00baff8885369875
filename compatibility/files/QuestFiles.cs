/*
 * Writes an index with the number of tiers, then a file of quests for each tier, numbered from 0
 * in the order of the tiers table. Make groups a tier's quests into sets, Set puts markers around
 * each, and Quest writes the objective, reward and price of one, separated by "|".
 */
namespace Clankdown.Compatibility.Files;

/// <summary>The lists of tasks in each works.</summary>
static class QuestFiles
{
    const string Guide = "Cassy";

    public static IEnumerable<MadeFile> Make()
    {
        IReadOnlyList<Row> tiers = Table.Rows("tiers");
        yield return new("quest_system/quest_system.txt", ["#Sections", tiers.Count.ToString(), "#EOF"]);
        for (int section = 0; section < tiers.Count; section++)
        {
            // GroupBy keeps the order in which sets first appear in the table, so the set that
            // appears last is the one the foreman speaks for. A tier without quests gives an empty
            // array, and the lambda with sets[^1] then never runs.
            IGrouping<string, Row>[] sets = [.. Table.Rows("quests").Where(quest => quest["tier"] == tiers[section]["tier"]).GroupBy(quest => quest["set"])];
            string foreman = tiers[section]["portrait"];
            yield return new($"quest_system/quest_system_section_{section}.txt",
            [
                MadeFile.Note("quests"), "#Global_Starts", $"{sets.Length}", $"{section}", "#Global_Ends",
                .. sets.SelectMany(set => Set(set, set == sets[^1] ? foreman : Guide)), "#EOF",
            ]);
        }
    }

    /// <param name="speaker">Who introduces and closes the list.</param>
    static IEnumerable<string> Set(IGrouping<string, Row> set, string speaker) =>
    [
        "#Quest_Set_Starts", $"{set.Key}|{set.Count()}|n|{speaker}",
        .. set.SelectMany(Quest),
        "#Quest_Set_Ends",
    ];

    static string[] Quest(Row quest)
    {
        Gift.Read(quest, out Gift gift);
        // With three dollar signs only triple braces insert a value, so the double brace that
        // closes the JSON stays text.
        string reward = $$$"""{"REWARD":{"rwd":"{{{gift.Kind}}}","qty":"{{{gift.Amount}}}","card":"{{{(gift.Thing is eRewardTypes ? "" : gift.Thing)}}}","type":"","status":"","stats":"","spt":""}}""";
        string price = $$"""{"{{quest["currency"]}}":{{quest["skip"]}}}""";
        return ["#Quest", $"{quest["quest"]}|1|{Objective(quest)}|{reward}|{price}|n"];
    }

    /// <summary>In fights: "Hit;LP;>=;25;=;0;;;Any". In the menu: "Buy;silver;1".</summary>
    static string Objective(Row quest)
    {
        string deed = quest["deed"], what = quest["what"], robot = quest["robot"], number = quest["number"], wins = quest["wins"];
        // A deed of the menu has a shorter form. With a robot, "SP_" turns into a colon: deed D,
        // what "SP_1", robot R and number 2 give "D:1;R;2".
        if (Strings.FindMember<QuestTarget.ToDo>(deed) is { } toDo && QuestTarget.IsOfMenu(toDo))
            return robot == "" ? $"{deed};{what};{number}" : $"{deed}{what.Replace("SP_", ":")};{robot};{number}";

        // A numeric what is attached to the deed, so "Hit" with 3 starts "Hit:3;Any", while a name
        // takes the second field.
        string blows = what == "" ? ";Any" : Numeral.TryRead(what, out _) ? $":{what};Any" : $";{what}";
        // The number 0 demands exactly none; others are a minimum.
        string count = number == "0" ? "=;0" : $">=;{number}";
        (string won, string result) = wins == "" ? ("=;0", "Any") : ($">=;{wins}", "Win");
        return $"{deed}{blows};{count};{won};{robot};{quest["rival"]};{result}";
    }
}
