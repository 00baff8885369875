namespace Clankdown.Game;

public partial class QuestType
{
    /// <summary>What a row of the quest list stands for.</summary>
    public enum eQuestType
    {
        NORMAL_QUEST,
        DAILY_QUEST,
    }
}
