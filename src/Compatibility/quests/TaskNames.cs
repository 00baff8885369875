/*
 * Gives quests, sets, sections and their targets further names, most of which read or write the
 * member behind them directly. The methods with logic of their own put ended tasks back into play:
 * EvaluateEndedQuest on a section draws ended sets by chance, ResetProgress on a set clears that
 * set, and ResetProgress on a quest clears each task in it. The FireOn methods pass their
 * arguments on to the events of QuestTarget.
 */
using static Clankdown.Rules.Quest.QuestState;
using static Clankdown.Rules.QuestSection.QuestSectionState;
using static Clankdown.Rules.QuestSet.QuestSetState;

namespace Clankdown.Compatibility;

/// <summary>What tasks could be asked as well, and nobody asks.</summary>
public static class TaskNames
{
    extension(Quest quest)
    {
        public float setId { get => quest.Set; set => quest.Set = value; }
        public float questId { get => quest.Id; set => quest.Id = value; }
        public string TargetData => quest.targetStr;
        public string RewardData => quest.rewardStr;
        public string ProgressData { get => quest.progressStr; set => quest.progressStr = value; }
        public string? progressFormat { get => quest.ProgressFormat; set => quest.ProgressFormat = value; }
        public bool IsInProgress => quest.IsActive;
        // Needs both a valid quest and the ended state; the same pattern serves sets below.
        public bool IsEnded => quest.IsValid && quest.state == QuestEnded;
        public Quest.QuestMajorState MajorState { get => quest.majorState; set => quest.majorState = value; }
        public string SkipData => quest.skipStr;

        /// <summary>Puts the quest back to where it was before it was begun.</summary>
        public void ResetProgress()
        {
            // A running quest keeps its progress; only one that is valid and at rest is put back.
            if (!quest.IsValid || quest.IsActive)
                return;

            (quest.state, quest.progress, quest.progressStr) = (QuestNotStated, 0, "");
            // Saved last, so that the record holds the cleared state and not the former one.
            quest.SaveToPrefs();
        }

        public int Tag => quest.tag;
        public int Section => quest.sectionId;
        public int Category { get => quest.categoryId; set => quest.categoryId = value; }
    }

    extension(QuestBook book)
    {
        // Null when the section is unknown, and the same null when the section has no such quest.
        public Quest? GetQuest(int section, float set, float quest) => book.GetQuestSection(section)?.GetQuest(set, quest);
    }

    extension(QuestSection section)
    {
        public bool IsEmpty => section.state == QuestSection.QuestSectionState.SectionEmpty;
        public int sectionId { get => section.Section; set => section.Section = value; }
        public int noOfQuestSets => section.NoOfQuestSets;
        public int noOfQuestSetsCompleted => section.NoOfQuestSetsCompleted;
        // The exact opposite of IsEmpty, as both ask for the same state.
        public bool IsValid => section.state != SectionEmpty;
        public bool IsInProgress => section.IsActive;
        public int NoOfQuestSetsWaitingForClaim => section.noOfQuestSetsWaitingForClaim;
        // Accepts the set as well as finding it, so a call changes state. Null means that no set
        // was found or that the one found refused.
        public QuestSet? GetNextSet(bool bRandom) => section.GetQuestSet(-1, bRandom) is { } set && set.Accept() ? set : null;

        /// <summary>Puts back sets whose time is over, any of them, until no more than this many are left out.</summary>
        public void EvaluateEndedQuest(int limit)
        {
            // A section numbered -1 has been cleared and has nothing to put back.
            if (section.Section == -1 || section.state == SectionEmpty)
                return;

            // FindAll makes a separate list, so the removals below shorten only the draw and leave
            // the section's own sets in place.
            List<QuestSet> ended = section.questSetList.FindAll(set => set.IsEnded);
            // With 7 ended sets and a limit of 5, two are drawn and reset, and 5 stay out. With 5
            // or fewer nothing happens. The limit must not be negative, or the loop would go on to
            // draw from an empty list.
            while (ended.Count > limit)
            {
                int drawn = App.Current.Random.Next(0, ended.Count);
                ended[drawn].ResetProgress();
                ended.RemoveAt(drawn);
            }
        }

