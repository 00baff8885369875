using static Clankdown.Rules.Quest.QuestState;

namespace Clankdown.Compatibility;

/// <summary>
/// Counts for a task with <see cref="OlderTerms"/>, as long as it is open, and keeps the counts in it.
/// There is one for fights, <see cref="OlderFightObjective"/>, and one for the menu, <see cref="OlderMenuObjective"/>.
/// </summary>
public abstract class DailyQuestTarget
{
    private protected readonly Quest _quest;
    private protected readonly OlderTerms _terms;
    private protected readonly Hearing _hearing = new();

    private protected DailyQuestTarget(Quest quest, OlderTerms terms)
    {
        (_quest, _terms, ActionCountLimit) = (quest, terms, terms.Times);
        (ActionCount, FightCount) = (quest.Counts.ElementAtOrDefault(0), quest.Counts.ElementAtOrDefault(1));
    }

    public int ActionCountLimit { get; private protected set; }
    public int ActionCount { get; private protected set; }
    public int FightCount { get; private protected set; }

    public float Progress => _quest.IsWaitingForClaim ? 1 : Steps.Needed > 0 ? Math.Clamp((float)Steps.Done / Steps.Needed, 0, 1) : 0;

    /// <summary>Done and needed: "4/10"; null if that would say nothing.</summary>
    public string? ProgressFormat => !IsCountShown ? null
        : $"{Texts.Number(_quest.IsWaitingForClaim ? Steps.Needed : Math.Min(Steps.Done, Steps.Needed))}/{Texts.Number(Steps.Needed)}";

    private protected abstract bool IsCountShown { get; }
    private protected virtual (int Done, int Needed) Steps => (ActionCount, ActionCountLimit);
    private protected virtual int[] Counts => [ActionCount, FightCount];

    /// <summary>The one that counts for a task; null if that is one of the game's, or was never open.</summary>
    public static DailyQuestTarget? Of(Quest quest) => Attached.Get<DailyQuestTarget?>(quest, name: nameof(DailyQuestTarget));

    public static DailyQuestTarget? GetDailyQuestTarget(int section, float set, float quest) =>
        DailyQuestSystem.Instance.GetQuest(section, set, quest) is { } task ? Of(task) : null;

    /// <summary>Opens a task. For those of the game, the game counts.</summary>
    public static void Open(Quest quest)
    {
        if (quest.Terms is not OlderTerms terms)
        {
            quest.Open();
            return;
        }
        DisableDailyQuestTarget(quest);
        if (quest.IsCompleted || quest.IsWaitingForClaim)
            return;

        quest.State = QuestActive;
        DailyQuestTarget made = terms.ToDo >= OlderTerms.Deeds.Equip ? new OlderMenuObjective(quest, terms) : new OlderFightObjective(quest, terms);
        Attached.Set(quest, made, nameof(DailyQuestTarget));
        made._hearing.Add(Quest.Changed, made.Follow);
        made.Watch();
        made.CheckProgress();
    }

    /// <summary>Nothing counts for the task any more.</summary>
    public static void DisableDailyQuestTarget(Quest quest)
    {
        quest.Close();
        Of(quest)?._hearing.End();
    }

    private protected abstract void Watch();

    /// <summary>Saves the counts, and completes the objective if they are enough.</summary>
    private protected void CheckProgress()
    {
        if (Progress >= 1)
            SetCompleted();
        else
            Save();
    }

    private protected void SetCompleted()
    {
        Save();
        _quest.State = QuestWaitingForClaim;
    }

    private protected void Save()
    {
        _quest.Counts = Counts;
        _quest.SaveToPrefs();
    }

    void Follow(Quest changed)
    {
        if (changed == _quest && changed.State != QuestActive)
            _hearing.End();
    }

    public static ref Action<int, float, float, float>? OnDailyQuestTargetProgressEvent => ref QuestTarget.OnQuestTargetProgressEvent;
    public static ref Action<int, float, float>? OnDailyQuestTargetCompletedEvent => ref QuestTarget.OnQuestTargetCompletedEvent;

    public static void FireOnDailyQuestTargetProgress(int section, float set, float quest, float progress) =>
        QuestTarget.FireOnQuestTargetProgress(section, set, quest, progress);
    public static void FireOnDailyQuestTargetCompleted(int section, float set, float quest) => QuestTarget.FireOnQuestTargetCompleted(section, set, quest);
}
