/*
 * Answers scripts' questions about a fight from the running TagTeamController, from the events in
 * CurrentFight.Record and from nodes of the scene, and passes many of their writes on to the same
 * places. Totals are not stored: methods such as SetLightAttack append a RingEvent to their
 * record, and the figures of a robot count the events when they are read. That count looks at
 * CurrentFight.Record, so events added to another record do not show up in it. A figure that a
 * script writes is kept by Attached and takes the place of the count from then on.
 */
namespace Clankdown.Compatibility;

/// <summary>Older names for a fight and its display.</summary>
public static class FightNames
{
    /// <summary>
    /// Names of the nodes that Bars searches for below nguiHUD; they have to match the scene, or
    /// the bars are null.
    /// </summary>
    const string Left = "Left_Hud", Right = "Right_Hud";

    extension(FightAnalysisData it)
    {
        // Clears the last record whichever record it is called on. A running fight keeps its
        // report, because CurrentFight.Record looks at Fights.Running first.
        public void ResetAnalysisData() => Fights.Last = null;
        // Padded by Slots, so that places 0 to 2 can be read even when the team has fewer robots.
        public RobotFightAnalysis[] m_objUserRobotAnalysisData => Slots(it.Players, RobotType.PLAYER);
        public RobotFightAnalysis[] m_objOpponentRobotAnalysisData => Slots(it.Opponents, RobotType.OPPONENT);
        /// <summary>The places of the robots in the ring.</summary>
        public int m_iSelectedPlayerRobotIdx { get => Attached.Get(it, Fights.Running?.Players.Current ?? 0); set => Attached.Set(it, value); }
        // Until a script writes an index, it follows the running fight, or is 0 without one.
        // Player and Rival index the slots with these values, so a negative one or one past the
        // end throws there.
        public int m_iSelectedOppRobotIdx { get => Attached.Get(it, Fights.Running?.Opponents.Current ?? 0); set => Attached.Set(it, value); }
        internal RobotFightAnalysis Player => it.m_objUserRobotAnalysisData[it.m_iSelectedPlayerRobotIdx];
        internal RobotFightAnalysis Rival => it.m_objOpponentRobotAnalysisData[it.m_iSelectedOppRobotIdx];
        // One fitting knock-out is enough. If a fight has several, finished by different moves,
        // more than one of the properties below can be true at once.
        bool IsFinishedBy(Func<eCharacterState, bool> move) => it.Done(RingMoment.KnockedOut).Any(last => move(last.Move));
        public bool m_bHPUsedFinishOPP => it.IsFinishedBy(StateGroups.IsHeavy);
        public bool m_bLPUsedFinishOPP => it.IsFinishedBy(StateGroups.IsLight);
        public bool m_bSpecialOneUsedFinishOPP => it.IsFinishedBy(move => move == eCharacterState.SP1);
        public bool m_bSpecialTwoUsedFinishOPP => it.IsFinishedBy(move => move == eCharacterState.SP2);
        public bool m_bSpecialThreeUsedFinishOPP => it.IsFinishedBy(move => move == eCharacterState.SP3);
        public bool IsHeavyAttackUsedToFinishOpp() => it.m_bHPUsedFinishOPP;
        public bool IsLightAttackUsedToFinishOpp() => it.m_bLPUsedFinishOPP;
        public bool IsSpecialOneUsedFinishOpp() => it.m_bSpecialOneUsedFinishOPP;
        public bool IsSpecialTwoUsedFinishOpp() => it.m_bSpecialTwoUsedFinishOPP;
        public bool IsSpecialThreeUsedFinishOpp() => it.m_bSpecialThreeUsedFinishOPP;

