/*
 * Forwards older names for tasks, exhibitions and ring events to the objects of today through
 * extension members. Older code subscribes through ref properties that hand out the delegate field
 * itself, and fires by calling such delegates, sending one of today's events, or going through
 * RingEvents.Tell. RingEvents and ExhibitionEvents translate back: as shared state they hook onto
 * today's events when constructed and call their own older delegates. A ring event fired by a
 * script thus passes Tell, HappenedInRing and the RingEvents handler before it reaches older
 * listeners. The menu members work on rows found below the menu's node.
 */
namespace Clankdown.Compatibility;

/// <summary>Older names for tasks and exhibitions.</summary>
public static class TaskNames
{
    extension(QuestTarget it)
    {
        // The field is returned by reference, so += on this property changes the wallet's own list
        // of listeners and not a copy. For the same reason a plain = would drop listeners that the
        // game has added there.
        public static ref Action<ePurchaseType, eProcessType, int>? OnEarnEvent => ref Wallet.Earned.Listeners;
        public static ref Action<ePurchaseType, eProcessType, int>? OnSpendEvent => ref Wallet.Spent.Listeners;
        public static ref Action<eProductCategory, string, int>? OnItemPurchasedEvent => ref App.State<PurchaseEvents>().ItemBought;
        public static ref Action<eRobotCardName, eSpecialPowerType>? OnUnlockSPEvent => ref Workbench.Opened.Listeners;
        public static ref Action<eRobotCardName, eSpecialPowerType, int>? OnUpgradeSPEvent => ref Workbench.Strengthened.Listeners;
        public static ref Action<eRobotCardName, eRobotRanks>? OnRobotRankUpEvent => ref Workbench.Promoted.Listeners;
        // Reading this asks for the shared RingEvents object, whose constructor hooks it onto
        // QuestTarget.HappenedInRing; without that hook nothing would call the delegate.
        public static ref Action<int, int, eCharacterState, eCharacterState>? OnReactionSetStateEvent => ref App.State<RingEvents>().Reaction;
        public static ref Action<int, int, eCharacterState, eCharacterState>? OnTagInEvent => ref App.State<RingEvents>().TagIn;
        public static ref Action<int, int, eCharacterState, eCharacterState>? OnKnockDownEvent => ref App.State<RingEvents>().KnockDown;
        public static ref Action<int, int, OlderTerms.Results>? OnFightEndEvent => ref App.State<RingEvents>().End;
        public static ref Action<int, int, float>? OnQTEStoppedEvent => ref App.State<RingEvents>().QTEStopped;
        public static void FireOnReactionSetStateEvent(int player, int opponent, eCharacterState playerState, eCharacterState opponentState) => RingEvents.Tell(RingMoment.Landed, player, opponent, playerState, opponentState);
        public static void FireOnTagInEvent(int player, int opponent, eCharacterState playerState, eCharacterState opponentState) => RingEvents.Tell(RingMoment.Tagged, player, opponent, playerState, opponentState);
        public static void FireOnKnockDownEvent(int player, int opponent, eCharacterState playerState, eCharacterState opponentState) => RingEvents.Tell(RingMoment.KnockedOut, player, opponent, playerState, opponentState);
        // The older signature carries no states, so they come from the two fighters of the running
        // fight, or are the enum's default when none runs. Tell needs the player's state to decide
        // whose move it was.
        public static void FireOnQTEStoppedEvent(int player, int opponent, float share) =>
            RingEvents.Tell(RingMoment.QuickTime, player, opponent, Fights.Running?.Players.Fighter.state ?? default, Fights.Running?.Opponents.Fighter.state ?? default, share);
        public static void FireOnFightEndEvent(int player, int opponent, OlderTerms.Results result)
        {
            // The fight is ended before anyone is told, because the RingEvents handler reads the
            // result from the fight's record and gets none passed along. A result other than Win
            // or Lose counts as Left, which that handler turns back into None.
            CurrentFight.End(result switch { OlderTerms.Results.Win => FightEnd.Won, OlderTerms.Results.Lose => FightEnd.Lost, _ => FightEnd.Left });
            RingEvents.Tell(RingMoment.End, player, opponent);
        }
        public static void FireOnRobotLevelUpEvent(eRobotCardName robot, int level) => QuestTarget.RobotLevelUp.Send(robot, level);
        public static void FireOnUnlockSPEvent(eRobotCardName robot, eSpecialPowerType special) => QuestTarget.OnUnlockSPEvent?.Invoke(robot, special);
        public static void FireOnRobotsEquippedEvent(eRobotCardName first, eRobotCardName second, eRobotCardName third) => QuestTarget.RobotsEquipped.Send(first, second, third);
        public static void FireOnEarnEvent(ePurchaseType purchaseType, eProcessType processType, int quantity) =>
            QuestTarget.OnEarnEvent?.Invoke(purchaseType, processType, quantity);
        // Goes out as a purchase of today, with the kind of payment fixed to FREE because the
        // older arguments name none.
        public static void FireOnItemPurchasedEvent(eProductCategory category, string item, int quantity) =>
            Checkout.Bought.Send(new(category, item) { m_iQuantity = quantity }, ePurchaseType.FREE);
        public static void FireOnUpgradeSPEvent(eRobotCardName robot, eSpecialPowerType special, int level) => QuestTarget.OnUpgradeSPEvent?.Invoke(robot, special, level);
        public static void FireOnRobotRankUpEvent(eRobotCardName robot, eRobotRanks rank) => QuestTarget.OnRobotRankUpEvent?.Invoke(robot, rank);
        public static void FireOnSpendEvent(ePurchaseType purchaseType, eProcessType processType, int quantity) =>
            QuestTarget.OnSpendEvent?.Invoke(purchaseType, processType, quantity);
        public int actionCountLimit => it.ActionCountLimit;
        public int fightCountLimit => it.FightCountLimit;
        public int actionCount => it.ActionCount;
        public int fightCount => it.FightCount;
        // True while the quest waits for its reward to be claimed. Quest.IsCompleted is a
        // different state, which isThisSetReadyToClaimed tests beside this one.
        public bool bCompleted => it.Quest.IsWaitingForClaim;
        public float progress => it.Quest.Progress;
    }

