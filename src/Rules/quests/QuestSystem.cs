namespace Clankdown.Rules;

/// <summary>The tasks of all tiers. One tier and one of its sets are open at a time; the next set opens when the last one is done.</summary>
public sealed partial class QuestSystem() : QuestBook(OwnTag)
{
    public const int OwnTag = 1;
    const string SectionKey = "QSPrevSectionId", SetKey = "QSPrevSetId";

    /// <summary>Tasks whose rewards could be collected since the game started. Only scripts ask for it.</summary>
    internal readonly List<Quest> recentClaimList = [];
    int PrevOnGoingSectionId = -1;
    float PrevOnGoingSetId = -1;

    public static QuestSystem Instance => One<QuestSystem>(nameof(QuestSystem), survives: true);

    public static void Init() => _ = Instance;

    /// <summary>The tasks of the active tier, and the open set of them.</summary>
    public static ref QuestSection? OnGoingSection => ref App.State<Open>().Section;
    public static ref QuestSet? OnGoingSet => ref App.State<Open>().Set;

    public static Quest? ActiveQuest(float quest) => OnGoingSet?.GetQuest(quest);

    /// <summary>Pays the reward of a task in the open set; false if it is not due.</summary>
    public static bool ClaimReward(float quest) => ActiveQuest(quest) is { } claimed && claimed.ClaimReward();

    public static bool Skip(float quest) => ActiveQuest(quest) is { } skipped && skipped.Skip(bForced: false);

    /// <summary>Changes to a tier and deactivates the one before, even if it is the same.</summary>
    public void ActivateSection(int section, bool bAutoAccept)
    {
        if (GetQuestSection(section) == null)
            return;

        using IDisposable one = Prefs.Together();
        if (OnGoingSection != null)
            InActivateSection(-1, -1);
        else if (PrevOnGoingSectionId != section)
            InActivateSection(PrevOnGoingSectionId, PrevOnGoingSetId);
        if (bAutoAccept)
            AcceptSection(section);
    }

    /// <summary>The player has moved to a tier: its tasks count from now on. Rewards earned in others are paid, as the player may never look there again.</summary>
    public void TurnTo(int section)
    {
        using IDisposable one = Prefs.Together();
        ActivateSection(section, bAutoAccept: true);
        foreach (QuestSection other in sectionList.Where(known => known != OnGoingSection))
            while (other.NextSet?.QuestList.Find(quest => quest.PayLate()) is { } paid)
            {
                other.UpdatePorgress();
                PaidLate?.Invoke(paid);
            }
    }

    /// <summary>False if nothing is left to do in a tier.</summary>
    public bool AcceptSection(int section)
    {
        if (GetQuestSection(section) is not { } asked)
            return false;

        bool isAccepted = AcceptSet(section);
        if (isAccepted)
            OnQuestSystemSectionActivatedEvent?.Invoke(OnGoingSection!, OnGoingSet!);
        else
            OnQuestSystemSectionCompletedEvent?.Invoke(asked);
        return isAccepted;
    }

    /// <summary>Opens the next set of a tier.</summary>
    public bool AcceptSet(int section)
    {
        if (GetQuestSection(section) is not { } asked || !asked.Accept(out QuestSet? set, bRandom: false))
            return false;

        (OnGoingSection, OnGoingSet) = (asked, set);
        QuestTarget.Init(set);
        (PrevOnGoingSectionId, PrevOnGoingSetId) = (asked.Section, set!.Id);
        Prefs.Set(SectionKey, PrevOnGoingSectionId);
        Prefs.Set(SetKey, PrevOnGoingSetId);
        return true;
    }

    /// <summary>Deactivates a tier; without ids the open one.</summary>
    public void InActivateSection(int section, float set)
    {
        if (section == -1 || set == -1)
            (section, set) = (OnGoingSection?.Section ?? -1, OnGoingSet?.Id ?? -1);
        if (set != -1)
            GetQuestSection(section)?.InActivate(set);
    }

    protected override void OnCreate()
    {
        StartHearing();
        PrevOnGoingSectionId = Prefs.GetInt(SectionKey, -1);
        PrevOnGoingSetId = Prefs.GetFloat(SetKey, -1);
        ReadData();
    }

    protected override void OnDestroy() => Clear();

    protected override void OnDue(Quest quest) => recentClaimList.Add(quest);

    protected override void OnSetStateChanged(QuestSet set)
    {
        if (set.IsCompleted && OnGoingSection != null)
            OnQuestSystemSetCompletedEvent?.Invoke(OnGoingSection, set);
        GetQuestSection(set.Section)?.UpdatePorgress();
        if (set.IsCompleted && OnGoingSection is { } open && set.Section == open.Section && AcceptSet(open.Section))
            OnQuestSystemSetActivatedEvent?.Invoke(OnGoingSection!, OnGoingSet!);
    }

    protected override void OnSectionCompleted(QuestSection section)
    {
        if (section.IsCompleted)
            OnQuestSystemSectionCompletedEvent?.Invoke(section);
    }

    void Clear()
    {
        StopHearing();
        sectionList.ForEach(section => section.SaveToPrefs());
        sectionList.Clear();
        recentClaimList.Clear();
        (OnGoingSection, OnGoingSet) = (null, null);
        QuestTarget.ClearAll(OwnTag);
    }

    void ReadData()
    {
        recentClaimList.Clear();
        sectionList.Clear();
        using IDisposable one = Prefs.Together();
        sectionList.AddRange(QuestReader.Read("quest_system/quest_system", OwnTag));
    }

    sealed class Open
    {
        public QuestSection? Section;
        public QuestSet? Set;
    }
}