        /// <summary>The rule tells by itself whether it was broken: what is written here can only be read again.</summary>
        public bool m_GameModifierFailed
        {
            // The written value hangs on the chosen fight, not on this record. Without one, only a
            // fight whose row is a CFight is judged by its rule; for others the cast gives null,
            // and null == true is false.
            get => Attached.Get(CurrentFight.Now, (CurrentFight.Info as CFight)?.IsRuleBroken(it) == true);
            set => Attached.Set(CurrentFight.Now, value);
        }
        public void SetFightTime(float seconds) => it.m_fFightTime = seconds;
        // Appends an event instead of raising a number. Player is put in as By, which is what
        // m_iTotalBlocked compares.
        public void SetBlocked() => it.Events.Add(new(RingMoment.Guarded, it.Player, it.Rival));
        public void SetTotalBlocked() => it.SetBlocked();
        // Here the rival strikes and the player is struck, since m_iTotalBlockedSuccessfully looks
        // for blows that landed on the robot and met its guard.
        public void SetTotalBlockedSuccessfully() => it.Events.Add(new(RingMoment.Landed, it.Rival, it.Player) { Met = eCharacterState.UpperBlock });
        // One event serves both sides: the player as On feeds m_iTotalHitsTaken, and the rival as
        // By feeds the rival's own attack figures. The same holds the other way round for
        // SetLightAttack and SetHeavyAttack.
        public void SetTotalHitsTaken() => it.Events.Add(new(RingMoment.Landed, it.Rival, it.Player, eCharacterState.LP1));
        public void SetLightAttack() => it.Events.Add(new(RingMoment.Landed, it.Player, it.Rival, eCharacterState.LP1));
        public void SetHeavyAttack() => it.Events.Add(new(RingMoment.Landed, it.Player, it.Rival, eCharacterState.HP1));
        // Read back through m_iMissedLPCount, which leaves out misses that were not in reach.
        public void SetMissOppUsingLightAttack() => it.Events.Add(new(RingMoment.Missed, it.Player, it.Rival, eCharacterState.LP1) { Met = eCharacterState.GetIn });
        public void SetMissOppUsingHeavyAttack() => it.Events.Add(new(RingMoment.Missed, it.Player, it.Rival, eCharacterState.HP1) { Met = eCharacterState.GetIn });
        // Specials count from 1 here, so 1 takes Specials[0], and 0 throws. Health comes in as a
        // percentage and is kept as a share: 40 becomes 0.4, which SPData turns into 40 again.
        public void SetSpecialPerformed(int special, float healthPercentage) =>
            it.Events.Add(new(RingMoment.Landed, it.Player, it.Rival, StateGroups.Specials[special - 1], OnHealth: healthPercentage / 100));
        // The health is that of the winner, kept as a share: 75 becomes 0.75.
        // IsPlayerHealthRemainingSatisfy and m_fHPRemainingInPercentage multiply it by 100 again.
        public void KnockDown(eCharacterState deed, float healthPercentage) =>
            it.Events.Add(new(RingMoment.KnockedOut, it.Player, it.Rival, deed, ByHealth: healthPercentage / 100));
        // Sums over the player's slots, spare ones included. A spare robot adds 0 unless a script
        // has written a figure for it or added events while it was selected.
        int Total(Func<RobotFightAnalysis, int> figure) => it.m_objUserRobotAnalysisData.Sum(figure);
        // Looks at blows that landed, not at health, so health lost in another way does not make
        // it false.
        public bool IsNoDamageTaken() => it.GetTotalHitsTaken() == 0;
        public int GetTotalHitsTaken() => it.Total(robot => robot.m_iTotalHitsTaken);
        public int GetTotalBlocked() => it.Total(robot => robot.m_iTotalBlocked);
        public int GetTotalSuccessfullyBlocked() => it.Total(robot => robot.m_iTotalBlockedSuccessfully);
        public int GetTotalHeavyAttackUsed() => it.Total(robot => robot.m_iTotalHeavyAttacks);
        public int GetTotalLightAttackUsed() => it.Total(robot => robot.m_iTotalLightAttacks);
        public int GetTotalHeavyMissed() => it.Total(robot => robot.m_iMissedHPCount);
        public int GetTotalLightMissed() => it.Total(robot => robot.m_iMissedLPCount);
        public int GetSpecialMoveOnePerformed() => it.Total(robot => robot.SPDataList[0].m_iSPPerformed);
        public int GetSpecialMoveTwoPerformed() => it.Total(robot => robot.SPDataList[1].m_iSPPerformed);
        public int GetSpecialMoveThreePerformed() => it.Total(robot => robot.SPDataList[2].m_iSPPerformed);
        // Asks the record itself, so a number that a script wrote into SPData.m_iSPPerformed has
        // no influence here.
        public bool IsFightWithoutSpecial() => it.Specials == 0;
        // True as soon as one knock-out was made with enough health left: with 0.75 kept in the
        // event, 50 and 75 pass and 80 does not. Without a knock-out it is false.
        public bool IsPlayerHealthRemainingSatisfy(float percent) => it.Done(RingMoment.KnockedOut).Any(last => 100 * last.ByHealth >= percent);
        /// <summary>Specials count from 0 here.</summary>
        public bool IsOppHealthRemainingSPSatisfy(float percent, int special) =>
            it.m_objOpponentRobotAnalysisData.Any(rival => rival.SPDataList[special].m_iHPWhenSPPerformedInPercentage <= percent);
        // One special is enough. A special that never landed on a rival reads as 100, so only a
        // limit of 100 or more is met without any special.
        public bool IsOppHealthRemainingSatisfy(float percent) => Array.Exists([0, 1, 2], special => it.IsOppHealthRemainingSPSatisfy(percent, special));
        public void DebugRobotData() { }
    }

    /// <summary>There always are three, also for smaller teams.</summary>
    static RobotFightAnalysis[] Slots(List<RobotFightAnalysis> team, RobotType side)
    {
        // Spare robots are made on each call, but Get hands back the ones stored by an earlier
        // call. They must stay the same objects, since events name their robots and the figures
        // compare them with ==.
        RobotFightAnalysis[] spare = Attached.Get(team, (RobotFightAnalysis[])[.. Enumerable.Range(0, PlayerGameData.TeamSize).Select(place => new RobotFightAnalysis(new(eRobotCardName.none), side, place))]);
        // Stores what Get returned. Without this, each call would give other spare robots, and
        // what was noted for them could not be found again.
        Attached.Set(team, spare);
        // Spares fill only the missing places: a team of two keeps its robots at 0 and 1 and gets
        // the spare made for place 2. A team of three or more gets none.
        return [.. team, .. spare.Skip(team.Count)];
    }

