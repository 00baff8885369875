/*
 * Gives access to the quest events, whose handlers are fields of one Events object in the app's
 * state. The properties return references, so += and -= on them change the fields themselves. A
 * field is null while nobody listens, so raising an event needs a null check.
 */
namespace Clankdown.Rules;

/// <content>Events about quests, for the menu and the toasts.</content>
public sealed partial class QuestSystem
{
    public static ref Action<QuestSection, QuestSet>? OnQuestSystemSectionActivatedEvent => ref App.State<Events>().SectionActivated;
    public static ref Action<QuestSection>? OnQuestSystemSectionCompletedEvent => ref App.State<Events>().SectionCompleted;
    public static ref Action<QuestSection, QuestSet>? OnQuestSystemSetActivatedEvent => ref App.State<Events>().SetActivated;
    public static ref Action<QuestSection, QuestSet>? OnQuestSystemSetCompletedEvent => ref App.State<Events>().SetCompleted;
    public static ref Action<QuestSection, QuestSet, Quest>? OnQuestSystemQuestProgressEvent => ref App.State<Events>().Progress;
    public static ref Action<QuestSection, QuestSet, Quest>? OnQuestSystemQuestCompletedEvent => ref App.State<Events>().Completed;
    public static ref Action<QuestSection, QuestSet, Quest>? OnQuestSystemQuestReadyForClaimEvent => ref App.State<Events>().ReadyForClaim;

    /// <summary>Raised when a reward was paid that nobody had collected.</summary>
    public static ref Action<Quest>? PaidLate => ref App.State<Events>().PaidLate;

    /// <summary>
    /// Built anew on each read from the handlers subscribed at that moment. The three have the same
    /// type, so the compiler would not notice if their order were mixed up.
    /// </summary>
    protected override Hearers Listeners =>
        new(OnQuestSystemQuestProgressEvent, OnQuestSystemQuestCompletedEvent, OnQuestSystemQuestReadyForClaimEvent);

    sealed class Events
    {
        public Action<QuestSection, QuestSet>? SectionActivated, SetActivated, SetCompleted;
        public Action<QuestSection>? SectionCompleted;
        public Action<Quest>? PaidLate;
        public Action<QuestSection, QuestSet, Quest>? Progress, Completed, ReadyForClaim;
    }
}
