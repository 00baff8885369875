using static Clankdown.Game.QuestSet.QuestSetState;

namespace Clankdown.Game;

/// <summary>Tasks that are open at the same time, given by one person.</summary>
public sealed partial class QuestSet
{
    public int tag = -1;
    public float setId = -1;

    /// <summary>0 to 1; below 0 before it is set up.</summary>
    public float progress = -1;
    public int sectionId = -1;
    public QuestSetMajorState majorState = QuestSetMajorState.None;
    public QuestSetState state = None;
    public string npcName = "";
    public List<Quest> questList = [];
    public int noOfQuests, noOfQuestsWaitingForClaim, noOfQuestsCompleted;
    public bool bCallbacksAdded;

    public static ref Action<QuestSet>? OnQuestSetStateChangedEvent => ref App.State<Events>().StateChanged;
    public static ref Action<QuestSet>? OnQuestSetCompletedEvent => ref App.State<Events>().Completed;

    public bool IsValid => majorState is not (QuestSetMajorState.Deleted or QuestSetMajorState.Empty);
    public bool IsEmpty => majorState == QuestSetMajorState.Empty;
    public bool IsInActive => IsValid && state is SetInActive or SetNotStarted;
    public bool IsActive => IsValid && state is SetActive or SetWaitingForClaim;
    public bool IsWaitingForClaim => IsValid && state == SetWaitingForClaim;
    public bool IsCompleted => IsValid && IsDone;

    public int Section => sectionId;
    public float Id => setId;
    public int NoOfQuestsWaitingForClaim => noOfQuestsWaitingForClaim;
    public string NPCName => npcName;
    public List<Quest> QuestList => questList;

    bool IsDone => state is SetSkipped or SetCompleted or SetEnded;

    /// <summary>The set's state. Waking up a set that slept tells nobody.</summary>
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

    public void AddQuest(Quest quest) => questList.Add(quest);

    public Quest? GetQuest(float quest) => questList.Find(known => known.sectionId == sectionId && known.setId == setId && known.questId == quest);

    /// <summary>Called when all quests have been read.</summary>
    public void Refresh()
    {
        if (!IsValid)
            return;
        if (!questList.Exists(quest => quest.IsValid))
            majorState = QuestSetMajorState.Empty;
        RearrangeQuestSeqeunce();
        SaveToPrefs();
        EvaluateParams();
    }

    public void RearrangeQuestSeqeunce() => questList.Sort((one, other) => one.questId.CompareTo(other.questId));

    /// <summary>Counts its quests anew.</summary>
    public void EvaluateParams()
    {
        if (questList.Count == 0)
            return;
        noOfQuests = questList.Count(quest => quest.IsValid);
        noOfQuestsCompleted = questList.Count(quest => quest.IsCompleted);
        noOfQuestsWaitingForClaim = questList.Count(quest => quest.IsWaitingForClaim);
        float share = noOfQuests == 0 ? 0 : (float)noOfQuestsCompleted / noOfQuests;
        if (share == progress)
            return;
        progress = share;
        SaveToPrefs();
    }

    /// <summary>Called when one of the quests has changed.</summary>
    public void UpdatePorgress()
    {
        if (!IsValid || questList.Count == 0)
            return;
        EvaluateParams();
        QuestSetState before = state;
        if (noOfQuestsWaitingForClaim == noOfQuests)
            State = SetWaitingForClaim;
        if (noOfQuestsCompleted == noOfQuests)
            State = SetCompleted;
        if (state != before && IsDone)
            OnQuestSetCompletedEvent?.Invoke(this);
    }

    /// <summary>Opens its quests.</summary>
    public bool Accept()
    {
        if (sectionId == -1 || !IsValid || IsDone || questList.Count == 0)
            return false;

        foreach (Quest quest in questList.Where(quest => quest.IsInActive))
            quest.State = quest.Progress < 1 ? Quest.QuestState.QuestActive : Quest.QuestState.QuestWaitingForClaim;
        if (IsInActive)
        {
            State = SetActive;
            UpdatePorgress();
            AddCallbacks();
        }
        return true;
    }

    /// <summary>The player has turned to another tier.</summary>
    public void InActivate()
    {
        if (sectionId == -1 || !IsActive)
            return;
        State = SetInActive;
        foreach (Quest quest in questList.Where(quest => quest.IsActive))
            quest.State = Quest.QuestState.QuestInActive;
        RemoveCallbacks();
    }

    /// <summary>The time of all its quests is over.</summary>
    public void End()
    {
        if (!IsValid)
            return;
        questList.ForEach(quest => quest.End());
        State = SetEnded;
    }

    public void AddCallbacks() => bCallbacksAdded = true;
    public void RemoveCallbacks() => bCallbacksAdded = false;

    sealed class Events
    {
        public Action<QuestSet>? StateChanged, Completed;
    }
}