    extension(RobotFightAnalysis it)
    {
        /// <summary>What a script writes into one of these figures is only there for scripts.</summary>
        int Count(RingMoment at, Func<RingEvent, bool> what) => CurrentFight.Record.Events.Count(news => news.At == at && what(news));
        // Counts in the running fight or, without one, in the last. A value written by a script
        // wins over the count, and later events no longer change what is read.
        public int m_iTotalBlocked { get => Attached.Get(it, it.Count(RingMoment.Guarded, news => news.By == it)); set => Attached.Set(it, value); }
        // The robot is On here, not By: the event belongs to the blow of the other side, which
        // landed but met this robot's guard.
        public int m_iTotalBlockedSuccessfully { get => Attached.Get(it, it.Count(RingMoment.Landed, blow => blow.On == it && blow.HasMetGuard)); set => Attached.Set(it, value); }
        // Every landed blow on the robot counts, whether or not it met a guard, so one blow can be
        // in this figure and in m_iTotalBlockedSuccessfully.
        public int m_iTotalHitsTaken { get => Attached.Get(it, it.Count(RingMoment.Landed, blow => blow.On == it && blow.Move.IsBlow())); set => Attached.Set(it, value); }
        public int m_iTotalLightAttacks { get => Attached.Get(it, it.Count(RingMoment.Landed, blow => blow.By == it && blow.Move.IsLight())); set => Attached.Set(it, value); }
        public int m_iTotalHeavyAttacks { get => Attached.Get(it, it.Count(RingMoment.Landed, blow => blow.By == it && blow.Move.IsHeavy())); set => Attached.Set(it, value); }
        // A miss from too far away is left out by WasInReach; the same holds for heavy attacks
        // below.
        public int m_iMissedLPCount { get => Attached.Get(it, it.Count(RingMoment.Missed, blow => blow.By == it && blow.WasInReach && blow.Move.IsLight())); set => Attached.Set(it, value); }
        public int m_iMissedHPCount { get => Attached.Get(it, it.Count(RingMoment.Missed, blow => blow.By == it && blow.WasInReach && blow.Move.IsHeavy())); set => Attached.Set(it, value); }
        public float m_fHPRemainingInPercentage
        {
            // Takes the best of the robot's knock-outs: shares of 0.4 and 0.7 give 70. A robot
            // that has knocked nobody out reads 0, whatever health it has.
            get => Attached.Get(it, 100 * CurrentFight.Record.Events.Where(news => news.At == RingMoment.KnockedOut && news.By == it).Select(last => last.ByHealth).DefaultIfEmpty().Max());
            set => Attached.Set(it, value);
        }
        // New objects on each read. Written counts still last, because SPData keeps them on the
        // robot and not in itself.
        public List<SPData> SPDataList => [new(it, 0), new(it, 1), new(it, 2)];
        public int TotalSPPerformed() => it.SPDataList.Sum(special => special.m_iSPPerformed);
        public int TotalSPBlocked() => 0;
    }

