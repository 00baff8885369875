using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;
using static Clankdown.Rules.Quest.QuestState;
using static Clankdown.Rules.QuestSection.QuestSectionState;
using static Clankdown.Rules.QuestSet.QuestSetState;

namespace Clankdown.Compatibility;

/// <summary>Older names for tasks.</summary>
[EditorBrowsable(Never)]
public static class TaskNames
{
    extension(Quest quest)
    {
        [EditorBrowsable(Never)] public float setId { get => quest.Set; set => quest.Set = value; }
        [EditorBrowsable(Never)] public float questId { get => quest.Id; set => quest.Id = value; }
        [EditorBrowsable(Never)] public string TargetData => quest.targetStr;
        [EditorBrowsable(Never)] public string RewardData => quest.rewardStr;
        [EditorBrowsable(Never)] public string ProgressData { get => quest.progressStr; set => quest.progressStr = value; }
        [EditorBrowsable(Never)] public string? progressFormat { get => quest.ProgressFormat; set => quest.ProgressFormat = value; }
        [EditorBrowsable(Never)] public bool IsInProgress => quest.IsActive;
        [EditorBrowsable(Never)] public bool IsEnded => quest.IsValid && quest.state == QuestEnded;
        [EditorBrowsable(Never)] public Quest.QuestMajorState MajorState { get => quest.majorState; set => quest.majorState = value; }
        [EditorBrowsable(Never)] public string SkipData => quest.skipStr;

        [EditorBrowsable(Never)] public int Tag => quest.tag;
        [EditorBrowsable(Never)] public int Section => quest.sectionId;
        [EditorBrowsable(Never)] public int Category { get => quest.categoryId; set => quest.categoryId = value; }
    }

    extension(QuestBook book)
    {
        [EditorBrowsable(Never)] public Quest? GetQuest(int section, float set, float quest) => book.GetQuestSection(section)?.GetQuest(set, quest);
    }

    extension(QuestSection section)
    {
        [EditorBrowsable(Never)] public bool IsEmpty => section.state == QuestSection.QuestSectionState.SectionEmpty;
        [EditorBrowsable(Never)] public int sectionId { get => section.Section; set => section.Section = value; }
        [EditorBrowsable(Never)] public int noOfQuestSets => section.NoOfQuestSets;
        [EditorBrowsable(Never)] public int noOfQuestSetsCompleted => section.NoOfQuestSetsCompleted;
        [EditorBrowsable(Never)] public bool IsValid => section.state != SectionEmpty;
        [EditorBrowsable(Never)] public bool IsInProgress => section.IsActive;
        [EditorBrowsable(Never)] public int NoOfQuestSetsWaitingForClaim => section.noOfQuestSetsWaitingForClaim;
        [EditorBrowsable(Never)] public QuestSet? GetNextSet(bool bRandom) => section.GetQuestSet(-1, bRandom) is { } set && set.Accept() ? set : null;

        [EditorBrowsable(Never)] public int Tag => section.tag;
        [EditorBrowsable(Never)] public float Progress => section.progress;
    }

    extension(QuestSet set)
    {
        [EditorBrowsable(Never)] public bool IsEmpty => set.majorState == QuestSet.QuestSetMajorState.Empty;
        [EditorBrowsable(Never)] public int sectionId => set.Section;
        [EditorBrowsable(Never)] public float setId => set.Id;
        [EditorBrowsable(Never)] public int noOfQuestsWaitingForClaim => set.NoOfQuestsWaitingForClaim;
        [EditorBrowsable(Never)] public string npcName => set.NPCName;
        [EditorBrowsable(Never)] public List<Quest> questList { get => set.QuestList; set => set.QuestList = value; }
        [EditorBrowsable(Never)] public bool IsNotStarted => set.IsValid && set.state == SetNotStarted;
        [EditorBrowsable(Never)] public bool IsInProgress => set.IsActive;
        [EditorBrowsable(Never)] public QuestSet.QuestSetMajorState MajorState { get => set.majorState; set => set.majorState = value; }
        [EditorBrowsable(Never)] public int NoOfQuest => set.noOfQuests;
        [EditorBrowsable(Never)] public int NoOfQuestsCompleted => set.noOfQuestsCompleted;

        [EditorBrowsable(Never)] public bool IsEnded => set.IsValid && set.state == SetEnded;

        [EditorBrowsable(Never)] public int Tag => set.tag;
        [EditorBrowsable(Never)] public float Progress => set.progress;
    }

    extension(QuestSystem)
    {
        [EditorBrowsable(Never)] public static QuestSection? ActiveSection => QuestSystem.OnGoingSection;
        [EditorBrowsable(Never)] public static bool IsFirstTime => Prefs.Has(nameof(QuestSystem));

        [EditorBrowsable(Never)] public static QuestSet? ActiveSet => QuestSystem.OnGoingSet;
    }

    extension(QuestTarget)
    {
        [EditorBrowsable(Never)]
        public static void FireOnEarnEvent(ePurchaseType purchaseType, eProcessType processType, int quantity) =>
            QuestTarget.OnEarnEvent?.Invoke(purchaseType, processType, quantity);
        [EditorBrowsable(Never)] public static void FireOnItemPurchasedEvent(eProductCategory category, string item, int quantity) => QuestTarget.OnItemPurchasedEvent?.Invoke(category, item, quantity);
        [EditorBrowsable(Never)] public static void FireOnUpgradeSPEvent(eRobotCardName robot, eSpecialPowerType special, int level) => QuestTarget.OnUpgradeSPEvent?.Invoke(robot, special, level);
        [EditorBrowsable(Never)] public static void FireOnRobotRankUpEvent(eRobotCardName robot, eRobotRanks rank) => QuestTarget.OnRobotRankUpEvent?.Invoke(robot, rank);
        [EditorBrowsable(Never)]
        public static QuestTarget? GetQuestTarget(int section, float set, float quest) =>
            QuestTarget.activeQuestList?.Find(target => target.Section == section && target.Set == set && target.Id == quest);
        [EditorBrowsable(Never)]
        public static void FireOnSpendEvent(ePurchaseType purchaseType, eProcessType processType, int quantity) =>
            QuestTarget.OnSpendEvent?.Invoke(purchaseType, processType, quantity);
    }

    extension(QuestTarget it)
    {
        [EditorBrowsable(Never)] public int actionCountLimit => it.ActionCountLimit;
        [EditorBrowsable(Never)] public int fightCountLimit => it.FightCountLimit;
        [EditorBrowsable(Never)] public int actionCount => it.ActionCount;
        [EditorBrowsable(Never)] public int fightCount => it.FightCount;
        [EditorBrowsable(Never)] public bool bCompleted => it.IsCompleted;
        [EditorBrowsable(Never)] public float progress => it.Progress;
    }

    extension(QuestType it)
    {
        [EditorBrowsable(Never)] public QuestType.eQuestType m_eQuestType { get => it.ItemQuestType; set => it.ItemQuestType = value; }
    }

    extension(QuestItem it)
    {
        [EditorBrowsable(Never)] public Quest m_ptrQuestInfo => it.Quest;
    }
}