    extension(QuestMenuController menu)
    {
        public static QuestRewardData? ProcessQuestRewardData(string reward) => QuestRewardData.Read(reward);
        // A set that is null, already completed or of another tier is refused. With two quests
        // completed and one waiting for its claim the set is ready; with one still under way it is
        // not. An empty list passes, as TrueForAll finds nothing against it.
        public bool isThisSetReadyToClaimed(QuestSet? set, int tier) =>
            set is { IsCompleted: false } && set.Section == tier && set.QuestList.TrueForAll(quest => quest.IsCompleted || quest.IsWaitingForClaim);
        public DailyExhibitionQuestItem? NewGetQuestDailyExhibition() => menu.Node.Enclosing<MainMenuContoller>().Node.All<DailyExhibitionQuestItem>(off: true).FirstOrDefault();
        public static void SetLocalPushNotiForDailyExihibitionFight(long milliseconds) { }        // the first page shows it
        public void UpdateDailyExhibitionRewardQuest() => menu.GetQuestDailyExhibitionReward().UpdateDailyExhibitionQuest();

        /// <summary>The background of a foreman's sign; empty for other characters.</summary>
        public static string GetNPCName(string name) => QuestFileReader.Foremen.IndexOf(name) is >= 0 and var works ? $"ai_card_bg_0{works + 1}" : "";
        public void PrepondFightButtonClicked(int row) => menu.Unfold(row);
        public void SkipButtonClicked(int row) => menu.Unfold(row);
        public void ClaimButtonClicked(int row) => menu.GoOnAfter(menu.Node.All<QuestItem>(off: true).ElementAt(row));
        // Claims through the row of the last task: with 5 tasks that is row 4, counted from 0. The
        // row has to exist, since ElementAt throws outside the list.
        public void LoadCongratulationsPanel() => menu.ClaimButtonClicked(menu.Tasks.Count - 1);
        public DailyQuestItem GetQuestDailyExhibition() => menu.One<DailyQuestItem>("Prefabs/quest_daily");
        public QuestExhibitionReward GetQuestDailyExhibitionReward() => menu.One<QuestExhibitionReward>("Prefabs/quest_exhibition_reward");
        /// <summary>Folds up the first row, and the panel that speaks for the whole works.</summary>
        public void CloseExhibitionQuest() => menu.Fold(0, isOpen: false);