    extension(TagTeamController fight)
    {
        // Null when the fight is shown by something other than a RingView. The members below that
        // go through Ring then give null too.
        RingView? Ring => fight.View as RingView;
        /// <summary>A fight is ready as soon as it is there.</summary>
        public static bool b_LoadingCompleted { get => Fights.Running is { Players.Current: >= 0 }; set { } }
        public InitGame? m_objInitGame => Node.Named("InitGame")?.Get<InitGame>();
        public InGameController? m_objIGMenu => fight.Ring?.Screens;
        public HUDScreen? m_objHud => fight.Ring?.Screens.m_objHUDScreen;
        public GameCamera? m_objGameCamera => fight.Ring?.Camera;
        public PostProcessing? m_PostProcessing => fight.Ring?.Camera?.Node.Get<PostProcessing>();
        public IngameNotificationController? m_notificationController => fight.Ring?.Banners;
        public Node? m_objconsumable => App.Current.Top.Search("consumable");
        // The ! checks nothing while the game runs: the scene must have a node of this name, or
        // the caller gets null. The same is true for the opponent.
        public Node m_transPlayerSpawnObject => Node.Named("Player")!;
        public Node m_transOpponentSpawnObject => Node.Named("Opponent")!;
        public float temp_sec { get => Attached.Get(fight, 0f); set => Attached.Set(fight, value); }
        public void RefillElements() { }        // robots on the bench recover by themselves
        // A new list on each read, so adding or removing robots in it leaves the team as it is.
        public List<RobotData> m_objPlayerRobots => [.. fight.Players.Robots];
        public List<RobotData> m_objOpponentRobots => [.. fight.Opponents.Robots];
        // A ref into the team itself: writing it changes the index that the fight uses, with no
        // further step taken here.
        public ref int currentPlayerIndex => ref fight.Players.Current;
        public ref int currentOpponenetIndex => ref fight.Opponents.Current;
        public ref int previousPlayerIndex => ref fight.Players.Previous;
        // Throws for an index outside the team. GetRobotData takes any index and gives null for
        // one that has no robot.
        public RobotData GetPlayer(int index) => fight.Players.Robots[index];
        public RobotData GetOpponent(int index) => fight.Opponents.Robots[index];
        public RobotData GetCurrentPlayer() => fight.Players.Fighter;
        public RobotData GetCurrentOpponent() => fight.Opponents.Fighter;
        public RobotData? GetRobotData(RobotType side, int index) => fight.Team(side).Robots.ElementAtOrDefault(index);
        public bool IsThisReaction(eCharacterState state) => state.IsHitReaction() || state.IsSpecialReaction();
        public void SwapeBuffButtons(int index) { }
        public void DisableRobot(RobotType side) => fight.Team(side).HidePrevious();
        public int GetCurrentPlayerIndex() => fight.Players.Current;
        public bool CanSwap(RobotType side) => fight.Team(side).HasReserve;
        public bool AreAllDead(RobotType side) => fight.Team(side).IsBeaten;
        // Writes the same LockSeconds that playerSwapLockTime and opponentSwapLockTime refer to.
        public void SetSwapTime(RobotType side, float seconds) => fight.Team(side).LockSeconds = seconds;
        public List<RobotData> GetOpponentList() => [.. fight.Opponents.Robots];
        public bool IsThisAction(eCharacterState state) => state.IsBlow();
        // The two failed specials are named in addition, so they count as specials here whatever
        // IsOfSpecial says of them.
        public bool IsThisSpecial(eCharacterState state) => state.IsOfSpecial() || state is eCharacterState.SP1Fail or eCharacterState.SP2Fail;
        public bool IsThisHp(eCharacterState state) => state.IsHeavy();
        public ref int previousOppenentIndex => ref fight.Team(RobotType.OPPONENT).Previous;
        public ref float playerSwapLockTime => ref fight.Team(RobotType.PLAYER).LockSeconds;
        public ref float opponentSwapLockTime => ref fight.Team(RobotType.OPPONENT).LockSeconds;
        /// <summary>When the locks were last counted down: they are in each step.</summary>
        public double playerPrevSwapTime { get => Clock.Real.Now; set { } }
        // Since it reads as the present moment, a script that subtracts it from the clock gets
        // about zero, and so takes nothing more off the lock. Writes are dropped.
        public double opponentPrevSwapTime { get => Clock.Real.Now; set { } }
        public List<RobotData> GetPlayerList() => [.. fight.Players.Robots];
        public int GetCurrentOpponentIndex() => fight.Team(RobotType.OPPONENT).Current;
        public int GetPrevPlayerIndex() => fight.Team(RobotType.PLAYER).Previous;
        public int GetPrevOpponentIndex() => fight.Team(RobotType.OPPONENT).Previous;
        // Null while no fight runs, so callers have to check it.
        public static TagTeamController? GetInstance() => Fights.Running;
        public static TagTeamController? Instance_TagteamController => Fights.Running;
        /// <summary>Both do nothing: a skill notes by itself what it has done.</summary>
        public void OnPassiveSkillTriggered(PassiveSkill skill, ePassiveSkills id) { }
        public void OnRobotKnockDown(RobotData? player, RobotData? opponent, ePassiveSkills id) { }
        public bool IsRobotAlive(RobotType side, int index) => fight.Team(side).Robots[index].IsAlive;
        /// <summary>One for each of the player's robots; null where it has no buff.</summary>
        public Node?[]? m_ptrConsumableButtons =>
            BuffSystem.Instance.m_ActiveBuffList?.Select((_, place) => fight.m_objconsumable?.Search($"{place}")).ToArray();
        // Built anew from the team on each read, so changes to the dictionary reach nobody else.
        public Dictionary<eRobotCardName, StructAnimationSpeed> m_objPlayerAnimationSpeed => SpeedsOf(fight.m_objPlayerRobots);
        public Dictionary<eRobotCardName, StructAnimationSpeed> m_objOpponentAnimationSpeed => SpeedsOf(fight.m_objOpponentRobots);
        public StructAnimationSpeed? GetAnimationSpeed(RobotType side, eRobotCardName robot) => SpeedsOf([.. fight.Team(side).Robots]).GetValueOrDefault(robot);
        public static Node? leftBar => Bars(Left);
        public static Node? rightBar => Bars(Right);
    }

