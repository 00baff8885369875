/*
 * Gives tasks, their lists (QuestSet) and works (QuestSection) a second set of member names, and
 * raises the events that go with them. The states of lists and works are worked out from the tasks
 * on every read, so a change of one task shows at once in the levels above. The event properties
 * hand out references to listener fields, nearly all of them in QuestEvents. That component
 * listens to Quest.Changed and also compares the open list on each step, then tells of tasks
 * before lists and of lists before works.
 */
using static Clankdown.Rules.Quest.QuestState;

namespace Clankdown.Compatibility;

/// <summary>How a saved task differed from the data file.</summary>
public enum QuestMajorState { None = -1, Normal, New, Updated, Deleted }

/// <summary>How a saved list differed from the data file.</summary>
public enum QuestSetMajorState { None = -1, Normal, New, Updated, Deleted, Empty }

/// <summary>The state of a list. It follows from those of its tasks.</summary>
public enum QuestSetState { None = -1, SetNotStarted, SetActive, SetWaitingForClaim, SetSkipped, SetCompleted, SetInActive, SetEnded }

/// <summary>The state of all lists of a works. It follows from theirs.</summary>
public enum QuestSectionState { None = -1, SectionNotStarted, SectionActive, SectionWaitingForClaim, SectionCompleted, SectionInActive, SectionEmpty }

/// <summary>Older names for tasks.</summary>
public static class QuestNames
{
    extension(Quest quest)
    {
        public static ref Action<Quest>? OnQuestStateChangedEvent => ref Quest.Changed.Listeners;
        public static ref Action<Quest>? OnQuestProgressChangedEvent => ref QuestEvents.Now.QuestProgress;
        public Quest.QuestState state => quest.State;
        // The DailyQuestTarget of a task is asked first; only a task without one answers with its
        // own figure.
        public float progress => DailyQuestTarget.Of(quest)?.Progress ?? quest.Progress;
        public int tag => quest.sectionId < DailyQuestSystem.FirstSection ? 1 : 2;
        public int Tag => quest.tag;
        public float setId => quest.Set;
        public float questId => quest.Id;
        public int Section => quest.sectionId;
        public string targetStr => QuestFileReader.TextsOf(quest).Objective;
        public string TargetData => quest.targetStr;
        public string rewardStr => QuestFileReader.TextsOf(quest).Reward;
        public string RewardData => quest.rewardStr;
        public string skipStr => QuestFileReader.TextsOf(quest).Skip;
        public string SkipData => quest.skipStr;

        /// <summary>Limits and counts: "25:10:0:0". Empty for a task that was never open.</summary>
        public string progressStr
        {
            // Limits come from the terms and the rest from Counts: terms of 25 times and 0 fights
            // with counts 10 and 0 give the text above. Fewer than two counts give an empty text;
            // further counts are added at the end.
            get => quest.Counts is [var done, var fights, .. var more] ? string.Join(':', (int[])[quest.Terms.Times, done, quest.Terms.Fights, fights, .. more]) : "";
            // The limits at the first and third place are dropped because the terms hold them:
            // "25:10:0:3:7" is kept as 10, 3, 7. The Prepend calls work from the back, so done
            // ends up first. A text with fewer than four parts clears the counts.
            set => quest.Counts = value.Split(':') is [_, var done, _, var fights, .. var more] ? [.. more.Prepend(fights).Prepend(done).Select(Strings.ToInt)] : [];
        }

        public string ProgressData { get => quest.progressStr; set => quest.progressStr = value; }
        public string? progressFormat => DailyQuestTarget.Of(quest)?.ProgressFormat ?? quest.ProgressFormat;
        public int categoryId => quest.Terms is OlderTerms { CountsWhatIsThere: false } ? QuestFileReader.RestartedCategory : 1;
        public int Category => quest.categoryId;
        public Dictionary<string, string> extra
        {
            get
            {
                var known = Attached.Get<Dictionary<string, string>>(quest, []);
                // Stores the dictionary even if it was just made, so that what a caller adds to it
                // is found again at the next read.
                Attached.Set(quest, known);
                return known;
            }
        }
        // Kept beside the task by Attached, and Normal until somebody sets it. IsValid turns false
        // only when Deleted is set here.
        public QuestMajorState majorState { get => Attached.Get(quest, QuestMajorState.Normal); set => Attached.Set(quest, value); }
        public QuestMajorState MajorState { get => quest.majorState; set => quest.majorState = value; }
        public bool IsValid => quest.majorState != QuestMajorState.Deleted;
        public bool IsNotStarted => quest.State == QuestNotStated;
        public bool IsInActive => quest.State is QuestInActive or QuestNotStated;
        public bool IsInProgress => quest.IsActive;
        public bool IsEnded => quest.State == QuestEnded;
        public bool Skip(bool bForced) => !bForced && quest.Skip();
        // Deletes the saved entry only; State and Counts of the task in memory are left to
        // ResetProgress.
        public void Reset() => Prefs.Delete(quest.TextId);

