namespace Clankdown.Game;

/// <summary>Tasks in sections and sets. Hears what their objectives report and keeps the progress; each report is handled to its end before the next one.</summary>
/// <param name="tag">Tells its tasks from those of other books.</param>
public abstract class QuestBook(int tag) : Component
{
    protected readonly List<QuestSection> sectionList = [];

    public QuestSection? GetQuestSection(int section) => sectionList.Find(known => known.sectionId == section);

    public QuestSet? GetQuestSet(int section, float set) => GetQuestSection(section)?.GetQuestSet(section, set);

    public Quest? GetQuest(int section, float set, float quest) => GetQuestSection(section)?.GetQuest(set, quest);

    /// <summary>Who wants to know that a task goes on, is completed, or waits to be collected.</summary>
    protected abstract (Action<QuestSection, QuestSet, Quest>? Progress, Action<QuestSection, QuestSet, Quest>? Completed, Action<QuestSection, QuestSet, Quest>? Due) Listeners { get; }

    protected abstract void OnSetStateChanged(QuestSet set);

    protected abstract void OnSectionCompleted(QuestSection section);

    /// <summary>A task waits to be collected.</summary>
    protected virtual void OnDue(Quest quest) { }

    protected void StartHearing()
    {
        QuestTarget.OnQuestTargetProgressEvent += HearProgress;
        QuestTarget.OnQuestTargetCompletedEvent += HearTarget;
        Quest.OnQuestStateChangedEvent += HearQuest;
        QuestSet.OnQuestSetStateChangedEvent += HearSet;
        QuestSection.OnQuestSectionCompletedEvent += HearSection;
    }

    protected void StopHearing()
    {
        QuestTarget.OnQuestTargetProgressEvent -= HearProgress;
        QuestTarget.OnQuestTargetCompletedEvent -= HearTarget;
        Quest.OnQuestStateChangedEvent -= HearQuest;
        QuestSet.OnQuestSetStateChangedEvent -= HearSet;
        QuestSection.OnQuestSectionCompletedEvent -= HearSection;
    }

    void HearProgress(int section, float set, float quest, float progress)
    {
        if (TargetOf(section, set, quest) is not { } target || GetQuest(section, set, quest) is not { } reported)
            return;
        (reported.ProgressFormat, reported.ProgressData) = (target.ProgressFormat, target.ProgressStr);
        reported.Progress = target.Progress;
        Tell(Listeners.Progress, reported);
    }

    void HearTarget(int section, float set, float quest)
    {
        if (TargetOf(section, set, quest) == null || GetQuest(section, set, quest) is not { IsValid: true, IsCompleted: false } reported)
            return;
        reported.State = Quest.QuestState.QuestWaitingForClaim;
        OnDue(reported);
    }

    void HearQuest(Quest quest)
    {
        if (quest.tag != tag)
            return;
        if (quest.IsCompleted)
            Tell(Listeners.Completed, quest);
        else if (quest.IsWaitingForClaim)
            Tell(Listeners.Due, quest);
        GetQuestSet(quest.sectionId, quest.setId)?.UpdatePorgress();
    }

    void HearSet(QuestSet set)
    {
        if (set.tag == tag)
            OnSetStateChanged(set);
    }

    void HearSection(QuestSection section)
    {
        if (section.tag == tag)
            OnSectionCompleted(section);
    }

    QuestTarget? TargetOf(int section, float set, float quest) => QuestTarget.GetQuestTarget(section, set, quest) is { } target && target.Tag == tag ? target : null;

    void Tell(Action<QuestSection, QuestSet, Quest>? listeners, Quest quest)
    {
        if (GetQuestSection(quest.sectionId) is { } section && GetQuestSet(quest.sectionId, quest.setId) is { } set)
            listeners?.Invoke(section, set, quest);
    }
}
