/*
 * Turns the rows of the quests table into sections that hold sets of quests. Rows that fail to
 * read are dropped, the rest are grouped by section and then by set, and a section is built only
 * when the caller's loop reaches it.
 */
namespace Clankdown.Rules;

/// <summary>Reads the tasks of all works from quests.csv.</summary>
static class QuestReader
{
    public static IEnumerable<QuestSection> Read()
    {
        IEnumerable<Quest> quests = Table.Rows("quests").Select(Read).OfType<Quest>();
        // GroupBy keeps the order of first appearance, so the order of the rows decides the order
        // of sections, sets and quests.
        foreach (IGrouping<int, Quest> works in quests.GroupBy(quest => quest.sectionId))
        {
            QuestSection section = new(works.Key);
            foreach (IGrouping<float, Quest> list in works.GroupBy(quest => quest.Set))
                section.questSetList.Add(new(works.Key, list.Key) { QuestList = [.. list] });
            yield return section;
        }
    }

    /// <summary>Null if the row has a mistake.</summary>
    static Quest? Read(Row row) =>
        row.Int("section", out int works) & row.Float("set", out float set) & row.Float("quest", out float id) && QuestTerms.Read(row) is { } terms
            ? new(works, set, id, terms) : null;
}
