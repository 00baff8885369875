namespace Clankdown.Rules;

public partial class Quest
{
    /// <summary>The state of a quest.</summary>
    public enum QuestState
    {
        None = -1,
        QuestNotStated,
        QuestActive,
        QuestWaitingForClaim,
        QuestSkipped,
        QuestCompleted,
        QuestInActive,
        QuestEnded,
    }
}