        /// <summary>Ends the task because it has expired.</summary>
        public void End()
        {
            // Counting is switched off before the state changes, so that nothing goes on counting
            // for a task that has ended.
            DailyQuestTarget.DisableDailyQuestTarget(quest);
            quest.State = QuestEnded;
        }

        /// <summary>Puts the task back to where it was before it was begun.</summary>
        public void ResetProgress()
        {
            // A task under way keeps its counts; it has to be ended or made inactive before it can
            // be put back.
            if (quest.IsActive)
                return;

            quest.Counts = [];
            quest.State = QuestNotStated;
        }
    }

    extension(QuestSet set)
    {
        public static ref Action<QuestSet>? OnQuestSetStateChangedEvent => ref QuestEvents.Now.SetState;
        public static ref Action<QuestSet>? OnQuestSetCompletedEvent => ref QuestEvents.Now.SetDone;
        // The first test that fits wins, so the order matters: in a list not completed, one active
        // task gives SetActive even if the others have ended. TrueForAll holds for a list without
        // tasks, so an empty list counts as SetEnded and not as SetNotStarted. A mixture that no
        // test covers, such as ended tasks beside ones not begun, ends as SetInActive.
        public QuestSetState State =>
            set.QuestList.TrueForAll(quest => quest.IsEnded) ? QuestSetState.SetEnded
            : set.IsCompleted ? QuestSetState.SetCompleted
            : set.QuestList.TrueForAll(quest => quest.IsWaitingForClaim) ? QuestSetState.SetWaitingForClaim
            : set.IsActive ? QuestSetState.SetActive
            : set.QuestList.TrueForAll(quest => quest.IsNotStarted) ? QuestSetState.SetNotStarted
            : QuestSetState.SetInActive;
        public QuestSetState state => set.State;
        public QuestSetMajorState majorState => set.IsEmpty ? QuestSetMajorState.Empty : QuestSetMajorState.Normal;
        public QuestSetMajorState MajorState => set.majorState;
        public bool IsEmpty => set.QuestList.Count == 0;
        public bool IsValid => !set.IsEmpty;
        public bool IsNotStarted => set.State == QuestSetState.SetNotStarted;
        public bool IsInActive => set.State is QuestSetState.SetInActive or QuestSetState.SetNotStarted;
        public bool IsActive => set.QuestList.Exists(quest => quest.IsActive);
        public bool IsInProgress => set.IsActive;
        public bool IsWaitingForClaim => set.State == QuestSetState.SetWaitingForClaim;
        public bool IsEnded => set.State == QuestSetState.SetEnded;
        public int tag => set.Section < DailyQuestSystem.FirstSection ? 1 : 2;
        public int Tag => set.tag;
        public int sectionId => set.Section;
        public float setId => set.Id;
        // Foremen is indexed only after the works was found and the list is known to be the
        // foreman's; an unknown works or another list gives the fixed name.
        public string NPCName => QuestSystem.Instance.GetQuestSection(set.Section)?.IsForemans(set) == true ? QuestFileReader.Foremen[set.Section] : "Cassy";
        public string npcName => set.NPCName;
        public List<Quest> questList => set.QuestList;
        public int noOfQuests => set.QuestList.Count;
        public int NoOfQuest => set.QuestList.Count;
        public int noOfQuestsCompleted => set.QuestList.Count(quest => quest.IsCompleted);
        public int NoOfQuestsCompleted => set.noOfQuestsCompleted;
        public int noOfQuestsWaitingForClaim => set.NoOfQuestsWaitingForClaim;
        // The cast comes before the division, otherwise 2 of 5 would give 0 and not 0.4. An empty
        // list is answered with 0 first, since 0 / 0 would be NaN.
        public float progress => set.IsEmpty ? 0 : (float)set.noOfQuestsCompleted / set.noOfQuests;
        public float Progress => set.progress;
        // Numbers are compared exactly, without tolerance; one that is not in the list gives null.
        public Quest? GetQuest(float quest) => set.QuestList.Find(known => known.Id == quest);
        public void AddQuest(Quest quest) => set.QuestList.Add(quest);
        public void RearrangeQuestSeqeunce() => set.QuestList.Sort((one, other) => one.Id.CompareTo(other.Id));
        public void SaveToPrefs() => set.QuestList.ForEach(quest => quest.SaveToPrefs());
        public void Reset() => set.QuestList.ForEach(quest => quest.Reset());
        public void ResetProgress() => set.QuestList.ForEach(quest => quest.ResetProgress());
        public void End() => set.QuestList.ForEach(quest => quest.End());

