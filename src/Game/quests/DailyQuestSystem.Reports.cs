namespace Clankdown.Game;

/// <content>What objectives, tasks and sets report, and what is told of it.</content>
public sealed partial class DailyQuestSystem
{
    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemSectionActivatedEvent => ref App.State<Events>().SectionActivated;
    public static ref Action<QuestSection>? OnDailyQuestSystemSectionCompletedEvent => ref App.State<Events>().SectionCompleted;
    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemTimeExpiredEvent => ref App.State<Events>().TimeExpired;
    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemSetActivatedEvent => ref App.State<Events>().SetActivated;
    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemSetCompletedEvent => ref App.State<Events>().SetCompleted;
    public static ref Action<QuestSection, QuestSet, Quest>? OnDailyQuestSystemQuestProgressEvent => ref App.State<Events>().Progress;
    public static ref Action<QuestSection, QuestSet, Quest>? OnDailyQuestSystemQuestCompletedEvent => ref App.State<Events>().Completed;
    public static ref Action<QuestSection, QuestSet, Quest>? OnDailyQuestSystemQuestReadyForClaimEvent => ref App.State<Events>().ReadyForClaim;

    void StartHearing()
    {
        QuestTarget.OnQuestTargetProgressEvent += OnTargetProgress;
        QuestTarget.OnQuestTargetCompletedEvent += OnTargetCompleted;
        Quest.OnQuestStateChangedEvent += OnQuestStateChanged;
        QuestSet.OnQuestSetStateChangedEvent += OnSetStateChanged;
        QuestSection.OnQuestSectionCompletedEvent += OnSectionCompleted;
    }

    void StopHearing()
    {
        QuestTarget.OnQuestTargetProgressEvent -= OnTargetProgress;
        QuestTarget.OnQuestTargetCompletedEvent -= OnTargetCompleted;
        Quest.OnQuestStateChangedEvent -= OnQuestStateChanged;
        QuestSet.OnQuestSetStateChangedEvent -= OnSetStateChanged;
        QuestSection.OnQuestSectionCompletedEvent -= OnSectionCompleted;
    }

    void OnTargetProgress(int section, float set, float quest, float progress)
    {
        if (QuestTarget.GetQuestTarget(section, set, quest) is not { Tag: OwnTag } target || GetQuest(section, set, quest) is not { } reported)
            return;
        (reported.ProgressFormat, reported.ProgressData) = (target.ProgressFormat, target.ProgressStr);
        reported.Progress = target.Progress;
        Tell(OnDailyQuestSystemQuestProgressEvent, reported);
    }

    void OnTargetCompleted(int section, float set, float quest)
    {
        if (GetQuest(section, set, quest) is { IsValid: true, IsCompleted: false } reported)
            reported.State = Quest.QuestState.QuestWaitingForClaim;
    }

    void OnQuestStateChanged(Quest quest)
    {
        if (quest.tag != OwnTag)
            return;
        if (quest.IsCompleted)
            Tell(OnDailyQuestSystemQuestCompletedEvent, quest);
        else if (quest.IsWaitingForClaim)
            Tell(OnDailyQuestSystemQuestReadyForClaimEvent, quest);
        GetQuestSet(quest.sectionId, quest.setId)?.UpdatePorgress();
    }

    /// <summary>The next set comes when the hour is over.</summary>
    void OnSetStateChanged(QuestSet set)
    {
        if (set.tag != OwnTag)
            return;
        if (set.IsCompleted && GetQuestSection(set.sectionId) is { } section)
            OnDailyQuestSystemSetCompletedEvent?.Invoke(section, set);
        GetQuestSection(set.sectionId)?.UpdatePorgress();
    }

    void OnSectionCompleted(QuestSection section)
    {
        if (section.tag != OwnTag)
            return;
        OnDailyQuestSystemSectionCompletedEvent?.Invoke(section);
        EvaluateEndedQuest(section.sectionId);
    }

    void Tell(Action<QuestSection, QuestSet, Quest>? listeners, Quest quest)
    {
        if (GetQuestSection(quest.sectionId) is { } section && GetQuestSet(quest.sectionId, quest.setId) is { } set)
            listeners?.Invoke(section, set, quest);
    }

    sealed class Events
    {
        public Action<QuestSection, QuestSet>? SectionActivated, TimeExpired, SetActivated, SetCompleted;
        public Action<QuestSection>? SectionCompleted;
        public Action<QuestSection, QuestSet, Quest>? Progress, Completed, ReadyForClaim;
    }
}
