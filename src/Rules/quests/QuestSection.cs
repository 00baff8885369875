namespace Clankdown.Rules;

/// <summary>All tasks of a works, in lists that follow each other.</summary>
/// <param name="section">The works, from 0.</param>
public sealed class QuestSection(int section)
{
    public int Section => section;
    public List<QuestSet> questSetList { get; } = [];

    public int NoOfQuestSets => questSetList.Count;
    public int NoOfQuestSetsCompleted => questSetList.Count(set => set.IsCompleted);
    public float Progress => (float)NoOfQuestSetsCompleted / NoOfQuestSets;
    public bool IsCompleted => NextSet == null;

    /// <summary>Its last list is given by its foreman.</summary>
    public bool IsForemans(QuestSet set) => set == questSetList[^1];

    /// <summary>The first that is not done yet.</summary>
    internal QuestSet? NextSet => questSetList.Find(set => !set.IsCompleted);
}

/// <summary>A list of tasks that are open at the same time.</summary>
/// <param name="section">The works, from 0.</param>
public sealed class QuestSet(int section, int id)
{
    public int Section => section;
    public int Id => id;
    public List<Quest> QuestList { get; init; } = [];

    public int NoOfQuestsWaitingForClaim => QuestList.Count(quest => quest.IsWaitingForClaim);
    public bool IsCompleted => QuestList.TrueForAll(quest => quest.IsCompleted);
}