    extension(InGameController it)
    {
        public InitGame? m_objInitGame => Node.Named("InitGame")?.Get<InitGame>();
        public static void PlayActionSound() => Sounds.Music.Play("ACTION");
        public static void PlayWinSound() => Sounds.Music.Play("WIN");
        public static void PlayLooseSound() => Sounds.Music.Play("LOSE");
        // A name that is not found below the controller is passed over.
        public void HideScreen(string name) => it.Node.Search(name)?.Own<BaseScreen>().HideScreen();
        public void HideHud() => it.m_objHUDScreen?.Node.On = false;
        public FadeInOut? FadeHandle() => it.m_objFadeComponent;
        // Does nothing while no node is set: an assignment through ?. is skipped when the left
        // side is null. The other show and hide methods for controls rely on this too.
        public void ShowNavigationControl() => it.m_transAnalogButton?.On = true;
        public void ShowLPButtons() => it.m_transLPButton?.On = true;
        public void ShowHPButtons() => it.m_transHPButton?.On = true;
        public void ShowBlockButton() => it.m_transBlockButton?.On = true;
        public void HideNavigationControl() => it.m_transAnalogButton?.On = false;
        public void HideLPButtons() => it.m_transLPButton?.On = false;
        public void HideHPButtons() => it.m_transHPButton?.On = false;
        public void HideBlockButtons() => it.m_transBlockButton?.On = false;

        /// <summary>Leaves the fight for the shop, which is a page of the menu.</summary>
        public void OpenStoreFromIGMenu(int screen)
        {
            Globals.gInAppScreen = screen;
            (LastScreenInfo.Contoller, LastScreenInfo.Index, LastScreenInfo.SubIndex) = (0, 0, 0);
            // Has to come while the fight is still there: End takes CurrentFight.Record, keeps it
            // as the last record and marks it as left. Without a running fight it would mark an
            // older or empty record.
            CurrentFight.End(FightEnd.Left);
            GameStateMachine.SetState(GameState.Init);
            // Written before the change of scene, so that the wish is already there when the menu
            // starts.
            Globals.MenuScreenToShow = MenuScreenNames.SHOP_SCREEN;
            SceneChange.ToMenu();
        }

        /// <summary>A cover that fades, and controls drawn on the screen.</summary>
        public ref FadeInOut? m_objFadeComponent => ref Attached.Value<FadeInOut?>();
        // The controller is not passed to Attached, so the node is shared: whichever controller
        // asks gets the one written last. It is null until a script sets it.
        public ref Node? m_transAnalogButton => ref Attached.Value<Node?>();
        public ref Node? m_transLPButton => ref Attached.Value<Node?>();
        public ref Node? m_transHPButton => ref Attached.Value<Node?>();
        public ref Node? m_transBlockButton => ref Attached.Value<Node?>();

        public void HideAllControls()
        {
            it.HideNavigationControl();
            it.HideLPButtons();
            it.HideHPButtons();
            it.HideBlockButtons();
        }

        /// <summary>Both do nothing: the timer runs as long as the fight does.</summary>
        public static void PauseHUDTimer() { }
        public static void ResumeHUDTimer() { }
    }

    extension(GameCamera camera)
    {
        public Vector3 GetCurrentLookAtPt() => camera.LookAtPoint;
        public void Init() { }       // it reads its settings in each step
        public float Theta => float.DegreesToRadians(camera.Theta_Deg);
        public float Phi => float.DegreesToRadians(camera.Phi_Deg);
        // The slope of a straight line from the range of r to the range of d: with d from 2 to 6
        // and r from 1 to 3 it is 2. rMax must differ from rMin.
        public float m => (camera.dMax - camera.dMin) / (camera.rMax - camera.rMin);
        // Both values are kept for each camera by itself, and start as false and 2.
        public bool bIsSpecificRadius { get => Attached.Get(camera, false); set => Attached.Set(camera, value); }
        public float m_fSpecificRadius { get => Attached.Get(camera, 2f); set => Attached.Set(camera, value); }
        // The first call adds a CameraShake to the node if there is none; later ones use it again.
        public void ShakeArena() => camera.Node.GetOrAdd<CameraShake>().ShakeArena();
    }

    extension(SpecialCamera camera)
    {
        // Even reading this adds a CameraShake to the camera's node when it has none, because the
        // ref needs a field to point to.
        public ref FadeInOut? m_objCameraFade => ref camera.Node.GetOrAdd<CameraShake>().m_objCameraFade;
        public FadeInOut? FadeHandle { get => camera.m_objCameraFade; set => camera.m_objCameraFade = value; }
        public void ShakeArena() => camera.Node.GetOrAdd<CameraShake>().ShakeArena();
        public void SetCameraSpeed(float speed) => camera.CameraSpeed = speed;
        public void AddFadeEventsToIntro() { }
    }

    extension(InGameScreenNames)
    {
        public static string NONE => "";
        public static string INGAME_TUTORIAL_SCREEN => "IngameTutorialScreen";
        public static string TAPPABLE_BUFF_POPUP_SCREEN => "tappableBuffPopUpScreen";
        public static string GCHELPSCREEN => "gameControllerHelpScreen";
        public static string REWARDSCREEN => "RewardScreen";
    }

