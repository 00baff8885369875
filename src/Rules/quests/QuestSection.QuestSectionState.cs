namespace Clankdown.Rules;

public partial class QuestSection
{
    /// <summary>How far a tier's quests have come.</summary>
    public enum QuestSectionState
    {
        None = -1,
        SectionNotStarted,
        SectionActive,
        SectionWaitingForClaim,
        SectionCompleted,
        SectionInActive,
        SectionEmpty,
    }
}
