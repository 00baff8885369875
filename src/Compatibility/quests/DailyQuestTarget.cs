namespace Clankdown.Compatibility;

/// <summary>The objectives of tasks for an hour are counted like all others. This type only keeps their own name available.</summary>
public static class DailyQuestTarget
{
    public static ref Action<int, float, float, float>? OnDailyQuestTargetProgressEvent => ref QuestTarget.OnQuestTargetProgressEvent;
    public static ref Action<int, float, float>? OnDailyQuestTargetCompletedEvent => ref QuestTarget.OnQuestTargetCompletedEvent;

    public static void FireOnDailyQuestTargetProgress(int section, float set, float quest, float progress) =>
        QuestTarget.FireOnQuestTargetProgress(section, set, quest, progress);
    public static void FireOnDailyQuestTargetCompleted(int section, float set, float quest) => QuestTarget.FireOnQuestTargetCompleted(section, set, quest);

    public static QuestTarget? GetDailyQuestTarget(int section, float set, float quest) => QuestTarget.GetQuestTarget(section, set, quest);

    /// <summary>Met without a word.</summary>
    public static void DisableDailyQuestTarget(Quest quest) => GetDailyQuestTarget(quest.sectionId, quest.Set, quest.Id)?.SkipQuestTarget(quest);
}
