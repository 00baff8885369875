namespace Clankdown.Rules;

/// <summary>The tasks of all works. One list of them is open at a time; the next one opens when all its tasks are done.</summary>
public sealed class QuestSystem
{
    readonly List<QuestSection> _sections = [.. Read()];
    QuestSet? _open;

    public static QuestSystem Instance => App.State<QuestSystem>();

    /// <summary>Raised with all tasks whose rewards were paid because nobody had collected them.</summary>
    public static readonly Signal<List<Quest>> PaidLate = new();

    /// <summary>The open list; null until the player comes to a works with open tasks.</summary>
    public static QuestSet? OnGoingSet { get => Instance._open; internal set => Instance._open = value; }

    /// <summary>The works that it belongs to.</summary>
    public static QuestSection? OnGoingSection => OnGoingSet is { } open ? Instance.GetQuestSection(open.Section) : null;

    public QuestSection? GetQuestSection(int works) => _sections.Find(section => section.Section == works);

    /// <summary>Opens the next list of a works: from now on its tasks count, and no others. If all are done, nothing changes.</summary>
    public void OpenList(int works)
    {
        if (GetQuestSection(works)?.NextSet is not { } next)
            return;

        _open?.QuestList.ForEach(quest => quest.Close());
        _open = next;
        next.QuestList.ForEach(quest => quest.Open());
    }

    /// <summary>The player has moved to a works. Rewards earned in others are paid, as the player may never look there again.</summary>
    public void TurnTo(int works)
    {
        OpenList(works);
        List<Quest> paid = [];
        foreach (QuestSection other in _sections.Where(section => section != OnGoingSection))
            while (other.NextSet?.QuestList.Find(quest => quest.PayLate()) is { } quest)
                paid.Add(quest);
        if (paid.Count > 0)
            PaidLate.Send(paid);
    }

    /// <summary>A task has changed: if it was the last one on the open list, the next list opens.</summary>
    internal void GoOn()
    {
        if (_open is { IsCompleted: true })
            OpenList(_open.Section);
    }

    /// <summary>Reads the tasks of all works from quests.csv.</summary>
    static IEnumerable<QuestSection> Read()
    {
        IEnumerable<Quest> quests = Table.Rows("quests").Select(Read).OfType<Quest>();
        foreach (IGrouping<int, Quest> works in quests.GroupBy(quest => quest.sectionId))
        {
            QuestSection section = new(works.Key);
            foreach (IGrouping<int, Quest> list in works.GroupBy(quest => quest.Set))
                section.questSetList.Add(new(works.Key, list.Key) { QuestList = [.. list] });
            yield return section;
        }
    }

    /// <summary>Null if the row has a mistake.</summary>
    static Quest? Read(Row row) =>
        row.Enum("tier", out eTiers works) & row.Int("set", out int set) & row.Int("quest", out int id) && QuestTerms.Read(row) is { } terms
            ? new((int)works, set, id, terms) : null;
}