        public void OpenQuestItem(int row)
        {
            menu.EnableTouchControl();
            menu.Unfold(row);
        }

        /// <summary>A row was pressed; the first one stays as it is.</summary>
        public void ExhibitionItemClicked(Node pressed)
        {
            MenuSounds.Play(eSoundName.X5_sfx_level_text_up);
            // The number is the name of the node two levels above the pressed one: "3" unfolds the
            // item at index 2. Results of 0 or less are passed over, so Fold gets no negative
            // index from here.
            if (Util.ConvertStringToInt(pressed.Parent?.Parent?.Name, 0) is > 0 and var number)
                menu.Fold(number - 1, isOpen: true);
        }

        public void UnloadExhibitionPrefabs()
        {
            // The matches are copied to an array first, since destroying nodes changes the tree
            // that the search walks through. Once the parts are gone, One builds them anew on
            // request.
            foreach (DailyQuestItem row in menu.Node.All<DailyQuestItem>(off: true).ToArray())
                row.Node.Destroy();
            foreach (QuestExhibitionReward card in menu.Node.All<QuestExhibitionReward>(off: true).ToArray())
                card.Node.Destroy();
        }

        public void OpenQuestCompletedCongralutionsPanel()
        {
            menu.Node["SectionCompletedPanel"].On = true;
            menu.Node["SectionCompletedPanel"].Own<TweenPosition>().PlayForward();
        }

        public void CloseuestCompletedCongralutionsPanel() => menu.Node["SectionCompletedPanel"].Own<TweenPosition>().PlayReverse();

        public void AnimateSectionCompletedPanelBg(bool expand)
        {
            // Each part returns to its start first, so expanding again plays from the beginning.
            // Without expand it stays there: folding up is a jump, not an animation.
            foreach (TweenHeight part in menu.Node["SectionCompletedPanel"].All<TweenHeight>(off: true))
            {
                part.Reset();
                if (expand)
                    part.PlayForward();
            }
        }

        // Keeps the row and the panel's background in step. A number outside the list finds no row
        // and leaves both as they are, so an empty list does no harm.
        void Fold(int number, bool isOpen)
        {
            if (menu.Node.All<QuestItem>(off: true).ElementAtOrDefault(number) is not { } row)
                return;

            row.Unfold(isOpen);
            menu.AnimateSectionCompletedPanelBg(isOpen);
        }

        // Finds the part below the menu, or builds it from the layout. A new part hangs under the
        // same node that is searched, so the next call finds it instead of making a second one. It
        // is made switched off, which is why the search includes such nodes and why the caller has
        // to show it.
        T One<T>(string layout) where T : Component, new()
        {
            if (menu.Node.All<T>(off: true).FirstOrDefault() is { } known)
                return known;

            Node made = Content.MakePart(layout, menu.Node);
            made.On = false;
            return made.Add<T>();
        }
    }

