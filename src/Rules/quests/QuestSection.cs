using static Clankdown.Rules.QuestSection.QuestSectionState;

namespace Clankdown.Rules;

/// <summary>All quests of a tier, in sets that follow each other.</summary>
public sealed partial class QuestSection
{
    /// <summary>The state of a tier's quests.</summary>
    public enum QuestSectionState
    {
        None = -1,
        SectionNotStarted,
        SectionActive,
        SectionWaitingForClaim,
        SectionCompleted,
        SectionInActive,
        SectionEmpty,
    }

    public int tag = -1;

    public QuestSectionState state = None;
    public List<QuestSet> questSetList = [];

    /// <summary>0 to 1; below 0 before it is set up.</summary>
    public float progress = -1;
    public int noOfQuestSetsWaitingForClaim;
    public bool bCallbacksAdded;

    public static ref Action<QuestSection>? OnQuestSectionCompletedEvent => ref App.State<Events>().Completed;
    public static ref Action<QuestSection>? OnQuestSectionStateChangedEvent => ref App.State<Events>().StateChanged;

    public bool IsActive => state is SectionActive or SectionWaitingForClaim;
    public bool IsInActive => state is SectionNotStarted or SectionInActive;
    public bool IsCompleted => state == SectionCompleted;

    /// <summary>The tier, from 0.</summary>
    public int Section { get; set; } = -1;

    public int NoOfQuestSets { get; private set; }
    public int NoOfQuestSetsCompleted { get; private set; }

    /// <summary>The first that is not done yet.</summary>
    internal QuestSet? NextSet => questSetList.Find(set => set is { IsValid: true, IsCompleted: false });

    /// <summary>Whether there is nothing left to start.</summary>
    bool IsOver => Section == -1 || state is SectionCompleted or SectionEmpty;

    public QuestSectionState State
    {
        get => state;
        set
        {
            if (value == state)
                return;

            state = value;
            SaveToPrefs();
            OnQuestSectionStateChangedEvent?.Invoke(this);
        }
    }

    public void AddQuestSet(QuestSet set) => questSetList.Add(set);

    public QuestSet? GetQuestSet(int section, float set) => section == -1 || set == -1 || section != Section ? null : Find(set);

    public Quest? GetQuest(float set, float quest) => Section == -1 || set == -1 || quest == -1 ? null : Find(set)?.GetQuest(quest);

    /// <summary>Called when all sets have been read.</summary>
    public void Refresh()
    {
        if (state == SectionEmpty)
            return;

        if (questSetList.Count == 0)
            state = SectionEmpty;
        RearrangeQuestSetSeqeunce();
        SaveToPrefs();
        EvaluateParams();
    }

    public void RearrangeQuestSetSeqeunce() => questSetList.Sort((one, other) => one.Id.CompareTo(other.Id));

    /// <summary>Updates its progress. A completed tier is incomplete again if its file has gained a set.</summary>
    public void EvaluateParams()
    {
        if (questSetList.Count == 0)
            return;

        NoOfQuestSets = questSetList.Count(set => set.IsValid);
        NoOfQuestSetsCompleted = questSetList.Count(set => set.IsCompleted);
        noOfQuestSetsWaitingForClaim = questSetList.Count(set => set.IsWaitingForClaim);
        float share = NoOfQuestSets == 0 ? 0 : (float)NoOfQuestSetsCompleted / NoOfQuestSets;
        if (share != progress)
        {
            progress = share;
            SaveToPrefs();
        }
        if (state == SectionCompleted && progress < 1)
            State = SectionInActive;
    }

    /// <summary>Called when one of the sets has changed.</summary>
    public void UpdatePorgress()
    {
        if (state == SectionEmpty || questSetList.Count == 0)
            return;

        EvaluateParams();
        bool wasCompleted = IsCompleted;
        if (noOfQuestSetsWaitingForClaim == NoOfQuestSets)
            State = SectionWaitingForClaim;
        if (NoOfQuestSetsCompleted == NoOfQuestSets)
            State = SectionCompleted;
        if (IsCompleted && !wasCompleted)
            OnQuestSectionCompletedEvent?.Invoke(this);
    }

    /// <summary>The open set, else the next one: the first in order, or any. With an id, that one.</summary>
    public QuestSet? GetQuestSet(float set, bool bRandom)
    {
        if (IsOver)
            return null;

        UpdatePorgress();
        if (set != -1)
            return Find(set);
        if (questSetList.Find(known => known.IsActive) is { } open)
            return open;

        List<QuestSet> next = questSetList.FindAll(known => known.IsInActive);
        return next.Count == 0 ? null : next[bRandom ? App.Current.Random.Next(0, next.Count) : 0];
    }

    /// <summary>Opens the next set.</summary>
    public bool Accept(out QuestSet? set, bool bRandom)
    {
        set = null;
        if (IsOver)
            return false;

        set = GetQuestSet(-1, bRandom);
        bool isAccepted = set?.Accept() == true;
        if (IsInActive)
        {
            State = SectionActive;
            UpdatePorgress();
            AddCallbacks();
        }
        return isAccepted;
    }

    /// <summary>Deactivates it: the player has changed to another tier.</summary>
    public void InActivate(float set)
    {
        if (Section == -1 || !IsActive)
            return;

        State = SectionInActive;
        GetQuestSet(set, bRandom: false)?.InActivate();
        RemoveCallbacks();
    }

    public void AddCallbacks() => bCallbacksAdded = true;
    public void RemoveCallbacks() => bCallbacksAdded = false;

    QuestSet? Find(float set) => questSetList.Find(known => known.Id == set);

    sealed class Events
    {
        public Action<QuestSection>? Completed, StateChanged;
    }
}