        /// <summary>Opens its tasks; false if all are done.</summary>
        public bool Accept()
        {
            // Opening comes before the check, so Open is called for the tasks even when the answer
            // is false.
            set.QuestList.ForEach(DailyQuestTarget.Open);
            return !set.IsCompleted;
        }

        /// <summary>Nothing counts for its tasks until they are accepted again.</summary>
        public void InActivate()
        {
            // Only active tasks are put aside; those that wait for their claim or are done keep
            // their state.
            foreach (Quest quest in set.QuestList.Where(quest => quest.IsActive))
            {
                DailyQuestTarget.DisableDailyQuestTarget(quest);
                quest.State = QuestInActive;
            }
        }
    }

    extension(QuestSection section)
    {
        public static ref Action<QuestSection>? OnQuestSectionStateChangedEvent => ref QuestEvents.Now.SectionState;
        public static ref Action<QuestSection>? OnQuestSectionCompletedEvent => ref QuestEvents.Now.SectionDone;
        // Empty is tested first because TrueForAll also holds when there are no lists, which could
        // pass for waiting. Ended has no state of its own here: a works that is not completed and
        // whose lists have all ended comes out as SectionInActive.
        public QuestSectionState State =>
            section.questSetList.Count == 0 ? QuestSectionState.SectionEmpty
            : section.IsCompleted ? QuestSectionState.SectionCompleted
            : section.questSetList.TrueForAll(set => set.IsWaitingForClaim) ? QuestSectionState.SectionWaitingForClaim
            : section.IsActive ? QuestSectionState.SectionActive
            : section.questSetList.TrueForAll(set => set.IsNotStarted) ? QuestSectionState.SectionNotStarted
            : QuestSectionState.SectionInActive;
        public QuestSectionState state => section.State;
        public bool IsEmpty => section.questSetList.Count == 0;
        public bool IsValid => !section.IsEmpty;
        public bool IsActive => section.questSetList.Exists(set => set.IsActive);
        public bool IsInProgress => section.IsActive;
        public bool IsInActive => section.State is QuestSectionState.SectionInActive or QuestSectionState.SectionNotStarted;
        public int tag => section.Section < DailyQuestSystem.FirstSection ? 1 : 2;
        public int Tag => section.tag;
        public int sectionId => section.Section;
        public int noOfQuestSets => section.NoOfQuestSets;
        public int noOfQuestSetsCompleted => section.NoOfQuestSetsCompleted;
        public int noOfQuestSetsWaitingForClaim => section.questSetList.Count(set => set.IsWaitingForClaim);
        public int NoOfQuestSetsWaitingForClaim => section.noOfQuestSetsWaitingForClaim;
        public float progress => section.Progress;
        public void AddQuestSet(QuestSet set) => section.questSetList.Add(set);
        public void RearrangeQuestSetSeqeunce() => section.questSetList.Sort((one, other) => one.Id.CompareTo(other.Id));
        public QuestSet? GetQuestSet(int works, float set) => works == section.Section ? section.questSetList.Find(known => known.Id == set) : null;
        public Quest? GetQuest(float set, float quest) => section.GetQuestSet(section.Section, set)?.GetQuest(quest);
        public void SaveToPrefs() => section.questSetList.ForEach(set => set.SaveToPrefs());
        public void Reset() => section.questSetList.ForEach(set => set.Reset());
        // More than a look-up, as it opens the list it returns. Null means that no list was found
        // to open or that the one found is already completed.
        public QuestSet? GetNextSet(bool bRandom) => section.Accept(out QuestSet? set, bRandom) ? set : null;
        public void InActivate(float set) => section.GetQuestSet(section.Section, set)?.InActivate();

