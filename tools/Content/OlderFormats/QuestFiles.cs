/*
 * Writes one file with the number of tiers, then one for each tier with its quests, grouped by
 * set. A section's number is the position of its row in the tiers table, counted from 0.
 */
namespace Clankdown.Tools;

/// <summary>The lists of tasks in each works.</summary>
static class QuestFiles
{
    const string Guide = "Cassy";

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        IReadOnlyList<Row> tiers = tables["tiers"];
        yield return new("quest_system/quest_system.txt", ["#Sections", tiers.Count.ToString(), "#EOF"]);
        for (int section = 0; section < tiers.Count; section++)
        {
            // Sets keep the order in which they first appear in the table, which decides which one
            // is last. The last has the tier's portrait as speaker, so a lone set never gets the
            // guide.
            IGrouping<string, Row>[] sets = [.. tables["quests"].Where(quest => quest["section"] == $"{section}").GroupBy(quest => quest["set"])];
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
        SavedTerms texts = SavedTerms.Of(quest);
        return ["#Quest", $"{quest["quest"]}|1|{texts.Objective}|{texts.Reward}|{texts.Skip}|n"];
    }
}
