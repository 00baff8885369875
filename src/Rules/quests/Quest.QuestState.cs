namespace Clankdown.Rules;

public partial class Quest
{
    /// <summary>How far a quest has come.</summary>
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
