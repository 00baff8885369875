/*
 * Keeps the subscribers of the daily tasks' events in one Events object of the app's state. Each
 * event property returns a reference to its field, so += on the property changes the stored
 * delegate itself, and the methods of the class that raise the event read the same field.
 */
namespace Clankdown.Compatibility;

/// <content>The events of the tasks, for the screens that show them.</content>
public sealed partial class DailyQuestSystem
{
    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemSectionActivatedEvent => ref App.State<Events>().SectionActivated;
    public static ref Action<QuestSection>? OnDailyQuestSystemSectionCompletedEvent => ref App.State<Events>().SectionCompleted;
    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemTimeExpiredEvent => ref App.State<Events>().TimeExpired;
    /// <summary>
    /// AcceptSection raises this when another set opens in the section that was active already; for
    /// a newly active section it raises SectionActivated instead.
    /// </summary>
    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemSetActivatedEvent => ref App.State<Events>().SetActivated;
    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemSetCompletedEvent => ref App.State<Events>().SetCompleted;
    public static ref Action<QuestSection, QuestSet, Quest>? OnDailyQuestSystemQuestProgressEvent => ref App.State<Events>().Progress;
    public static ref Action<QuestSection, QuestSet, Quest>? OnDailyQuestSystemQuestCompletedEvent => ref App.State<Events>().Completed;
    public static ref Action<QuestSection, QuestSet, Quest>? OnDailyQuestSystemQuestReadyForClaimEvent => ref App.State<Events>().ReadyForClaim;

    /// <summary>
    /// Built anew at each read from the delegates subscribed at that moment. Delegates are
    /// immutable, so later subscribers show up only in a later read.
    /// </summary>
    protected override Hearers Listeners =>
        new(OnDailyQuestSystemQuestProgressEvent, OnDailyQuestSystemQuestCompletedEvent, OnDailyQuestSystemQuestReadyForClaimEvent);

    sealed class Events
    {
        public Action<QuestSection, QuestSet>? SectionActivated, TimeExpired, SetActivated, SetCompleted;
        public Action<QuestSection>? SectionCompleted;
        public Action<QuestSection, QuestSet, Quest>? Progress, Completed, ReadyForClaim;
    }
}
