namespace Clankdown.Tools;

/// <summary>The lists of tasks in each works.</summary>
static class QuestFiles
{
    const string Guide = "Cassy";

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        IReadOnlyList<Row> tiers = tables["tiers"];
        yield return new("data/quest_system/quest_system.txt", ["#Sections", tiers.Count.ToString(), "#EOF"]) { Source = MadeFile.Tables("tiers") };
        for (int section = 0; section < tiers.Count; section++)
        {
            IGrouping<string, Row>[] sets = [.. tables["quests"].Where(quest => quest["section"] == $"{section}").GroupBy(quest => quest["set"])];
            string foreman = tiers[section]["portrait"];
            yield return new($"data/quest_system/quest_system_section_{section}.txt",
            [
                MadeFile.Note("quests"), "#Global_Starts", $"{sets.Length}", $"{section}", "#Global_Ends",
                .. sets.SelectMany(set => Set(set, set == sets[^1] ? foreman : Guide)), "#EOF",
            ])
            { Source = MadeFile.Tables("quests", "tiers") };
        }
    }

    /// <param name="speaker">Who introduces and closes the list.</param>
    static IEnumerable<string> Set(IGrouping<string, Row> set, string speaker) =>
    [
        "#Quest_Set_Starts", $"{set.Key}|{set.Count()}|n|{speaker}",
        .. set.SelectMany(q => (string[])["#Quest", $"{q["quest"]}|1|{Objective(q)}|{Reward(q)}|{Skip(q)}|n"]),
        "#Quest_Set_Ends",
    ];

    /// <summary>Its format is explained in MenuTask.cs and RingTask.cs.</summary>
    static string Objective(Row quest)
    {
        string deed = quest["deed"], what = quest["what"], robot = quest["robot"], number = quest["number"], wins = quest["wins"];
        if (IsInMenu(quest))
            return robot == "" ? $"{deed};{what};{number}" : $"{deed}{what.Replace("SP_", ":")};{robot};{number}";

        string blows = what == "" ? ";Any" : Numeral.TryRead(what, out _) ? $":{what};Any" : $";{what}";
        string count = number switch
        {
            "" => ">=;0",
            "0" => "=;0",
            _ => $">=;{number}",
        };
        (string won, string result) = wins == "" ? ("=;0", "Any") : ($">=;{wins}", "Win");
        return $"{deed}{blows};{count};{won};{robot};{quest["rival"]};{result}";
    }

    public static bool IsInMenu(Row quest) => Enum.TryParse(quest["deed"], out QuestTarget.ToDo deed) && deed >= QuestTarget.ToDo.Equip;

    static string Reward(Row quest)
    {
        (string kind, string amount, string card) = (quest["reward"], quest["amount"], quest["card"]);
        return $$$"""{"REWARD":{"rwd":"{{{kind}}}","qty":"{{{amount}}}","card":"{{{card}}}","type":"","status":"","stats":"","spt":""}}""";
    }

    static string Skip(Row quest) => $$"""{"{{quest["currency"]}}":{{quest["skip"]}}}""";
}
