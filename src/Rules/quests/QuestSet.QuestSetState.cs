namespace Clankdown.Rules;

public partial class QuestSet
{
    /// <summary>The state of a set of quests.</summary>
    public enum QuestSetState
    {
        None = -1,
        SetNotStarted,
        SetActive,
        SetWaitingForClaim,
        SetSkipped,
        SetCompleted,
        SetInActive,
        SetEnded,
    }
}