    extension(DailyExhibitionSystem it)
    {
        public static DailyExhibitionSystem Init() => DailyExhibitionSystem.instance;
        public static ref Action<Exhibition, bool>? OnExhibitionAvailableEvent => ref App.State<ExhibitionEvents>().Available;
        public static ref Action<Exhibition>? OnExhibitionCompletedEvent => ref App.State<ExhibitionEvents>().Completed;
        public static ref Action<Exhibition>? OnExhibitionExpiredEvent => ref App.State<ExhibitionEvents>().Expired;
        public static DailyExhibitionSystem Instance => DailyExhibitionSystem.instance;
        public Exhibition? CurrentExhibition => it.currentExhibition;

        /// <summary>Exhibitions go by the game's own date, so these three never have anything to do.</summary>
        public void RetryConnection() { }
        public static ref Action<Exhibition?, string>? OnNetworkErrorEvent => ref App.State<Silent>().NetworkError;
        public static ref Action<Exhibition?>? OnCheckTimeRemainingEvent => ref App.State<Silent>().Check;
    }

    extension(Exhibition it)
    {
        public static ref Action<Exhibition>? OnExhibitionStateChangedEvent => ref App.State<ExhibitionEvents>().Changed;
        public static ref Action<Exhibition>? OnExhibitionIntransitEvent => ref App.State<ExhibitionEvents>().Begun;
        public static ref Action<Exhibition>? OnExhibitionCanceledEvent => ref App.State<ExhibitionEvents>().Canceled;
        public static ref Action<Exhibition>? OnExhibitionClaimEvent => ref App.State<ExhibitionEvents>().Fought;
        public float levelPerc => Balance.ExhibitionLevel;
        public eTiers difficulty => eTiers.Tier4;
        public eTiers TierDifficulty => it.difficulty;
        public int Prepone => DailyExhibitionSystem.instance.PreponePrice;
        public eArena Arena => it.arena;
        // Each read sets up a new ExhibitionFight just to take its first robot, and so do the
        // three similar properties. Keep the result if it is needed repeatedly.
        public RobotCardInfo playerCardInfo => new ExhibitionFight(it, isFromCareer: false).Players[0];
        public RobotCardInfo opponentCardInfo => new ExhibitionFight(it, isFromCareer: false).Rivals[0];
        public RobotCardInfo PlayerCardInfo => it.playerCardInfo;
        public RobotCardInfo OpponentCardInfo => it.opponentCardInfo;
    }

    extension(QuestItem it)
    {
        public Quest m_ptrQuestInfo => it.Quest;
        public QuestMenuController m_QuestMenuController => it.Node.Enclosing<QuestMenuController>();
    }
    extension(QuestReward it)
    {
        public QuestItem m_ptrQuestItem => it.Node.Parent!.All<QuestItem>(off: true).First();
        public QuestMenuController m_QuestMenuController => it.Node.Enclosing<QuestMenuController>();
    }

    sealed class Silent
    {
        public Action<Exhibition?, string>? NetworkError;
        public Action<Exhibition?>? Check;
    }
}

/// <summary>Raises the events of older code about exhibitions.</summary>
sealed class ExhibitionEvents
{
    public Action<Exhibition>? Changed, Begun, Canceled, Fought, Completed, Expired;
    public Action<Exhibition, bool>? Available;

    /// <summary>
    /// The exhibition and state seen last. Today's event brings only the present state, so Follow
    /// needs these to tell a cancellation or a completion from other changes.
    /// </summary>
    Exhibition? _last = DailyExhibitionSystem.instance.currentExhibition;
    Exhibition.ExhibitionState _before;

    public ExhibitionEvents()
    {
        _before = _last?.State ?? Exhibition.ExhibitionState.None;
        Exhibition.Changed.Listeners = Follow + Exhibition.Changed.Listeners;       // before the game creates the next one
    }

