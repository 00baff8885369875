using static Clankdown.Rules.QuestSet.QuestSetState;

namespace Clankdown.Rules;

/// <summary>Tasks that are open at the same time, given by one character.</summary>
public sealed partial class QuestSet
{
    /// <summary>The state of a set of quests.</summary>
    public enum QuestSetState
    {
        None = -1,
        SetNotStarted,
        SetActive,
        SetWaitingForClaim,
        SetSkipped,
        SetCompleted,
        SetInActive,
        SetEnded,
    }

    /// <summary>How a saved set differs from the data file.</summary>
    public enum QuestSetMajorState
    {
        None = -1,
        Normal,
        New,
        Updated,
        Deleted,
        Empty,
    }

    public int tag = -1;

    /// <summary>0 to 1; below 0 before it is set up.</summary>
    public float progress = -1;
    public QuestSetMajorState majorState = QuestSetMajorState.None;
    public QuestSetState state = None;
    public int noOfQuests, noOfQuestsCompleted;
    public bool bCallbacksAdded;

    public static ref Action<QuestSet>? OnQuestSetStateChangedEvent => ref App.State<Events>().StateChanged;
    public static ref Action<QuestSet>? OnQuestSetCompletedEvent => ref App.State<Events>().Completed;

    public bool IsValid => majorState is not (QuestSetMajorState.Deleted or QuestSetMajorState.Empty);
    public bool IsInActive => IsValid && state is SetInActive or SetNotStarted;
    public bool IsActive => IsValid && state is SetActive or SetWaitingForClaim;
    public bool IsWaitingForClaim => IsValid && state == SetWaitingForClaim;
    public bool IsCompleted => IsValid && IsDone;

    public int Section { get; private set; } = -1;
    public float Id { get; private set; } = -1;
    public int NoOfQuestsWaitingForClaim { get; private set; }
    public string NPCName { get; } = "";
    public List<Quest> QuestList { get; set; } = [];

    /// <summary>Those of them that the player can do.</summary>
    public IEnumerable<Quest> Tasks => QuestList.Where(quest => quest.IsValid);

    bool IsDone => state is SetSkipped or SetCompleted or SetEnded;

    /// <summary>The set's state. Reactivating a set raises no event.</summary>
    public QuestSetState State
    {
        get => state;
        set
        {
            if (value == state)
                return;

            bool slept = state == SetInActive;
            state = value;
            SaveToPrefs();
            if (!slept)
                OnQuestSetStateChangedEvent?.Invoke(this);
        }
    }

    public void AddQuest(Quest quest) => QuestList.Add(quest);

    public Quest? GetQuest(float quest) => QuestList.Find(known => known.sectionId == Section && known.Set == Id && known.Id == quest);

    /// <summary>Called when all quests have been read.</summary>
    public void Refresh()
    {
        if (!IsValid)
            return;

        if (!QuestList.Exists(quest => quest.IsValid))
            majorState = QuestSetMajorState.Empty;
        RearrangeQuestSeqeunce();
        SaveToPrefs();
        EvaluateParams();
    }

    public void RearrangeQuestSeqeunce() => QuestList.Sort((one, other) => one.Id.CompareTo(other.Id));

    /// <summary>Updates its progress.</summary>
    public void EvaluateParams()
    {
        if (QuestList.Count == 0)
            return;

        noOfQuests = QuestList.Count(quest => quest.IsValid);
        noOfQuestsCompleted = QuestList.Count(quest => quest.IsCompleted);
        NoOfQuestsWaitingForClaim = QuestList.Count(quest => quest.IsWaitingForClaim);
        float share = noOfQuests == 0 ? 0 : (float)noOfQuestsCompleted / noOfQuests;
        if (share == progress)
            return;

        progress = share;
        SaveToPrefs();
    }

    /// <summary>Called when one of the quests has changed.</summary>
    public void UpdatePorgress()
    {
        if (!IsValid || QuestList.Count == 0)
            return;

        EvaluateParams();
        QuestSetState before = state;
        if (NoOfQuestsWaitingForClaim == noOfQuests)
            State = SetWaitingForClaim;
        if (noOfQuestsCompleted == noOfQuests)
            State = SetCompleted;
        if (state != before && IsDone)
            OnQuestSetCompletedEvent?.Invoke(this);
    }

    /// <summary>Opens its quests.</summary>
    public bool Accept()
    {
        if (Section == -1 || !IsValid || IsDone || QuestList.Count == 0)
            return false;

        foreach (Quest quest in QuestList.Where(quest => quest.IsInActive))
            quest.State = quest.IsMet ? Quest.QuestState.QuestWaitingForClaim : Quest.QuestState.QuestActive;
        if (IsInActive)
        {
            State = SetActive;
            UpdatePorgress();
            AddCallbacks();
        }
        return true;
    }

    /// <summary>Deactivates it: the player has changed to another tier.</summary>
    public void InActivate()
    {
        if (Section == -1 || !IsActive)
            return;

        State = SetInActive;
        foreach (Quest quest in QuestList.Where(quest => quest.IsActive))
            quest.State = Quest.QuestState.QuestInActive;
        RemoveCallbacks();
    }

    /// <summary>All its quests have expired.</summary>
    public void End()
    {
        if (!IsValid)
            return;

        QuestList.ForEach(quest => quest.End());
        State = SetEnded;
    }

    public void AddCallbacks() => bCallbacksAdded = true;
    public void RemoveCallbacks() => bCallbacksAdded = false;

    sealed class Events
    {
        public Action<QuestSet>? StateChanged, Completed;
    }
}
