namespace Clankdown.Rules;

/// <summary>
/// Tasks in sections and sets. It receives their changes and passes them on to the display; each change is handled completely before the next one.
/// </summary>
/// <param name="tag">Distinguishes its tasks from those of other books.</param>
public abstract class QuestBook(int tag) : Component
{
    protected internal readonly List<QuestSection> sectionList = [];
    readonly Hearing _hearing = new();

    public QuestSection? GetQuestSection(int section) => sectionList.Find(known => known.Section == section);

    public QuestSet? GetQuestSet(int section, float set) => GetQuestSection(section)?.GetQuestSet(section, set);

    protected abstract Hearers Listeners { get; }

    protected abstract void OnSetStateChanged(QuestSet set);

    protected abstract void OnSectionCompleted(QuestSection section);

    /// <summary>Raised when a reward can be collected.</summary>
    protected virtual void OnDue(Quest quest) { }

    protected void StartHearing()
    {
        _hearing.Add(() => ref Quest.Advanced, HearProgress);
        _hearing.Add(() => ref Quest.Due, HearDue);
        _hearing.Add(() => ref Quest.Skipping, HearSkipping);
        _hearing.Add(() => ref Quest.Ending, HearEnding);
        _hearing.Add(() => ref Quest.OnQuestStateChangedEvent, HearQuest);
        _hearing.Add(() => ref QuestSet.OnQuestSetStateChangedEvent, HearSet);
        _hearing.Add(() => ref QuestSection.OnQuestSectionCompletedEvent, HearSection);
    }

    protected void StopHearing() => _hearing.End();

    void HearProgress(Quest quest)
    {
        if (quest.tag == tag)
            Tell(Listeners.Progress, quest);
    }

    void HearDue(Quest quest)
    {
        if (quest.tag == tag)
            OnDue(quest);
    }

    void HearSkipping(Quest quest)
    {
        if (quest.tag == tag)
            QuestTarget.Of(quest)?.SkipQuestTarget(quest);
    }

    void HearEnding(Quest quest)
    {
        if (quest.tag == tag)
            QuestTarget.Of(quest)?.EndQuestTarget(quest);
    }

    void HearQuest(Quest quest)
    {
        if (quest.tag != tag)
            return;

        if (quest.IsCompleted)
            Tell(Listeners.Completed, quest);
        else if (quest.IsWaitingForClaim)
            Tell(Listeners.Due, quest);
        GetQuestSet(quest.sectionId, quest.Set)?.UpdatePorgress();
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

    void Tell(Action<QuestSection, QuestSet, Quest>? listeners, Quest quest)
    {
        if (GetQuestSection(quest.sectionId) is { } section && GetQuestSet(quest.sectionId, quest.Set) is { } set)
            listeners?.Invoke(section, set, quest);
    }

    /// <summary>Events for progress, for completed tasks, and for rewards that can be collected.</summary>
    protected readonly record struct Hearers(Action<QuestSection, QuestSet, Quest>? Progress,
        Action<QuestSection, QuestSet, Quest>? Completed, Action<QuestSection, QuestSet, Quest>? Due);
}