    extension(AnimationInfo it)
    {
        public eCharacterState state { get => Attached.Get(it, default(eCharacterState)); set => Attached.Set(it, value); }
        public bool bCapsuleReduction { get => Attached.Get(it, usual: false); set => Attached.Set(it, value); }
    }

    /// <summary>All places of the team have the same combos.</summary>
    extension(SwipeInputBuffer it)
    {
        // Only to be used during a fight: without one, Fights.Running is null and this throws.
        public static SwipeInputBuffer Instance => Fights.Running!.Input;
        public static void Init() { }       // each fight has its own
        public bool ShouldUpdateBuffers { get => Attached.Get(it, true); set => Attached.Set(it, value); }
        // A new list on each read, so adding a tree to it has no effect on later reads.
        public List<CustomTreeStructure> m_tree => [CustomTreeStructure.Combos()];
        public int m_activeIndex => 0;

        public int ActiveIndex
        {
            get => 0;
            set
            {
                // The value is ignored, as there is one set of combos. Any write, even of 0,
                // closes the input and opens it again, so a script that changes the slot still
                // gets a fresh start.
                it.Close();
                it.Open();
            }
        }
    }

    /// <summary>
    /// The volume comes as a ref, so that one method can write either setting. Apply follows the
    /// write because it has to find the new value.
    /// </summary>
    static void SetVolume(ref float volume, float value)
    {
        volume = value;
        Saved.Settings.Apply();
    }

    public static void OnValueChangeForMusicSlider(this BaseScreen page, float value) => SetVolume(ref Saved.Settings.MusicVolume, value);
    public static void OnValueChangeForSfxSlider(this BaseScreen page, float value) => SetVolume(ref Saved.Settings.EffectsVolume, value);

    /// <summary>The same fight from its start.</summary>
    public static void ReloadLevel(this PauseScreen page)
    {
        page.curPauseSubMenuType = ePauseSubMenuTypes.NONE;
        App.Current.Load("Loading");
        // The controller and the fight are looked up only now, after Load. If either is not there
        // at this moment, its step is skipped without an error.
        InGameController.InScene?.ShowScreen(InGameScreenNames.HUDSCREEN);
        GameStateMachine.SetState(GameState.Fight_With_AI);
    }

    extension(AnimationController robot)
    {
        public static InGameController? hIGM => InGameController.InScene;
        public void ChangeInputActiveIndex(int slot)
        {
            // Goes through the setter of ActiveIndex, so the slot number does not matter, but the
            // input is closed and opened again.
            robot.Fight.Input.ActiveIndex = slot;
        }
    }

    extension(RobotHealthSystem health)
    {
        public Slider? m_objRobot_Health_Bar => Bar(health, "HealthBar");
        /// <summary>The one that follows slowly.</summary>
        public Slider? m_objtmp_Health_Bar => Bar(health, "TmpHealthBar");
        // Lets the slow bar jump to the present health at once. Without a bar nothing happens, and
        // the progress is not even asked for.
        public void ResetAffectedHealth() => health.m_objtmp_Health_Bar?.Value = health.GetHealthProgress();
        /// <summary>In pixels.</summary>
        public float BarWidth => health.m_objRobot_Health_Bar?.Bar?.Size.X ?? 0;
        // With an Armor of 1200 and a bar 300 pixels wide, one pixel stands for 4. The test for
        // width gives 0 instead of a division by zero when the bar is missing.
        public float HealthPerPixcell => health.BarWidth > 0 ? health.m_objAPS.Armor / health.BarWidth : 0;
        public float m_fHealthBarReductionDuration => 0.35f;
        // Twelve pixels as a share of the bar: at a width of 300 it is 0.04. Without a bar it is
        // 0.
        public float minVisibleValue => health.BarWidth > 0 ? 12 / health.BarWidth : 0;
    }

    extension(Globals)
    {
        // Starts as true and then keeps what is written through the ref; m_animationType below
        // starts at its default.
        public static ref bool b_TagTeamMode => ref Attached.Value<bool>(true);
        public static ref bool bIsSwipeInput => ref Attached.Value<bool>(true);
        public static ref int m_animationType => ref Attached.Value<int>();
        // Pieces are trimmed, but empty ones stay: "a, ,b" split at "," gives "a", "" and "b".
        // With lowerCase the text is lowered before it is split, so the separator must be in lower
        // case as well.
        public static string[] Split(string text, string separator, bool lowerCase = false) =>
            (lowerCase ? text.ToLowerInvariant() : text).Split(separator, StringSplitOptions.TrimEntries);
        public static Vector4 GetDamageGradientColorTop(eDamageType type) => DamageColours.Of(type).Top;
        public static Vector4 GetDamageGradientColorBottom(eDamageType type) => DamageColours.Of(type).Bottom;