        public int Tag => section.tag;
        public float Progress => section.progress;
    }

    extension(QuestSet set)
    {
        // Asks majorState, whereas IsNotStarted and IsEnded ask the finer state, so whoever sets
        // one by hand has to think of the other.
        public bool IsEmpty => set.majorState == QuestSet.QuestSetMajorState.Empty;
        public int sectionId => set.Section;
        public float setId => set.Id;
        public int noOfQuestsWaitingForClaim => set.NoOfQuestsWaitingForClaim;
        public string npcName => set.NPCName;
        // Setting replaces the whole list that the set works with, not its contents.
        public List<Quest> questList { get => set.QuestList; set => set.QuestList = value; }
        public bool IsNotStarted => set.IsValid && set.state == SetNotStarted;
        public bool IsInProgress => set.IsActive;
        public QuestSet.QuestSetMajorState MajorState { get => set.majorState; set => set.majorState = value; }
        public int NoOfQuest => set.noOfQuests;
        public int NoOfQuestsCompleted => set.noOfQuestsCompleted;

        public bool IsEnded => set.IsValid && set.state == SetEnded;

        public void ResetProgress()
        {
            if (!set.IsValid || set.IsActive)
                return;

            (set.state, set.progress) = (SetNotStarted, 0);
            // Each quest decides for itself, so one that is active or not valid stays as it is
            // even when its set is put back.
            set.QuestList.ForEach(quest => quest.ResetProgress());
            // Writes the set's own record; its quests have each saved theirs in the call above.
            set.SaveToPrefs();
        }

        public int Tag => set.tag;
        public float Progress => set.progress;
    }

    extension(QuestSystem)
    {
        public static QuestSection? ActiveSection => QuestSystem.OnGoingSection;
        public static bool IsFirstTime => Prefs.Has(nameof(QuestSystem));

        public static QuestSet? ActiveSet => QuestSystem.OnGoingSet;
    }

    extension(QuestTarget)
    {
        // With no subscriber the call does nothing; this holds for the other FireOn methods here
        // too.
        public static void FireOnEarnEvent(ePurchaseType purchaseType, eProcessType processType, int quantity) =>
            QuestTarget.OnEarnEvent?.Invoke(purchaseType, processType, quantity);
        public static void FireOnItemPurchasedEvent(eProductCategory category, string item, int quantity) => QuestTarget.OnItemPurchasedEvent?.Invoke(category, item, quantity);
        public static void FireOnUpgradeSPEvent(eRobotCardName robot, eSpecialPowerType special, int level) => QuestTarget.OnUpgradeSPEvent?.Invoke(robot, special, level);
        public static void FireOnRobotRankUpEvent(eRobotCardName robot, eRobotRanks rank) => QuestTarget.OnRobotRankUpEvent?.Invoke(robot, rank);
        // Returns the first target that fits, or null when there is no list or no match. Set and
        // quest numbers are floats compared exactly, so pass the stored values: 0.1f + 0.2f
        // computed in double precision, for instance, would not match a stored 0.3f.
        public static QuestTarget? GetQuestTarget(int section, float set, float quest) =>
            QuestTarget.activeQuestList?.Find(target => target.Section == section && target.Set == set && target.Id == quest);
        public static void FireOnSpendEvent(ePurchaseType purchaseType, eProcessType processType, int quantity) =>
            QuestTarget.OnSpendEvent?.Invoke(purchaseType, processType, quantity);
    }

    extension(QuestTarget it)
    {
        public int actionCountLimit => it.ActionCountLimit;
        public int fightCountLimit => it.FightCountLimit;
        public int actionCount => it.ActionCount;
        public int fightCount => it.FightCount;
        public bool bCompleted => it.IsCompleted;
        public float progress => it.Progress;
    }

    extension(QuestType it)
    {
        // Reads and writes ItemQuestType itself, so both names show the same value.
        public QuestType.eQuestType m_eQuestType { get => it.ItemQuestType; set => it.ItemQuestType = value; }
    }

    extension(QuestItem it)
    {
        public Quest m_ptrQuestInfo => it.Quest;
    }
}