        /// <summary>The list with this number; with -1 the open one, else the next one or any.</summary>
        public QuestSet? GetQuestSet(float set, bool bRandom)
        {
            if (set != -1)
                return section.GetQuestSet(section.Section, set);
            // An open list comes before a new one, so nothing is drawn while one is under way.
            if (section.questSetList.Find(known => known.IsActive) is { } open)
                return open;

            // Ended, completed and waiting lists are passed over; an ended one can be chosen again
            // once it is reset, as EvaluateEndedQuest does.
            List<QuestSet> next = section.questSetList.FindAll(known => known.IsInActive);
            return next.Count == 0 ? null : next[bRandom ? App.Current.Random.Next(0, next.Count) : 0];
        }

        /// <summary>Opens the next list.</summary>
        public bool Accept(out QuestSet? set, bool bRandom)
        {
            set = section.GetQuestSet(-1, bRandom);
            return set?.Accept() == true;
        }

        /// <summary>Puts back lists whose time is over, any of them, until no more than this many are left out.</summary>
        public void EvaluateEndedQuest(int limit)
        {
            List<QuestSet> ended = section.questSetList.FindAll(set => set.IsEnded);
            // With five ended lists and a limit of 3, two are drawn and reset. A limit at or above
            // the count changes nothing; one below zero would end in a draw from an empty list, so
            // pass 0 or more.
            while (ended.Count > limit)
            {
                int drawn = App.Current.Random.Next(0, ended.Count);
                ended[drawn].ResetProgress();
                // Takes the drawn list out, so that it is not drawn twice and the loop comes to
                // its end.
                ended.RemoveAt(drawn);
            }
        }
    }

    extension(QuestSystem it)
    {
        public static QuestSystem Init() => QuestSystem.Instance;
        public static ref Action<QuestSection, QuestSet>? OnQuestSystemSectionActivatedEvent => ref QuestEvents.Now.SectionActivated;
        public static ref Action<QuestSection>? OnQuestSystemSectionCompletedEvent => ref QuestEvents.Now.SectionCompleted;
        public static ref Action<QuestSection, QuestSet>? OnQuestSystemSetActivatedEvent => ref QuestEvents.Now.SetActivated;
        public static ref Action<QuestSection, QuestSet>? OnQuestSystemSetCompletedEvent => ref QuestEvents.Now.SetCompleted;
        public static ref Action<QuestSection, QuestSet, Quest>? OnQuestSystemQuestProgressEvent => ref QuestEvents.Now.Progress;
        public static ref Action<QuestSection, QuestSet, Quest>? OnQuestSystemQuestCompletedEvent => ref QuestEvents.Now.Completed;
        public static ref Action<QuestSection, QuestSet, Quest>? OnQuestSystemQuestReadyForClaimEvent => ref QuestEvents.Now.Due;
        public static QuestSection? ActiveSection => QuestSystem.OnGoingSection;
        public static QuestSet? ActiveSet => QuestSystem.OnGoingSet;
        public static bool IsFirstTime => Prefs.Has(nameof(QuestSystem));
        public static Quest? ActiveQuest(float quest) => QuestSystem.OnGoingSet?.GetQuest(quest);
        public static bool ClaimReward(float quest) => QuestSystem.ActiveQuest(quest)?.ClaimReward() == true;
        public static bool Skip(float quest) => QuestSystem.ActiveQuest(quest)?.Skip() == true;
        public QuestSet? GetQuestSet(int section, float set) => it.GetQuestSection(section)?.GetQuestSet(section, set);
        public Quest? GetQuest(int section, float set, float quest) => it.GetQuestSet(section, set)?.GetQuest(quest);
        // Hands out the live list, not a copy: what a caller changes in it stays changed, and it
        // grows as tasks become due.
        public List<Quest> GetRecentClaimList() => QuestEvents.Now.Recent;
        public void RemoveQuestClaimed(Quest quest) => QuestEvents.Now.Recent.Remove(quest);
        public void ClearRecentClaimList() => QuestEvents.Now.Recent.Clear();
        public void InActivateSection(int section, float set) => (it.GetQuestSet(section, set) ?? QuestSystem.OnGoingSet)?.InActivate();

