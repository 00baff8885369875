/*
 * Numbers the states of a section; saved records hold these numbers, -1 to 5, so reordering
 * changes their meaning.
 */
namespace Clankdown.Rules;

public partial class QuestSection
{
    /// <summary>The state of a tier's quests.</summary>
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