        // Changes over time have one colour for a rise and one for a fall, whether a passive skill
        // or a rule of the fight causes them. A type not named here gets (1, 1, 1, 1).
        public static Vector4 GetDamageColor(eDamageType type) => type switch
        {
            eDamageType.lp_hp => DamageColours.NormalMoveDamage,
            eDamageType.special => DamageColours.SpecialMoveDamage,
            eDamageType.passive_lp_hp => DamageColours.PassiveSkillDamage,
            eDamageType.passive_special => DamageColours.PassiveSkillSpecialMoveDamage,
            eDamageType.passive_time_based_increase or eDamageType.game_modifier_time_based_increase => DamageColours.ContinuesHealthIncreaseColor,
            eDamageType.passive_time_based_decrease or eDamageType.game_modifier_time_based_decrease => DamageColours.ContinuesHealthDecreaseColor,
            eDamageType.passive_spp_increase => DamageColours.PassiveSkillSppIncrease,
            eDamageType.passive_spp_decrease => DamageColours.PassiveSkillSppDecrease,
            _ => Vector4.One,
        };
    }

    extension(DamageColours)
    {
        public static Vector4 gradient_lphp_top => DamageColours.Of(eDamageType.lp_hp).Top;
        public static Vector4 gradient_lphp_bottom => DamageColours.Of(eDamageType.lp_hp).Bottom;
        public static Vector4 gradient_special_top => DamageColours.Of(eDamageType.special).Top;
        public static Vector4 gradient_special_bottom => DamageColours.Of(eDamageType.special).Bottom;
        // Passive skills share the gradients of ordinary blows and specials; only their plain
        // colours further down are separate values.
        public static Vector4 gradient_passive_lphp_top => DamageColours.Of(eDamageType.lp_hp).Top;
        public static Vector4 gradient_passive_lphp_bottom => DamageColours.Of(eDamageType.lp_hp).Bottom;
        public static Vector4 gradient_passive_special_top => DamageColours.Of(eDamageType.special).Top;
        public static Vector4 gradient_passive_special_bottom => DamageColours.Of(eDamageType.special).Bottom;
        public static Vector4 gradient_passive_spp_increase_top => DamageColours.Of(eDamageType.passive_spp_increase).Top;
        public static Vector4 gradient_passive_spp_increase_bottom => DamageColours.Of(eDamageType.passive_spp_increase).Bottom;
        public static Vector4 gradient_passive_spp_decrease_top => DamageColours.Of(eDamageType.passive_spp_decrease).Top;
        public static Vector4 gradient_passive_spp_decrease_bottom => DamageColours.Of(eDamageType.passive_spp_decrease).Bottom;
        // Health that changes over time borrows the gradients of passive_spp_increase and
        // passive_spp_decrease, so changing those changes both displays.
        public static Vector4 gradient_time_health_increase_top => DamageColours.Of(eDamageType.passive_spp_increase).Top;
        public static Vector4 gradient_time_health_increase_bottom => DamageColours.Of(eDamageType.passive_spp_increase).Bottom;
        public static Vector4 gradient_time_health_decrease_top => DamageColours.Of(eDamageType.passive_spp_decrease).Top;
        public static Vector4 gradient_time_health_decrease_bottom => DamageColours.Of(eDamageType.passive_spp_decrease).Bottom;
        public static Vector4 NormalMoveDamage => new Rgb(255, 255, 255).Color;
        public static Vector4 SpecialMoveDamage => new Rgb(0, 150, 212).Color;
        public static Vector4 PassiveSkillDamage => new Rgb(255, 0, 0).Color;
        public static Vector4 PassiveSkillSpecialMoveDamage => new Rgb(0, 150, 212).Color;
        public static Vector4 ContinuesHealthIncreaseColor => new Rgb(45, 251, 1).Color;
        public static Vector4 ContinuesHealthDecreaseColor => new Rgb(255, 255, 255).Color;
        public static Vector4 PassiveSkillSppIncrease => new Rgb(0, 255, 0).Color;
        public static Vector4 PassiveSkillSppDecrease => new Rgb(255, 0, 0).Color;
    }

    public static void LoadTagteamSoundSFX(this InitGame arena) { }

    /// <summary>No fight enters the first one. <see cref="GameStateMachine"/> has the others, in place of GameOver.</summary>
    extension(GameState)
    {
        public static GameState Tier_Victory_Scene => (GameState)4;
        // SetState turns this and GameLose into GameOver, and State then decides by the report. A
        // script that sets GameWon therefore reads GameLose if the report is not won. The numbers
        // must differ from those of states that the fight enters, or SetState would end the fight
        // for them.
        public static GameState GameWon => (GameState)7;
        public static GameState GameLose => (GameState)8;
    }

    public static void ClearQueue(this CustomQueueStructure it) => it.Clear();
    /// <summary>
    /// A comma follows each move, the last one too, so a script that splits the text gets an empty
    /// piece at the end.
    /// </summary>
    public static string GetQueueContents(this CustomQueueStructure it) => string.Concat(it.Select(move => $"{move.SwipeDirection},"));
    /// <summary>
    /// A double tap enters the buffer as one Tap, and is dropped when no fight runs.
    /// </summary>
    public static void OnDoubleTap(this BasicGesturesSample it) => Fights.Running?.Input.AddInputToBuffer(SwipeDirection.Tap);
    public static bool HasChildrenInputs(this InputTreeLoader it, string node) => InputTreeLoader.FirstChild(it.Element(node)) != null;
    extension(SmartSystem) { public static ref bool bShowLogs => ref Attached.Value<bool>(); }

