namespace Clankdown.Rules;

/// <summary>A list of tasks that are open at the same time.</summary>
/// <param name="section">The works, from 0.</param>
public sealed class QuestSet(int section, float id)
{
    public int Section => section;
    public float Id => id;
    public List<Quest> QuestList { get; init; } = [];

    public int NoOfQuestsWaitingForClaim => QuestList.Count(quest => quest.IsWaitingForClaim);
    public bool IsCompleted => QuestList.TrueForAll(quest => quest.IsCompleted);
}
