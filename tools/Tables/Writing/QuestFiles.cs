namespace Clankdown.Tools;

/// <summary>The lists of things to do in each tier.</summary>
static class QuestFiles
{
    const string Guide = "GUIDE", GuidePortrait = "Cassy";

    /// <summary>The characters who may say a list's first and last words.</summary>
    public static readonly string[] Speakers = [Guide, "FOREMAN"];

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        IReadOnlyList<Row> tiers = tables["tiers"];
        yield return new("data/quest_system/quest_system.txt", ["#Sections", tiers.Count.ToString(), "#EOF"]) { Source = MadeFile.Tables("tiers") };
        for (int section = 0; section < tiers.Count; section++)
        {
            string id = section.ToString(), foreman = tiers[section]["portrait"];
            Row[] sets = [.. tables["quest_sets"].Where(r => r["section"] == id)];
            yield return new($"data/quest_system/quest_system_section_{id}.txt",
            [
                MadeFile.Note("quest_sets", "quests"), "#Global_Starts", sets.Length.ToString(), id, "#Global_Ends",
                .. sets.SelectMany(set => Set(set, tables["quests"].Where(q => q["section"] == id && q["set"] == set["set"]), foreman)), "#EOF",
            ])
            { Source = MadeFile.Tables("quest_sets", "quests", "tiers") };
        }
    }

    static IEnumerable<string> Set(Row set, IEnumerable<Row> quests, string foreman) =>
    [
        "#Quest_Set_Starts", string.Join('|', set["set"], set["quests"], "n", set["speaker"] == Guide ? GuidePortrait : foreman),
        .. quests.SelectMany(q => (string[])["#Quest", string.Join('|', q["quest"], q["category"], q["objective"], Reward(q), Skip(q), "n")]),
        "#Quest_Set_Ends",
    ];

    static string Reward(Row quest)
    {
        (string kind, string amount, string card) = (quest["reward"], quest["amount"], quest["card"]);
        return $$$"""{"REWARD":{"rwd":"{{{kind}}}","qty":"{{{amount}}}","card":"{{{card}}}","type":"","status":"","stats":"","spt":""}}""";
    }

    static string Skip(Row quest) => $$"""{"{{quest["currency"]}}":{{quest["skip"]}}}""";
}