    /// <summary>Shows the text at a point of the scene, where it stays.</summary>
    public static void SetParam(this floatingText it, Camera? camera, float x, float y, float z, float seconds, eFloatingWith flags)
    {
        // With a target left from an earlier use, the text could go on following it instead of
        // staying at the point.
        it.target = null;
        it.worldCamera = camera;
        // The point is turned into a place on the screen once, so later moves of the camera do not
        // count. Without a camera it becomes (0, 0).
        Vector3 place = camera?.ToScreen(new(x, y, z)) ?? Vector3.Zero;
        it.SetParam(place.X, place.Y, seconds);
        if (flags.HasFlag(eFloatingWith.Position))
        {
            // Read after SetParam has placed the text, so the way starts there and ends 160
            // higher: from 100 to 260, for example.
            TweenPosition way = it.Node.GetOrAdd<TweenPosition>();
            (way.From, way.To, way.Duration) = (it.Node.Position, it.Node.Position + 160 * Vector3.UnitY, seconds);
            // GetOrAdd may return a tween that has already run for an earlier text, so it has to
            // be started again.
            way.Replay();
        }
        // Position and Scale can be combined, and both take the same seconds. Alpha is not asked
        // for here.
        if (flags.HasFlag(eFloatingWith.Scale))
            it.Node.ScaleTo(1.15f, seconds);
    }

    extension(Damage damage)
    {
        public Vector4 textColor => Vector4.One;
        public Vector4 gradientTop => DamageColours.Of(damage.type).Top;
        public Vector4 gradientBottom => DamageColours.Of(damage.type).Bottom;
    }

    /// <summary>
    /// Two robots of the same name would make ToDictionary throw, so DistinctBy keeps the first of
    /// them, and its speeds stand for both.
    /// </summary>
    static Dictionary<eRobotCardName, StructAnimationSpeed> SpeedsOf(List<RobotData> team) =>
        team.DistinctBy(robot => robot.m_objRobotInfo.m_eRobotName)
            .ToDictionary(robot => robot.m_objRobotInfo.m_eRobotName, robot => robot.m_objRobotConfig.m_objRobotAnimationSpeedData);

    static Node? Bars(string side) => Node.Named("nguiHUD")?.Search(side);
    /// <summary>
    /// The player's bars are on the left and the opponent's on the right. Null if the display, the
    /// side or the bar is missing, which callers have to expect.
    /// </summary>
    static Slider? Bar(RobotHealthSystem health, string name) =>
        Bars(health.Robot.IsPlayers ? Left : Right)?.Search(name)?.Get<Slider>();
}

/// <summary>What changes while a <see cref="floatingText"/> floats. It always fades.</summary>
[Flags]
public enum eFloatingWith { None = 0, Position = 1, Alpha = 2, Scale = 4, All = 7 }

/// <summary>How often a robot has used one of its specials, counted from 0, or how weak a rival was then. Nobody counts those that missed or were blocked.</summary>
public sealed class SPData(RobotFightAnalysis robot, int special)
{
    /// <summary>
    /// These live in this object alone, and SPDataList makes new objects on each read. A number
    /// written here is lost unless the caller keeps the object.
    /// </summary>
    public int m_iSPMissed, m_iSPBlocked;

    public int m_iSPPerformed
    {
        // The three specials hang on the same robot, so the number is part of the name:
        // m_iSPPerformed0, m_iSPPerformed1 and so on. Get and Set must build the same name, or a
        // written value is not found.
        get => Attached.Get(robot, Specials.Count(news => news.By == robot), $"{nameof(m_iSPPerformed)}{special}");
        set => Attached.Set(robot, value, $"{nameof(m_iSPPerformed)}{special}");
    }

    public float m_iHPWhenSPPerformedInPercentage
    {
        // The robot is the one that was hit here, not the one that struck. The lowest health
        // counts: shares of 0.6 and 0.25 give 25. If this special never landed on it, the result
        // is 100, so low limits are not met by mistake.
        get => Attached.Get(robot, Specials.Where(news => news.On == robot).Select(news => 100 * news.OnHealth).DefaultIfEmpty(100).Min(), $"{nameof(m_iHPWhenSPPerformedInPercentage)}{special}");
        set => Attached.Set(robot, value, $"{nameof(m_iHPWhenSPPerformedInPercentage)}{special}");
    }

    /// <summary>
    /// Searched anew in the current record on each read, so figures grow during a fight. Only
    /// landed specials pass, and SpecialIndex has to count from 0 as special does.
    /// </summary>
    IEnumerable<RingEvent> Specials => CurrentFight.Record.Events.Where(news => news.At == RingMoment.Landed && news.Move.SpecialIndex() == special);
}
