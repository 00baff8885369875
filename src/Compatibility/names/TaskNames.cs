/*
 * Maps a set of names for quests, quest sets, sections, targets and daily exhibitions onto the
 * members that do the work, and adds a few operations of its own. Resets run downwards:
 * EvaluateEndedQuest picks ended sets, a set puts its quests back, and set and quest each save
 * themselves. The FireOn methods raise events, and several On properties expose delegates of
 * Wallet, Workbench and others by reference. The menu part finds or builds its parts through One
 * and opens or shuts rows through Fold.
 */
using static Clankdown.Rules.Quest.QuestState;
using static Clankdown.Rules.QuestSection.QuestSectionState;
using static Clankdown.Rules.QuestSet.QuestSetState;

namespace Clankdown.Compatibility;

/// <summary>Older names for tasks and exhibitions.</summary>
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
        // Validity is asked as well as the state, so a quest that isn't valid doesn't count as
        // ended, whatever its state says.
        public bool IsEnded => quest.IsValid && quest.state == QuestEnded;
        public Quest.QuestMajorState MajorState { get => quest.majorState; set => quest.majorState = value; }
        public string SkipData => quest.skipStr;
        public int Tag => quest.tag;
        public int Section => quest.sectionId;
        public int Category { get => quest.categoryId; set => quest.categoryId = value; }

        /// <summary>Puts the quest back to where it was before it was begun.</summary>
        public void ResetProgress()
        {
            // A quest that is running or not valid is left alone, and nothing is saved for it.
            if (!quest.IsValid || quest.IsActive)
                return;

            (quest.state, quest.progress, quest.progressStr) = (QuestNotStated, 0, "");
            quest.SaveToPrefs();
        }
    }

    extension(QuestSection section)
    {
        // Exactly the opposite of IsValid below; both go by the section's state. For a QuestSet,
        // emptiness goes by majorState instead.
        public bool IsEmpty => section.state == QuestSection.QuestSectionState.SectionEmpty;
        public int sectionId { get => section.Section; set => section.Section = value; }
        public int noOfQuestSets => section.NoOfQuestSets;
        public int noOfQuestSetsCompleted => section.NoOfQuestSetsCompleted;
        public bool IsValid => section.state != SectionEmpty;
        public bool IsInProgress => section.IsActive;
        public int NoOfQuestSetsWaitingForClaim => section.noOfQuestSetsWaitingForClaim;
        // More than a lookup: the set found is also accepted. Null means either that there was no
        // set or that it refused, and no second set is tried.
        public QuestSet? GetNextSet(bool bRandom) => section.GetQuestSet(-1, bRandom) is { } set && set.Accept() ? set : null;
        public int Tag => section.tag;
        public float Progress => section.progress;

        /// <summary>Puts back sets whose time is over, any of them, until no more than this many are left out.</summary>
        public void EvaluateEndedQuest(int limit)
        {
            // A section number of -1 is what Clear leaves behind, so a cleared section is passed
            // over, like an empty one.
            if (section.Section == -1 || section.state == SectionEmpty)
                return;

            // FindAll makes a new list, so taking sets out of it below doesn't take them out of
            // the section.
            List<QuestSet> ended = section.questSetList.FindAll(set => set.IsEnded);
            // With five ended sets and a limit of 2, three are drawn and reset and two stay ended.
            // The limit must be 0 or more, since there is nothing to draw from an empty list.
            while (ended.Count > limit)
            {
                int drawn = App.Current.Random.Next(0, ended.Count);
                ended[drawn].ResetProgress();
                // Without this the same set could be drawn twice, and the count would not fall to
                // the limit.
                ended.RemoveAt(drawn);
            }
        }

        public void Clear()
        {
            section.RemoveCallbacks();
            (section.Section, section.progress) = (-1, -1);
            section.questSetList.ForEach(set => set.Clear());
            // A new list replaces the old one; anyone holding the old list still sees the cleared
            // sets.
            section.questSetList = [];
        }
    }

    extension(QuestSet set)
    {
        public bool IsEmpty => set.majorState == QuestSet.QuestSetMajorState.Empty;
        public int sectionId => set.Section;
        public float setId => set.Id;
        public int noOfQuestsWaitingForClaim => set.NoOfQuestsWaitingForClaim;
        public string npcName => set.NPCName;
        public List<Quest> questList { get => set.QuestList; set => set.QuestList = value; }
        public bool IsNotStarted => set.IsValid && set.state == SetNotStarted;
        public bool IsInProgress => set.IsActive;
        public QuestSet.QuestSetMajorState MajorState { get => set.majorState; set => set.majorState = value; }
        public int NoOfQuest => set.noOfQuests;
        public int NoOfQuestsCompleted => set.noOfQuestsCompleted;
        public bool IsEnded => set.IsValid && set.state == SetEnded;
        public int Tag => set.tag;
        public float Progress => set.progress;

        public void ResetProgress()
        {
            if (!set.IsValid || set.IsActive)
                return;

            (set.state, set.progress) = (SetNotStarted, 0);
            // Each quest applies its own test and saves itself, so one that is active keeps its
            // progress even when its set goes back to the start.
            set.QuestList.ForEach(quest => quest.ResetProgress());
            set.SaveToPrefs();
        }
    }

    extension(QuestSystem it)
    {
        public static QuestSection? ActiveSection => QuestSystem.OnGoingSection;
        public static bool IsFirstTime => Prefs.Has(nameof(QuestSystem));
        public static QuestSet? ActiveSet => QuestSystem.OnGoingSet;
        public List<Quest> GetRecentClaimList() => it.recentClaimList;
        public void RemoveQuestClaimed(Quest quest) => it.recentClaimList.Remove(quest);
        public void ClearRecentClaimList() => it.recentClaimList.Clear();

        /// <summary>Older games numbered the tasks within their sets, today they are numbered within their works.</summary>
        public static void ResolveOldUserPrefs()
        {
            // The works number is the row's position in the table, counted from 0, so the order of
            // the rows decides which stored entries are read.
            foreach ((int works, QuestDataStruct row) in GameTable.Open("quest_Pref_changes.txt").Rows(untilEnd: true).Select(QuestDataStruct.Read).Index())
            {
                // Starts again for each row and runs on across its sets. If row 0 has sets of 3
                // and 2 tasks, the first task of set 2 is number 4, and Quest_0_2_1 goes to
                // NewQuest_0_1_4.
                int number = 0;
                for (int set = 1; set <= row.no_of_quest_in_set.Length; set++)
                    for (int task = 1; task <= row.no_of_quest_in_set[set - 1]; task++)
                    {
                        // Counted before the entry is looked for, so a task with nothing stored
                        // still uses up its number and later ones don't shift.
                        number++;
                        // The entry is copied and the old one stays, so another run writes the old
                        // text over the new entry again.
                        if (Prefs.Has($"Quest_{works}_{set}_{task}"))
                            Prefs.Set($"NewQuest_{works}_1_{number}", Prefs.GetText($"Quest_{works}_{set}_{task}"));
                    }
            }
        }

        /// <summary>Forgets all that the player has done.</summary>
        public void Reset()
        {
            it.sectionList.ForEach(section => section.Reset());
            it.recentClaimList.Clear();
        }
    }

    extension(QuestTarget it)
    {
        // Returned by reference: += here adds a handler to Wallet.Earned itself, and setting null
        // would drop every listener there.
        public static ref Action<ePurchaseType, eProcessType, int>? OnEarnEvent => ref Wallet.Earned;
        public static ref Action<ePurchaseType, eProcessType, int>? OnSpendEvent => ref Wallet.Spent;
        public static ref Action<eProductCategory, string, int>? OnItemPurchasedEvent => ref App.State<PurchaseEvents>().ItemBought;
        public static ref Action<eRobotCardName, eSpecialPowerType>? OnUnlockSPEvent => ref Workbench.Opened;
        public static ref Action<eRobotCardName, eSpecialPowerType, int>? OnUpgradeSPEvent => ref Workbench.Strengthened;
        public static ref Action<eRobotCardName, eRobotRanks>? OnRobotRankUpEvent => ref Workbench.Promoted;
        // Without a listener the null test makes this do nothing; the same holds for the other
        // FireOn methods.
        public static void FireOnReactionSetStateEvent(int player, int opponent, eCharacterState playerState, eCharacterState opponentState) => QuestTarget.OnReactionSetStateEvent?.Invoke(player, opponent, playerState, opponentState);
        public static void FireOnTagInEvent(int player, int opponent, eCharacterState playerState, eCharacterState opponentState) => QuestTarget.OnTagInEvent?.Invoke(player, opponent, playerState, opponentState);
        public static void FireOnKnockDownEvent(int player, int opponent, eCharacterState playerState, eCharacterState opponentState) => QuestTarget.OnKnockDownEvent?.Invoke(player, opponent, playerState, opponentState);
        public static void FireOnFightEndEvent(int player, int opponent, QuestTarget.Result result) => QuestTarget.OnFightEndEvent?.Invoke(player, opponent, result);
        public static void FireOnQTEStoppedEvent(int player, int opponent, float share) => QuestTarget.OnQTEStoppedEvent?.Invoke(player, opponent, share);
        public static void FireOnRobotLevelUpEvent(eRobotCardName robot, int level) => QuestTarget.OnRobotLevelUpEvent?.Invoke(robot, level);
        public static void FireOnUnlockSPEvent(eRobotCardName robot, eSpecialPowerType special) => QuestTarget.OnUnlockSPEvent?.Invoke(robot, special);
        public static void FireOnRobotsEquippedEvent(eRobotCardName first, eRobotCardName second, eRobotCardName third) => QuestTarget.OnRobotsEquippedEvent?.Invoke(first, second, third);
        public static void FireOnQuestTargetProgress(int section, float set, float quest, float progress) => QuestTarget.OnQuestTargetProgressEvent?.Invoke(section, set, quest, progress);
        public static void FireOnQuestTargetCompleted(int section, float set, float quest) => QuestTarget.OnQuestTargetCompletedEvent?.Invoke(section, set, quest);
        public static void FireOnEarnEvent(ePurchaseType purchaseType, eProcessType processType, int quantity) =>
            QuestTarget.OnEarnEvent?.Invoke(purchaseType, processType, quantity);
        // Reported through Checkout.Bought as a purchase record, with FREE as the payment type in
        // each case, so listeners can't tell from it how the item was paid for.
        public static void FireOnItemPurchasedEvent(eProductCategory category, string item, int quantity) =>
            Checkout.Bought?.Invoke(new() { m_ProductCategory = category, m_ItemName = item, m_iQuantity = quantity }, ePurchaseType.FREE);
        public static void FireOnUpgradeSPEvent(eRobotCardName robot, eSpecialPowerType special, int level) => QuestTarget.OnUpgradeSPEvent?.Invoke(robot, special, level);
        public static void FireOnRobotRankUpEvent(eRobotCardName robot, eRobotRanks rank) => QuestTarget.OnRobotRankUpEvent?.Invoke(robot, rank);
        // Null when there is no list of active quests or no target fits all three numbers. Set and
        // quest are floats compared exactly, so pass the stored values and not computed ones.
        public static QuestTarget? GetQuestTarget(int section, float set, float quest) =>
            QuestTarget.activeQuestList?.Find(target => target.Section == section && target.Set == set && target.Id == quest);
        public static void FireOnSpendEvent(ePurchaseType purchaseType, eProcessType processType, int quantity) =>
            QuestTarget.OnSpendEvent?.Invoke(purchaseType, processType, quantity);
        public int actionCountLimit => it.ActionCountLimit;
        public int fightCountLimit => it.FightCountLimit;
        public int actionCount => it.ActionCount;
        public int fightCount => it.FightCount;
        public bool bCompleted => it.IsCompleted;
        public float progress => it.Progress;
    }

    extension(QuestMenuController menu)
    {
        public DailyExhibitionQuestItem NewGetQuestDailyExhibition() => menu.Node.Own<ExhibitionOfTheDay>().Tile;
        public static void SetLocalPushNotiForDailyExihibitionFight(long milliseconds) => ExhibitionReminder.Set(TimeSpan.FromMilliseconds(milliseconds));
        // Asking for the card makes it when there is none yet, so this call can add a node to the
        // menu.
        public void UpdateDailyExhibitionRewardQuest() => menu.GetQuestDailyExhibitionReward().UpdateDailyExhibitionQuest();
        public static string GetNPCName(string name) => QuestGiver.GroundOf(name);
        public void PrepondFightButtonClicked(int row) => menu.SkipButtonClicked(row);
        public DailyQuestItem GetQuestDailyExhibition() => menu.One<DailyQuestItem>("Prefabs/quest_daily");
        public QuestExhibitionReward GetQuestDailyExhibitionReward() => menu.One<QuestExhibitionReward>("Prefabs/quest_exhibition_reward");
        /// <summary>Folds up the first row, and the panel that speaks for the whole works.</summary>
        public void CloseExhibitionQuest() => menu.Fold(0, isOpen: false);

        /// <summary>A row was pressed; the first one stays as it is.</summary>
        public void ExhibitionItemClicked(Node pressed)
        {
            MenuSounds.Play(eSoundName.X5_sfx_level_text_up);
            // The row number is the name of the node two levels above the pressed one. A name of 3
            // opens the row at index 2, as Fold counts from 0; a result of 0 or less opens
            // nothing.
            if (Util.ConvertStringToInt(pressed.Parent?.Parent?.Name, 0) is > 0 and var number)
                menu.Fold(number - 1, isOpen: true);
        }

        public void UnloadExhibitionPrefabs()
        {
            // Copied to an array before any node is destroyed, so the tree isn't changed while it
            // is being searched. Rows that are switched off count too, since One makes them that
            // way.
            foreach (DailyQuestItem row in menu.Node.All<DailyQuestItem>(off: true).ToArray())
                row.Node.Destroy();
            foreach (QuestExhibitionReward card in menu.Node.All<QuestExhibitionReward>(off: true).ToArray())
                card.Node.Destroy();
        }

        void Fold(int number, bool isOpen)
        {
            // ElementAtOrDefault gives null for an index outside the rows, so a menu without that
            // row is left unchanged.
            if (menu.Node.All<QuestItem>(off: true).ElementAtOrDefault(number) is not { } row)
                return;

            row.Unfold(isOpen);
            menu.AnimateSectionCompletedPanelBg(isOpen);
            // Done on opening and closing alike, so the panel doesn't stay open over a row that
            // has just changed.
            if (row.bLessCoinsPanelOpen)
                row.CloseLessCoinsPanel();
        }

        T One<T>(string layout) where T : Component, new()
        {
            // Parts that are off are searched as well. One hands out new parts switched off, so
            // otherwise each call before the part is shown would build another.
            if (menu.Node.All<T>(off: true).FirstOrDefault() is { } known)
                return known;

            Node made = Content.MakePart(layout, menu.Node);
            made.On = false;
            return made.Add<T>();
        }
    }

    extension(DailyExhibitionSystem it)
    {
        public static DailyExhibitionSystem Instance => DailyExhibitionSystem.instance;
        public Exhibition? CurrentExhibition => it.currentExhibition;

        /// <summary>Exhibitions go by the game's own date, so these three never have anything to do.</summary>
        public void RetryConnection() { }
        // A ref property needs a real variable behind it, and an extension block can hold none, so
        // the handlers are kept in the app's Silent state.
        public static ref Action<Exhibition?, string>? OnNetworkErrorEvent => ref App.State<Silent>().NetworkError;
        public static ref Action<Exhibition?>? OnCheckTimeRemainingEvent => ref App.State<Silent>().Check;
    }

    extension(Exhibition it)
    {
        public eTiers TierDifficulty => it.difficulty;
        public eArena Arena => it.arena;
        public RobotCardInfo PlayerCardInfo => it.playerCardInfo;
        public RobotCardInfo OpponentCardInfo => it.opponentCardInfo;
    }

    public static Quest? GetQuest(this QuestBook book, int section, float set, float quest) => book.GetQuestSection(section)?.GetQuest(set, quest);
    extension(QuestItem it) { public Quest m_ptrQuestInfo => it.Quest; }

    /// <summary>
    /// Its members have to be fields, because a property's value can't be returned by ref as the
    /// two event names above need.
    /// </summary>
    sealed class Silent
    {
        public Action<Exhibition?, string>? NetworkError;
        public Action<Exhibition?>? Check;
    }
}
