namespace Clankdown.Game;

/// <summary>Distinguishes a task of the list from the day's exhibition.</summary>
public sealed partial class QuestType : Component
{
    public eQuestType ItemQuestType { get; set; }
}
