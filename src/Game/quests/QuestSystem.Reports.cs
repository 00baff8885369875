/*
 * Carries progress upwards through the quest system and tells its listeners. A met objective makes
 * its quest wait for a claim, a changed quest updates its set, and a changed set updates its
 * section and may open the next set. Reports whose tag is not OwnTag are dropped.
 */
namespace Clankdown.Game;

/// <content>What objectives, tasks, sets and tiers report. Each report is handled to its end before the next one.</content>
public sealed partial class QuestSystem
{
    /// <summary>
    /// Each call needs one StopHearing before the next; a second subscription would handle every
    /// report twice.
    /// </summary>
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
        // The quest gets format, data and progress before Tell, so listeners read the new values.
        if (QuestTarget.GetQuestTarget(section, set, quest) is not { Tag: OwnTag } target || GetQuest(section, set, quest) is not { } reported)
            return;
        (reported.ProgressFormat, reported.ProgressData) = (target.ProgressFormat, target.ProgressStr);
        reported.Progress = target.Progress;
        Tell(OnQuestSystemQuestProgressEvent, reported);
    }

    void OnTargetCompleted(int section, float set, float quest)
    {
        // Only a valid quest that is not completed can start waiting, so a late report cannot
        // reopen a completed one.
        if (QuestTarget.GetQuestTarget(section, set, quest) is not { Tag: OwnTag } || GetQuest(section, set, quest) is not { IsValid: true, IsCompleted: false } reported)
            return;
        reported.State = Quest.QuestState.QuestWaitingForClaim;
        recentClaimList.Add(reported);
    }

    void OnQuestStateChanged(Quest quest)
    {
        if (quest.tag != OwnTag)
            return;
        if (quest.IsCompleted)
            Tell(OnQuestSystemQuestCompletedEvent, quest);
        else if (quest.IsWaitingForClaim)
            Tell(OnQuestSystemQuestReadyForClaimEvent, quest);
        // Listeners were told first, so they run before the set's progress is updated.
        GetQuestSet(quest.sectionId, quest.setId)?.UpdatePorgress();
    }

    void OnSetStateChanged(QuestSet set)
    {
        if (set.tag != OwnTag)
            return;
        if (set.IsCompleted && OnGoingSection != null)
            OnQuestSystemSetCompletedEvent?.Invoke(OnGoingSection, set);
        GetQuestSection(set.sectionId)?.UpdatePorgress();
        // AcceptSet runs only for a completed set of the open section. The ongoing section and set
        // are read again afterwards, because accepting can change them; the completed event above
        // still went out with the earlier ones.
        if (set.IsCompleted && OnGoingSection is { } open && set.sectionId == open.sectionId && AcceptSet(open.sectionId))
            OnQuestSystemSetActivatedEvent?.Invoke(OnGoingSection!, OnGoingSet!);
    }

    void OnSectionCompleted(QuestSection section)
    {
        if (section.tag == OwnTag && section.IsCompleted)
            OnQuestSystemSectionCompletedEvent?.Invoke(section);
    }

    /// <summary>
    /// Nobody is told if the quest's section or set cannot be found.
    /// </summary>
    void Tell(Action<QuestSection, QuestSet, Quest>? listeners, Quest quest)
    {
        if (GetQuestSection(quest.sectionId) is { } section && GetQuestSet(quest.sectionId, quest.setId) is { } set)
            listeners?.Invoke(section, set, quest);
    }
}