        public void ActivateSection(int section, bool bAutoAccept)
        {
            if (bAutoAccept)
                it.OpenList(section);
        }

        /// <summary>False if nothing is left to do in a works.</summary>
        public bool AcceptSection(int section)
        {
            it.OpenList(section);
            // The outcome is read from the open list, which must belong to the works asked for and
            // have something left to do.
            return QuestSystem.OnGoingSet is { IsCompleted: false } open && open.Section == section;
        }

        public bool AcceptSet(int section) => it.AcceptSection(section);

        /// <summary>Forgets all that the player has done.</summary>
        public void Reset()
        {
            for (int works = 0; works < Career.WorksCount; works++)
                it.GetQuestSection(works)?.Reset();
            // This list lives in memory, so deleting the saved entries does not empty it.
            it.ClearRecentClaimList();
        }

        /// <summary>Older games numbered the tasks within their sets, today they are numbered within their works.</summary>
        public static void ResolveOldUserPrefs()
        {
            // The place of a row in the table is the number of its works, counted from 0, while
            // sets and tasks count from 1. If the row for works 2 gives sets of 3 and 2 tasks,
            // task 1 of set 2 becomes number 4, and "Quest_2_2_1" is copied to "NewQuest_2_1_4".
            // Reordering the rows would hand progress to other works.
            foreach ((int works, QuestDataStruct row) in GameTable.Open("quest_Pref_changes.txt").Rows(untilEnd: true).Select(QuestDataStruct.Read).Index())
            {
                int number = 0;
                for (int set = 1; set <= row.no_of_quest_in_set.Length; set++)
                    for (int task = 1; task <= row.no_of_quest_in_set[set - 1]; task++)
                    {
                        // Counts tasks without a saved entry too, otherwise the ones after them
                        // would slip to lower numbers.
                        number++;
                        // Looks first, so that a task never saved gets no new entry; the old entry
                        // is left in place.
                        if (Prefs.Has($"Quest_{works}_{set}_{task}"))
                            Prefs.Set($"NewQuest_{works}_1_{number}", Prefs.GetText($"Quest_{works}_{set}_{task}"));
                    }
            }
        }
    }

    extension(QuestTarget)
    {
        public static ref Action<int, float, float, float>? OnQuestTargetProgressEvent => ref QuestEvents.Now.TargetProgress;
        public static ref Action<int, float, float>? OnQuestTargetCompletedEvent => ref QuestEvents.Now.TargetCompleted;
        public static void FireOnQuestTargetProgress(int section, float set, float quest, float progress) =>
            QuestTarget.OnQuestTargetProgressEvent?.Invoke(section, set, quest, progress);
        public static void FireOnQuestTargetCompleted(int section, float set, float quest) =>
            QuestTarget.OnQuestTargetCompletedEvent?.Invoke(section, set, quest);

        /// <summary>The objectives of the open list; null if nothing counts.</summary>
        public static List<QuestTarget>? activeQuestList =>
            QuestSystem.OnGoingSet?.QuestList.Select(quest => quest.Objective).OfType<QuestTarget>().ToList() is { Count: > 0 } open ? open : null;

        public static QuestTarget? GetQuestTarget(int section, float set, float quest) => QuestSystem.Instance.GetQuest(section, set, quest)?.Objective;

        public static void Verify(FightAnalysisData fight) => QuestTarget.HappenedInRing.Send(fight, new(RingMoment.Start, fight.Player, fight.Rival));

        public static void ClearAll() => QuestSystem.OnGoingSet?.QuestList.ForEach(quest => quest.Close());

        /// <param name="set">The list to count for; null for the one that is open.</param>
        public static void Init(QuestSet? set)
        {
            // The tasks that count now are closed before a list is opened, so those of two lists
            // do not count together.
            QuestTarget.ClearAll();
            (set ?? QuestSystem.OnGoingSet)?.Accept();
        }
    }

    extension(QuestTarget it)
    {
        // Same order as the first four numbers of a task's progressStr: limit before count,
        // actions before fights.
        public int[] ProgressData => [it.ActionCountLimit, it.ActionCount, it.FightCountLimit, it.FightCount];
        public string ProgressStr => string.Join(':', it.ProgressData);
        public void SkipQuestTarget(Quest quest) => quest.Close();
        public void EndQuestTarget(Quest quest) => quest.Close();
    }
}