    /// <summary>
    /// Compares the state before with the present one: Claim and then over raises Completed, over
    /// from another state raises Expired, and Intransit back to an open state raises Canceled. The
    /// remembered pair is replaced before listeners run, so a listener that causes a further change
    /// is compared with the right state.
    /// </summary>
    void Follow(Exhibition it)
    {
        (Exhibition.ExhibitionState before, bool isNew) = (_before, it != _last);
        (_last, _before) = (it, it.State);
        if (!isNew)
            Changed?.Invoke(it);
        // At most one of these events is raised, the first that fits. Canceled also requires the
        // same exhibition: for a new one the state before belongs to its predecessor, and it would
        // wrongly seem cancelled.
        if (it.IsInTransit)
            Begun?.Invoke(it);
        else if (it.IsWaitingForClaim)
            Fought?.Invoke(it);
        else if (it.IsOver)
            (before == Exhibition.ExhibitionState.Claim ? Completed : Expired)?.Invoke(it);
        else if (before == Exhibition.ExhibitionState.Intransit && !isNew)
            Canceled?.Invoke(it);
        else
            Available?.Invoke(it, true);
    }
}

/// <summary>Older events of the ring. They follow that of today from the first time that anybody asks for one.</summary>
sealed class RingEvents
{
    public Action<int, int, eCharacterState, eCharacterState>? Reaction, TagIn, KnockDown;
    public Action<int, int, OlderTerms.Results>? End;
    public Action<int, int, float>? QTEStopped;

    /// <summary>
    /// Puts the news into the older order, player first and rival second, whoever acted. When the
    /// rival made the move, Move is the rival's and Reaction the player's, so the two change
    /// places.
    /// </summary>
    public RingEvents() => QuestTarget.HappenedInRing.Listeners += (fight, news) =>
    {
        (int player, int rival) = (news.Player.Place, news.Rival.Place);
        (eCharacterState own, eCharacterState others) = news.IsPlayers ? (news.Move, news.Reaction) : (news.Reaction, news.Move);
        switch (news.At)
        {
            case RingMoment.Landed:
                Reaction?.Invoke(player, rival, own, others);
                break;
            // Only the player's tag is passed on; one by the rival matches no case and is dropped.
            case RingMoment.Tagged when news.IsPlayers:
                TagIn?.Invoke(player, rival, own, others);
                break;
            case RingMoment.KnockedOut:
                KnockDown?.Invoke(player, rival, own, others);
                break;
            case RingMoment.QuickTime:
                QTEStopped?.Invoke(player, rival, news.Share);
                break;
            case RingMoment.End:
                // Whatever is neither Won nor Left becomes Lose, so a fight that ended with
                // FightEnd.TimeUp also reaches older listeners as lost.
                End?.Invoke(player, rival, fight.End switch { FightEnd.Won => OlderTerms.Results.Win, FightEnd.Left => OlderTerms.Results.None, _ => OlderTerms.Results.Lose });
                break;
        }
    };

    /// <summary>Scripts say which robots are in the ring, and what they do. Whoever does not suffer something has done it.</summary>
    public static void Tell(RingMoment at, int player, int opponent, eCharacterState playerState = default, eCharacterState opponentState = default, float share = 1)
    {
        // The two robots are written into the shared record of the current fight and stay there
        // after the call. This comes before the news is built, because its two sides are read from
        // that record.
        FightAnalysisData fight = CurrentFight.Record;
        (fight.m_iSelectedPlayerRobotIdx, fight.m_iSelectedOppRobotIdx) = (player, opponent);
        // A player who reacts or falls has suffered the move, so the rival acted. With the player
        // in FallDown, the news carries opponentState as the move and FallDown as the reaction;
        // the handler swaps them back, so listeners get the states in the order in which they were
        // fired.
        bool isRivals = playerState.IsReaction() || playerState == eCharacterState.FallDown;
        QuestTarget.HappenedInRing.Send(fight, isRivals
            ? new(at, fight.Rival, fight.Player, opponentState, playerState, Share: share)
            : new(at, fight.Player, fight.Rival, playerState, opponentState, Share: share));
    }
}
