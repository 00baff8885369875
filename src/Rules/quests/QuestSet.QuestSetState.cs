namespace Clankdown.Rules;

public partial class QuestSet
{
    /// <summary>How far a set of quests has come.</summary>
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
