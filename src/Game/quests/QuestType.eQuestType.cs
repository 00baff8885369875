namespace Clankdown.Game;

public partial class QuestType
{
    /// <summary>The kinds of rows in the quest list.</summary>
    public enum eQuestType
    {
        NORMAL_QUEST,
        DAILY_QUEST,
    }
}
