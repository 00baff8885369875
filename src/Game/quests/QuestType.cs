namespace Clankdown.Game;

/// <summary>Tells a task of the list from the day's exhibition.</summary>
public sealed partial class QuestType : Component
{
    public eQuestType m_eQuestType;

    public eQuestType ItemQuestType { get => m_eQuestType; set => m_eQuestType = value; }
}