/// <summary>Raises the events of older code about tasks, as soon as somebody has asked for one of them.</summary>
sealed class QuestEvents : Component
{
    public Action<Quest>? QuestProgress;
    public Action<QuestSet>? SetState, SetDone;
    public Action<QuestSection>? SectionState, SectionDone, SectionCompleted;
    public Action<QuestSection, QuestSet>? SectionActivated, SetActivated, SetCompleted;
    public Action<QuestSection, QuestSet, Quest>? Progress, Completed, Due;
    public Action<int, float, float, float>? TargetProgress;
    public Action<int, float, float>? TargetCompleted;

    /// <summary>
    /// Progress last told for each task. A missing one reads as 0, so a task at 0 raises nothing,
    /// while one already at 0.4 when this component starts is told on the first step.
    /// </summary>
    readonly Dictionary<Quest, float> _progress = [];
    QuestSet? _open;

    public static QuestEvents Now => One<QuestEvents>(nameof(QuestEvents));

    /// <summary>Tasks whose rewards could be collected since the game started.</summary>
    public List<Quest> Recent { get; } = [];

    protected override void OnCreate()
    {
        // The list already open at the start is taken as known, so no activation is raised for it.
        _open = QuestSystem.OnGoingSet;
        Quest.Changed.Listeners += Follow;
    }

    /// <summary>
    /// Quest.Changed is static and outlives this component, so without this a destroyed one would
    /// still be called.
    /// </summary>
    protected override void OnDestroy() => Quest.Changed.Listeners -= Follow;

    protected override void OnStep()
    {
        // Comes first so that a new list is announced before the progress of its tasks.
        FollowList();
        foreach (Quest quest in QuestSystem.OnGoingSet?.QuestList ?? [])
        {
            if (quest.Progress == _progress.GetValueOrDefault(quest))
                continue;

            // Remembered before the listeners run, so that one which throws does not make the same
            // progress be told again on the next step.
            _progress[quest] = quest.Progress;
            QuestProgress?.Invoke(quest);
            TargetProgress?.Invoke(quest.sectionId, quest.Set, quest.Id, quest.Progress);
            Progress?.Invoke(QuestSystem.OnGoingSection!, QuestSystem.OnGoingSet!, quest);
        }
    }

    void Follow(Quest quest)
    {
        FollowList();
        // A task whose works or list cannot be found raises none of the events below, since they
        // need both.
        if (QuestSystem.Instance.GetQuestSection(quest.sectionId) is not { } section || section.GetQuestSet(section.Section, quest.Set) is not { } set)
            return;

        // Waiting is tested first, so a task that is due raises Due here, and Completed only on a
        // later change, when it no longer waits.
        if (quest.IsWaitingForClaim)
        {
            Recent.Add(quest);
            TargetCompleted?.Invoke(quest.sectionId, quest.Set, quest.Id);
            Due?.Invoke(section, set, quest);
        }
        else if (quest.IsCompleted)
        {
            Completed?.Invoke(section, set, quest);
        }
        // Raised on each change of a task that gets this far, even if the state worked out for the
        // list is the same as before.
        SetState?.Invoke(set);
        // Goes on only when this very task is done and its list with it. Claiming the last task of
        // the last list thus raises Completed, SetState, SetDone, SetCompleted, SectionState,
        // SectionDone and SectionCompleted, in this order.
        if (!quest.IsCompleted || !set.IsCompleted)
            return;

        SetDone?.Invoke(set);
        SetCompleted?.Invoke(section, set);
        SectionState?.Invoke(section);
        if (!section.IsCompleted)
            return;

        SectionDone?.Invoke(section);
        SectionCompleted?.Invoke(section);
    }

    void FollowList()
    {
        // With nothing open _open keeps its value, so closing a list and opening the same one
        // again raises nothing.
        if (QuestSystem.OnGoingSet is not { } open || open == _open)
            return;

        // Another list in the same works is the next one and raises SetActivated; a list in
        // another works, or the first one seen, raises SectionActivated. If _open is null the
        // first comparison is false and _open.Id is not read.
        bool isNext = open.Section == _open?.Section && open.Id != _open.Id;
        // Set before the event, so that a listener which changes a task and comes back here
        // through Follow finds nothing new.
        _open = open;
        (isNext ? SetActivated : SectionActivated)?.Invoke(QuestSystem.OnGoingSection!, open);
    }
}
