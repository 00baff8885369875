namespace Clankdown.Compatibility;

/// <summary>
/// Tasks for an hour: a set is drawn by chance, and the next one when its time is over. They are counted as all quests are.
/// No menu begins them so far; <see cref="ActivateSection"/> does.
/// </summary>
public sealed class DailyQuestSystem() : QuestBook(OwnTag)
{
    const int OwnTag = Quest.DailyTag;

    /// <summary>Number of the first daily section: behind those of the works, so that records and objectives never meet.</summary>
    public const int FirstSection = 100;

    const string Path = "quest_system/daily_quest_system", SectionKey = "DQSPrevSectionId", SetKey = "DQSPrevSetId", TimeKey = "DQSPrevTimeId";
    const int OnlyTimer = 1, SetsLeftOut = 5;
    const double Hour = 3600;

    int nonReapeatingLimit = SetsLeftOut;
    double _end;

    public static DailyQuestSystem Instance => One<DailyQuestSystem>(nameof(DailyQuestSystem), survives: true);

    public static void Init() => _ = Instance;

    public QuestSection? ActiveSection { get; private set; }
    public QuestSet? ActiveSet { get; private set; }

    /// <summary>Seconds that the open set has left.</summary>
    public double RemainingTime => Math.Max(0, _end - Clock.Real.Now);

    public long ActiveTimerId => ActiveSet == null ? -1 : OnlyTimer;

    public static bool IsFirstTime => Prefs.Has(nameof(DailyQuestSystem));

    /// <summary>Turns to a section; the one before rests.</summary>
    public void ActivateSection(int section, bool bAutoAccept)
    {
        if (GetQuestSection(section) == null || ActiveSection?.Section == section)
            return;

        InActivateSection();
        if (bAutoAccept)
            AcceptSection(section);
    }

    /// <summary>Opens a set, and its hour begins. False when nothing is left.</summary>
    public bool AcceptSection(int section)
    {
        (QuestSection? before, QuestSet? last) = (ActiveSection, ActiveSet);
        if (!AcceptSet(section))
        {
            if (GetQuestSection(section) is { } empty)
                OnSectionCompleted(empty);
            return false;
        }
        GetTimerDetails();
        if (ActiveSection != before)
            OnDailyQuestSystemSectionActivatedEvent?.Invoke(ActiveSection!, ActiveSet!);
        else if (ActiveSet != last)
            OnDailyQuestSystemSetActivatedEvent?.Invoke(ActiveSection!, ActiveSet!);
        return true;
    }

    /// <summary>Sets the end to an hour from now.</summary>
    void GetTimerDetails() => _end = Clock.Real.Now + Hour;

    public bool AcceptSet(int section)
    {
        if (GetQuestSection(section) is not { } asked || !asked.Accept(out QuestSet? set, bRandom: true))
            return false;
        if (set == ActiveSet)
            return true;

        (ActiveSection, ActiveSet) = (asked, set);
        QuestTarget.Init(set);
        using IDisposable one = Prefs.Together();
        Prefs.Set(SectionKey, section);
        Prefs.Set(SetKey, set!.Id);
        Prefs.Set(TimeKey, (long)OnlyTimer);
        return true;
    }

    /// <summary>The set that is open then; null when nothing is left.</summary>
    public QuestSet? GetNextSet(int section)
    {
        if (ActiveSection?.Section != section)
            InActivateSection();
        return AcceptSection(section) ? ActiveSet : null;
    }

    public void InActivateSection()
    {
        if (ActiveSet is { } open)
            ActiveSection!.InActivate(open.Id);
    }

    /// <summary>Sets that were played stay out of the draw for a while.</summary>
    public void EvaluateEndedQuest(int section)
    {
        QuestSection? played = GetQuestSection(section);
        played?.EvaluateEndedQuest(nonReapeatingLimit);
        played?.EvaluateParams();
    }

    protected override void OnCreate()
    {
        StartHearing();
        nonReapeatingLimit = QuestReader.ReadNumber(GameTable.Open(Path + ".txt"), "#non_reapeating_quest_limit") ?? SetsLeftOut;
        using IDisposable one = Prefs.Together();
        sectionList.AddRange(QuestReader.Read(Path, OwnTag, FirstSection));
        if (GetQuestSection(Prefs.GetInt(SectionKey, -1)) is { } last)          // of the last time
            last.InActivate(Prefs.GetFloat(SetKey, -1));
    }

    protected override void OnStep()
    {
        if (ActiveSet is not { } over || RemainingTime > 0)
            return;

        EvaluateEndedQuest(over.Section);
        over.End();
        if (GetNextSet(over.Section) == null)
            (ActiveSection, ActiveSet) = (null, null);
        else
            OnDailyQuestSystemTimeExpiredEvent?.Invoke(ActiveSection!, ActiveSet!);
    }

    /// <summary>The next set comes when the hour is over.</summary>
    protected override void OnSetStateChanged(QuestSet set)
    {
        if (set.IsCompleted && GetQuestSection(set.Section) is { } section)
            OnDailyQuestSystemSetCompletedEvent?.Invoke(section, set);
        GetQuestSection(set.Section)?.UpdatePorgress();
    }

    protected override void OnSectionCompleted(QuestSection section)
    {
        OnDailyQuestSystemSectionCompletedEvent?.Invoke(section);
        EvaluateEndedQuest(section.Section);
    }

    protected override void OnDestroy()
    {
        StopHearing();
        QuestTarget.ClearAll(OwnTag);
    }

    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemSectionActivatedEvent => ref Attached.Value<Action<QuestSection, QuestSet>?>();
    public static ref Action<QuestSection>? OnDailyQuestSystemSectionCompletedEvent => ref Attached.Value<Action<QuestSection>?>();
    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemTimeExpiredEvent => ref Attached.Value<Action<QuestSection, QuestSet>?>();
    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemSetActivatedEvent => ref Attached.Value<Action<QuestSection, QuestSet>?>();
    public static ref Action<QuestSection, QuestSet>? OnDailyQuestSystemSetCompletedEvent => ref Attached.Value<Action<QuestSection, QuestSet>?>();
    public static ref Action<QuestSection, QuestSet, Quest>? OnDailyQuestSystemQuestProgressEvent => ref Attached.Value<Action<QuestSection, QuestSet, Quest>?>();
    public static ref Action<QuestSection, QuestSet, Quest>? OnDailyQuestSystemQuestCompletedEvent => ref Attached.Value<Action<QuestSection, QuestSet, Quest>?>();
    public static ref Action<QuestSection, QuestSet, Quest>? OnDailyQuestSystemQuestReadyForClaimEvent => ref Attached.Value<Action<QuestSection, QuestSet, Quest>?>();

    protected override Hearers Listeners =>
        new(OnDailyQuestSystemQuestProgressEvent, OnDailyQuestSystemQuestCompletedEvent, OnDailyQuestSystemQuestReadyForClaimEvent);
}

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

/// <summary>How many tasks each set of a works had when they were numbered set by set.</summary>
public sealed record QuestDataStruct(int id, int no_of_set, int[] no_of_quest_in_set)
{
    internal static QuestDataStruct Read(TableRow row) =>
        new(Util.ConvertStringToInt(row[0], 0), Util.ConvertStringToInt(row[1], 0), [.. row[2].Split('^').Select(count => Util.ConvertStringToInt(count, 0))]);
}
